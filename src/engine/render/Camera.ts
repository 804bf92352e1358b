import { Color } from '../geometry/Color'
import { apply, boxAround, invert, type Matrix } from '../geometry/Matrix'
import type { Point, Rect } from '../geometry/Point'
import type { Node } from '../node/Node'
import { toWorld, worldBox } from '../node/space'
import { watchFields } from '../node/watchFields'
import { screen } from '../scene/screen'
import { RenderComponent } from './RenderComponent'

const cameras = new Set<Camera>()

/**
 * Shows one subtree, such as a map, moved and zoomed: the point of the subtree where the camera's node stands lies
 * at the middle of the screen. Everything else is drawn where it stands. Cameras change the picture only, never
 * the places of nodes.
 */
export class Camera extends RenderComponent {
  static override readonly copied: readonly string[] = ['subject', 'zoomRatio', 'backgroundColor']

  static {
    watchFields(this, this.copied, camera => camera.redraw())
  }

  /** The root of what it shows. */
  subject!: Node
  /** Pixels of the screen to a unit of the world. */
  zoomRatio = 1
  /** Fills the screen behind the subject. */
  backgroundColor = Color.TRANSPARENT

  override onEnable(): void {
    cameras.add(this)
    super.onEnable()
  }

  override onDisable(): void {
    cameras.delete(this)
    super.onDisable()
  }

  /** From the subject's world to the screen, whose origin is the lower left corner. */
  get viewMatrix(): Matrix {
    const { zoomRatio: zoom } = this
    const { width, height } = screen.visible
    const middle = toWorld(this.subject, this.node.position)
    return { a: zoom, b: 0, c: 0, d: zoom, tx: width / 2 - zoom * middle.x, ty: height / 2 - zoom * middle.y }
  }
}

/** The camera that shows the node, if any. */
export function cameraOf(node: Node): Camera | null {
  if (cameras.size === 0) return null
  for (let above: Node | null = node; above; above = above.parent)
    for (const camera of cameras) if (camera.subject === above) return camera
  return null
}

/** The point of the node's world that is seen at a point of the screen. */
export function screenToWorld(node: Node, onScreen: Point): Point {
  const camera = cameraOf(node)
  return camera ? apply(invert(camera.viewMatrix), onScreen) : onScreen
}

/** Where on the screen a point of the node's world is seen. */
export function worldToScreen(node: Node, inWorld: Point): Point {
  const camera = cameraOf(node)
  return camera ? apply(camera.viewMatrix, inWorld) : inWorld
}

/** The upright box of the screen in which the node and all active nodes below it are seen. */
export function screenBox(node: Node): Rect {
  const camera = cameraOf(node)
  return camera ? boxAround(camera.viewMatrix, worldBox(node)) : worldBox(node)
}
