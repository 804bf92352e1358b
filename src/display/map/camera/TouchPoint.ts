import type { Point } from '@/engine'

/** A finger on the map. */
export interface TouchPoint {
  readonly id: number
  readonly lastModified: number
  readonly startPointCaptured: boolean
  // On the screen, from its middle.
  readonly point: Point
  readonly prevPoint: Point
  readonly startPoint: Point
  // The same three on the map.
  readonly localPoint: Point
  readonly localPrevPoint: Point
  readonly localStartPoint: Point
}

type TouchHandler<Answer> = (first: TouchPoint | undefined, all: readonly TouchPoint[]) => Answer

/** Receives touches before the camera does; returning true hides the touch from the camera. */
export interface MultiTouchHandlers {
  onTouchBegin?: TouchHandler<unknown>
  onTouchMove?: TouchHandler<unknown>
  onTouchEnd?: TouchHandler<unknown>
  onTouchCancel?: TouchHandler<unknown>
}
