import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { distance, fadeTo, type Point, point, runAction, screen, stopAllActions } from '@/engine'
import type { HomeMap } from './HomeMap'
import { stepsIn } from './stepsIn'
import { tutorial } from './tutorial'

/** Pixels of the map by which the finger has to move on before the item tries another cell. */
const STEP = 30
/** A larger step applies over a merge partner, since that is what players aim at. */
const STEP_OFF_PARTNER = 45
/** Drag distance at which the item lifts off the ground. */
const LIFT = 5
/** Near an edge of the screen the view follows by so many pixels a step (`stepsIn`). */
const SCROLL = { width: 80, below: 50, speed: 8 }
const DIM = { opacity: 60, seconds: 0.15 }
/** So far within the bounds of the map the item stops. */
const INSET = 50

/** Moves the held item with the finger and highlights the cells that it would occupy. */
export class MapDrag {
  /** The finger on the map, when the item came to its present cell. */
  LastPos: Point = point()
  /** The finger, as far as the item has followed it. */
  LastMousePos: Point = point()
  /** Where the finger grabbed the item. */
  private grabbedAt: Point = point()
  private areMarksDim = false
  /** The item was dragged out of the build bar: edge scrolling waits until it has left that edge. */
  private isFromBar = false

  beginDrag(finger: Point, isFromBar = false): void {
    this.isFromBar = isFromBar
    this.LastPos = this.LastMousePos = this.grabbedAt = finger
  }

  BuildingMove(this: HomeMap, finger: Point): void {
    this.SetEnableScrollMap(false)
    const item = this.HoldingItem
    if (!item?.node.isValid) return
    const { node } = item
    node.setPosition(node.x + finger.x - this.LastMousePos.x, node.y + finger.y - this.LastMousePos.y)
    this.LastMousePos = finger
    if (distance(this.grabbedAt, finger) > LIFT) {
      item.ShowGround()
      this.dimMarks(true)
    }
    if (distance(this.LastPos, finger) > (item.DragCanMerge ? STEP_OFF_PARTNER : STEP)) {
      const { x, y } = GameTools.getMapPos(node.position)
      if (item.UpdatePos(x, y, true)) this.LastPos = finger
    }
    item.keepMarksOnGrid()
  }

  /** Dims bubbles and signs during a drag, so that they don't hide free cells. */
  dimMarks(this: HomeMap, isDim: boolean): void {
    if (isDim === this.areMarksDim) return
    this.areMarksDim = isDim
    stopAllActions(this.vnBuildingUINode)
    runAction(this.vnBuildingUINode, fadeTo(DIM.seconds, isDim ? DIM.opacity : 255))
  }

  /** Called each frame while an item is held: scrolls the view near the screen's edges. */
  checkViewOnDrag(this: HomeMap, dt: number): void {
    const { HoldingItem: item, camera } = this
    if (!item?.GroundShow || !camera || tutorial().GuideStep === GameDefine.GuideState.ProductArmy) return
    const at = this.convertContainerToWorldPos(item.node.position)
    const { width, height } = screen.visible
    const edge = SCROLL.width * camera.zoomRatio
    const step = SCROLL.speed * stepsIn(dt)
    const towards = (place: number, low: number, high: number) =>
      place > high ? step : place < low ? -step : 0
    const x = towards(at.x, edge, width - edge)
    const y = towards(at.y, edge + SCROLL.below, height - edge)
    if (x === 0 && y === 0) this.isFromBar = false
    if ((x === 0 && y === 0) || this.isFromBar) return
    const before = camera.node.position
    this.setViewport(before.x + x, before.y + y)
    const { x: right, y: up } = camera.node.position
    const { LastMousePos: finger } = this
    this.BuildingMove(this.fixMovePos(point(finger.x + right - before.x, finger.y + up - before.y)))
  }

  fixMovePos(this: HomeMap, { x, y }: Point): Point {
    return point(
      Math.min(Math.max(x, this.r_left + INSET), this.r_right - INSET),
      Math.min(Math.max(y, this.r_bottom + INSET), this.r_top - INSET),
    )
  }
}
