/*
 * Builds its tabs afresh on every show and draws either the player's characters or a choice of
 * servers into one of two lists. A tab's number travels from `addTab` through the node's name to
 * `UpdateServerList`. A tap on a row reads the record which that row has stored and hands a target
 * to `askToChange`.
 */
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { instantiate, Label, type Node, Toggle, type TouchEvent } from '@/engine'
import { hearing } from '@/framework/events'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { askToChange } from './askToChange'
import { ServerItem } from './ServerItem'
import { idsOnPage, pageCount, serversOn, Tab } from './serverPages'
import { isLoggedIn, UserServerItem } from './UserServerItem'

/** All servers, in tabs. It shows the lists that `ChooseServerPanel` has fetched. */
export class ServerListPanel extends BaseUI {
  static override readonly hears = hearing<ServerListPanel>({ CharactersListed: 'renew' })

  ToggleContainer!: Node
  /** The template of a tab. Each copy is named by its number. */
  ToggleItem!: Node
  servers!: EntryList
  characters!: EntryList

  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.ToggleContainer.destroyChildren()
    this.addTab(Tab.Characters, LOCAL.getText('100138'))
    this.addTab(Tab.Recommended, LOCAL.getText('100139'))
    for (let page = 1; page <= pageCount(DATA.UserData.ServerList); page++)
      this.addTab(page, LOCAL.getText('public105', idsOnPage(page).join('-')))
    // Draws the tab that `addTab` has checked; the two must name the same one.
    this.UpdateServerList(Tab.Recommended)
    this.AddBtnSound()
  }

  onToggleClick({ node }: Toggle): void {
    this.UpdateServerList(Number(node.name))
  }

  onServerItemClick({ currentTarget }: TouchEvent): void {
    const { Id, Url } = currentTarget.getComponent(ServerItem)!.server!
    const [serverId, user] = [Number(Id), DATA.UserData]
    if (serverId === user.ServerId) return tip('110037')
    // An existing character there is taken up by its uid. Without one the uid is 0, which adds the
    // warning about a new character to the question.
    const uid = user.UserServerList.find(entry => Number(entry.Id) === serverId)?.Uid ?? 0
    askToChange({ serverId, uid, url: Url }, this.asker)
  }

  onUserServerItemClick({ currentTarget }: TouchEvent): void {
    // The tapped node is a child of the row, so the row's component sits on its parent.
    const entry = currentTarget.parent!.getComponent(UserServerItem)!.ServerData!
    const serverId = Number(entry.Id)
    // The server alone doesn't decide: another character on the current server can still be
    // chosen, and only the one now playing is refused.
    if (serverId === DATA.UserData.ServerId && isLoggedIn(entry)) return tip('110039')
    askToChange({ serverId, uid: entry.Uid, url: entry.Url }, this.asker)
  }

  private addTab(number: number, text: string) {
    const tab = instantiate(this.ToggleItem)
    tab.name = String(number)
    for (const label of tab.getComponentsInChildren(Label)) label.text = text
    tab.getComponent(Toggle)!.isChecked = number === Tab.Recommended
    tab.active = true
    this.ToggleContainer.addChild(tab)
  }

  private UpdateServerList(tab: number) {
    const { ServerList, UserServerList } = DATA.UserData
    this.characters.node.active = tab === Tab.Characters
    // Exactly one of the two lists is visible.
    this.servers.node.active = tab !== Tab.Characters
    if (tab === Tab.Characters)
      return this.characters.show(UserServerList, UserServerItem, (row, entry) => row.UpdateData(entry))
    this.servers.show(serversOn(tab, ServerList), ServerItem, (row, server) => row.show(server))
    // The recommended and the numbered tabs share this list, so each switch starts again at the
    // top.
    this.servers.scrollTo(0)
  }
}
