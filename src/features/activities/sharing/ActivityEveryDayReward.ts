/*
 * Runs the daily sharing tab with its two heaps of rewards. open fetches the first counts and
 * draws them directly; later changes arrive by a push, which compares them with the stored counts
 * and plays the arrivals before redrawing. The numbers on screen therefore change after the
 * animations, though the stored counts change at once.
 */
import type { ShareCounts } from '#/protocol/shareActivities'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting, TABLE } from '@/core/table'
import type { Animation, Button, Label, Node, Sprite, SpriteFrame } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { ActivityView } from '../views/ActivityView'
import { ShareFailTip } from './ShareFailTip'
import { shareAt } from './shareAt'

const POINT = GameDefine.LumSharePoint.SP_ActivityEveryReward
/** More than this shows as a large heap. */
const [FEW_BOXES, LITTLE_GOLD] = [8, 10]
/** Seconds. */
const [BOX_ARRIVAL, GOLD_ARRIVAL] = [0.6, 0.3]
/** Only sets how many icons fly. */
const FLYING_GOLD = { resource: { gold: 10 } }

/** Each day's first shares fill two heaps, of boxes and of gold, which the player claims when he likes. */
export class ActivityEveryDayReward extends ActivityView {
  newuserRwdDesc!: Label
  shareRwdDesc!: Label
  shareDesc!: Label
  boxIcon!: Sprite
  boxBtn!: Button
  boxNum!: Label
  diamondIcon!: Sprite
  diamondBtn!: Button
  diamondNum!: Label
  shareBtn!: Button
  /** Empty, few boxes, many boxes, little gold, much gold. */
  icons: SpriteFrame[] = []
  flyDiamondNode!: Node
  boxAni!: Animation

  private counts: ShareCounts = { todayShareNum: 0, shareRewardNum: 0, lotteryNum: 0 }
  /**
   * One for each kind of reward, keyed by the type that the buttons pass, so the two claims are
   * sent through separate askers.
   */
  private readonly askers: Record<string, Asker> = { 1: new Asker(this), 2: new Asker(this) }

  onShareClick(): void {
    shareAt(
      POINT,
      () => NET.send(RequestId.SET_SHARE_TIMES, { configId: String(POINT) }),
      code => code && ShareFailTip.ShowView(),
    )
  }

  /** "1" claims the boxes, "2" the gold. The new counts come by a push. */
  getReward(_: unknown, type: string): void {
    // The type must be "1" or "2", as there is no asker under another key.
    this.askers[type]!.send(RequestId.EVERYDAYREWARD_GET_REWARD, { type: Number(type) }).always(
      ({ data }) => {
        if (data) UI.OpenUI('CommonRewardPanel', { serverReward: data })
      },
    )
  }

  onFMessage_SUBPACK_ACTIVITY_EVERYDAY_UPDATE({
    data,
  }: FMessage<'SUBPACK_ACTIVITY_EVERYDAY_UPDATE'>): boolean {
    if (!data) return true
    const before = this.counts
    // Merging keeps the counts that a push leaves out.
    this.counts = { ...before, ...data }
    const boxes = this.counts.shareRewardNum - before.shareRewardNum
    const gold = this.counts.lotteryNum - before.lotteryNum
    // Going from 2 boxes and 5 gold to 3 and 15 plays one box for 0.6 seconds, then 10 gold for
    // 0.3, and then redraws. After a claim the differences are not positive, so the redraw comes
    // at once.
    if (boxes > 0) this.showBoxArrival(boxes, () => this.showGoldArrival(gold))
    else this.showGoldArrival(gold)
    return true
  }

  updateView(): void {
    const { todayShareNum, shareRewardNum: boxes, lotteryNum: gold } = this.counts
    this.shareDesc.text = LOCAL.getText('share_bottle_007', String(todayShareNum))
    // At 0 the day's shares are used up and the button is disabled.
    this.shareBtn.interactable = todayShareNum !== 0
    this.boxNum.text = String(boxes)
    this.boxBtn.node.active = boxes > 0
    // 8 boxes still show the small heap and 9 the large one; for gold the step lies between 10 and
    // 11. Both heaps share the empty picture at index 0.
    this.boxIcon.spriteFrame = this.icons[boxes > FEW_BOXES ? 2 : boxes > 0 ? 1 : 0]!
    this.diamondNum.text = String(gold)
    this.diamondBtn.node.active = gold > 0
    this.diamondIcon.spriteFrame = this.icons[gold > LITTLE_GOLD ? 4 : gold > 0 ? 3 : 0]!
  }

  protected override open(): void {
    // Hidden until a box arrives, when showBoxArrival turns it on for the length of its animation.
    this.boxAni.node.active = false
    this.newuserRwdDesc.text = LOCAL.getText('share_bottle_003') + setting(SETTING.invitationBoxes)
    this.shareRwdDesc.text = LOCAL.getText('share_bottle_004') + setting(SETTING.dailyShareTopGold)
    new Asker(this).fetch(RequestId.EVERYDAYREWARD_GET_DATA, {}).draw(({ data }) => {
      if (!data) return
      this.counts = data
      this.updateView()
    })
  }

  /**
   * The gold waits for the callback, so the two arrivals play one after the other. An unknown item
   * leaves its name empty in the tip.
   */
  private showBoxArrival(boxes: number, then: () => void) {
    const item = TABLE.getTableDataById('item', setting(SETTING.dailyShareBoxItem))
    this.boxAni.node.active = true
    this.boxAni.play()
    tip('share_bottle_008', item ? LOCAL.getText(item.name) : '', String(boxes))
    this.scheduleOnce(() => {
      this.boxAni.node.active = false
      then()
    }, BOX_ARRIVAL)
  }

  /** Ends with a redraw, which comes at once if no gold has arrived. */
  private showGoldArrival(gold: number) {
    if (gold <= 0) return this.updateView()
    // The number of flying icons is fixed, so the real amount is told by the tip.
    service('resFly').Fly(this.flyDiamondNode, FLYING_GOLD, { layer: this.node })
    tip('share_bottle_009', String(gold))
    this.scheduleOnce(() => this.updateView(), GOLD_ARRIVAL)
  }
}
