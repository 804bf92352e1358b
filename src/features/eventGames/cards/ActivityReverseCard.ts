/*
 * Runs the card flip page: a flip or a reset goes to the server, the reply is written to the
 * store, and the board then plays the result. open() draws at once from what the store holds and
 * again when the server's record arrives. A new flip has to wait for the reply to the last
 * request, and a reset also for the board to be still. Ammunition is checked here before a flip is
 * sent.
 */
import type { Reward } from '#/protocol'
import { EventId } from '@/core/const'
import { CARD_POSITIONS } from '@/core/const/cards'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, Sprite } from '@/engine'
import { type ActivityConfig, ActivityView } from '@/features/activities'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { confirmGold, hasGold } from '@/ui/confirm/spendGold'
import { Asker } from '@/ui/controls'
import { type CardBoard, getUnreversedCards, listIn } from './CardBoard'
import type { CardHints } from './CardHints'
import { AMMUNITION, showFaces } from './faces'
import { nextReset, type ResetButtons } from './ResetButtons'

/** The `type` of an activity that keeps its dates to itself. */
const WITHOUT_DATES = 5
/** The `index` of a flip of all cards. */
const ALL = 0

const ammunition = () => DATA.UserData.getItemAmount(AMMUNITION)

/** The card flip's page. It asks the server and stores the answers; the board shows them. */
export class ActivityReverseCard extends ActivityView {
  static override readonly hears = hearing<ActivityReverseCard>({
    [EventId.Item_ADD]: 'refreshAmmunitionNum',
    [EventId.Item_Update_Bag]: 'refreshAmmunitionNum',
  })

  board!: CardBoard
  hints!: CardHints
  resets!: ResetButtons
  /** The faces of the grand prize. */
  rewardCards: Sprite[] = []
  ammunitionNum!: Label
  redPoint!: Node

  protected override readonly followsAll = true
  /**
   * Whether the last drawn amount was above 0, kept to notice the change between none and some.
   */
  private hadAmmunition = false
  private readonly asker = new Asker(this)

  protected override periodOf(activity: ActivityConfig): string {
    return activity.type === WITHOUT_DATES ? '' : super.periodOf(activity)
  }

  protected override open(): void {
    // If the table has no such row, the faces stay as they are.
    const grandPrize = TABLE.getTableByKey('turn_card_reward', 'reward_level', 0)?.[0]
    if (grandPrize) showFaces(this.rewardCards, grandPrize.combine)
    this.updateView()
    NET.send(RequestId.ACTIVITY_REVERSECARD_DATA, { id: this.activityId }, ({ data }) => {
      const record = GameTools.JSON_PARSE(data?.user_turn_card)
      if (!record) return
      // The record is stored even if the page has been left meanwhile; only the drawing and the
      // guide below need it to be shown.
      DATA.UserData.updateReverseCard(record)
      if (!this.isShown) return
      this.updateView()
      this.guideOnce()
    })
  }

  /** The red point marks a task to claim, so it leaves out the point that the hub counts for ammunition. */
  protected override draw(): void {
    const points = service('activity').getActivityRedPointNumById(this.activityId)
    // With ammunition, 1 point is the ammunition's own and shows nothing, while 2 points mean a
    // task. Without ammunition a single point is enough.
    this.redPoint.active = points > Number(ammunition() > 0)
  }

  private get isShown(): boolean {
    return this.isLive() && this.node.activeInHierarchy
  }

  private updateView() {
    this.board.draw()
    this.resets.updateRefreshBtn()
    this.refreshAmmunitionNum()
  }

  private guideOnce() {
    const model = service('activity')
    // The guide is given only while every card is still closed. The flag is cleared in either
    // case, so a player who has already flipped a card is not guided after a later reset.
    if (model.GuideReverseCard && getUnreversedCards().length === CARD_POSITIONS.length) this.hints.guide()
    model.GuideReverseCard = false
  }

  refreshAmmunitionNum(): void {
    const amount = ammunition()
    this.ammunitionNum.text = String(amount)
    // The icon event goes out only when the amount passes between none and some: 1 to 0 sends it,
    // 3 to 2 does not.
    if (this.hadAmmunition === amount > 0) return
    this.hadAmmunition = amount > 0
    EVENT.emit(EventId.ACTIVITY_ICON_UPDATE)
  }

