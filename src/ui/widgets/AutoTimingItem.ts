import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { UI } from '../manager'

const { ExtraArmyRewardId, ExtraArmyRewardTime } = GameDefine.LocalDataKey
/** What the panel of new things gets for a unit. */
const ARMY = 1

/** Counts down to a time that the device remembers for the player. */
export class AutoTimingItem extends ComponentBase {
  static override readonly hears = hearing<AutoTimingItem>({ LocalDataUpdate: 'AutoTimingUpdate' })

  BaseNode!: Node
  LabTime!: Label
  /** The storage key of the end time, which is in server seconds. */
  TimeKey = ''
  /** Hides the badge once the time is over. */
  TimingShow = true
  EndTime = 0
  private timeCount = 0

  override cpnEnable(): void {
    this.AutoTimingUpdate(this.TimeKey)
  }

  override cpnUpdate(dt: number): void {
    this.timeCount += dt
    if (this.timeCount <= 1) return
    this.timeCount -= 1
    this.SecondUpdate()
  }

  AutoTimingUpdate(key: string): void {
    if (key !== this.TimeKey) return
    this.EndTime = DATA.UserData.getLocalData(key, 0)
    this.SecondUpdate()
  }

  SecondUpdate(): void {
    const left = this.EndTime - DATA.ServerTime
    this.BaseNode.active = !this.TimingShow || left > 0
    if (left > 0) this.LabTime.text = GameTools.getSimpleTimeShow(left)
  }

  /** Offers the unclaimed gift unit again. */
  OnAutoTimingBtnClick(): void {
    if (this.TimeKey !== ExtraArmyRewardTime) return
    const id = DATA.UserData.getLocalData(ExtraArmyRewardId, 0)
    if (id) UI.OpenUI('UnLockPanelComponent', { type: ARMY, id, openAgain: true })
  }
}
