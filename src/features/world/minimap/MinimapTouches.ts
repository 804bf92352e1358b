import {
  distance,
  type Node,
  type Point,
  point,
  screen,
  type Touch,
  type TouchEvent,
  toLocal,
  type Wheel,
  zoomOf,
} from '@/engine'

const MAX_ZOOM = 2
/** Pixels that a finger may move in a tap. */
const TAP = 5

const middle = (a: Point, b: Point) => point((a.x + b.x) / 2, (a.y + b.y) / 2)
const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** Pans the minimap with one finger, zooms it with two, and reports taps. */
export class MinimapTouches {
  /** Where each finger was last seen, in the order in which they landed. */
  private readonly fingers = new Map<number, Point>()
  /** False for the rest of a pinch, and for a touch that closes a popup. */
  private isTap = false

  /** `onTap` gets a place on the screen. The listeners go with `touchNode`. */
  constructor(
    touchNode: Node,
    private readonly map: Node,
    private readonly onTap: (at: Point) => void,
    private readonly hasPopup: () => boolean,
  ) {
    touchNode.on('touch-start', ({ touch }: TouchEvent) => this.onTouchBegin(touch))
    touchNode.on('touch-move', ({ touch }: TouchEvent) => this.onTouchMove(touch))
    touchNode.on('touch-end', ({ touch }: TouchEvent) => this.onTouchEnd(touch))
    touchNode.on('touch-cancel', ({ touch }: TouchEvent) => this.fingers.delete(touch.id))
  }

  /** Brings a place of the map to the middle, as far as the map reaches. */
  lookAt({ x, y }: Point): void {
    this.map.setPosition(0, 0)
    this.applyMove(-x * this.map.scale, -y * this.map.scale)
  }

  /** What lies under the pointer stays there. */
  zoom(wheel: Wheel): void {
    const { map } = this
    const { x, y } = toLocal(map, wheel.point)
    const before = map.scale
    this.applyScale(zoomOf(wheel))
    const growth = map.scale - before
    this.applyMove(-x * growth, -y * growth)
  }

  private onTouchBegin(touch: Touch) {
    this.isTap = this.fingers.size === 0 && !this.hasPopup()
    this.fingers.set(touch.id, touch.point)
  }

  private onTouchMove(touch: Touch) {
    if (!this.fingers.has(touch.id)) return
    const [oldFirst, oldSecond = oldFirst] = [...this.fingers.values()] as [Point, Point?]
    this.fingers.set(touch.id, touch.point)
    const [first, second = first] = [...this.fingers.values()] as [Point, Point?]
    const [from, to] = [middle(oldFirst, oldSecond), middle(first, second)]
    this.applyMove(to.x - from.x, to.y - from.y)
    const spread = distance(oldFirst, oldSecond)
    if (spread > 0) this.applyScale(distance(first, second) / spread)
  }

  private onTouchEnd(touch: Touch) {
    const isTracked = this.fingers.delete(touch.id)
    if (isTracked && this.isTap && distance(touch.startPoint, touch.point) < TAP) this.onTap(touch.point)
  }

  private applyMove(x: number, y: number) {
    const { map } = this
    const roomX = Math.max(0, map.width * map.scale - screen.visible.width) / 2
    const roomY = Math.max(0, map.height * map.scale - screen.visible.height) / 2
    map.setPosition(clamp(map.x + x, -roomX, roomX), clamp(map.y + y, -roomY, roomY))
  }

  private applyScale(factor: number) {
    const { map } = this
    const least = Math.max(screen.visible.width / map.width, screen.visible.height / map.height)
    map.scale = clamp(map.scale * factor, least, MAX_ZOOM)
  }
}
