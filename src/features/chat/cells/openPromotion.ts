import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'

/** Opens the page of the official account, of which the adjutant speaks, until its reward is taken. */
export function openPromotion(): void {
  if (PlatformCommon.disablePubAddrActivity || DATA.UserData.SubWxPubAcctReward !== 0) return
  UI.OpenUI('ActivityPanel', { activityId: GameDefine.FakeActivityId.PublicAddress })
}
