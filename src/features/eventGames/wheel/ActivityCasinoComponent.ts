/*
 * Lets the player spin for one or ten prizes, and keeps buttons, prices and countdowns in step
 * with the activity model. Opening hides the buttons and queries the model, whose answer brings
 * them back. A spin hides them again and starts the light. A result message then steers the light
 * to the prize and frees the buttons when it stops; a failure message stops the light and queries
 * anew.
 */
import { GameDefine, type MvcMsgs } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ActivityView } from '@/features/activities'
import { service } from '@/framework/service'
import { CONFIRM } from '@/ui'
import type { PrizeRing } from './PrizeRing'

const TICKET = KnownItem.wheelTicket

/** The lucky wheel's page. The activity model sends the spins; this view hears how they ended. */
export class ActivityCasinoComponent extends ActivityView {
  ring!: PrizeRing
  freeTimeNode!: Node
  freeRefreshTimeLabel!: Label
  refreshTimeLabel!: Label
  leftTimesLabel!: Label
  /** Holds all five buttons. */
  btnNode!: Node
  oneFreeBtnNode!: Node
  oneItemBtnNode!: Node
  oneDiamondBtnNode!: Node
  tenItemBtnNode!: Node
  tenDiamondBtnNode!: Node
  oneTimeLabel!: Label
  onePriceLabel!: Label
  tenTimeLabel!: Label
  tenPriceLabel!: Label
  oneItemLabel!: Label
  tenItemLabel!: Label

  private get wheel() {
    return service('activity').wheel
  }

  protected override open(): void {
    this.btnNode.active = this.freeTimeNode.active = false
    this.ring.show(this.wheel.getCasinoConfigReward())
    this.wheel.casinoQuery()
  }

  override cpnUpdate1000MS(): void {
    this.updateTime()
  }

  /** Brings the counters of the new day. */
  private readonly queryNewDay = () => this.wheel.casinoQuery()

  // ── buttons ──

  oneClick(): void {
    this.spin(1)
  }

  tenClick(): void {
    // The 2 is the kind of spin, not a count: it stands for the ten at once.
    this.spin(2)
  }

  detailClick(): void {
    if (this.activity) CONFIRM.ShowView(LOCAL.getText(this.activity.desc), LOCAL.getText('101012'))
  }

  onProbabilityClick(): void {
    GameTools.showProbability(GameDefine.ProbabilityType.Lottery, 0)
  }

  private spin(type: number) {
    // Only a spin that the model accepts hides the buttons and starts the light.
    if (!this.wheel.casinoTrunGetReward(type)) return
    this.btnNode.active = false
    this.ring.begin()
  }

  // ── answers ──

  onFMessage_MVC_CASINO_TURN_QUERY(): boolean {
    // A prize can raise the level, which opens the view anew in the middle of the spin.
    this.btnNode.active = !this.ring.isBusy
    this.setInfo()
    this.updateTime()
    return true
  }

  onFMessage_MVC_CASINO_TURN_RESULT({ data }: MvcMsgs.Message<'MVC_CASINO_TURN_RESULT'>): boolean {
    data.isSeen = true
    this.setInfo()
    // Of ten slots the light visits just the first: nine remain, fewer than ten, so it ends there.
    // The callback still gets all the prizes. It runs at once if the ring is at rest, and is
    // passed on if the ring is disabled during the spin.
    this.ring.finish(data.indexArr, data.indexArr.length === 1 ? 1 : 0.5, () => {
      this.btnNode.active = true
      this.wheel.showPrizes(data.rewardArr)
    })
    return true
  }

  onFMessage_MVC_CASINO_TURN_FAIL(): boolean {
    // No `finish` follows a failure, so the light would run on without this.
    this.ring.reset()
    this.btnNode.active = true
    this.wheel.casinoQuery()
    return true
  }

  // ── drawing ──

  private setInfo() {
    const left = this.wheel.getCasinoLeftTime()
    // A price of 0 isn't enough: with no spins left the free button stays hidden.
    const isFree = this.wheel.getCasinoOneCost() <= 0 && left > 0
    const tickets = DATA.UserData.getItemAmount(TICKET)
    const [onePrice, tenPrice] = this.wheel.getCasinoPrice()
    this.oneFreeBtnNode.active = isFree
    // Just one of the three single buttons is active. With 4 tickets and no free spin, one spin
    // costs a ticket, but ten cost diamonds.
    this.oneItemBtnNode.active = !isFree && tickets >= 1
    this.oneDiamondBtnNode.active = !isFree && tickets < 1
    this.tenItemBtnNode.active = tickets >= 10
    this.tenDiamondBtnNode.active = tickets < 10
    this.oneItemLabel.text = `${tickets}/1`
    this.tenItemLabel.text = `${tickets}/10`
    this.oneTimeLabel.text = LOCAL.getText('activitySpin004', 1)
    this.tenTimeLabel.text = LOCAL.getText('activitySpin004', 10)
    this.onePriceLabel.text = String(onePrice)
    this.tenPriceLabel.text = String(tenPrice)
    this.leftTimesLabel.text = String(left)
  }

  private updateTime() {
    // The model's time is in milliseconds and the server's in seconds.
    const untilFree = this.wheel.getCasinoNextFreeTime() / 1000 - DATA.ServerTime
    // The node still holds the state of the last update, so the buttons are redrawn once, when the
    // wait runs out. This has to come before the next line, which clears that state.
    if (untilFree <= 0 && this.freeTimeNode.active) this.setInfo()
    this.freeTimeNode.active = untilFree > 0 && this.wheel.getCasinoLeftTime() > 0
    this.freeRefreshTimeLabel.text = GameTools.getSimpleTimeShow(untilFree)
    this.refreshTimeLabel.text = GameTools.getCountdownToZero()
    if (GameTools.isTimeZero()) this.scheduleOnce(this.queryNewDay, 1)
  }
}
