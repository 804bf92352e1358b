/*
 * Lets the player pick a gender and pay for it, the first change being free. `onShow` draws the
 * price and begins the choice with the present gender; taps go to `chosen`, and `draw` moves the
 * marks to its value. Confirming compares the shown price with the current one, checks the gold
 * and sends the request. An answer with data updates the store first and then tells the views.
 */
import { EventId } from '@/core/const'
import { TPlayerGender } from '@/core/const/profile'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Button, Label, Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker, Choice } from '@/ui/controls'
import { canPay } from './canPay'

const price = () => (DATA.UserData.ChangegenderTimes === 0 ? 0 : setting(SETTING.genderPrice))

export class ChangeGenderPanel extends DialogContentComponent {
  LabGold!: Label
  /** The marks on the chosen gender. */
  femalNode!: Node
  malNode!: Node
  /** Holds the price. */
  GoldIcon!: Node
  freenLabel!: Node
  sureBtn!: Button

  private readonly asker = new Asker(this)
  private readonly chosen = new Choice<TPlayerGender>(this, () => this.draw())
  /**
   * The price on display. `onSureClick` compares it with a fresh `price()`, which rises from 0
   * once a first change has been counted.
   */
  private _GoldNeed = 0

  override onShow(_para: []): void {
    const { ChangegenderTimes, Gender } = DATA.UserData
    const isFree = ChangegenderTimes === 0
    this._GoldNeed = price()
    this.LabGold.text = String(this._GoldNeed)
    this.GoldIcon.active = !isFree
    this.freenLabel.active = isFree
    this.chosen.begin(Gender)
  }

  SelGender(_event: unknown, gender: string): void {
    // The gender arrives as text, but `draw` compares with `===`, so it has to become a number
    // first.
    this.chosen.take(Number(gender))
  }

  private draw() {
    const { value: gender } = this.chosen
    this.malNode.active = gender === TPlayerGender.Male
    this.femalNode.active = gender === TPlayerGender.Female
    // Off while nothing is chosen, for a value of 0 and for the present gender. `onSureClick`
    // relies on this when it sends `value!`.
    this.sureBtn.interactable = !!gender && gender !== DATA.UserData.Gender
  }

  onSureClick(): void {
    const { UserData } = DATA
    // The answer has come while his finger was on the button: he sees the price before he pays it.
    if (this._GoldNeed !== price()) return UI.renewSoon()
    if (!canPay(this._GoldNeed)) return
    this.asker
      .send(RequestId.CHANGE_USER_GENDER, { userGender: this.chosen.value! })
      .always(({ data }) => {
        if (!data) return
        // Gender and count must be stored before the event below, because its listeners redraw
        // from the store.
        UserData.PlayerInfoData.playerInfo.updateGender(data.userGender)
        UserData.UpdateChangegenderTimes(data.changeUserGenderTimes)
        EVENT.emit(EventId.PlayerInfo_Update)
        tip('public158')
      })
      .draw(
        ({ data }) => data && UI.CloseUI('ChangeGenderPanel'),
        // He may have opened the panel anew, where the next change still seems to be free.
        () => UI.renewSoon(),
      )
  }
}
