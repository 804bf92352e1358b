/*
 * Checks the area unlocking rules against a made-up player and tiny tables. Before each test the
 * services are purged and the texts and tables installed again. A case then calls player with only
 * the fields that matter to it, and must do so before asking for a verdict, because the rules read
 * the player's data at call time.
 */
import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { Areas } from '@/data/home/Areas'
import { purgeServices, replaceService } from '@/framework/service'
import { getConditionIsOk, isInviting, judge, missingLevel } from './verdict'

const GUIDED = [805, 705, 807, 707, 606, 605]
const SEA_RULES = '2nd_area_unlock'

/** Installs a player with the given fields. */
function player(has: object) {
  // A real Areas object, so the ownership and neighbour checks run their own code on these ids.
  const areas = Object.assign(new Areas(), { Areas: GUIDED })
  // Fields in `has` come last and win: a case with its own Areas replaces the guided list
  // entirely.
  replaceService(
    'userData',
    Object.assign(
      areas,
      { Level: 5, AreaUnLockNum: 0, Resource: { Coin: 100 }, FunctionOn: () => false },
      has,
    ) as any,
  )
}

beforeEach(() => {
  purgeServices()
  // Texts come back as their ids, so a case can expect '101086' as the reason.
  replaceService('local', { getText: (id: string) => id } as any)
  smallTable('area', ...[703, 704, 1107, 1207].map(id => ({ id, terrain_type: id === 704 ? 1 : 0 })))
  smallTable('data_config', { id: 2006, value: '703|1107' })
  // Only the first unlock has a price. With AreaUnLockNum 1 the lookup asks for row 2, finds none,
  // and the condition fails whatever the coins.
  smallTable('area_unlock', { id: 1, min_level: 5, cost_coin: 100 })
})

/**
 * Switches on the sea rules alone; any other function key stays off.
 */
const withSeaRules = (more: object) => ({ FunctionOn: (key: string) => key === SEA_RULES, ...more })

test.each([
  ['beside the player’s own', 704, {}, [true, '']],
  ['far off', 1207, {}, [false, '']],
  ['before the guided ones are done', 704, { Areas: [805, 705] }, [false, '']],
  ['the next guided one', 807, { Areas: [805, 705, 806] }, [true, '']],
  ['far off, but fought for', 1207, { TilePveMap: new Map([[1207, {}]]) }, [true, '']],
  ['far off, with a free unlock', 704, { Areas: [...GUIDED, 1], AreaLandUnLockNum: 1 }, [true, '']],
  ['on another island', 704, { VisitData: {} }, [false, '101089']],
  ['at sea, by the first rules', 703, { Areas: [...GUIDED, 704] }, [true, '']],
  ['at sea, which is closed', 703, withSeaRules({}), [false, '101086']],
  ['at sea, where one may begin', 703, withSeaRules({ UnlockOcean: 1 }), [true, '']],
  ['at sea, elsewhere', 1207, withSeaRules({ UnlockOcean: 1 }), [false, '101090']],
  ['in the other bay', 1107, withSeaRules({ UnlockOcean: 1, Areas: [...GUIDED, 703] }), [true, '']],
  [
    'at sea, beside the player’s own',
    1207,
    withSeaRules({ UnlockOcean: 1, Areas: [...GUIDED, 1107] }),
    [true, ''],
  ],
])('an area %s', (_, area, has, [canunlock, errstr]) => {
  player(has)
  expect(judge(area)).toEqual({ canunlock, errstr })
})

test.each([
  [{}, true, 0],
  [{ Level: 4 }, false, 5],
  [{ Resource: { Coin: 99 } }, false, 0],
  [{ AreaUnLockNum: 1 }, false, 0],
  [{ AreaUnLockNum: 1, Level: 1 }, false, 2],
])('what the next one takes: %j', (has, isEnough, level) => {
  player(has)
  expect([getConditionIsOk(), missingLevel()]).toEqual([isEnough, level])
})

const hasNoEarlyCall = { FunctionOn: (key: string) => key === 'ban_guide_level2' }

test.each([
  [705, {}, true],
  [704, {}, false],
  [807, { Resource: { Coin: 99 } }, false],
  [705, { Resource: { Coin: 99 } }, true],
  [705, { Resource: { Coin: 99 }, ...hasNoEarlyCall }, false],
  [705, { Level: 1 }, false],
])('whether the sign of area %i waves: %j', (area, has, waves) => {
  player(has)
  expect(isInviting(area)).toBe(waves)
})
