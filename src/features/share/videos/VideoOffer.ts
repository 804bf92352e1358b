import type { VideoReward } from '#/protocol/share'
import type { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { Node } from '@/engine'
import { SingleRequest } from '@/net'
import { BaseUI } from '@/ui'
import type { PropItem } from '@/ui/items'
import { VideoRewardGet } from './videoReward'

/** A panel that shows one reward, and claims it when the player has watched a video. */
export abstract class VideoOffer extends BaseUI {
  reward!: PropItem
  /** The reward flies from here. */
  videoBtn!: Node
  /** Until the server has answered, no other video starts. */
  protected readonly claims = new SingleRequest()

  /** The claim goes out even when the panel has been closed meanwhile. `done` gets nothing after a refusal. */
  protected claim(
    type: GameDefine.VideoRewardType,
    params: { param1?: string; param2?: string },
    done: (reward?: VideoReward) => void,
  ): void {
    if (GameTools.CheckVideoShowMax()) return
    this.claims.through(ended =>
      VideoRewardGet(type, {
        ...params,
        flyNode: this.videoBtn,
        answered: ({ data }) => {
          ended()
          done(data)
          if (this.isLive()) this.close()
        },
      }),
    )
  }
}
