import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { distance, host, type Point, point, screen } from '@/engine'
import { service } from '@/framework/service'
import type { HomeMap } from './HomeMap'
import { StillFinger } from './StillFinger'
import { stepsIn } from './stepsIn'

/** Pixels of the map by which the finger has to move on before the item tries another cell. */
const STEP = 30
/** Over a merge partner, where the item fades to less than this opacity, a slow finger keeps the partner. */
const FADED = { opacity: 200, slow: 6 }
/** A single step of the finger beyond which the item lifts off the ground. */
const LIFT = 5
/** Seconds after which a finger rests. */
const REST = 0.1
/** Near an edge of the screen the view follows by so many pixels a step (`stepsIn`). */
const SCROLL = { width: 80, below: 50, speed: 8 }
/** So far within the bounds of the map the item stops. */
const INSET = 50

/** Moves the held item with the finger and highlights the cells that it would occupy. */
export class MapDrag {
  /** The finger on the map, when the item came to its present cell. */
  LastPos: Point = point()
  /** The finger, as far as the item has followed it. */
  LastMousePos: Point = point()
  /** The finger at the previous step of the drag. */
  private lastMovePos: Point | null = null
  /** Seconds since the last step of the drag. */
  private restTime = 0
  readonly stillFinger = new StillFinger()
  /** The item was dragged out of the build bar: edge scrolling waits until it has left that edge. */
  private isFromBar = false

  beginDrag(finger: Point, isFromBar = false): void {
    this.isFromBar = isFromBar
    this.LastPos = this.LastMousePos = finger
    this.lastMovePos = null
  }

  BuildingMove(this: HomeMap, finger: Point): void {
    this.SetEnableScrollMap(false)
    const item = this.HoldingItem
    if (!item?.node.isValid) return
    const { node } = item
    const { LastPos, LastMousePos } = this
    const step = distance(this.lastMovePos ?? finger, finger)
    if (step > LIFT) item.ShowGround()
    if (distance(LastPos, finger) > STEP && (node.opacity > FADED.opacity || step > FADED.slow)) {
      // Runs ahead of the item by the way since the last change of cell.
      const ahead = point(node.x + finger.x - LastPos.x, node.y + finger.y - LastPos.y)
      const { x, y } = GameTools.getMapPos(ahead)
      if (item.UpdatePos(x, y, true)) this.LastPos = finger
    }
    node.setPosition(node.x + finger.x - LastMousePos.x, node.y + finger.y - LastMousePos.y)
    this.LastMousePos = this.lastMovePos = finger
    this.restTime = 0
  }

  /** Called each frame while an item is held: under a resting finger the marks show where the item would land. */
  restDrag(this: HomeMap, dt: number): void {
    const wasMoving = this.restTime <= REST
    this.restTime += dt
    this.stillFinger.meet(this.HoldingItem?.MergeTargetID ?? '', host().now())
    if (wasMoving && this.restTime > REST && !this.Touching) this.putUnderNode()
  }

  /** Gives the held item the cell on which it is seen; during the drag its cell runs ahead. */
  putUnderNode(this: HomeMap): void {
    const { HoldingItem: item } = this
    if (!item?.node.isValid) return
    const { x, y } = GameTools.getMapPos(item.node.position)
    if (item.UpdatePos(x, y, true)) this.LastPos = this.LastMousePos
  }

  /** Called each frame while an item is held: scrolls the view near the screen's edges. */
  checkViewOnDrag(this: HomeMap, dt: number): void {
    const { HoldingItem: item, camera } = this
    if (
      !item ||
      this.Touching ||
      !camera ||
      service('tutorial').GuideStep === GameDefine.GuideState.ProductArmy
    )
      return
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
