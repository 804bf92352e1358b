import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { FWSMultiTouchComponent } from '@/display/map'
import type { Node } from '@/engine'
import {
  expoOut,
  moveTo,
  type Point,
  parallel,
  point,
  type Rect,
  rect,
  runAction,
  screen,
  sequence,
  stopAllActions,
  toLocal,
  toWorld,
} from '@/engine'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { IntervalCallbackAction } from '@/framework/tool'
import { blocksInView } from './hideUnseen'
import { stepsIn } from './stepsIn'

/** A part of the screen that no button covers: its size, and how far its middle lies above the screen’s. */
interface Clearing {
  width: number
  height: number
  above: number
}

/** When the finger's way is longer than the clearing, it starts at this share of the clearing from the middle. */
const START = 0.35

/** One lies between the columns of buttons, the other below them and above the quest: on wide screens it is flat. */
function clearings(): readonly [Clearing, Clearing] {
  const { width, height } = screen.visible
  return [
    { width: width - 220, height: 480, above: 130 },
    { width: width - 80, height: height - 990, above: -165 },
  ]
}

/** How much the zoom changes a step (`stepsIn`): while the scene opens, and on the way back from too far out. */
const OPENING = 0.02
const REBOUND = 0.002
/** Until the player zooms. */
const FIRST_ZOOM = 1
const MOVE = { seconds: 0.5, reports: 0.2 }
/** The whole island with its sea. */
const WORLD = { left: 8, top: 60, right: 3876, bottom: -2804 }

/** The island's camera, with its pan bounds and zoom limits. The map says what follows from its moves. */
export abstract class MapCamera extends FWSMultiTouchComponent {
  MIN_SCALE = 0.62
  /** A zoom below this value eases back to it. */
  REBOUND_SCALE = 0.7
  MAX_SCALE = 1.4
  // The camera's bounds, in map pixels.
  r_left = WORLD.left
  r_top = WORLD.top
  r_right = WORLD.right
  r_bottom = WORLD.bottom
  /** The scene's opening zoom runs. */
  SceneOpenAniming = false
  /** The blocks in view at the last culling pass. */
  private blocks = rect()
  private readonly ableMoveReasonMap = new Map<string, boolean>()

  /** True when the map shows another player's island. */
  VisitHome = false

  /** Other blocks of the map have come into view. */
  protected abstract onBlocksInView(blocks: Rect): void
  /** The scene's opening zoom has ended. */
  protected abstract onOpened(): void

  /** Allows or blocks panning for one reason; the map pans only while no reason blocks it. */
  SetEnableScrollMap(allow: boolean, reason = 'origin'): void {
    this.ableMoveReasonMap.set(reason, allow)
    this.allowMove = [...this.ableMoveReasonMap.values()].every(Boolean)
  }

  override checkScale(scale: number): number {
    return Math.min(Math.max(scale, this.MIN_SCALE), this.MAX_SCALE)
  }

  /** What the view shows stays within the bounds; where those are smaller, the right and the upper edge win. */
  override checkPosition(place: Point): void {
    const zoom = this.camera?.zoomRatio ?? 1
    const [halfWidth, halfHeight] = [screen.visible.width / zoom / 2, screen.visible.height / zoom / 2]
    place.x = Math.min(this.r_right - halfWidth, Math.max(this.r_left + halfWidth, place.x))
    place.y = Math.min(this.r_top - halfHeight, Math.max(this.r_bottom + halfHeight, place.y))
  }

  /** The bounds follow the land that has been unlocked. */
  checkMoveRound(): void {
    Object.assign(this, {
      r_left: WORLD.left,
      r_top: WORLD.top,
      r_right: WORLD.right,
      r_bottom: WORLD.bottom,
    })
    const { UserData } = DATA
    if (!UserData.FunctionOn(GameDefine.FunctionKey.AreaRound)) return
    const [left, top, right, bottom] = UserData.GetMoveRound(UserData.VisitData?.areas)
    const upperLeft = GameTools.getNodePos(point(left, top))
    const lowerRight = GameTools.getNodePos(point(right, bottom))
    this.r_left = Math.max(upperLeft.x, WORLD.left)
    this.r_top = Math.min(upperLeft.y, WORLD.top)
    this.r_right = Math.min(lowerRight.x, WORLD.right)
    this.r_bottom = Math.max(lowerRight.y, WORLD.bottom)
  }

  // ── moving ──

