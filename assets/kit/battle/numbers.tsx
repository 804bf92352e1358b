import { backOut, type Color, type Node, type Prefab, prefab } from '@/engine'
import { Title } from '../texts'
import { effectOf, type Piece } from './effects'

interface Lettering {
  size: number
  color: Color
  /** The text id of a word above the number. */
  word?: string
  tilt: number
}

/** Letters that pop up large, and fade before the replay removes them. */
export const popped = (node: Node, at = 0): Piece => ({
  node,
  track: {
    scale: { [at]: 0, [at + 0.08]: 1.35, [at + 0.22]: [1, backOut] },
    opacity: { 0.85: 255, 1.1: 0 },
  },
})

export const damageNumber = ({ size, color, word, tilt }: Lettering): Prefab =>
  prefab(() => {
    const look = { color, angle: tilt, width: 300 }
    const pieces = [popped(<Title name="hurt" {...look} size={size} />)]
    if (word)
      pieces.push(popped(<Title name="label" text={word} {...look} size={32} y={size * 0.85} />, 0.05))
    return effectOf(pieces, { stays: 'hold' })
  })
