import type { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { UI } from '@/ui'
import type { Offer } from './VideoFunctionPanel'

export const videoFunction = {
  /** Offers a reward for a video, or with `isShare` for a share. The kind decides what the parameters mean. */
  ShowView(
    kind: GameDefine.VideoRewardType,
    param1 = '',
    param2 = '',
    isShare = false,
    callBack?: Offer['callBack'],
  ): void {
    if (!GameTools.CheckVideoShowMax())
      UI.OpenUI('VideoFunctionPanel', { kind, param1, param2, isShare, callBack })
  },
}
