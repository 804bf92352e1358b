import { type Node, point, screen, toLocal, toWorld } from '@/engine'

const MARGIN = 20

/** Puts a card at the height of what was tapped, or in the middle when that is gone. It stays on the screen. */
export function placeBeside(card: Node, anchor: Node | null | undefined, higher = 0): void {
  const isThere = anchor?.isValid && anchor.parent?.isValid
  const height = isThere ? toLocal(card.parent!, toWorld(anchor, point())).y : 0
  const most = (screen.visible.height - card.height) / 2 - MARGIN
  card.setPosition(0, Math.min(Math.max(height + Math.max(higher, 0), -most), most))
}
