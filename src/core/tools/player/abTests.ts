import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { assets, type Skeleton, SkeletonData } from '@/engine'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { verifyComponent } from '../valid'
import { getLoadingType } from './storage'

const { AbTestType, ArmyType } = GameDefine
const GUIDES = ['xinshouyindao', 'xinshouyindao_1', 'xinshouyindao_2']

const testOf = (type: GameDefine.AbTestType) => TABLE.getTableDataById('test', type)

/** The player's group in a test that the server runs, from 0; -1 when there is no such test. */
export function getABTest(type: GameDefine.AbTestType): number {
  if (type === AbTestType.Loading) return getLoadingType()
  const test = testOf(type)
  if (!test) return -1
  // Each bound is the last digit of its group.
  const bounds = test.percent.split(';').map(Number)
  const digit = Math.floor(service('userData').UID / 4096) % 10
  const group = bounds.findIndex(bound => bound >= digit)
  return group < 0 ? bounds.length : group
}

/** Who guides new players: 1, 2 or 3. */
export function getABTestNpcType(): number {
  const group = getABTest(AbTestType.Npc)
  return group < 0 ? 1 : Number(testOf(AbTestType.Npc)!.resource.split(',')[group])
}

export function initABTestNpc(skeleton: Skeleton): void {
  const path = `spine/${GUIDES[getABTestNpcType() - 1] ?? GUIDES[0]}`
  assets.load(path, SkeletonData, (error, data) => {
    if (!data) return X.error(`failed to load ${path}: ${error?.message}`)
    if (!verifyComponent(skeleton)) return
    skeleton.skeletonData = data
    skeleton.setAnimation(0, 'idle', true)
  })
}

/** The looks of a unit. Low land units look different in each group of a test. */
export function getABTestModelData(armyId: number | string): RowOf<'model'> | undefined {
  const army = TABLE.getTableDataById('army', armyId)
  if (!army) return undefined
  const tested = army.type === ArmyType.Land && army.level <= 3 && testedLook(army.level)
  return (
    (tested && TABLE.getTableDataById('model', tested[0]!)) || TABLE.getTableDataById('model', army.model_id)
  )
}

const FIGURES = { 1: 'model', 2: 'model_up', 3: 'model_down' } as const

/** The prefab of a unit's figure: at home (1), as the defender above (2) or the attacker below (3). */
export function getABTestResFullPath(armyId: number | string, kind = 1): string {
  const column = FIGURES[kind as keyof typeof FIGURES]
  return `ko_prefab/army/${(column && getABTestModelData(armyId)?.[column]) ?? ''}`
}

/** The prefab that carries the figure of a unit which lands on the island. */
export function getABTestAniFullPath(armyId: number | string): string {
  const look = testedLook(TABLE.getTableDataById('army', armyId)?.level ?? 0)
  return `ko_prefab/item/${Number(look?.[1]) === 1 ? 'NpcItem' : 'NpcItem2'}`
}

/** The row of "model" and the kind of motion that the player's group has for a level. */
function testedLook(level: number): string[] | undefined {
  const groups = testOf(AbTestType.Army)?.resource.split('|')
  return groups?.[getABTest(AbTestType.Army)]?.split(';')[level - 1]?.split(',')
}
