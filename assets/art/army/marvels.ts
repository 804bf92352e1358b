// What all units from level 11 on have in common. Every six levels bring another machine; the five after it add a part
// each, and another second paint. The largest part always wears the team's.
import { ball, type Drawing, facesAway, type Placement } from '../core'
import { PAINT } from '../core/parts'
import { unit } from './gear'

export interface Outfit {
  /** 1 to 6 within its machine. */
  step: number
  accent: string
}
export type Machine = (paint: string, outfit: Outfit) => void

const ACCENTS = [PAINT.cream, '#2cc2b0', '#a57cf2', '#6cc24a', '#ff9440', PAINT.gold]
const FIRST = 11

type Line = (level?: number, placement?: Placement, paint?: string) => Drawing

/** A line of ten levels that goes on with these machines. */
export const goingOn =
  (line: Line, machines: readonly Machine[], options?: { hover: number }): Line =>
  (level = 1, placement, paint) => {
    if (level < FIRST) return line(level, placement, paint)
    const step = (level - FIRST) % ACCENTS.length
    const machine = machines[Math.floor((level - FIRST) / ACCENTS.length)]
    return unit(team => machine(team, { step: step + 1, accent: ACCENTS[step] }), options)(placement, paint)
  }

/** The parts that the levels after the first have added so far. */
export function add({ step }: Outfit, ...parts: (() => unknown)[]): void {
  for (const part of parts.slice(0, step - 1)) part()
}

/** A nose or beak, which is hidden from behind. */
export function inFace(draw: () => unknown): void {
  if (!facesAway()) draw()
}
/** Two eyes that look forward. */
export function eyes(x: number, y: number, z: number, r: number): void {
  if (facesAway()) return
  for (const side of [-y, y]) {
    ball(x, side, z, r, PAINT.white, { spec: 0 })
    ball(x + r * 0.62, side * 1.06, z + r * 0.12, r * 0.6, '#3b2350', { spec: 0 })
  }
}
