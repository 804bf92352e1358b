import { send } from '@/core/const/messages/WorldMapMsgs'
import type { MultiTouchHandlers, TouchPoint } from '@/display/map/camera'
import { point } from '@/engine'
import { WMM } from '../model/WorldMapModel'

/** Screen pixels that a tap may wander along each axis. */
const WOBBLE = 10

/** Turns a tap on the map into a tile click. It keeps no touch from the camera. */
export class WorldMapDefaultController implements MultiTouchHandlers {
  /** The touch still counts as a tap. */
  private _touchFlag = false
  private _beginPoint = point()

  onTouchBegin(first?: TouchPoint): boolean {
    this._touchFlag = first !== undefined
    if (first) this._beginPoint = first.point
    return false
  }

  onTouchMove(first?: TouchPoint): boolean {
    const { x, y } = first?.point ?? this._beginPoint
    if (Math.abs(x - this._beginPoint.x) > WOBBLE || Math.abs(y - this._beginPoint.y) > WOBBLE)
      this.onTouchCancel()
    return false
  }

  onTouchEnd(first?: TouchPoint): boolean {
    this.onTouchMove(first)
    if (first && this._touchFlag) send('WorldMapTileClick', WMM.getCoordByWorldPos(first.localPoint))
    return this.onTouchCancel()
  }

  onTouchCancel(): boolean {
    this._touchFlag = false
    return false
  }
}