  // ── flips ──

  /** The next card may be tapped while the last one still turns. */
  private get canReverseCard(): boolean {
    return !this.asker.isWaiting && !this.board.isShowing
  }

  onCardClick(_: unknown, positionText: string): void {
    // Positions count from 1, since 0 stands for all cards in a request.
    const position = Number(positionText)
    // Any tap ends the guide, even one that flips nothing.
    this.hints.stopGuide()
    if (this.canReverseCard && getUnreversedCards().includes(position)) this.flip(position, [position])
  }

  onReverseAllCardClick(): void {
    // Taken once, so the ammunition check, the stored positions and the board all work with the
    // same cards.
    const closed = getUnreversedCards()
    this.hints.stopGuide()
    if (!this.canReverseCard) return
    if (closed.length === 0) tip('turn_card_tip005')
    else this.flip(ALL, closed)
  }

  private flip(index: number, positions: number[]) {
    // Each card takes one ammunition. With 6 closed cards and 5 ammunition, flipping all is
    // refused as a whole instead of opening five.
    if (ammunition() < positions.length) return tip('turn_card_tip001')
    this.asker
      .send(RequestId.ACTIVITY_REVERSECARD, { index, turnType: index === ALL ? 2 : 1 })
      .always(({ data }) => {
        if (!data?.cardId) return
        // The reply holds one id or several joined by commas; turning it into a string first
        // handles both.
        const faces = String(data.cardId).split(',').map(Number)
        // For a flip of all cards the faces are matched by position: with "11,12,13", position 3
        // gets 13. The list therefore has to cover the cards that were already open too. A single
        // flip takes the first face whatever its position.
        const open_positions = positions.map(at => ({
          combine_index: at,
          icon_id: faces[index === ALL ? at - 1 : 0]!,
        }))
        DATA.UserData.updateReverseCard({ open_positions })
      })
      .draw(
        ({ data }) => {
          if (!data?.cardId) return
          this.board.flip(positions, data)
          this.resets.updateRefreshBtn()
        },
        ({ data }) => {
          for (const serverReward of listIn<Reward>(data?.rewards)) showInTurn(serverReward)
        },
      )
  }

  // ── resets ──

  onResetClick(): void {
    const { kind, price } = nextReset()
    // A reset waits for a still board, which is a different test from the one for flips. A missing
    // reset or too little gold ends the press before any question is asked.
    if (this.asker.isWaiting || !this.board.isStill || kind === 'none' || !hasGold(price)) return
    // Passed as a function, so the price can be read again after the press.
    const current = () => nextReset().price
    confirmGold(current, this, () => this.reset(), 'turn_card_desc009', 'turn_card_pannel004')
  }

  private reset() {
    this.asker
      .send(RequestId.ACTIVITY_REVERSECARD_RESET, {})
      .always(({ data }) => data && DATA.UserData.updateReverseCard(data, true))
      .draw(({ data }) => {
        if (!data) return
        // The store has to take the reset before the board shuffles, and without data neither
        // happens.
        this.board.shuffle()
        this.resets.updateRefreshBtn()
      })
  }

  // ── popups ──

  onDetailClick(): void {
    UI.OpenUI('DetailPanel', LOCAL.getText('turn_card_pannel003'), LOCAL.getText('turn_card_intro'), 750)
  }

  onRewardClick(): void {
    UI.OpenUI('ActivityReverseCardRewards')
  }

  onTaskClick(): void {
    UI.OpenUI('ActivityReverseCardTaskPanel', this.activityId)
  }
}

/** Each line has paid its own. */
function showInTurn(serverReward: Reward) {
  // The first reward opens its panel at once. A later one that finds a panel asked for waits until
  // it is gone, so the panels do not cover each other.
  const isOther = () => UI.isAsked('CommonRewardPanel')
  const show = () => UI.OpenUI('CommonRewardPanel', { serverReward })
  if (isOther()) UI.openWhen(() => !isOther(), show)
  else show()
}
