/*
 * Checks the balance of the fights for new areas by simulating them with given units at a given
 * player level. `attack` sets up a new player, fights the last stage of an area many times and
 * returns averages, which the tests compare with bounds. Changes to unit strength, enemy forces or
 * experience tables can move these numbers.
 */
import { expect, test } from 'vitest'
import { mergedFrom, TRAINED, trainedFrom, UNIT_LEVELS } from '#/content/tables/curves'
import { unlockLevel } from '#/content/tables/island/area_unlock'
import player_level from '#/content/tables/player/player_level'
import { areaWars } from '#/content/tables/world/areaWars'
import { newClock, rawLine } from '#/tests/rawLine'
import { NBattleReportType } from '@/core/const/battle'
import { simulate } from '../battle/fight'
import { heroesMayFight, musterUnits, wildForce } from '../battle/forces'
import { gainExperience } from '../player/progress'
import { islandOf } from './islands'

/**
 * One battle is 0.025 of the share won. Above 0.95 thus means at least 39 victories, and below
 * 0.35 at most 13.
 */
const BATTLES = 40
const FIRST_HERO = 101

const sum = (values: number[]) => values.reduce((all, one) => all + one, 0)

/** The shares of battles won and of health left, in the last stage of an area, for a player with these units. */
function attack(unlock: number, level: number, units: number[]) {
  newClock()
  const { player } = rawLine('new')
  gainExperience(player, player_level.row(level - 1).exp)
  // `station` does not ask whether the place is free or open, so all units can go to the same
  // spot. Unit 4 is army 10004.
  const ids = units.map(unit => Number(islandOf(player).station({ id: 10000 + unit, x: 0, y: 0 }).id))
  const own = musterUnits(player, ids, heroesMayFight(player) ? [FIRST_HERO] : [], 5)
  const { enemy_config } = areaWars[unlock - 1]!.stages.at(-1)!
  // The seeds are the same in each run, so the outcome does not hang on chance.
  const battles = Array.from({ length: BATTLES }, (_, seed) =>
    simulate(NBattleReportType.PvM, [own], [wildForce(enemy_config)], { seed: 7919 * seed }),
  )
  // The player's force is the first line because it is the first argument of `simulate`. Lost
  // battles count in the average too.
  const healthIn = ({ lines }: (typeof battles)[number]) => {
    const { fighters } = lines[0]!
    return sum(fighters.map(({ life }) => life)) / sum(fighters.map(({ power }) => power))
  }
  return {
    won: sum(battles.map(({ won }) => Number(won))) / BATTLES,
    health: sum(battles.map(healthIn)) / BATTLES,
  }
}

// What somebody has who follows the quest bubble and the finger.
test.each([
  { unlock: 2, level: 2, units: [4, 1, 1], least: 0.9 },
  { unlock: 3, level: 3, units: [4, 1, 1, 1, 1], least: 0.85 },
  { unlock: 4, level: 5, units: [5, 1, 1, 1, 1], least: 0.8 },
  { unlock: 5, level: 6, units: [5, 2, 2, 1, 1], least: 0.6 },
  { unlock: 6, level: 7, units: [5, 3, 3, 2, 2], least: 0.6 },
  { unlock: 7, level: 8, units: [5, 4, 3, 3, 2], least: 0.5 },
  { unlock: 8, level: 10, units: [5, 5, 4, 3, 2], least: 0.45 },
])('a newcomer wins the fight for area $unlock, the later the harder', ({ unlock, level, units, least }) => {
  const { won, health } = attack(unlock, level, units)
  expect(won).toBeGreaterThan(0.95)
  expect(health).toBeGreaterThan(least)
  // From the fourth area on, victory must also cost some health.
  if (unlock > 3) expect(health).toBeLessThan(0.93)
})

test.each([
  { unlock: 4, level: 5, units: [4, 1, 1, 1, 1] },
  { unlock: 5, level: 6, units: [4, 2, 2, 1, 1] },
  { unlock: 6, level: 7, units: [4, 3, 2, 2, 2] },
])('who has left his units as they came loses the fight for area $unlock', ({ unlock, level, units }) => {
  expect(attack(unlock, level, units).won).toBeLessThan(0.35)
})

test('later fights are won by whoever merges nearly as far as research goes, and not with units as they are trained', () => {
  const units = Array.from({ length: UNIT_LEVELS }, (_, i) => i + 1)
  // Samples every fifth area from 13 on: 13, 18, 23 and so forth.
  for (let unlock = 13; unlock <= areaWars.length; unlock += 5) {
    const level = unlockLevel(unlock)
    // The strongest unit that can be trained at the level at which this area unlocks; the next
    // line finds the strongest that can be merged.
    const unit = TRAINED.findLast(one => trainedFrom(one) <= level)!
    const best = units.findLast(one => mergedFrom(one) <= level)!
    const trained = attack(unlock, level, [unit, unit, unit, unit, unit])
    // Stays one and two levels below the best, so the fight does not demand the utmost.
    const merged = attack(unlock, level, [best - 1, best - 2, best - 2, best - 2, best - 2])
    // The area's number stands in both lists so that a failure shows which fight is out of
    // balance.
    expect([unlock, trained.won < 0.85, merged.won > 0.9]).toEqual([unlock, true, true])
  }
})
