import { twinOf } from '@/core/tools/pictures/twins'
import { VirtualLayer } from '@/display/map'
import {
  instantiate,
  Node,
  type Point,
  type Prefab,
  picture,
  point,
  SizeMode,
  Sprite,
  worldBox,
} from '@/engine'
import type { BaseItem } from './BaseItem'
import { heightOf } from './floatAbove'
import { levelShield } from './levelShield'
import { aboveOf, depthBelow, frontCornerOf, middleOf } from './places'
import { withPrefab } from './withPrefab'

/** Buildings stand on plates that end well before their cells. */
const SHIELD_UP = 54

/** The item's picture and its shadow, and where they belong. */
export class ItemFigure {
  /** The figure's node, centred on the item's cells. */
  ModelNode: Node | null = null
  /** The figure's resting position. */
  _modelOriganPos: Point = point()
  /** How far the resting figure reaches up from its position. */
  figureHeight = 0
  private _origanHeight = 0
  /** The prefab last asked for. */
  _ModelFilePath = ''
  private shadow: Sprite | null = null
  private shield: Node | null = null

  /** Loads and shows the prefab's figure. If calls overlap, the last one wins. */
  showFigure(this: BaseItem, path: string, scale = 1): void {
    if (path === this._ModelFilePath) return
    this._ModelFilePath = path
    withPrefab(path, this, prefab => {
      if (path === this._ModelFilePath) this.putFigure(prefab, scale)
    })
  }

  private putFigure(this: BaseItem, prefab: Prefab, scale: number) {
    const figure = instantiate(prefab)
    figure.scale *= scale
    const path = this.picturePath()
    const twin = twinOf(path, this.ID || this.OriginalPos)
    if (twin !== path) Object.assign(figure.getComponent(Sprite)!, { spriteFrame: picture(twin) })
    this.ItemNode.destroyChildren()
    this.ItemNode.addChild(figure)
    this.figureHeight = heightOf(figure)
    const { width, height } = worldBox(figure)
    this.node.setSize(width, height)
    if (!this.IsGround) this.castShadow(twin, scale)
    this.placeMarks()
    this.figureShown()
  }

  /** Hook called whenever a figure has loaded and is shown. */
  figureShown(): void {}

  /** Shadows lie under all items. */
  private castShadow(this: BaseItem, path: string, scale: number) {
    const frame = picture(`${path}_shadow`)
    if (!this.shadow) {
      const node = new Node('shadow')
      this.shadow = Object.assign(node.addComponent(Sprite), { trim: false, sizeMode: SizeMode.Raw })
      this.addToLayer(node, VirtualLayer.TileShadow, middleOf(this), true)
    }
    this.shadow.spriteFrame = frame
    this.shadow.node.scale = scale
    // Anchors the shadow, like the figure, at the lowest corner of the cells.
    this.shadow.node.anchorY = depthBelow(this) / (frame.originalSize.height || 1)
  }

  private picturePath(): string {
    return this._ModelFilePath.replace('ko_prefab/building', 'image/building').replace('ko_prefab/', '')
  }

  /** Hides the figure, in an area that is covered. */
  coverFigure(this: BaseItem, isCovered: boolean): void {
    this.ItemNode.opacity = isCovered ? 0 : 255
    this.coverShadow(isCovered)
  }

  /** The shadow comes with the figure: call this again in `figureShown`. */
  coverShadow(this: BaseItem, isCovered: boolean): void {
    this.NodeActive(this.shadow?.node, !isCovered)
  }

  /** A shield with the level at the front corner; none for 0. */
  showLevel(this: BaseItem, level: number): void {
    if (!this.shield) {
      if (level === 0) return
      this.shield = levelShield.instantiate()
      this.node.addChild(this.shield)
      const { x, y } = frontCornerOf(this)
      this.shield.setPosition(x, y + SHIELD_UP)
    }
    this.shield.active = level > 0
    levelShield.write(this.shield, level)
  }

  // ── places ──

  UpdateItemNodePos(this: BaseItem, node: Node): void {
    this.ModelNode = node
    node.position = middleOf(this)
    if (this.Height === this._origanHeight) return
    this._origanHeight = this.Height
    this._modelOriganPos = middleOf(this)
  }

  UpdateItemFunctionBtnPos(this: BaseItem, node: Node): void {
    node.position = frontCornerOf(this)
  }

  UpdateItemMergeUIPos(this: BaseItem, node: Node): void {
    node.position = aboveOf(this)
  }

  /** The middle of the figure on the map, where the worker goes. */
  getCenterPointPosInMap(this: BaseItem): Point {
    return point(this.node.x + this.ItemNode.x, this.node.y + this.ItemNode.y)
  }
}
