import { GameDefine } from '@/core/const'
import { service } from '@/framework/service'
import { tip } from '@/ui'

const nothing = () => {}

export function shareAt(
  point: GameDefine.LumSharePoint,
  success: () => void = nothing,
  fail: (code: number) => void = nothing,
): void {
  service('share').LumShareSDKDoAction(point, GameDefine.ILumShareType.sharetype_Share, null, {
    success,
    fail,
  })
}

/** Shares, and tells the player that the invitation has gone out. */
export const inviteAt = (point: GameDefine.LumSharePoint): void => shareAt(point, () => tip('100136'))
