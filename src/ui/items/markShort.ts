import { Color, type Label } from '@/engine'

const SHORT = new Color(255, 0, 0)
const INK = Color.fromHex('3b2a5e')
const PALE = Color.fromHex('fff6e0')

/** Colours a count red when the player has too little, and white otherwise. Pure red needs a pale line round it. */
export function markShort(label: Label, isShort: boolean, [short, enough] = [SHORT, Color.WHITE]): void {
  label.node.color = isShort ? short : enough
  label.outlineColor = isShort && short.g === 0 ? PALE : INK
}
