/*
 * Shows the sign-in days with their gifts and claims the first one that waits. `cpnStart` loads
 * the gifts once, and `UpdateView` then redraws the days' states from `SevenDayData` on start, on
 * enable, on `StoreRenewed` and after a claim. That data is counted from 1 while `days` is counted
 * from 0, hence the `i + 1` throughout.
 */
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button, Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BIManager } from '@/platform'
import { LoadManager, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { SignInDay } from './SignInDay'

const { FunctionKey, ILumCanUseShareType, ILumShareType, LumSharePoint } = GameDefine
/** The row of "data_config" that lists the days' rewards. */
const REWARDS = 10001
const [CLAIMABLE, TAKEN] = [1, 2]

/** The seven-day sign-in. It is a tab of the client's own, so it reads the store and no activity record. */
export class ActivitySevenDayRewardComponent extends ComponentBase {
  static override readonly hears = hearing<ActivitySevenDayRewardComponent>({ StoreRenewed: 'UpdateView' })

  days!: SignInDay[]
  BtnReceive!: Button

  private hasRewards = false
  private readonly asker = new Asker(this)

  override cpnStart(): void {
    const analytics = BIManager.Instance
    analytics.PostShareData(
      'WXShareAppMessagePre',
      LumSharePoint.SP_SevenDayReward,
      analytics.getShareLogId(),
    )
    const rewardIds = GameTools.getDataConfigData(REWARDS).split('|')
    // Each day needs its own reward id. With seven days and six ids, no gifts are drawn and
    // `UpdateView` leaves the page as it is.
    this.hasRewards = rewardIds.length >= this.days.length
    if (this.hasRewards) for (const [i, day] of this.days.entries()) day.showGifts(rewardIds[i]!)
    this.UpdateView()
  }

  override cpnEnable(): void {
    this.UpdateView()
  }

  /** Each new day brings the next gift, also while the page is open. */
  UpdateView(): void {
    // Also covers a call from `cpnEnable` or an event before `cpnStart` has read the rewards.
    if (!this.hasRewards) return
    const { claimDay } = this
    for (const [i, day] of this.days.entries())
      day.showState(DATA.UserData.SevenDayData[i + 1] === TAKEN, i + 1 === claimDay)
    this.BtnReceive.interactable = claimDay > 0
  }

  onReceiveClick(): void {
    // The day is read once and kept for the reply, since `claimDay` is worked out anew at each use
    // and may have moved on by then.
    const day = this.claimDay
    if (day === 0) return
    this.asker
      .send(RequestId.GetSignReward, { day })
      .always(({ data }) => {
        if (!data) return
        tip('100299')
        DATA.UserData.SevenDaySign(day)
        service('resFly').Bring(this.BtnReceive.node, data)
        offerToDouble(day, data)
      })
      .draw(({ data }) => {
        if (!data) return
        this.UpdateView()
        this.sendUnits(data)
      })
  }

  /** The first day whose gift waits, or 0. */
  private get claimDay(): number {
    // `findIndex` gives -1 when nothing waits, and the added 1 turns that into 0. If day 3 is the
    // first claimable one, its index 2 becomes 3.
    return this.days.findIndex((_, i) => DATA.UserData.SevenDayData[i + 1] === CLAIMABLE) + 1
  }

  /**
   * One loaded prefab serves all the units of the reward. Without units nothing is loaded, and a
   * failed load (null) skips the animation.
   */
  private sendUnits({ armys = [] }: Reward) {
    const send = (_: unknown, figure: Prefab | null) => {
      if (figure)
        for (const { itemId } of armys) GameTools.ReceiveArmyAnime(itemId, figure, this.BtnReceive.node)
    }
    if (armys.length > 0) LoadManager.loadPrefab('ko_prefab/item/ArmyItem', send, this)
  }
}

/**
 * Opens the reward panel with the same reward and the share type on offer. Nothing opens if the
 * function is off or the type is `sharetype_None`.
 */
function offerToDouble(day: number, serverReward: Reward) {
  if (!DATA.UserData.FunctionOn(FunctionKey.share_newreward)) return
  service('share').LumShareSDKGetShareType(
    LumSharePoint.SP_SevenDayReward,
    ILumCanUseShareType.canUse_ShareOrWatchAd,
    shareType => {
      if (shareType === ILumShareType.sharetype_None) return
      UI.OpenUI('CommonRewardPanel', { serverReward, isPay: false, isSevenDayReward: true, day, shareType })
    },
  )
}
