/** A measurement: our way against the plainest way to the same result, in one run. */
export type Bench = About & (Timed | Compared)

interface About {
  name: string
  /** Where it runs. */
  place: 'node' | 'browser'
  /** The highest ratio that is good enough; without one it is only watched. */
  limit?: number
  /** The most milliseconds that a step of ours may take, where a ratio says too little. */
  budget?: number
  /** What the two sides are, for the reader. */
  ours: string
  bare: string
}

interface Timed {
  /** Steps in a run, where they are too long for the usual number. */
  steps?: number
  /** Sets the stage and returns both sides; each call of a side does one step of its work. */
  prepare(): Sides | Promise<Sides>
}

/** Results of sides that can't take turns, or that are counted rather than timed. */
interface Compared {
  compare(): Promise<Result>
}

export interface Sides {
  ours(): void
  bare(): void
  /** Runs after each step, outside the measured time. */
  rest?(): void
}

export interface Result {
  ratio: number
  /** Milliseconds a step. */
  ours: number
  bare: number
}

/** Seconds: the game runs at 60 frames a second. */
export const FRAME = 1 / 60
/** A frame in milliseconds, for budgets. */
export const FRAME_MS = 1000 * FRAME
/** Milliseconds for five frames of a scene: a twentieth of the time that they last, since phones are several times slower. */
export const SCENE_BUDGET = (5 * FRAME_MS) / 20

const RUNS = 15
const STEPS = 31

/** Both sides take turns, so that whatever slows the machine down meets both. */
export async function measure(bench: Bench): Promise<Result> {
  return 'compare' in bench ? bench.compare() : timeSides(await bench.prepare(), bench.steps)
}

export function timeSides(sides: Sides, steps = STEPS): Result {
  const runs: Result[] = []
  // The first runs warm up.
  for (let run = -3; run < RUNS; run++) {
    const ours: number[] = []
    const bare: number[] = []
    for (let step = 0; step < steps; step++) {
      ours.push(time(sides.ours, sides.rest))
      bare.push(time(sides.bare, sides.rest))
    }
    if (run >= 0) runs.push({ ratio: median(ours) / median(bare), ours: median(ours), bare: median(bare) })
  }
  const over = (field: keyof Result) => median(runs.map(run => run[field]))
  return { ratio: over('ratio'), ours: over('ours'), bare: over('bare') }
}

function time(step: () => void, rest: (() => void) | undefined): number {
  const start = performance.now()
  step()
  const spent = performance.now() - start
  rest?.()
  return spent
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!
