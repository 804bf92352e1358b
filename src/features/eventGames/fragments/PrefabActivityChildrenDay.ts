/*
 * Draws how many of each puzzle piece the player holds and sends the request that hands a full set
 * in. The piece ids come from one settings row; the same list feeds the inherited swap button, the
 * drawing and the check before the request. A hand-in that is answered with data ends in a
 * refresh, so the counts follow the bag.
 */
import { SETTING } from '@/core/const/settings'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PUZZLE_EXCHANGE } from '@/data/alliance'
import type { Label, Node, Sprite } from '@/engine'
import { type ActivityConfig, timeLeftText } from '@/features/activities'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { FragmentView } from './FragmentView'

const FAINT = 110
/** The countdown is this activity's, whichever tab shows the page. */
const PUZZLE = 49

const held = (itemId: number) => DATA.UserData.getItemAmount(itemId)

/** The puzzle's page: nine pieces make one picture, which is handed in for a prize. */
export class PrefabActivityChildrenDay extends FragmentView {
  /** All three by piece. */
  pictures: Sprite[] = []
  numberNodes: Node[] = []
  counts: Label[] = []

  protected override readonly swapType = PUZZLE_EXCHANGE
  private readonly asker = new Asker(this)

  protected override swappable(): number[] {
    // Blank parts are dropped, so an empty setting gives no ids rather than NaN; "5,,7" gives 5
    // and 7.
    const entries = GameTools.getDataConfigData(SETTING.puzzlePieces).split(',').filter(Boolean)
    return entries.map(entry => Number.parseInt(entry, 10))
  }

  /** The title isn't that of the event's tab. */
  protected override open({ bannerDes }: ActivityConfig): void {
    this.banner?.showTexts('activityhero_002', bannerDes)
  }

  protected override periodOf(): string {
    const puzzle = service('activity').getActivityByActivityId(PUZZLE)
    return puzzle ? timeLeftText(puzzle) : ''
  }

  override cpnUpdate1000MS(): void {
    // While the activity can't be found the period is empty, and the banner keeps its last text.
    const period = this.periodOf()
    if (period) this.banner?.showPeriod(period)
  }

  protected override draw(): void {
    super.draw()
    const pieces = this.swappable()
    for (const [i, picture] of this.pictures.entries()) {
      // Pictures, number nodes, counts and ids belong together by position.
      const amount = held(pieces[i] ?? 0)
      picture.gray = amount === 0
      picture.node.opacity = amount > 0 ? 255 : FAINT
      this.numberNodes[i]!.active = amount > 0
      this.counts[i]!.text = String(amount)
    }
  }

  onSynthesisBtnClick(): void {
    // An amount of 0 is falsy, so a single missing piece stops the hand-in before a request is
    // made.
    if (!this.swappable().every(held)) return tip('fragment_lacking')
    this.asker
      .send(RequestId.PUZZLE_ACTIVITY_REWARD, {})
      .always(({ data }) => {
        if (data?.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward, isPay: false })
      })
      .draw(({ data }) => data && this.refresh())
  }
}
