import type { GameDefine } from '@/core/const'
import { VirtualLayer, VirtualNode, VirtualNodeLayer } from '@/display/map'
import {
  fadeTo,
  instantiate,
  Label,
  Layout,
  Node,
  type Point,
  point,
  runAction,
  screenBox,
  sequence,
} from '@/engine'
import { findService } from '@/framework/service'
import { HomePropertyItem } from '../widgets/HomePropertyItem'
import type { BaseItem } from './BaseItem'
import { floatAbove, markPoint } from './floatAbove'
import { frontCornerOf } from './places'

type Maybe<T> = T | null | undefined

/** Gap between an item's buttons, in pixels. */
const GAP = 4
/** Below the item, where its figure doesn't hide behind the fingers. */
const BELOW = 30
/** An opacity that is invisible, yet not the 0 that marks a node as hidden. */
const FAINT = 1

/**
 * An item's overlays: markers, plates, bars and buttons. Each is copied on first use from the scene's template of that
 * name. A visited island has only those of the treasure button and of the kerbs.
 */
export class ItemNodes {
  private readonly _PropertyNodePool = new Map<string, Node>()
  /** Holds the buttons, in front of all items. None before the first button. */
  BtnLayout: Node | null = null
  ItemNameNode: Node | null = null

  NodeByKey(this: BaseItem, key: GameDefine.PropertyKey, parentNode: Node | null = null): Node | null {
    return this._PropertyNodePool.get(key) ?? this.InitPropertyNode(key, parentNode)
  }

  InitPropertyNode(this: BaseItem, key: GameDefine.PropertyKey, parentNode: Node | null): Node | null {
    const template = HomePropertyItem.NodeByKey(key)
    if (!template) return null
    const copy = instantiate(template)
    copy.name = key
    copy.setPosition(0, 0)
    ;(parentNode ?? this.node).addChild(copy)
    this._PropertyNodePool.set(key, copy)
    const buttons = copy.getComponent('EventComponent') as { SetDelegate(item: BaseItem): void } | null
    buttons?.SetDelegate(this)
    if (this.getComponent(VirtualNode)?.addOneLayer(copy)) floatAbove(this, copy)
    return copy
  }

  /** Repositions the overlays above the figure after it has loaded or changed. */
  placeMarks(this: BaseItem): void {
    floatAbove(this, this.BtnLayout, ...this._PropertyNodePool.values())
  }

  NodeActive(node: Maybe<Node>, value: boolean): void {
    if (node) node.active = value
  }

  /** The buttons and the name of a selected item keep clear of the main screen's buttons, which lie over the map. */
  clearMarks(this: BaseItem): void {
    this.placeMarks()
    const zoom = this.map?.camera?.zoomRatio ?? 1
    for (const mark of [this.BtnLayout, this.ItemNameNode]) {
      const way = mark?.activeInHierarchy && findService('mainUI')?.wayClear(screenBox(mark))
      if (!way) continue
      const { offX, offY } = mark.getComponent(VirtualNodeLayer)!
      putMark(this, mark, { x: offX + way.x / zoom, y: offY + way.y / zoom })
    }
  }

  /** Draws a node in a layer that all items share, and keeps it at that distance from the item. */
  addToLayer(this: BaseItem, node: Node, layer: VirtualLayer, { x, y }: Point, fades = false): void {
    Object.assign(node.addComponent(VirtualNodeLayer), { layer, offX: x, offY: y, fades })
    const layers = this.getComponent(VirtualNode)
    if (layers?.addOneLayer(node)) return layers.RefreshVirtuaNode()
    node.setPosition(x, y)
    this.node.addChild(node)
  }

  // ── buttons ──

  /** The buttons stand side by side on top of the figure. */
  InitBtnLayout(this: BaseItem): Node {
    if (this.BtnLayout) return this.BtnLayout
    this.BtnLayout = new Node('BtnLayout')
    Object.assign(this.BtnLayout.addComponent(Layout), { spacingX: GAP, fitWidth: true })
    this.addToLayer(this.BtnLayout, VirtualLayer.BuildUI, markPoint(this), true)
    return this.BtnLayout
  }

  /** The button, made with the first call: `this.BtnHero = this.InitCommonButton(this.BtnHero, PropertyKey.BtnHero)`. */
  InitCommonButton(this: BaseItem, btn: Maybe<Node>, key: GameDefine.PropertyKey): Node | null {
    return btn ?? this.NodeByKey(key, this.InitBtnLayout())
  }

  /** Shows the confirm and cancel buttons while the item is being placed. */
  ShowFunctionTile(this: BaseItem): void {
    const tile = this.NodeByKey('ItemFunctionTile')
    if (!tile) return
    const corner = frontCornerOf(this)
    tile.setPosition(corner.x, corner.y - BELOW)
    const x = this.Width > 1 ? 75 : 60
    tile.find('BtnSure')?.setPosition(x, 0)
    tile.find('BtnCancle')?.setPosition(-x, 0)
    tile.active = true
  }

  /** Brings the two buttons out from under the main screen's, beneath which a drag may have left them. */
  clearFunctionTile(this: BaseItem): void {
    this.ShowFunctionTile()
    const tile = this.NodeByKey('ItemFunctionTile')
    const way = tile && findService('mainUI')?.wayClear(screenBox(tile))
    const zoom = this.map?.camera?.zoomRatio ?? 1
    if (way) tile.setPosition(tile.x + way.x / zoom, tile.y + way.y / zoom)
  }

  HideFunctionTile(this: BaseItem): void {
    this.NodeActive(this.NodeByKey('ItemFunctionTile'), false)
  }

  // ── name ──

  UpdateItemNameNode(this: BaseItem): void {
    const plate = (this.ItemNameNode ??= nameplateFor(this))
    if (!plate) return
    write(plate, 'Label', this._ItemName)
    write(plate, 'level', this._ItemLevel)
    putMark(this, plate, { x: 0, y: frontCornerOf(this).y })
  }

  // ── fades ──

  NodeFadeIn(node: Maybe<Node>): void {
    if (!node) return
    node.active = true
    node.opacity = FAINT
    runAction(node, fadeTo(0.2, 255))
  }

  NodeFadeOut(this: BaseItem, node: Maybe<Node>): void {
    if (node) runAction(node, sequence(fadeTo(0.3, FAINT), this.cpnCallFunc(this.FadeOutCall, this)))
  }

  FadeOutCall(node: Node): void {
    if (node.isValid) node.active = false
  }
}

/** Drawn with the buttons, or the price sign of a locked area would cover it. */
function nameplateFor(item: BaseItem): Node | null {
  const template = HomePropertyItem.NodeByKey('ItemNameNode')
  if (!template) return null
  const plate = instantiate(template)
  item.addToLayer(plate, VirtualLayer.BuildUI, point())
  return plate
}

/** Keeps the mark, which lies in a layer, at this distance from the item. */
function putMark(item: BaseItem, mark: Node, { x, y }: Point) {
  Object.assign(mark.getComponent(VirtualNodeLayer)!, { offX: x, offY: y })
  item.getComponent(VirtualNode)?.RefreshVirtuaNode()
}

function write(plate: Node, name: string, text: string) {
  const label = plate.find(name)?.getComponent(Label)
  if (label) label.text = text
}
