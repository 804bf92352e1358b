import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  type Animation,
  Color,
  type Label,
  type Node,
  repeat,
  runAction,
  type Sprite,
  sequence,
  stopAllActions,
  tintTo,
} from '@/engine'
import { ComponentBase } from '@/framework/component'

const { Coin, Oil } = GameDefine.ResourceType
const TOO_DEAR = new Color(255, 91, 91)
const SPENT = new Color(255, 0, 0)
const BLINK = 0.2

/** The bubble over a training building: unit, price, queue length and the first unit's progress. */
export class TrainingMark extends ComponentBase {
  unit!: Sprite
  bar!: Sprite
  countNode!: Node
  count!: Label
  costNode!: Node
  costIcon!: Sprite
  cost!: Label
  /** Flashes when a unit is ready. */
  effect!: Animation
  private isFlashing = false

  showBuilding({ para, produce_coin, produce_oil }: RowOf<'building'>): void {
    const army = TABLE.getTableDataById('army', para)
    const model = army && TABLE.getTableDataById('model', army.model_id)
    if (model) GameTools.setSpriteFrame(`UI/icon_army_small/${model.icon}`, this.unit)
    const [kind, price] =
      produce_coin > 0 ? [Coin, GameTools.GetLargeNumberShow(produce_coin)] : [Oil, String(produce_oil)]
    GameTools.setSpriteFrame(GameTools.getResourceIcon(kind), this.costIcon)
    this.cost.text = `-${price}`
  }

  /** `progress` is that of the first unit, from 0 to 1. */
  showQueue(length: number, progress: number): void {
    this.bar.fillRange = -progress
    this.countNode.active = length > 0
    this.count.text = String(length)
  }

  /** Colours the price by whether the player can afford it. */
  showMeans(areEnough: boolean): void {
    if (!this.isFlashing) this.cost.node.color = areEnough ? Color.BLACK : TOO_DEAR
  }

  /** Flashes the price after payment. */
  flashCost(done: () => void): void {
    const { node } = this.cost
    stopAllActions(node)
    node.color = Color.BLACK
    this.isFlashing = true
    const end = this.cpnCallFunc(() => {
      this.isFlashing = false
      done()
    })
    runAction(node, sequence(repeat(2, sequence(tintTo(BLINK, SPENT), tintTo(BLINK, Color.BLACK))), end))
  }

  flash(): void {
    this.effect.node.active = true
    this.effect.play('A_bingying_shanguang01')
  }
}
