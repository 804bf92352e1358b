/*
 * Serves two kinds of message with one panel: the static methods put the kind before the
 * arguments, and onShow uses it to choose the node that shows and how to read the content, as a
 * text or as the id of a reward.
 */
import { GameTools } from '@/core/tools'
import type { Label, Node } from '@/engine'
import { NumUtil } from '@/framework/tool'
import { BaseUI } from '../base'
import { UI } from '../manager'

enum Kind {
  Text = 1,
  Reward = 2,
}

/** Explains a rule, or shows a row of the table "reward". */
export class MessageInfoPanel extends BaseUI {
  LabTitle!: Label
  LabContent!: Label
  TextNode!: Node
  RewardNode!: Node
  RewardContent!: Node

  static ShowView(content: string, title: string): void {
    UI.OpenUI('MessageInfoPanel', Kind.Text, content, title)
  }

  static ShowViewRewardType(rewardId: number | string, title: string): void {
    UI.OpenUI('MessageInfoPanel', Kind.Reward, rewardId, title)
  }

  override onShow(para: [kind: Kind, content: string | number, title: string]): void {
    super.onShow(para)
    const [kind, content, title] = para
    this.TextNode.active = kind === Kind.Text
    this.RewardNode.active = kind === Kind.Reward
    this.LabTitle.text = String(title)
    if (kind === Kind.Text) this.LabContent.text = String(content)
    else {
      // The rewards of an earlier message would otherwise stay beside the new ones.
      this.RewardContent.destroyChildren()
      GameTools.AddRewardToNode(this.RewardContent, NumUtil.toInt(content))
    }
  }

  onCloseClick(): void {
    this.close()
  }
}
