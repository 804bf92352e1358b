import { backOut, type Color, type Node, type Prefab, prefab } from '@/engine'
import { Picture, type PictureName } from '../pictures'
import { Title } from '../texts'
import { effectOf, type Piece } from './effects'

interface Lettering {
  size: number
  color: Color
  /** A word above the number: its text id, and the same painted. */
  word?: readonly [text: string, painted: PictureName]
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
    if (word) {
      const y = size * 0.85
      pieces.push(
        popped(<Title name="label" text={word[0]} {...look} size={32} y={y} />, 0.05),
        popped(<Picture name="png" of={word[1]} angle={tilt} y={y} active={false} />, 0.05),
      )
    }
    return effectOf(pieces, { stays: 'hold' })
  })
