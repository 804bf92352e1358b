// The cloth of parachutes and umbrellas
import { coords } from '../core'
import { blend } from '../core/colour'
import { canvas, paint } from '../core/slabs'

/** A half circle of gores in two colours, lit from the left. (u, v): the middle of its lower edge. */
export function cloth(u: number, v: number, r: number, h: number, colours: string[], gores = 6) {
  const on = canvas(0.1)
  const seam = (k: number) => Math.sin((k / gores - 0.5) * Math.PI) * r
  const meridian = (x: number) =>
    Array.from({ length: 9 }, (_, i) => [
      u + x * Math.cos((i / 16) * Math.PI),
      v + h * Math.sin((i / 16) * Math.PI),
    ])
  for (let i = 0; i < gores; i++) {
    const left = seam(i)
    const right = seam(i + 1)
    const hem = [u + (left + right) / 2, v + h * 0.1]
    const light = 0.34 - (0.62 * i) / (gores - 1)
    const colour =
      light > 0 ? blend(colours[i % 2], '#ffffff', light) : blend(colours[i % 2], '#5a2478', -light)
    paint(on, [...meridian(left), ...meridian(right).reverse(), hem], colour)
  }
  const glint = coords('-.62 .55, -.4 .82, -.32 .76, -.52 .5')
  paint(
    on,
    glint.map(([a, b]) => [u + r * a, v + h * b]),
    '#ffffff',
    { op: 0.6 },
  )
}
