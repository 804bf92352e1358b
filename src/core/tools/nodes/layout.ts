import { director, type Node, type Point, point, screen, toLocal, Widget } from '@/engine'
import { findService } from '@/framework/service'
import { EngineCompat } from '@/framework/tool'

/** Between a popup and what it points at. */
const MARGIN = 80

/**
 * Where in its parent a popup stands next to a target, seen whole; `target` is a place on the screen. Its child
 * "arrow" comes to point at the target.
 */
export function getPopUpUIPos(popup: Node, target: Point, arrowY = 0): Point {
  const arrow = popup.find('arrow')
  if (arrow) arrow.active = popup.parent !== null
  if (!popup.parent) return point()

  const { width, height } = popup
  const { x, y } = toLocal(popup.parent, target)
  const aim = (atX: number, atY: number, angle: number) => {
    arrow?.setPosition(atX, atY)
    if (arrow) EngineCompat.setRotation(arrow, angle)
  }
  const [halfWidth, halfHeight] = [screen.visible.width / 2, screen.visible.height / 2]

  // Beside the target, when there is room on one side.
  const room = halfWidth - width - 2 * MARGIN
  if (Math.abs(y) < halfHeight - height / 2 && Math.abs(x) > -room) {
    const isRight = x < room
    if (isRight) aim(-width / 2, arrowY, 270)
    else aim(width / 2, 0, 90)
    return point(x + (isRight ? 1 : -1) * (MARGIN + width / 2), y)
  }

  // Else below or above it, and pushed back into the screen.
  const most = halfWidth - width / 2
  const pushed = Math.abs(x) > most ? Math.sign(x) * (most - MARGIN / 2) : x
  if (y > 0) aim(x - pushed, height / 2, 180)
  else aim(x - pushed, arrowY - height / 2, 0)
  return point(pushed, y + (y > 0 ? -1 : 1) * (MARGIN + height / 2))
}

/** Shrinks what was made for phones on screens of a tablet's shape: 0.75 to 1. */
export function getPadRatio(): number {
  const { width, height } = screen.visible
  const shape = height / width
  return shape < 1.77 ? Math.max(shape / 1.778, 0.75) : 1
}

/** The scale of what was made for phones: below 1 on tablets only. */
export const tabletScale = (): number => (findService('platform')?.isPad() ? getPadRatio() : 1)

/** Tall phones have a notch, and a line of the same height at the foot. */
const NOTCH = 65280 / 1125
const isTall = () => screen.visible.height > 2 * screen.visible.width

/** What buttons at the foot of the screen leave free below them: a swipe there belongs to the phone. */
export const homeLineRoom = (): number => (isTall() ? NOTCH : 0)

/** Keeps a panel that fills the screen clear of a phone's notch, and lets it fill another screen again. */
export function AutoFixPanelForIphoneX(node: Node): void {
  const widget = node.getComponent(Widget)
  if (widget?.bottom === 0 && (widget.top === 0 || widget.top === NOTCH)) widget.top = isTall() ? NOTCH : 0
}

/** How fast the game's time runs. */
export function SetTimeScale(factor: number): void {
  director.timeScale = factor
}
