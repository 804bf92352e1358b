/*
 * Shows the player's standing in a ranked activity and opens the panels with more about it. onShow
 * stores the activity and the server's reply, and the tap handlers and getters later read both, so
 * it has to run first. Either may be absent, in which case texts fall back to empty ids and the
 * taps do nothing.
 */
import type { ReplyOf } from '#/protocol'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, RichText } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'
import type { ActivityConfig } from '../model/records'
import type { ActivityRewardRankItem } from './ActivityRewardRankItem'

type Standing = ReplyOf<'GET_ACTIVITY_REWARD_RANK'>

/**
 * Places from the hundredth index on read as unranked.
 */
const PLACES_SHOWN = 100

/** A ranked activity's rules, the player's own score and place, and the prizes of the first three. */
export class ActivityDetail extends BaseUI {
  tittleLabel!: Label
  content!: Label
  typeLabel!: Label
  myScoreLabel!: RichText
  /** The prizes of the places 1 to 3. */
  prizeRows!: ActivityRewardRankItem[]

  private activity: ActivityConfig | null = null
  private standing: Standing = {}

  override onShow(para: [activityId: number, standing: Standing]): void {
    super.onShow(para)
    this.activity = service('activity').getActivityByActivityId(para[0])
    this.standing = para[1] ?? {}
    const { rankNum = -1, rank: bands = [] } = this.standing
    // rankNum counts from 0, so 0 reads as place 1 and 99 as place 100; 100, a negative number or
    // a missing one gives the text for no place.
    const place =
      rankNum < 0 || rankNum >= PLACES_SHOWN ? LOCAL.getText('101109') : rankNum + 1 + LOCAL.getText('101178')
    this.tittleLabel.text = LOCAL.getText(this.activity?.name ?? '')
    this.content.text = LOCAL.getText(this.activity?.desc ?? '')
    this.typeLabel.text = LOCAL.getText('101108', this.counted)
    this.myScoreLabel.text = LOCAL.getText('101179', GameTools.GetLargeNumberShow(this.score), place)
    for (const [i, row] of this.prizeRows.entries()) {
      // Bands count from 1 and include both ends, so a single band from 1 to 3 fills all three
      // rows. A row without a band is hidden.
      const band = bands.find(({ ranklow, rankHigh }) => ranklow <= i + 1 && i + 1 <= rankHigh)
      row.node.active = band !== undefined
      if (band) row.UpdateItem(band.rewardXml, i + 1)
    }
  }

  OpenDetail(): void {
    const { rank } = this.standing
    if (rank && this.activity?.name) UI.OpenUI('ActivityRewardRankPanel', rank, this.activity.name)
  }

  OpenRank(): void {
    if (this.activity) service('activity').openActivityRank(this.activity.id)
  }

  /**
   * Tells the full number that the label shortens, and stays silent with fewer than two targets or
   * without a score.
   */
  ShowMyScore(): void {
    if ((this.activity?.atarget.length ?? 0) < 2 || !this.standing.score) return
    UI.OpenUI('DetailDesPanel', this.myScoreLabel.node, '', `${this.counted}:${this.score}`)
  }

  private get score(): number {
    return Math.max(0, this.standing.score ?? 0)
  }

  private get counted(): string {
    return LOCAL.getText(this.activity?.atarget[0]?.targetTypeTittle ?? '')
  }
}
