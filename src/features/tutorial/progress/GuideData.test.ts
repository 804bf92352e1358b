/*
 * Drives the tutorial without a game: `beforeEach` puts small fakes behind the user data, ui and
 * text services, and the tests change `player` or `panels` to set what those fakes answer. The
 * tutorial is then stepped by hand, through `initCurGuideStep` for its state and `onEnterFrame`
 * for its clock. What it does comes back as return values, stored values, emitted events, or text
 * ids, since the fake `getText` returns the id itself.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { GameTools } from '@/core/tools'
import { FakeHost, HeadlessDevice, installDevice, installHost } from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices, replaceService } from '@/framework/service'
import '../feature'
import { GuideData } from './GuideData'

/** What the tutorial sees of the player. */
const player = {
  UID: 0,
  StrUid: '7',
  Level: 1,
  switches: ['guide', 'npc_tip'],
  /** Levels of soldiers, ids of areas, and of broken buildings. */
  units: [] as number[],
  areas: [] as number[],
  ruins: [] as number[],
  isBattleKnown: false,
}
/**
 * A shallow copy, so its arrays are the same ones as in `player`. Tests must assign a new array,
 * as in `player.areas = [705]`; a push would leak into the next test.
 */
const fresh = { ...player }
let panels: number

beforeEach(() => {
  purgeServices()
  installHost(new FakeHost())
  installDevice(new HeadlessDevice())
  Object.assign(player, fresh)
  panels = 0
  // The spread copies the values of this moment. What a test changes later has to be read through
  // the getters and functions below, which look at `player` on each call.
  replaceService('userData', {
    ...player,
    get Level() {
      return player.Level
    },
    get Armys() {
      return player.units.map((Level, i) => ({ Level, ArmyId: 10_000 + Level, Pos: i + 1 }))
    },
    get Buildings() {
      return player.ruins.map(BuildingId => ({ BuildingId, Broken: 1 }))
    },
    FunctionOn: (key: string) => player.switches.includes(key),
    checkAreaUnLock: (area: number) => player.areas.includes(area),
    GetTilePveData: () => (player.isBattleKnown ? {} : undefined),
    // Gives the places of the soldiers with this id, counted from 1 as in `Armys`: units [1, 2]
    // and id 10002 give [2].
    getAllArmyByArmyId: (id: number) =>
      player.units.flatMap((level, i) => (10_000 + level === id ? [i + 1] : [])),
  } as any)
  replaceService('ui', {
    HomeMap: null,
    GetPopViewNum: () => panels,
    ShowTips: (text: string) => tips.push(text),
  } as any)
  replaceService('local', { getText: (id: string) => id } as any)
})
/**
 * Outlives the single test, so readers empty it with `splice(0)`.
 */
const tips: string[] = []

const NEW = '-1'
const CLASSIC = '9'
const all = { units: [3], areas: [805] }

describe('the step follows from what the player has', () => {
  // A last column of null means that nothing is stored. The variant matters: from '4' with the
  // same belongings, NEW ends at 99 and CLASSIC goes on to 5.
  test.each([
    // told by the server, variant, what he has, what is stored, the step, what is saved
    ['', NEW, {}, {}, 1, 1],
    ['', CLASSIC, {}, { _GuideStep: 3 }, 3, 3],
    [undefined, NEW, {}, {}, 0, null],
    ['1', NEW, {}, { sub_step: 13 }, 1, null],
    ['1', NEW, { units: [2] }, { sub_step: 14 }, 2, 2],
    ['1', NEW, { units: [4] }, { sub_step: 14 }, 2, 2],
    ['1', CLASSIC, { units: [3] }, {}, 3, 3],
    ['3', NEW, { isBattleKnown: true }, {}, 4, 4],
    ['4', NEW, all, {}, 99, 99],
    ['4', CLASSIC, all, {}, 5, 5],
    ['5', CLASSIC, { ...all, ruins: [1801, 1701] }, { _WorkerSaved: '1' }, 6, 6],
    ['6', CLASSIC, { ...all, ruins: [1801, 2201] }, {}, 99, 99],
    ['7', NEW, {}, {}, 99, 99],
    ['99', NEW, {}, {}, 99, null],
    ['2', NEW, { switches: [] }, {}, 0, null],
  ])('%s (%s) with %j and %j: %i', (info, percent, has, stored, step, saved) => {
    smallTable('test', { id: 4, percent })
    Object.assign(player, has)
    for (const [key, value] of Object.entries(stored)) GameTools.setStorageUID(key, value)
    const tutorial = GuideData.getInst()
    tutorial.initCurGuideStep(info)
    expect([tutorial.GuideStep, GameTools.getStorageUID('_GuideStep')]).toEqual([step, saved])
    // True only in the row without word from the server; the row without switches also stands at
    // 0, yet gives false.
    expect(tutorial.changeGuideSetp()).toBe(info === undefined)
  })
})

test('a quiet player is reminded of his quest every 10 seconds, and gets some advice', () => {
  smallTable('test', { id: 4, percent: NEW })
  const log: string[] = []
  for (const [event, sign] of [
    ['onShowTaskTips', 'quest'],
    ['ShowNpcTipNode', 'advice'],
  ] as const)
    EVENT.on(event, () => log.push(sign))
  const tutorial = GuideData.getInst()
  tutorial.initCurGuideStep('99')
  const wait = (seconds: number) => {
    for (let i = 0; i < seconds; i++) tutorial.onEnterFrame()
    return log.splice(0)
  }
  // The quest comes at the tenth call, within the second wait.
  expect([wait(9), wait(4)]).toEqual([[], ['quest', 'advice']])
  panels = 1
  expect(wait(30)).toEqual([])
  panels = 0
  // The count starts anew after a panel: had the three calls since the last reminder counted, the
  // seventh here would bring the quest.
  expect(wait(9)).toEqual([])
  tutorial.setAutoOpen(false)
  expect(wait(30)).toEqual([])
  tutorial.setAutoOpen(true)
  player.Level = 8
  expect(wait(13)).toEqual(['quest'])
  EVENT.off('onShowTaskTips')
  EVENT.off('ShowNpcTipNode')
})

test('each piece of advice comes once, general ones again', () => {
  const tutorial = GuideData.getInst()
  const draw = (times: number) => Array.from({ length: times }, () => tutorial.getRandMsg())
  expect(draw(1)).toEqual(['110189'])
  player.areas = [705]
  const drawn = draw(300)
  const counts = [...new Set(drawn)].map(id => drawn.filter(one => one === id).length)
  // 36 different ids in 300 draws: 29 came once, and the other 7 share the remaining 271.
  expect([counts.length, counts.filter(count => count === 1).length]).toEqual([29 + 7, 29])
  player.Level = 8
  expect(draw(1)).toEqual(['110188'])
})

test('hints name what is missing, unless the player may go on', () => {
  smallTable('test', { id: 4, percent: NEW })
  const tutorial = GuideData.getInst()
  tutorial.initCurGuideStep('2')
  expect([tutorial.checkGuideTips([2]), tutorial.checkGuideTips()]).toEqual([false, true])
  expect(tips.splice(0)).toEqual(['110152'])
  // Otherwise the missing battle would be found first, and the hint would be 110152.
  player.isBattleKnown = true
  tutorial.initCurGuideStep('4')
  player.units = [1, 2]
  // The level 2 soldier already satisfies the check, and `isSpecial` skips it, so both calls point
  // at the area.
  for (const isSpecial of [false, true]) tutorial.checkGuideTips([], isSpecial)
  expect(tips.splice(0)).toEqual(['110153', '110153'])
})
