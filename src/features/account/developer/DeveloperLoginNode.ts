/*
 * Builds a login form from stored values, turns the chosen server toggle into an address and
 * server id, and hands both to the running `LoginFlow`. The position of a toggle among the
 * children of `ServerList` is its meaning: `cpnStart` appends the hosts in the order of `Hosts()`,
 * and `takeChoice` counts back into the same list. That position is also what the device
 * remembers, so reordering the toggles or hosts changes what a stored choice selects.
 */
import { LoginFlow } from '@/boot/login/LoginFlow'
import { LOCAL } from '@/core/local'
import { GLOBAL } from '@/data'
import { type EditBox, instantiate, Label, type Node, Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LocalStorageUtils } from '@/framework/storage'
import { gameAddress, testAddress } from '../addresses'
import { developerLogin } from './developerLogin'
import { Hosts } from './hosts'

/** Positions among the server toggles. The hidden template stands before the first of `Hosts`. */
const Choice = { Test: 0, Official: 1, Custom: 2, FirstHost: 4 } as const
const TABLE_FOLDER = 'accountCustomCDNTablePath'

const stored = (key: string) => LocalStorageUtils.get<string>(key) ?? ''

/** Lets a developer log in under any name, at a server that he picks by hand. */
export class DeveloperLoginNode extends ComponentBase {
  LoginName!: EditBox
  LoginConfPath!: EditBox
  ServerIdBox!: EditBox
  GameUrl!: EditBox
  ServerList!: Node
  toggleItem!: Node
  AccountToggle!: Toggle

  override cpnStart(): void {
    for (const { text, number = '' } of Hosts()) {
      const option = instantiate(this.toggleItem)
      option.getComponentInChildren(Label)!.text = LOCAL.getText(text, number)
      option.active = true
      this.ServerList.addChild(option)
    }
    this.LoginName.text = stored('accountId')
    this.GameUrl.text = stored('customGameUrl')
    this.LoginConfPath.text = stored(TABLE_FOLDER)
    // The stored position may point past the end when the list has become shorter; then nothing is
    // preselected here.
    const last = this.ServerList.children[LocalStorageUtils.get<number>('accountIndex') ?? 0]
    if (last) last.getComponent(Toggle)!.isChecked = true
  }

  onLoginClick(): void {
    const flow = LoginFlow.Instance
    if (!flow) return
    // The `active` test keeps the hidden template from counting as chosen. Without any checked
    // toggle, `findIndex` gives -1 and `Math.max` makes it 0, the test server.
    const isChosen = (node: Node) => node.active && node.getComponent(Toggle)!.isChecked
    const choice = Math.max(this.ServerList.children.findIndex(isChosen), 0)
    const [account, typedId] = [this.LoginName.text, Number.parseInt(this.ServerIdBox.text, 10)]
    // Cleared at each login, so a folder from an earlier host doesn't stick. Only the choice of a
    // host writes it again, in `takeChoice`.
    LocalStorageUtils.set(TABLE_FOLDER, '')
    if (account) {
      GLOBAL.accountId = account
      LocalStorageUtils.set('accountIndex', choice)
      LocalStorageUtils.set('accountId', account)
    }
    const target = this.takeChoice(choice, typedId)
    if (!target) return
    GLOBAL.game_ip = target.address
    // A typed id wins, then the host's own, then the one the flow already has, and never less than
    // 1. An empty box parses to NaN and falls through: a host with `serverId` 2 gives 2, while
    // typing 7 gives 7.
    flow.serverId = Math.max(typedId || (target.serverId ?? flow.serverId), 1)
    // Set before `GotoConnect`, so that the flow finds the choice in place when it starts to
    // connect.
    developerLogin.usesPlatformAccount = this.AccountToggle.isChecked
    flow.GotoConnect()
    this.node.destroy()
  }

  /** Stores what the choice needs at the next start. Nothing when its field is empty. */
  private takeChoice(choice: number, typedId: number): { address: string; serverId?: number } | undefined {
    if (choice === Choice.Test) return { address: testAddress(1), serverId: 1 }
    // The address contains the server id, so without a typed number there is nothing to connect to
    // and the form stays open.
    if (choice === Choice.Official)
      return Number.isNaN(typedId) ? undefined : { address: gameAddress(typedId) }
    if (choice === Choice.Custom) {
      const address = this.GameUrl.text
      if (!address) return undefined
      LocalStorageUtils.set('customGameUrl', address)
      return { address }
    }
    LocalStorageUtils.set(TABLE_FOLDER, this.LoginConfPath.text || 'dev')
    // Child 6 is `Hosts()[2]`, as the first host stands at position 4.
    return Hosts()[choice - Choice.FirstHost]
  }
}
