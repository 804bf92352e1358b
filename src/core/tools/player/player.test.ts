/*
 * Checks storage per player and the grouping of players by number, using a fake host, an in-memory
 * device and small tables installed by the tests. Services are looked up at each call, so a test
 * can change the player or the platform halfway and call the same function again. Expected values
 * come from that fresh state alone, which is why the setup is rebuilt before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { GameDefine } from '@/core/const'
import {
  FakeHost,
  HeadlessDevice,
  installAssets,
  installDevice,
  installHost,
  Node,
  Skeleton,
  SkeletonData,
} from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { GameTools } from '..'

const { AbTestType } = GameDefine
let host: FakeHost
let device: HeadlessDevice

/** The digit decides the player's group. */
const beGroupDigit = (digit: number) => replaceService('userData', { UID: 4096 * (10 + digit), StrUid: '77' })

// The purge comes first, so that the player registered at the end is the one the test sees. Host
// and device stay in variables because tests move the host's time and look into the device's
// storage.
beforeEach(() => {
  purgeServices()
  installHost((host = new FakeHost()))
  installDevice((device = new HeadlessDevice()))
  beGroupDigit(0)
})

test('each player of a device has values of his own', () => {
  GameTools.setStorageUID('step', 3)
  GameTools.setStorageUID('step', 4, false)
  expect([...device.storage.keys()].sort()).toEqual(['77step', 'vorq_77step'])
  replaceService('userData', { StrUid: '' })
  // Id and key are simply joined, so "77" with "step" names the same entry as the full key
  // "77step". The value 3 shows that the write with `newKey` false went to an entry of its own.
  expect(GameTools.getStorageUID('77step')).toBe(3)
  GameTools.delStorageUID('77step')
  expect(GameTools.getStorageUID('77step')).toBe(null)
})

test('a device keeps its background, and what the platform remembers wins', () => {
  const drawn = GameTools.getLoadingType()
  expect([1, 2, 3, 4, 5, 6]).toContain(drawn)
  expect([GameTools.getLoadingType(), GameTools.getABTest(AbTestType.Loading)]).toEqual([drawn, drawn])
  const kept = new Map<string, unknown>([['loadingBgType', 9]])
  replaceService('platform', {
    getStorageSync: key => kept.get(key),
    setStorageSync: (key, value) => kept.set(key, value),
  })
  expect(GameTools.getLoadingType()).toBe(9)
  // A kept 0 counts as nothing kept: 0 is stored, then 2 replaces it, and 3 comes too late.
  expect([0, 2, 3].map(GameTools.setNewGuideTypeIfNotExist)).toEqual([0, 2, 2])
  expect(kept.get('77_newGuideType')).toBe(2)
})

test('the last digit of the player’s number picks his group', () => {
  smallTable('test', { id: 3, percent: '4;9', resource: '3,2' }, { id: 4, percent: '4', resource: '' })
  // Digits 4 and 5 lie on either side of the bound in "4;9": up to 4 is group 0, from 5 on group
  // 1. The row with the single bound 4 still puts 5 and 9 in group 1. The third column is -1 for
  // every digit.
  const groups = [0, 4, 5, 9].map(digit => {
    beGroupDigit(digit)
    return [AbTestType.Npc, AbTestType.NewGuide, AbTestType.Army].map(GameTools.getABTest)
  })
  expect(groups).toEqual([
    [0, 0, -1],
    [0, 0, -1],
    [1, 1, -1],
    [1, 1, -1],
  ])
})

test('low land units look as their group has it', () => {
  smallTable('test', { id: 2, percent: '4;9', resource: '50,1;99,2|51,2' })
  smallTable(
    'model',
    { id: 40, model: 'own', model_up: 'own_up', model_down: 'own_down' },
    { id: 50, model: 'a', model_up: 'a_up', model_down: 'a_down' },
    { id: 51, model: 'b', model_up: 'b_up', model_down: 'b_down' },
  )
  // All units share model 40, so "own" in a result means that the group changed nothing.
  const army = (id: number, type: number, level: number) => ({ id, type, level, model_id: 40 })
  smallTable('army', army(1, 101, 1), army(2, 101, 2), army(4, 101, 4), army(5, 201, 1))
  const looks = () =>
    [1, 2, 4, 5].map(id => GameTools.getABTestResFullPath(id).replace('ko_prefab/army/', ''))
  expect(looks()).toEqual(['a', 'own', 'own', 'own'])
  expect(GameTools.getABTestAniFullPath(1)).toBe('ko_prefab/item/NpcItem')
  beGroupDigit(5)
  expect(looks()).toEqual(['b', 'own', 'own', 'own'])
  expect(GameTools.getABTestAniFullPath(1)).toBe('ko_prefab/item/NpcItem2')
  // The kind picks the column, here `model_up` and `model_down`. Kind 4 yields the bare folder
  // without a name.
  expect([2, 3, 4].map(kind => GameTools.getABTestResFullPath(1, kind))).toEqual([
    'ko_prefab/army/b_up',
    'ko_prefab/army/b_down',
    'ko_prefab/army/',
  ])
})

test('the adviser of the player’s group comes to life', () => {
  smallTable('test', { id: 3, percent: '4;9', resource: '3,2' })
  const figure = new SkeletonData({ body: {} }, { idle: {} })
  installAssets({ prefabs: { 'spine/xinshouyindao_2': figure } })
  const [skeleton, late] = [new Node().addComponent(Skeleton), new Node().addComponent(Skeleton)]
  // This skeleton is gone before the figure is asked for, so its data must still be null at the
  // end.
  late.node.destroy()
  host.advance(0.1)
  for (const one of [skeleton, late]) GameTools.initABTestNpc(one)
  host.advance(0.1)
  expect([skeleton.skeletonData, late.skeletonData]).toEqual([figure, null])
  // The new table replaces the old one, so row 3 is gone and the type is 1.
  smallTable('test', { id: 4, percent: '4' })
  expect(GameTools.getABTestNpcType()).toBe(1)
})
