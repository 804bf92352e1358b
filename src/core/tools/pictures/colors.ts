import { Color } from '@/engine'

const QUALITIES = [new Color(107, 216, 0), new Color(47, 177, 255), new Color(208, 65, 255)]
const BEST = new Color(255, 106, 0)

/** From quality 2 on; below, a grey of this lightness. */
export function getColorByQuality(quality: number, grey = 0): Color {
  if (quality >= 5) return BEST
  return QUALITIES[quality - 2] ?? new Color(grey, grey, grey)
}

const ALLIANCES = [
  new Color(227, 67, 115),
  new Color(245, 128, 237),
  new Color(65, 238, 225),
  new Color(92, 177, 72),
  new Color(231, 215, 65),
  new Color(255, 128, 128),
  new Color(194, 94, 237),
  new Color(65, 201, 255),
  new Color(151, 233, 65),
  new Color(246, 162, 65),
]

/** The colours that alliances choose from count from 1. */
export const getAllianceColorByColorId = (id: number): Color => ALLIANCES[id - 1] ?? ALLIANCES[0]!
