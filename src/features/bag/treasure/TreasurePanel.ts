/*
 * Runs one round of opening boxes: it sends the request, turns the answer into treasures and
 * cards, and steps through the cards until the result pages take over. Each step starts a box
 * animation whose completion triggers the next step, while the buttons let the player advance or
 * cut in. `OpenTreasure` resets the view, so a further round can start in the same panel. No
 * second request goes out while one is waiting.
 */
import type { Reward } from '#/protocol'
import type { GameDefine } from '@/core/const'
import { type Label, moveBy, type Node, runAction, type Skeleton, stopAllActions } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { AnnouncingUI, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { BoxAnime, getTreasureAnimeList } from './boxes'
import type { TreasureItem } from './TreasureItem'
import type { TreasureResult } from './TreasureResult'
import { cardsOf, treasuresIn } from './treasuresIn'

/** Without an answer by then, the player may leave. */
const PATIENCE_SECONDS = 8
/** How far and how fast the box makes room for the result. */
const RISE = { y: 350, seconds: 0.3 }

/** Opens treasure boxes: the box appears, gives its cards one by one, and ends with all of them on pages. */
export class TreasurePanel extends AnnouncingUI {
  static override readonly hears = hearing<TreasurePanel>({ Item_Buy_CallBack: 'ItemBuyCallBack' })

  box!: Skeleton
  openingView!: Node
  card!: TreasureItem
  cardName!: Label
  badge!: Node
  badgeLabel!: Label
  nextBtn!: Node
  skipBtn!: Node
  errorCloseBtn!: Node
  result!: TreasureResult

  private _ItemId = 0
  private RewardResult: GameDefine.TreasureData[] = []
  /** The cards, and which of them shows. */
  private RewardArray: GameDefine.TreasureData[] = []
  /**
   * Runs from 0 up to the number of cards. Once it equals that number there is no current card and
   * the result has its turn.
   */
  private RewardIndex = 0
  private readonly asker = new Asker(this)

  override onShow(para: [itemId: number, itemAmount: number]): void {
    super.onShow(para)
    this._ItemId = para[0]
    this.OpenTreasure(para[1])
  }

  OpenTreasure(amount: number): void {
    if (this.asker.isWaiting || amount < 1) return
    for (const node of [this.skipBtn, this.errorCloseBtn, this.badge, this.nextBtn, this.result.node])
      node.active = false
    this.openingView.active = true
    // An earlier round leaves the box raised or still rising. The rise is relative, so without
    // this reset the box would climb higher with every round.
    stopAllActions(this.box.node)
    this.box.node.setPosition(0, 0)
    this.PlayAnime(BoxAnime.Appear)
    this.cpnScheduleOnce(this, this.CheckOpenError, PATIENCE_SECONDS)
    this.asker.send(RequestId.ITEM_USE, { itemid: this._ItemId, amount }).draw(
      ({ data }) => this.ParseRewardData(data?.box),
      ({ data }) => data?.box && UI.OpenUI('CommonRewardPanel', { serverReward: data.box }),
    )
  }

  /** The next card, or after the last the result. */
  OnOpenTreasureClick(): void {
    // Further taps after the last card stop here, so the result isn't started twice.
    if (this.RewardIndex >= this.RewardArray.length) return
    this.RewardIndex++
    this.nextBtn.active = false
    this.UpdateTreasure()
    // With 3 cards the first two taps show cards 2 and 3, and the third brings the index to 3 and
    // opens the result.
    if (this.RewardIndex === this.RewardArray.length) return this.openToResult()
    this.skipBtn.active = true
    this.PlayAnime(BoxAnime.NextCard, () => this.UpdateCurrReward())
  }

  OnSkipAnimeClick(): void {
    // Playing `Shine` replaces the completion callback of the cut animation, so the card isn't
    // drawn a second time.
    this.UpdateCurrReward()
  }

  private CheckOpenError() {
    if (this.asker.isWaiting) this.errorCloseBtn.active = true
  }

  private ParseRewardData(box: Reward = {}) {
    // A timer left over from this round could otherwise fire during the wait of a later one.
    this.cpnUnschedule(this.CheckOpenError)
    this.RewardResult = treasuresIn(box)
    this.RewardArray = cardsOf(this.RewardResult)
    this.RewardIndex = 0
    // An answer without treasures offers the way out at once, and a late answer with some takes it
    // away again.
    this.errorCloseBtn.active = this.RewardResult.length === 0
    if (this.RewardResult.length === 0) return
    // Treasures without cards mean that there were too many to show singly.
    if (this.RewardArray.length === 0) return this.openToResult()
    this.UpdateTreasure()
    this.PlayAnime(BoxAnime.Open, () => this.UpdateCurrReward())
  }

  /** The badge counts the cards after the current one. */
  private UpdateTreasure() {
    const left = this.RewardArray.length - this.RewardIndex - 1
    this.badge.active = left > 0
    this.badgeLabel.text = String(left)
  }

  private UpdateCurrReward() {
    this.skipBtn.active = false
    this.nextBtn.active = true
    // `PlayAnime` hides the card for everything except `Shine`, so the card stays visible through
    // the call below.
    this.card.node.active = true
    this.card.UpdateItem(this.RewardArray[this.RewardIndex], this.cardName)
    this.PlayAnime(BoxAnime.Shine)
  }

  private openToResult() {
    this.PlayAnime(BoxAnime.Result, () => {
      this.openingView.active = false
      runAction(this.box.node, moveBy(RISE.seconds, { x: 0, y: RISE.y }))
      this.result.ShowRewardResult(this._ItemId, this.RewardResult)
      this.PlayAnime(BoxAnime.Shine)
    })
  }

  /** Cuts the running animation short; its `done` never runs. */
  private PlayAnime(anime: BoxAnime, done: (() => void) | null = null) {
    if (anime !== BoxAnime.Shine) this.card.node.active = false
    // Set anew each time, even to null, so that a looping `Shine` can't run the callback of an
    // earlier animation.
    this.box.completeListener = done
    this.box.setAnimation(0, getTreasureAnimeList(this._ItemId)[anime]!, anime === BoxAnime.Shine)
  }

  ItemBuyCallBack(): void {
    this.close()
  }
}
