/*
 * Draws a poster whose texts, dates and foot depend on whether the activity is in `ANNOUNCEMENTS`.
 * Two buttons serve the world boss, and both go through `askForBoss`, which checks the activity
 * and the function switch before it asks the server. The reply then leads either to the boss's
 * tile or to the ranking.
 */
import type { ReplyOf } from '#/protocol'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { ActivityConfig } from '../model/records'
import { ActivityView, leaveHub } from '../views/ActivityView'
import { datesOf, TO_THE_DAY } from '../views/drawing'

/** The activities that only announce something, with the title and the sentence on their posters. */
const ANNOUNCEMENTS: Record<number, [title: string, text: string] | undefined> = {
  17: ['activity_desc_17', 'activitybannerDes_17'],
  33: ['activityDes_33', ''],
}

const sayNoBoss = () => tip('112193')

/** A poster. The world boss's also leads to the boss and to its ranking. */
export class ActivityShowComponent extends ActivityView {
  /** Below the poster. Announcements need none of it. */
  footNode!: Node
  detailLabel!: Label
  goLabel!: Label
  leftButton!: Node

  private readonly asker = new Asker(this)

  override init(activityId: number): void {
    super.init(activityId)
    this.leftButton.active = this.isBoss
    if (this.isBoss) this.goLabel.text = LOCAL.getText('101100')
  }

  goBtnClick(): void {
    this.askForBoss(({ bossId, x, y }) => {
      // A reply without data arrives here as an empty object, so it too ends in the tip.
      if (!bossId) return sayNoBoss()
      leaveHub()
      new FMessage('WorldMapJumpToTile', { x, y }).send()
    })
  }

  rewardBtnClick(): void {
    this.askForBoss(({ id }) => UI.OpenUI('WorldBossRankPanel', id))
  }

  protected override periodOf(activity: ActivityConfig): string {
    // Only announcements get a period. Without dates the text stays empty, so the caption never
    // stands alone.
    const dates = ANNOUNCEMENTS[activity.id] ? datesOf(activity, TO_THE_DAY) : []
    return dates.length > 0 ? `${LOCAL.getText('102495')} ${dates.join('-')}` : ''
  }

  protected override open({ id }: ActivityConfig): void {
    const announcement = ANNOUNCEMENTS[id]
    // Activity 17 has its own pair of texts; one outside the table gets the common pair.
    this.banner?.showTexts(...(announcement ?? (['102522', '102523'] as const)))
    this.detailLabel.text = LOCAL.getText('102524')
    this.footNode.active = !announcement
  }

  private get isBoss(): boolean {
    return service('activity').isActivityBoss(this.activityId)
  }

  private askForBoss(then: (boss: ReplyOf<'getBossInfo'>) => void) {
    // Other activities share this component, so a tap on their posters ends here without a
    // request.
    if (!this.isBoss) return
    if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.world_boss)) return sayNoBoss()
    // A failed request never reaches `then`.
    this.asker.send(RequestId.getBossInfo, {}).draw(({ ok, data }) => ok && then(data ?? {}))
  }
}
