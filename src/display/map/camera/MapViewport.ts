import {
  boxInParent,
  type Camera,
  type Node,
  type Point,
  point,
  type Rect,
  rect,
  rectsMeet,
  screen,
} from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Screen pixels around the view that count as seen, so that what comes in is there in time. */
const PADDING = 160
const RECT_PADDING = 100

/**
 * A map behind a camera, and what of it is in sight. Places on the map are those in the container; places on the
 * screen count from its lower left corner, in design pixels.
 */
export class MapViewport extends ComponentBase {
  /** The map. */
  containerNode!: Node
  /** Looks at the map: its node stands at the place in the middle of the screen. */
  camera: Camera | null = null

  convertToContainerPosition(screenPos: Point): Point {
    const { x, y, zoom } = this.view
    const { width, height } = screen.visible
    return point((screenPos.x - width / 2) / zoom + x, (screenPos.y - height / 2) / zoom + y)
  }

  convertContainerToWorldPos(containerPos: Point): Point {
    const { x, y, zoom } = this.view
    const { width, height } = screen.visible
    return point((containerPos.x - x) * zoom + width / 2, (containerPos.y - y) * zoom + height / 2)
  }

  /** What is in sight, widened by so many screen pixels; empty without a camera. */
  getViewportRect(hPadding = PADDING, vPadding = PADDING): Rect {
    if (!this.camera) return rect()
    const { x, y, zoom } = this.view
    const width = (screen.visible.width + 2 * hPadding) / zoom
    const height = (screen.visible.height + 2 * vPadding) / zoom
    return rect(x - width / 2, y - height / 2, width, height)
  }

  /** Touching the view's edge is not enough. */
  checkRectInViewport(xMin: number, yMin: number, xMax: number, yMax: number): boolean {
    const { x, y, width, height } = this.getViewportRect(RECT_PADDING, RECT_PADDING)
    return xMin < x + width && xMax > x && yMin < y + height && yMax > y
  }

  checkPosInViewport(x: number, y: number, hPadding = PADDING, vPadding = PADDING): boolean {
    return rectsMeet(this.getViewportRect(hPadding, vPadding), rect(x, y))
  }

  checkNodeInViewport(node: Node, hPadding = PADDING, vPadding = PADDING): boolean {
    return rectsMeet(this.getViewportRect(hPadding, vPadding), boxInParent(node))
  }

  private get view() {
    const { camera, containerNode } = this
    if (camera) return { x: camera.node.x, y: camera.node.y, zoom: camera.zoomRatio }
    const { x, y, scale } = containerNode
    return { x: -x / scale, y: -y / scale, zoom: scale }
  }
}
