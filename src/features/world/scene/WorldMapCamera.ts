import { send } from '@/core/const/messages/WorldMapMsgs'
import { Tile_H, Tile_W } from '@/core/world'
import { DATA } from '@/data'
import { FWSMultiTouchComponent } from '@/display/map/camera'
import { type Camera, type Node, type Point, point, screen, screenBox, stopAllActions } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { findService } from '@/framework/service'
import { isLarger } from '../model/ViewBoxLoader'
import { WorldMapModel } from '../model/WorldMapModel'
import { InitMapState } from '../WorldMapCommon'

const MIN_ZOOM_LEVEL = 0.8
/** Below it the zoom creeps back, by `REBOUND_STEP` a frame. */
const REBOUND_ZOOM_LEVEL = 0.9
const REBOUND_STEP = 0.002
const MAX_ZOOM_LEVEL = 2
export const DEFAULT_ZOOM_LEVEL = 1.3

/** Pixels by which the view may pass the map's corners. */
const OVERHANG = { left: 80, right: 160, top: 160, bottom: 160 }
/** The camera moves this far before the tiles around it are asked for. */
const LOAD_STEP = { x: 3 * Tile_W, y: 5 * Tile_H }

/** The camera over the world map: its limits, its jumps, and the reports of where it looks. */
export class WorldMapCamera extends FWSMultiTouchComponent {
  declare camera: Camera
  /** The node that the camera follows. */
  private cameraLockNode: Node | null = null
  private lastMovePos = point()
  private _model: WorldMapModel | undefined

  get model(): WorldMapModel {
    return (this._model ??= WorldMapModel.getInstance())
  }

  override cpnUpdate(_dt: number): void {
    const { camera, cameraLockNode } = this
    if (camera.zoomRatio < REBOUND_ZOOM_LEVEL) camera.zoomRatio += REBOUND_STEP
    if (cameraLockNode?.isValid) this.setViewport(cameraLockNode.x, cameraLockNode.y)
  }

  /** Jumps to a map position. */
  setViewport(x: number, y: number, scale = DEFAULT_ZOOM_LEVEL): void {
    const { camera } = this
    if (camera.zoomRatio !== scale) this.zoomTo(scale)
    const place = point(x, y)
    this.checkPosition(place)
    // A glide that went on would carry the camera away again.
    stopAllActions(camera.node)
    camera.node.position = place
    this.onViewportMove()
  }

  /** Brings a node that stands on the map out from under the main screen's buttons. */
  bringClear(node: Node): void {
    if (!node.activeInHierarchy || this.touchPoints.length > 0) return
    const way = findService('mainUI')?.wayClear(screenBox(node))
    if (!way || (way.x === 0 && way.y === 0)) return
    const { node: eye, zoomRatio } = this.camera
    this.glideTo(point(eye.x - way.x / zoomRatio, eye.y - way.y / zoomRatio))
  }

  /** Stops following this node, which is about to be reused for something else. */
  letGo(node: Node): void {
    if (this.cameraLockNode === node) this.cameraLockNode = null
  }

  /** Widens the view. */
  onZoomIn(): void {
    this.zoomTo(this.checkScale(0.8 * this.camera.zoomRatio))
  }

  /** Magnifies the view. */
  onZoomOut(): void {
    this.zoomTo(this.checkScale(1.2 * this.camera.zoomRatio))
  }

  private zoomTo(zoom: number) {
    this.camera.zoomRatio = zoom
    this.onViewportScale()
  }

  override checkScale(scale: number): number {
    return Math.min(Math.max(scale, MIN_ZOOM_LEVEL), MAX_ZOOM_LEVEL)
  }

  override checkPosition(place: Point): void {
    const { WorldMapLeftTop: first, worldMapRightBottom: last } = this.model
    const x = screen.visible.width / this.camera.zoomRatio / 2
    const y = screen.visible.height / this.camera.zoomRatio / 2
    place.x = Math.min(Math.max(place.x, first.x - OVERHANG.left + x), last.x + OVERHANG.right - x)
    place.y = Math.min(Math.max(place.y, last.y - OVERHANG.bottom + y), first.y + OVERHANG.top - y)
  }

  override onViewportMove(): void {
    const { x, y } = this.camera.node
    const { lastMovePos } = this
    const isFar = Math.abs(x - lastMovePos.x) >= LOAD_STEP.x || Math.abs(y - lastMovePos.y) >= LOAD_STEP.y
    if (isFar) this.onViewportMoveOver()
    else this._checkHomeInViewport()
  }

  override onViewportMoveOver(): void {
    this.lastMovePos = this.camera.node.position
    if (this.model.initMapState >= InitMapState.Asked)
      send('WorldMapDataLoad', { rect: this.getViewportRect(), pos: this.camera.node.position })
    this._checkHomeInViewport()
  }

  override onViewportScale(): void {
    const { width, height } = this.getViewportRect()
    const box = { width: Math.floor(width / Tile_W), height: Math.floor(height / Tile_H) }
    // The server tells of changes only in the part that it was last asked for.
    if (isLarger(box, this.model.lastUpdateInfo)) this.onViewportMoveOver()
    else this._checkHomeInViewport()
  }

  protected get homePos(): Point {
    return this.model.getWorldPosByCoord(DATA.UserData.WorldCoord)
  }

  /** Tells the overlay where the camera and the player's city are. */
  private _checkHomeInViewport() {
    const { homePos, camera } = this
    const homeInViewport = this.checkPosInViewport(homePos.x, homePos.y)
    const { zoomRatio } = camera
    send('WorldMapViewportChange', { screenMidPos: camera.node.position, homePos, homeInViewport, zoomRatio })
  }

  onFMessage_WorldMapViewportAsk(): boolean {
    // Before its first jump the camera looks at nothing yet.
    if (this.model.initMapState >= InitMapState.Asked) this._checkHomeInViewport()
    return true
  }

  onFMessage_WorldMapSetPointView({ data }: FMessage<'WorldMapSetPointView'>): boolean {
    if (data) this.setViewport(data.x, data.y)
    return true
  }

  onFMessage_WorldMapViewLockCamera({ data }: FMessage<'WorldMapViewLockCamera'>): boolean {
    if (data) this.cameraLockNode = data.targetNode ?? null
    return true
  }
}
