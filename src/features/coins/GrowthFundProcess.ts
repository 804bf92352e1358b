/*
 * Drives a bar that fills during the wait for the next online reward, and an animation that starts
 * when the wait is over. `InitData` looks up the wait and resets both, on enable and on
 * `UpdateTimeReward`; the 100 ms tick then moves the bar by the server clock. The same tick picks
 * the icon by whether the limited shop is open.
 */
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { UpdateSpriteFrame } from '@/core/sprite'
import { setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Animation, ProgressBar, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'

function isLimitedShopOpen(): boolean {
  const { UserData, ServerTime } = DATA
  if (!UserData.FunctionOn(GameDefine.FunctionKey.Limited_Shop)) return false
  const isOldEnough = UserData.Level >= setting(SETTING.limitedShopLevel)
  return isOldEnough && UserData.LimitedShopData.StartTime < ServerTime
}

/** On the financial centre's button: the wait for the next online reward. The button rings when the reward is due. */
export class GrowthFundProcess extends ComponentBase {
  static override readonly hears = hearing<GrowthFundProcess>({ UpdateTimeReward: 'InitData' })

  bar!: ProgressBar
  ani!: Animation
  Icon!: Sprite
  private _LastIconName = ''
  /** Seconds to wait for the next reward; undefined when it is due, or there is none. */
  private _timeRewardConfigInterval: number | undefined

  override cpnEnable(): void {
    this.InitData()
  }

  InitData(): void {
    const { timeReward } = DATA.UserData
    // With `times` at 2, row 3 gives the wait. Where there is no such row, the wait stays
    // undefined and the bar empty.
    const next = timeReward && TABLE.getTableDataById('online_reward', timeReward.times + 1)
    this._timeRewardConfigInterval = next?.time || undefined
    this.ani.stop()
    this.ani.node.angle = 0
    this.bar.progress = 0
  }

  override cpnUpdate100MS(): void {
    const icon = isLimitedShopOpen() ? 'bg_building_limited' : 'bg_building_growth_3'
    if (icon !== this._LastIconName) UpdateSpriteFrame(`image/mainui_old/${icon}`, this.Icon)
    this._LastIconName = icon
    const { timeReward } = DATA.UserData
    const wait = this._timeRewardConfigInterval
    if (!wait || !timeReward) return
    const waited = DATA.ServerTime - timeReward.rewardTime
    // With a wait of 300 and 75 seconds passed, the bar stands at 0.25.
    this.bar.progress = Math.min(1, Math.max(0, waited / wait))
    if (waited <= wait) return
    this.ani.play()
    // Without a wait the next ticks return early, so the animation is started once and the bar
    // stays full until `InitData` runs again.
    this._timeRewardConfigInterval = undefined
  }
}
