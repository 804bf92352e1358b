import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { VideoOffer } from './VideoOffer'
import { tellVideoFailure, watchVideo } from './watchVideo'

const { LocalDataKey, LumSharePoint, VideoRewardType } = GameDefine
const CLOSE_ELSEWHERE_AFTER = 0.5
/** Counts as so many healing videos, which ends the day's offers. */
const NO_MORE_TODAY = 99

const isAtHome = () => service('scenes').CurSceneName === SceneName.HOME

/** Heals a unit for a video. On the island the opener always learns the outcome, so that the worker's job can end. */
export class VideoTreatSoldierPanel extends VideoOffer {
  nameLabel!: Label
  levelLabel!: Label
  private unitId = ''
  private outcomes: { healed?(): void; declined?(): void } | null = null

  override onShow(
    para: [unitId: number | string, armyId: number, healed: () => void, declined: () => void],
  ): void {
    super.onShow(para)
    const [unitId, armyId, healed, declined] = para
    this.unitId = String(unitId)
    this.outcomes = { healed, declined }
    if (!isAtHome()) this.cpnScheduleOnce(this, this.close, CLOSE_ELSEWHERE_AFTER)
    const row = TABLE.getTableDataById('army', armyId)
    if (!row) return
    this.nameLabel.text = LOCAL.getText(row.name)
    this.levelLabel.text = levelText(row.level)
    this.reward.UpdateArmyItem(armyId)
  }

  /** A claim under way brings the outcome itself. */
  override cpnDisable(): void {
    super.cpnDisable()
    if (!this.claims.isWaiting) this.tell(false)
  }

  onVideoTreatClick(): void {
    if (!isAtHome()) return this.close()
    if (!this.claims.holdsBackAll())
      watchVideo(LumSharePoint.SP_ArmyRepair, { success: () => this.treat(), fail: tellVideoFailure })
  }

  doNotShowTodayClick(): void {
    this.close()
    const videos = { time: DATA.ServerTime, num: NO_MORE_TODAY }
    DATA.UserData.setLocalData(LocalDataKey.ArmyItemVideo, JSON.stringify(videos))
  }

  /** If the panel was closed during the video, the unit has been healed in the usual way. */
  private treat() {
    if (!this.outcomes) return
    this.claim(VideoRewardType.TreatSoldier, { param1: this.unitId }, reward =>
      this.tell(reward?.treat === true),
    )
  }

  private tell(isHealed: boolean) {
    const outcome = isHealed ? this.outcomes?.healed : this.outcomes?.declined
    this.outcomes = null
    if (isAtHome()) outcome?.()
  }
}
