/*
 * Tests heroes from the draw to the battlefield, partly with messages over a raw line and partly
 * by calling the prize and battle code directly. Each test starts with a new clock and line, so no
 * spent tickets or changed heroes carry over.
 */
import { beforeEach, expect, test } from 'vitest'
import { commonShard, ITEM, skillBook } from '#/content/tables/goods/ids'
import extract from '#/content/tables/heroes/extract'
import type { HeroRecord } from '#/protocol/heroes'
import { newClock, rawLine } from '#/tests/rawLine'
import { ArmyState } from '@/data/home'
import { stockOf, store } from '../bag/stock'
import type { Force } from '../battle/forces'
import { lineUp } from '../battle/lineUp'
import { Dice } from '../core/Dice'
import { loadOf } from '../world/marches/troops'
import { heroOf, newHero } from './heroes'
import { chancesOf, drawPrize, prizesOf } from './prizes'

let line: ReturnType<typeof rawLine>
let clock: ReturnType<typeof newClock>
beforeEach(() => {
  clock = newClock()
  line = rawLine()
})

/**
 * Asks for a single free draw unless `more`, spread last, overrides a field.
 */
const recruit = (extractId: number, more: object = {}) =>
  line.ask('HERO_RECRUIT', { extractId, num: 1, useDiamond: false, isFree: true, useHaveNum: false, ...more })

test.each(extract.rows.map(({ id }) => id))('draws of kind %i follow the published chances', kind => {
  const DRAWS = 4000
  const dice = new Dice(kind)
  const drawn = Array.from({ length: DRAWS }, () => JSON.stringify(drawPrize(dice, kind)))
  for (const { outcome, chance } of chancesOf(kind)) {
    // Compared as JSON text, because includes() would compare objects by identity and find none.
    const prizes = prizesOf(kind, outcome).map(prize => JSON.stringify(prize))
    const share = drawn.filter(prize => prizes.includes(prize)).length / DRAWS
    // The tolerance below can't notice a rare outcome that never comes: with a chance of 200 in
    // 10,000 a share of 0 is only 0.02 off.
    expect(share, outcome).toBeGreaterThan(0)
    // With 4,000 draws the standard error of a share is at most about 0.008, so 0.025 leaves room
    // for more than three of them.
    expect(Math.abs(share - chance / 10_000), outcome).toBeLessThan(0.025)
  }
})

test('the server decides what is free, and the free draws return with the day', () => {
  const tickets = () => stockOf(line.player, 'items', ITEM.recruit)
  // Sent as not free, yet no ticket goes, so the client's flag doesn't decide.
  recruit(1, { isFree: false })
  expect(tickets()).toBe(3)
  // The other way round: sent as free straight after the first draw, it costs a ticket, 3 down to
  // 2.
  recruit(1)
  expect(tickets()).toBe(2)
  expect(recruit(3)).toBe('Not enough')
  expect(recruit(2, { useHaveNum: true })).toBe('The chest isn’t full yet')
  expect(recruit(1, { num: 2 })).toBe('1 bad num')
  // One whole day in seconds, after which the day's count is back at 5.
  clock.advance(86_400)
  expect(line.ask('HERO_GET_DATA').hero1FreeTodayNum).toBe(5)
})

test.each([
  ['HERO_USE_EXP_ITEMS', { heroId: 101, items: [`${ITEM.recruit},1`] }],
  ['HERO_USE_EXP_ITEMS', { heroId: 109, items: ['730001,1'] }],
  ['HERO_COMPOSE', { heroId: 101 }],
  ['HERO_CONVERT_PATCH', { heroId: 101, itemId: commonShard(2), num: 1 }],
  ['HERO_SKIN_CHANGE', { heroId: 101, skinId: 1010 }],
  ['STUDY_HERO_SKILL', { heroId: 101, index: 0, itemId: skillBook(1, 1) }],
  ['FORGET_HERO_SKILL', { heroId: 101, index: 0 }],
  ['UNLOCK_HERO_TALENT_SLOT', { heroId: 101, index: 0 }],
] as const)('%s is refused for %j', (name, params) => {
  // Puts the shard in the bag, so that HERO_CONVERT_PATCH fails on the hero's quality and not for
  // want of the item.
  store(line.player, 'items', commonShard(2))
  // Accepts either form of refusal, the bare 1 or the text that begins with "That has just
  // changed".
  expect(line.ask(name, params)).toMatch(/^1$|^That has just changed/)
})

test('a skill forgotten for chips returns half of its experience', () => {
  heroOf(line.player, 101).skills = [{ skillId: 1, level: 3 }]
  // The skill at level 3 stands for 30 + 90 = 120 experience, so 60 chips come back, and no book
  // of level 3.
  line.ask('FORGET_HERO_SKILL', { heroId: 101, index: 0, itemId: skillBook(1, 1) })
  expect([ITEM.skillChip, skillBook(1, 3)].map(id => stockOf(line.player, 'items', id))).toEqual([
    (30 + 90) / 2,
    0,
  ])
})

test('levels, stars, skills and talents count in a battle and on a march', () => {
  // A force of one hero and one unit. Only the hero's fields in `more` vary, so a difference in
  // the results comes from them.
  const force = (more: Partial<HeroRecord>): Force => ({
    player: line.player,
    slots: 5,
    heroes: [newHero(101, more)],
    stacks: [
      { slot: 0, armyId: 10008, units: [{ id: 1, armyId: 10008, x: 0, y: 0, state: ArmyState.Normal }] },
    ],
  })
  // The unit above is the only one lined up, so the first fighter is the one to measure.
  const attack = (more: Partial<HeroRecord>) => lineUp([force(more)], () => 0).fighters[0]!.attack
  const talent = (talentId: number) => ({ talents: [{ talentId, ttsr: 10_000, tmpTalentId: 0 }] })
  for (const gift of [{ level: 20 }, { star: 2 }, { skills: [{ skillId: 1, level: 1 }] }, talent(1)])
    expect(attack(gift)).toBeGreaterThan(attack({}))
  // A sea talent does nothing for a land unit.
  expect(attack(talent(2))).toBe(attack({}))
  // This talent is measured by what the troops can carry on a march, not by their attack.
  expect(loadOf(line.player, force(talent(5)), false)).toBeGreaterThan(loadOf(line.player, force({}), false))
})
