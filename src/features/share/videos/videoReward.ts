import type { VideoReward } from '#/protocol/share'
import type { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { service } from '@/framework/service'
import { NET, type Reply, RequestId } from '@/net'

interface Claim {
  /** The type of the reward decides what these mean. */
  param1?: string
  param2?: string
  /** Where the reward flies from. */
  flyNode?: Node | null
  /** Runs after any reply, but not when the day's limit has kept the request from being sent. */
  answered?(reply: Reply<VideoReward>): void
  showReward?: boolean
}

/** Claims the reward of a video that the player has watched. */
export function VideoRewardGet(type: GameDefine.VideoRewardType, claim: Claim = {}): void {
  const { param1 = '', param2 = '', flyNode, answered, showReward = true } = claim
  if (GameTools.CheckVideoShowMax()) return
  NET.send(RequestId.VideoRewardGet, { type, param1, param2 }, reply => {
    const { data } = reply
    if (data) DATA.UserData.updateGoldVideoCount(data.goldVideoCount ?? 0)
    if (showReward && data?.resource) service('resFly').Bring(flyNode, data.resource)
    answered?.(reply)
  })
}
