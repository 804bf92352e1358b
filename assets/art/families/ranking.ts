// ranking/stage: the podium of the power ranks; ranking/bust_NAME: who stands on it, by the heads that players choose.
import { cylinder, toy } from '../core'
import { clipped, place, radial, rect, shape } from '../core/svg'
import { portrait } from '../people/people'
import { INK } from '../ui/enamel'
import { sunburst } from '../ui/marks'
import { centred, each, type Family } from './family'
import { PLAYERS } from './heroes'

/**
 * Draws the podium and the busts that stand on it as separate pictures. `stage` layers an ink rim,
 * a sky with rays and three stacks of discs from `STEPS`; `bust` cuts a portrait to a shape with a
 * rounded foot.
 */
const [WIDTH, HEIGHT] = [578, 370]
const STEPS: [x: number, paints: string[]][] = [
  [0, ['#ffc02a', '#ffd75a', '#ffc02a']],
  [-186, ['#b7c6da', '#d3deee']],
  [186, ['#e58a4e']],
]

/**
 * Stacks one disc per paint, lowest first, 0.2 high each: three paints make a step of 0.6, one
 * paint a step of 0.2.
 */
function discs(x: number, paints: string[]) {
  const { shadow, body } = toy(() => {
    for (const [i, paint] of paints.entries())
      cylinder(0, 0, i * 0.2, 0.62, 0.2, paint, { b: 0.04, b0: 0.02, aoB: 0.03 })
  })
  return place(x, 56, shadow + body, { k: 1.25 })
}

function stage() {
  // The corner radius shrinks with the inset, 28 outside and 25 at 3 px, so the rim keeps its
  // width round the corners.
  const inset = (by: number, fill: string) =>
    rect(by - WIDTH / 2, by - HEIGHT / 2, WIDTH - 2 * by, HEIGHT - 2 * by, 28 - by, fill)
  const sky = radial(
    [
      [0, '#9fdcff'],
      [0.5, '#5a9cf0'],
      [1, '#2f5fc0'],
    ],
    0.5,
    0.4,
    0.8,
  )
  const steps = STEPS.map(([x, paints]) => discs(x, paints)).join('')
  return inset(0, INK) + clipped(inset(3, ''), inset(3, sky) + sunburst(0, -60, 520, 14, 0.16) + steps)
}

const HEAD = 80
/** From the picture's middle down to the bust's round foot. */
const FOOT = 90

function bust(who: string) {
  const half = HEAD * 0.56
  // The arc dips 13 px below `FOOT`, to y = 103, just inside the picture's lower edge at 105.
  const standing = shape(`M-95 -105h190V${FOOT}H${half}a${half} 13 0 0 1 ${-2 * half} 0H-95z`, '')
  return clipped(standing, portrait(who, 0, FOOT - HEAD * 1.22, HEAD))
}

export const ranking: Family = {
  name: 'ranking',
  scale: 1.5,
  ground: '#4f8fe0',
  pictures: () => ({
    'ranking/stage': { ...centred(WIDTH, HEIGHT, stage), scale: 1.25 },
    ...each(
      ['captain', ...PLAYERS],
      who => `ranking/bust_${who}`,
      who => centred(190, 210, () => bust(who)),
    ),
  }),
}
