import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DialogContentComponent } from '@/display/component'
import { instantiate, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { showFaces } from './faces'

/** A row has room for so many rewards. */
const MOST_CELLS = 4

/** Three faces and what they pay. */
export class PayingLine extends ComponentBase {
  faces: Sprite[] = []
  rewards!: Node

  /** `most` limits the cells; 0 shows all. */
  add({ combine, reward }: { combine: string; reward: number }, most: number): void {
    showFaces(this.faces, combine)
    GameTools.AddRewardToNode(this.rewards, reward, most, true, true)
  }
}

/** Lists every paying line of the card flip, by tiers. */
export class ActivityReverseCardRewards extends DialogContentComponent {
  grandPrize!: PayingLine
  /** The lists of tiers 1 to 3. */
  tiers: Node[] = []
  /** The template of their rows. */
  itemNode!: Node

  override onShow(_para: []): void {
    for (const list of [this.grandPrize.rewards, ...this.tiers]) list.destroyChildren()
    for (const row of Object.values(TABLE.getTableGroup('turn_card_reward') ?? {})) {
      if (row.reward_level === 0) this.grandPrize.add(row, 0)
      const list = this.tiers[row.reward_level - 1]
      if (!list) continue
      const line = instantiate(this.itemNode)
      line.active = true
      list.addChild(line)
      line.getComponent(PayingLine)!.add(row, MOST_CELLS)
    }
  }
}
