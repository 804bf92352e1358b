// How far a neighbour has come. It is worked out from the time that has passed.
import { experienceAt, lengthOf, PLAYER_LEVELS, UNIT_LEVELS } from '#/content/tables/curves'
import building from '#/content/tables/island/building'
import { type Player, slice } from '../../core/Player'
import { islandOf } from '../../home/islands'

/** How much of `lengthOf` a player gets through in a day who comes three times in two days (`npm run month 90 1.5`). */
const DAILY_PLAY = 160
/** The level for which a neighbour's first town and army are made. */
const FIRST_TOWN = 12
/** The types of buildings that get better, by how many levels for each of the player's: those that train units, and houses. */
const BUILDINGS: Partial<Record<number, number>> = { 2: 1 / 6, 6: 1 }
/** The ids of a line of units begin at a multiple of this. */
const LINE = 10_000
/** Spreads the steps of a town's things evenly over the time between two levels. */
const GOLDEN = 0.618

/** An army goes on growing at the highest level, by what so many more levels would bring. */
const BEYOND = 3

/** The play that has passed when a level begins. */
const BEGINNINGS = [0, 0]
for (let level = 1; level < PLAYER_LEVELS; level++) BEGINNINGS.push(BEGINNINGS[level]! + lengthOf(level))

/**
 * The level that a neighbour has reached so many days after he began at `first`, with his share of the next one: 12.5.
 * With a `pace` of 2 he plays twice as much as one who comes three times in two days.
 */
export function levelAfter(days: number, first: number, pace: number): number {
  const play = BEGINNINGS[first]! + DAILY_PLAY * pace * days
  const level = BEGINNINGS.findLastIndex(beginning => beginning <= play)
  return level + Math.min((play - BEGINNINGS[level]!) / lengthOf(level), BEYOND)
}

/** The level that others see, and the experience that goes with it. */
export function progressIn(level: number): { level: number; exp: number } {
  const whole = Math.min(Math.floor(level), PLAYER_LEVELS)
  const [from, to] = [experienceAt(whole - 1), experienceAt(whole)]
  return { level: whole, exp: Math.floor(from + Math.min(level - whole, 0.99) * (to - from)) }
}

/** What stood on the island when it was made, by the ids of the things. */
const firstTownOf = slice(player => {
  const { units, buildings } = islandOf(player)
  return {
    units: new Map([...units.values()].map(({ id, armyId }) => [Number(id), armyId])),
    buildings: new Map([...buildings.values()].map(({ id, buildingId }) => [Number(id), buildingId])),
  }
})

const within = (level: number, most: number) => Math.min(Math.max(1, level), most)

/**
 * Gives a neighbour the town and the army of this level, or of one of its parts: his things get better one after the
 * other. Units on the road stay as they are. The first call needs the island of a finished player.
 */
export function raiseTown(player: Player, level: number): void {
  const { units, buildings } = islandOf(player)
  const first = firstTownOf(player)
  const ahead = level - FIRST_TOWN
  let nth = player.uid
  const steps = (lead: number) => Math.floor(lead + ((++nth * GOLDEN) % 1))

  // A newcomer's units gain faster than he does, and from the third day on half as fast.
  const lead = ahead < 0 ? 1.2 * ahead : ahead / 2 + Math.min(ahead / 2, 1)
  for (const [id, armyId] of first.units) {
    const rank = armyId % LINE
    const raised = armyId - rank + within(rank + steps(lead), UNIT_LEVELS)
    const unit = units.get(id)
    if (unit && !unit.march) unit.armyId = raised
  }
  for (const [id, buildingId] of first.buildings) {
    const { type, group, max_level } = building.row(buildingId)
    const share = BUILDINGS[type]
    if (share)
      buildings.get(id)!.buildingId = group + within(buildingId - group + steps(share * ahead), max_level)
  }
}