  /** The callback runs when the camera arrives, but not if a touch interrupts the move. */
  moveTo(
    place: Point,
    callback: (() => void) | null = null,
    owner: object | null = null,
    animated = true,
  ): void {
    const { node } = this.camera!
    const target = point(place.x, place.y)
    stopAllActions(node)
    this.checkPosition(target)
    const arrive = () => {
      this.onViewportMove()
      callback?.call(owner)
    }
    if (!animated) {
      X.info('move camera')
      node.position = target
      return arrive()
    }
    const report = IntervalCallbackAction.intervalCallback(MOVE.seconds, MOVE.reports, () =>
      this.onViewportMove(),
    )
    const move = parallel(moveTo(MOVE.seconds, target).easing(expoOut), report)
    runAction(
      node,
      sequence(
        move,
        this.cpnCallFunc(() => this.isLive() && arrive()),
      ),
    )
  }

  /**
   * Brings a node of the map to the middle of the screen, or so many pixels of the map above it. The tutorial's own camera
   * work comes first.
   */
  MoveMapToItemCenter(node: Node | null | undefined, forced = false, above = 0): void {
    if (!node?.isValid || !node.parent?.isValid || (service('tutorial').isInGuide && !forced)) return
    const { x, y } = toLocal(this.containerNode, toWorld(node.parent, node.position))
    this.moveTo(point(x, y - above))
  }

  /**
   * Shows an item and the one to drag onto it, and zooms out as far as it may to keep both clear of the main screen's
   * buttons. When they are too far apart, only the finger's start is.
   */
  showBoth(kept: Point, dragged: Point): void {
    const { camera } = this
    if (!camera) return
    const [x, y] = [kept.x - dragged.x, kept.y - dragged.y]
    const fitIn = ({ width, height }: Clearing) => Math.min(width / Math.abs(x), height / Math.abs(y))
    const [between, below] = clearings()
    const zoom = Math.max(fitIn(between), this.REBOUND_SCALE)
    const clearing = fitIn(between) < zoom && fitIn(below) >= zoom ? below : between
    if (zoom < camera.zoomRatio) this.setViewport(camera.node.x, camera.node.y, zoom)
    const room = fitIn(clearing) / zoom
    const share = room < 1 ? START * room : 0.5
    this.moveTo(point(dragged.x + share * x, dragged.y + share * y - clearing.above / camera.zoomRatio))
  }

  onCenterMoveToNode(node: Node | null | undefined): void {
    this.MoveMapToItemCenter(node)
  }

  setViewport(x: number, y: number, zoom: number | null = null): void {
    const { camera } = this
    if (!camera) return
    if (zoom !== null) camera.zoomRatio = zoom
    const place = point(x, y)
    this.checkPosition(place)
    camera.node.position = place
    this.updateViewport()
  }

  /** Culls nodes far outside the view and restores those that come near. New nodes are visible until the next pass. */
  updateViewport(): void {
    const blocks = blocksInView(this)
    if (sameRect(blocks, this.blocks)) return
    this.blocks = blocks
    this.onBlocksInView(blocks)
  }

  override onViewportMove(): void {
    this.updateViewport()
  }

  override onViewportMoveOver(): void {
    this.updateViewport()
  }

  override onViewportScale(): void {
    this.updateViewport()
    DATA.UserData.HomeScale = this.camera!.zoomRatio
  }

  // ── automatic zoom ──

  /** Called each frame: runs the opening zoom and the rebound. */
  protected zoomByItself(dt: number): void {
    const { camera } = this
    if (!camera) return
    if (this.SceneOpenAniming) {
      camera.zoomRatio = Math.min(camera.zoomRatio + OPENING * stepsIn(dt), this.openingZoom)
      if (camera.zoomRatio === this.openingZoom) this.SceneOpenAnimeComplete()
    } else if (!this.VisitHome && camera.zoomRatio < this.REBOUND_SCALE)
      camera.zoomRatio += REBOUND * stepsIn(dt)
  }

  private get openingZoom() {
    const { IsInGuide, GuideStep } = service('tutorial')
    if (IsInGuide && GuideStep <= GameDefine.GuideState.ProductArmy) return 1.3
    const { HomeScale } = DATA.UserData
    return HomeScale > 0 ? HomeScale : FIRST_ZOOM
  }

  SceneOpenAnime(): void {
    this.SceneOpenAniming = true
  }

  SceneOpenAnimeComplete(): void {
    this.SceneOpenAniming = false
    this.onOpened()
  }
}

const sameRect = (a: Rect, b: Rect) =>
  a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height
