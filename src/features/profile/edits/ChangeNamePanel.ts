/*
 * Serves three renamings with one dialog, told apart by the entry of `MODES` that `onShow` picks.
 * The entry gives the price, the text, the greatest length and perhaps an event. Confirming
 * redraws a changed price or checks the gold; then a mode with an event emits the name and closes,
 * while the nickname is sent from here and the panel closes when the answer has data.
 */
import { EventId } from '@/core/const'
import { ChangeNameType, changePrice, LONGEST_NAME } from '@/core/const/profile'
import { SETTING } from '@/core/const/settings'
import { KINGDOM_NAME_LENGTH } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import type { EditBox, Label, Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { canPay } from './canPay'

interface Mode {
  /**
   * A function, because the price can change while the panel is open: `onSureClick` calls it again
   * and compares.
   */
  cost(): number
  /** The text before the cost. */
  content: string
  longest: number
  /** Hands the name to the panel that asked for it, which checks and sends it. */
  event?: 'ChangeWorldSiteName' | 'ChangeThroneName'
}

const MODES: Record<ChangeNameType, Mode> = {
  [ChangeNameType.NICKNAME]: {
    cost: () => changePrice(DATA.UserData.ChangeNameTimes),
    content: '102319',
    longest: LONGEST_NAME,
  },
  [ChangeNameType.WORLD_SITE]: {
    cost: () => setting(9956),
    content: 'wonder_045',
    longest: LONGEST_NAME,
    event: 'ChangeWorldSiteName',
  },
  [ChangeNameType.THRONE]: {
    cost: () => setting(SETTING.throneRenamingPrice),
    content: 'kingdom_069',
    longest: KINGDOM_NAME_LENGTH,
    event: 'ChangeThroneName',
  },
}

/** Asks for a new name of the player, a world site or the kingdom. */
export class ChangeNamePanel extends BaseUI {
  LabFree!: Label
  LabGold!: Label
  LabContent!: Label
  GoldIcon!: Node
  InputBox!: EditBox

  private readonly asker = new Asker(this)
  private mode = MODES[ChangeNameType.NICKNAME]
  private _GoldNeed = 0

  override onShow(para: [type?: ChangeNameType]): void {
    super.onShow(para)
    const [type] = para
    // Only a missing type closes the panel. A type whose value is 0 would still pass this test.
    if (type === undefined) return this.close()
    this.mode = MODES[type]
    this.InputBox.text = ''
    this.InputBox.maxLength = this.mode.longest
    this.LabContent.text = LOCAL.getText(this.mode.content)
    this.showCost()
  }

  private showCost() {
    this._GoldNeed = this.mode.cost()
    this.LabGold.text = String(this._GoldNeed)
    // A price of 200 shows the amount and the icon, a price of 0 only the label for free.
    this.LabGold.node.active = this.GoldIcon.active = this._GoldNeed > 0
    this.LabFree.node.active = this._GoldNeed === 0
  }

  onSureClick(): void {
    // A rename from an earlier opening may have been answered since: the player sees the new price before he pays it.
    if (this._GoldNeed !== this.mode.cost()) return this.showCost()
    if (!canPay(this._GoldNeed)) return
    const { event } = this.mode
    // Removes white space inside the name as well: ' Red Fox ' becomes 'RedFox'. Names that go out
    // by event are left as typed.
    if (!event) return this.rename(this.InputBox.text.replace(/\s/g, ''))
    EVENT.emit(event, this.InputBox.text)
    this.close()
  }

  private rename(username: string) {
    // A name of nothing but spaces is empty by now and ends here, before any request.
    if (!username) return tip('kingdom_065')
    this.asker
      .send(RequestId.CHANGE_NICK_NAME, { username })
      .always(({ data }) => {
        if (!data) return
        // Takes the name from the answer, not from the input box, so the store holds what the
        // server reports. The event comes after both updates, since its listeners read the store.
        DATA.UserData.PlayerInfoData.playerInfo.updateName(data.username)
        DATA.UserData.UpdateChangeNameTimes(data.changeUserNameTimes)
        EVENT.emit(EventId.PlayerInfo_Update)
        tip('100149')
      })
      .draw(({ data }) => data && this.close())
  }
}
