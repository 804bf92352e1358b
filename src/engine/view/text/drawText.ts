import type { Rect } from '../../geometry/Point'
import type { FontFamily } from '../../text/TextMeasurer'
import { fontOf } from './fonts'

/** Letters of one look, ready to draw. */
export interface Letters {
  text: string
  /** The left end of the base line, from that of the first run; y up. */
  x: number
  y: number
  width: number
  color: string
  underline: boolean
  /** Its width, half of which lies outside the letters. */
  outline: number
}

export interface TextLook {
  family: FontFamily
  size: number
  outlineColor: string
  /** How much lower a copy of the outline lies. */
  shadow: number
}

const canvas = document.createElement('canvas')
const paint = canvas.getContext('2d', { willReadFrequently: true })!

/** Draws a text on a canvas just large enough, which the next text uses again. Returns the canvas and its place. */
export function drawText(runs: readonly Letters[], look: TextLook, density: number) {
  const font = fontOf(look.family, look.size)
  paint.font = font
  const edges = runs.map(run => edgesOf(run, look))
  const left = Math.floor(Math.min(...edges.map(edge => edge.left)) * density)
  const right = Math.ceil(Math.max(...edges.map(edge => edge.right)) * density)
  const bottom = Math.floor(Math.min(...edges.map(edge => edge.bottom)) * density)
  const top = Math.ceil(Math.max(...edges.map(edge => edge.top)) * density)
  canvas.width = Math.max(1, right - left)
  canvas.height = Math.max(1, top - bottom)
  paint.setTransform(density, 0, 0, density, -left, top)
  paint.font = font
  paint.lineJoin = 'round'
  paint.strokeStyle = look.outlineColor
  for (const run of runs) if (run.outline > 0 && look.shadow > 0) outline(run, look, look.shadow)
  for (const run of runs) if (run.outline > 0) outline(run, look, 0)
  for (const run of runs) {
    paint.fillStyle = run.color
    paint.fillText(run.text, run.x, -run.y)
    if (run.underline) paint.fillRect(...underline(run, look.size))
  }
  const place: Rect = {
    x: left / density,
    y: bottom / density,
    width: canvas.width / density,
    height: canvas.height / density,
  }
  return { canvas, place }
}

function outline(run: Letters, look: TextLook, lower: number) {
  paint.lineWidth = run.outline
  paint.strokeText(run.text, run.x, -run.y + lower)
  if (!run.underline) return
  const [x, y, width, height] = underline(run, look.size)
  paint.strokeRect(x, y + lower, width, height)
}

function underline(run: Letters, size: number): [x: number, y: number, width: number, height: number] {
  return [run.x, -run.y + size * 0.14, run.width, size * 0.07]
}

function edgesOf(run: Letters, look: TextLook) {
  const ink = paint.measureText(run.text)
  const around = run.outline / 2 + 0.5
  const lower = run.outline > 0 ? look.shadow : 0
  const below = Math.max(ink.actualBoundingBoxDescent, run.underline ? look.size * 0.21 : 0)
  return {
    left: run.x - ink.actualBoundingBoxLeft - around,
    right: run.x + Math.max(ink.actualBoundingBoxRight, run.underline ? run.width : 0) + around,
    top: run.y + ink.actualBoundingBoxAscent + around,
    bottom: run.y - below - around - lower,
  }
}
