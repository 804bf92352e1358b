import { GameDefine } from '@/core/const'

import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { tip, UI } from '@/ui'

/** Opens the page of the official account, which the adjutant advertises. The page goes once its reward is taken. */
export function openPromotion(): void {
  if (PlatformCommon.disablePubAddrActivity) return
  if (DATA.UserData.SubWxPubAcctReward !== 0) return tip('activity_taken')
  UI.OpenUI('ActivityPanel', { activityId: GameDefine.FakeActivityId.PublicAddress })
}
