/*
 * Shows a short floating note of a gain, with icon, amount and resource name. Both static entry
 * points turn their place into a start position and share `show`, which loads the prefab, puts it
 * on a layer and lets `InitData` fill and animate it. The node removes itself at the end.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import {
  delay,
  fadeOut,
  instantiate,
  type Label,
  moveBy,
  type Node,
  type Point,
  point,
  powerOut,
  remove,
  runAction,
  type Sprite,
  sequence,
  toLocal,
  toWorld,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { serviceInUse } from '@/framework/service'
import { LoadManager } from '@/ui'

const { Power, sharkMoneyTreeBox } = GameDefine.ResourceType
const PREFAB = 'ko_prefab/item/AddRes'
const DOUBLE = 2

/** "+500" with a picture: rises from where something was gained, and fades. */
export class AddRes extends ComponentBase {
  label!: Label
  type!: Sprite
  /** The name of the gained resource. */
  text!: Label
  /** The reward was doubled. */
  doubleNode!: Node

  /** Shows the gain at the node's position, above the panels. */
  static AddRes(kind: number, text: string, node: Node): void {
    // The position is taken before the prefab loads, so the node may disappear meanwhile.
    AddRes.show(kind, text, toWorld(node, point()), 1, 'popLayer')
  }

  /** A little above a place on the screen. */
  static AddResByWorldPos(kind: number, text: string, from: Point, rate: number): void {
    AddRes.show(kind, text, point(from.x, from.y + 20), rate, 'tipsLayer')
  }

  private static show(kind: number, text: string, from: Point, rate: number, on: 'popLayer' | 'tipsLayer') {
    LoadManager.loadPrefab(PREFAB, (_, prefab) => {
      // Looked up only after loading, since the layer may have gone by then.
      const layer = serviceInUse('ui')?.[on]
      if (!prefab || !layer?.isValid) return
      const node = instantiate(prefab)
      layer.addChild(node)
      node.position = toLocal(layer, from)
      node.getComponent(AddRes)!.InitData(kind, text, rate)
    })
  }

  InitData(kind: number, text: string, rate: number): void {
    GameTools.setSpriteFrame(GameTools.getResourceIcon(kind), this.type)
    this.label.text = text
    // Only a rate of exactly 2 shows the mark.
    this.doubleNode.active = rate === DOUBLE
    // Power shows without a name.
    this.text.node.active = kind !== Power
    this.text.text =
      kind === sharkMoneyTreeBox ? LOCAL.getText('coin_tree_001') : GameTools.getResourceName(kind)
    const rise = moveBy(0.6, point(0, 120)).easing(powerOut(3))
    // Rises for 0.6 s, rests for 0.3 s and fades for 0.4 s, so it is gone after about 1.3 s.
    runAction(this.node, sequence(rise, delay(0.3), fadeOut(0.4), remove()))
  }
}
