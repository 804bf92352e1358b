import area from '#/content/tables/island/area'
import building from '#/content/tables/island/building'
import type { Regular } from './Regular'

/** From this level on he has so much land that he plans it. */
const PLANS_FROM = 12
export const plansTown = (me: Regular): boolean => me.level >= PLANS_FROM

/** Streets of two cells lie this far apart, so that three buildings stand between them. */
const EVERY = 8
/** Where the first ones run, so that no ruin stands on them. Of those down to the right only the main one is built. */
const DOWN_LEFT = 2
const DOWN_RIGHT = 6
const MAIN = 14

const DECORATION = 4
const FLOOR = 5

type Thing = { buildingId: number } | { armyId: number }
interface Place {
  x: number
  y: number
}

/**
 * What he wants on a cell: half of each street is paved, on the other half stand trees and units. Where two streets
 * would cross is a square for a decoration, and buildings stand on all the rest.
 */
export function purposeOf({ x, y }: Place): 'lot' | 'path' | 'verge' | 'square' {
  const across = (first: number, cell: number) => (cell - first + 4 * EVERY) % EVERY
  const [right, left] = [(x + y - 28) / 2, (y - x + 28) / 2]
  const [a, b] = [across(DOWN_LEFT, right), across(DOWN_RIGHT, left)]
  if (a < 2 && b < 2) return 'square'
  if (a === 0 || left === MAIN) return 'path'
  return a === 1 || left === MAIN + 1 ? 'verge' : 'lot'
}

/** Whether the thing may stand there, by his plan. */
export function suits(me: Regular, thing: Thing, place: Place): boolean {
  if (!plansTown(me)) return true
  const purpose = purposeOf(place)
  if ('armyId' in thing) return purpose === 'verge'
  const { type } = building.row(thing.buildingId)
  if (type === FLOOR) return purpose === 'path' || purpose === 'square'
  return purpose === (type === DECORATION ? 'square' : 'lot')
}

/** The first free ground for a thing of this size, in the order in which the areas were opened. */
export function roomFor(me: Regular, thing: Thing, side: number, last = false): Place | undefined {
  const areas = last ? me.island.areas.toReversed() : me.island.areas
  for (const id of areas) {
    const { pos_x, pos_y, len_x, len_y } = area.row(id)
    for (let right = 0; right < len_x; right += side)
      for (let left = 0; left < len_y; left += side) {
        const place = { x: pos_x + right - left, y: pos_y + right + left }
        if (suits(me, thing, place) && me.island.fits({ ...thing, ...place } as never)) return place
      }
  }
  return undefined
}
