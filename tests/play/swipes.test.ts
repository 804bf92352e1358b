/*
 * Checks that hasty swipes over an island never merge houses by accident, while a deliberate drag
 * does. The number of buildings is the measure: it must be unchanged after lookAround and one
 * lower after a house has been dragged onto its twin. Both parts run on the same island, so the
 * second also shows that the swipes left merging in working order.
 */
import { expect, test } from 'vitest'
import { Dice } from '#/server/core/Dice'
import { island } from './island'

type Play = Awaited<ReturnType<typeof island>>

/** Looks around as a hurried player does: short and long swipes from anywhere, which end in motion. */
async function lookAround({ game, client }: Play, dice: Dice) {
  const { Finger, point } = client.engine
  for (let i = 0; i < 60; i++) {
    const finger = new Finger(point(dice.between(100, 540), dice.between(350, 800)))
    const way = { length: dice.between(60, 400), angle: dice.between(0, 2 * Math.PI) }
    const steps = 3 + dice.below(4)
    for (let step = 0; step < steps; step++) {
      await game.wait(0.05)
      // The way is cut into equal steps of 0.05 seconds: 300 in 5 steps is 60 each. The finger
      // lifts straight after the last move, with no rest, so the swipe ends in motion.
      const length = way.length / steps
      finger.move(Math.cos(way.angle) * length, Math.sin(way.angle) * length)
    }
    finger.lift()
    await game.wait(0.4)
    // A unit on its twin may ask for research.
    client.service('ui').CloseUI('ScienceLearnPanel', false)
  }
}

/** The places of the closest two equal houses that research lets merge. */
function twins({ game, client }: Play) {
  const merge = client.service('itemMerge')
  const kinds = new Set([...game.island.buildings.values()].map(({ buildingId }) => buildingId))
  const limit = game.onServer.sciencesOf(game.player).get(310_000)! - 310_000
  // With the science at 310005 the limit is 5, and the houses 1701 to 1704 qualify. The house at
  // the limit itself stays out.
  const houses = [...kinds].filter(id => id > 1700 && id < 1700 + limit)
  const pairs = houses.map(id => merge.getMinDisDoubleItem(id, 1)).filter(({ length }) => length === 2)
  // A place holds both coordinates in one number: 12034 is column 12, row 34.
  const cell = (pos: number) => [Math.floor(pos / 1000), pos % 1000] as const
  const apart = ([one, other]: number[]) => {
    const [[x, y], [right, down]] = [cell(one!), cell(other!)]
    return Math.hypot(right - x, down - y)
  }
  // The shortest way comes first, so the drag crosses as little of the island as possible. The
  // island has to hold at least one pair, as the cast promises.
  return pairs.sort((one, other) => apart(one) - apart(other))[0] as [number, number]
}

test.each(['day10', 'day30', 'day60', 'day85'] as const)(
  'who looks around on the island of %s merges no houses, who means to does',
  async player => {
    const play = await island({ player })
    const { game, drag } = play
    const { buildings } = game.island
    // The number is kept, while buildings is read afresh in the checks below.
    const before = buildings.size
    await lookAround(play, new Dice(5))
    await game.wait(1)
    expect(buildings.size).toBe(before)
    // The finger is still down when drag returns. The merge comes with the lift, and two houses
    // becoming one makes the count fall by one.
    const finger = await drag(...twins(play))
    await game.wait(0.2)
    finger.lift()
    await game.wait(2)
    expect(buildings.size).toBe(before - 1)
  },
)
