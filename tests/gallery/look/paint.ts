import { type Slice, SpriteFrame, Texture } from '@/engine'

export const INK = '#3b2a5e'
type Stops = readonly string[]

/** Dots that the pictures have to a design pixel. */
const FINE = 2

/** A picture drawn by code, so that the gallery needs no files. Measures are design pixels. */
export function drawn(
  width: number,
  height: number,
  draw: (paint: CanvasRenderingContext2D) => void,
  { slice, fine = FINE }: { slice?: Slice; fine?: number } = {},
): SpriteFrame {
  const canvas = document.createElement('canvas')
  canvas.width = width * fine
  canvas.height = height * fine
  const paint = canvas.getContext('2d')!
  paint.scale(fine, fine)
  paint.lineJoin = paint.lineCap = 'round'
  draw(paint)
  const frame = new SpriteFrame('', new Texture('', width, height, fine, canvas))
  frame.slice = slice ?? null
  return frame
}

/** A gradient from top to bottom. */
export function shade(paint: CanvasRenderingContext2D, top: number, bottom: number, stops: Stops) {
  const gradient = paint.createLinearGradient(0, top, 0, bottom)
  stops.forEach((stop, place) => {
    gradient.addColorStop(place / (stops.length - 1), stop)
  })
  return gradient
}

export function plate(
  paint: CanvasRenderingContext2D,
  [x, y, width, height]: readonly [number, number, number, number],
  radius: number,
  fill: string | CanvasGradient,
): void {
  paint.beginPath()
  paint.roundRect(x, y, width, height, radius)
  paint.fillStyle = fill
  paint.fill()
}

/** Fills a shape and outlines it as a whole. */
export function solid(
  paint: CanvasRenderingContext2D,
  shape: Path2D,
  fill: string | CanvasGradient,
  outline = 4,
): void {
  paint.strokeStyle = INK
  paint.lineWidth = outline * 2
  paint.stroke(shape)
  paint.fillStyle = fill
  paint.fill(shape)
}
