import { LOCAL } from '@/core/local'
import { delay, fadeIn, type Label, type Node, type Prefab, runAction, type Sprite, sequence } from '@/engine'
import { AnnouncingUI } from '@/ui'
import type { EffectTitlePrefab } from '@/ui/effects'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import type { PrizeMessage } from './ActivityReverseRewardPopupView'
import { showFaces } from './faces'

function fadeInAfter(node: Node, wait: number, seconds: number) {
  node.opacity = 0
  runAction(node, sequence(delay(wait), fadeIn(seconds)))
}

/** Celebrates one paying line: its tier, its three faces and its reward. */
export class ActivityReverseRewardPopupPanel extends AnnouncingUI {
  title!: EffectTitlePrefab
  rewardLabel!: Label
  /** The cards' faces. Each face is a child of its card. */
  faces: Sprite[] = []
  rewardsNode!: Node
  rewardContainer!: Node
  rewardPrefab!: Prefab
  descNode!: Node

  private message: PrizeMessage | undefined

  override onShow(para: [message?: PrizeMessage]): void {
    super.onShow(para)
    this.message = para[0]
    if (!this.message) return this.close()
    const { lines, reward, name } = this.message.data.data
    this.title.Init(LOCAL.getText('112259'))
    this.rewardLabel.text = name && LOCAL.getText(name)
    showFaces(this.faces, lines)
    GetRewardToPanel_New(this.rewardContainer, reward, this.rewardPrefab)
    fadeInAfter(this.rewardLabel.node, 0, 0.7)
    for (const [i, face] of this.faces.entries()) fadeInAfter(face.node.parent!, 0.3 * i + 0.2, 0.6)
    fadeInAfter(this.rewardsNode, 1.4, 0.5)
    fadeInAfter(this.descNode, 2, 0.7)
  }

  /** However the popup closes, the next one may open. */
  override cpnDisable(): void {
    super.cpnDisable()
    this.message?.complete()
  }
}
