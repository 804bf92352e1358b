import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import type { ActionResult } from '../sdk/LumShareMg'

/** Plays a video, unless the server has paid all of today's: then the player reads why. */
export function watchVideo(point: GameDefine.LumSharePoint, result: ActionResult): void {
  if (GameTools.CheckVideoShowMax()) return
  service('share').LumShareSDKDoAction(point, GameDefine.ILumShareType.shartype_watchAd, null, result)
}

export const isClosedEarly = (code: GameDefine.IShareErrorCode): boolean =>
  code === GameDefine.IShareErrorCode.Share_Fail_CancalSeeVideo

export const tellVideoFailure = (code: GameDefine.IShareErrorCode): void =>
  tip(isClosedEarly(code) ? '100012' : '100498')
