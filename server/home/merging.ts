import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import type { BuildingRecord } from '#/protocol/home'
import { GameConst } from '@/core/const'
import { BATCH_MERGE_LEVEL } from '@/core/tools/rules/rights'
import { takeOut } from '../bag/stock'
import { did } from '../core/deeds'
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { gainExperience, progressOf } from '../player/progress'
import { experienceFor, invest } from '../player/purse'
import { buildingsMerge, unitsMerge } from '../science/opened'
import { checkNumber, priceOf } from './building'
import { tellChanges } from './changes'
import { noteBuilding, noteUnit } from './firsts'
import { gather, joinCoins, makesCoins } from './harvest'
import type { Standing } from './Island'
import { islandOf } from './islands'
import { buildingOf, mustBeAtHand, unitOf, works } from './things'

const LEVEL_TOO_LOW = '101088'
const BUSY = '100200'

/**
 * The first merges with the last, the second with the last but one: of an odd number the middle one is left over,
 * and the client has put there the one that it can spare.
 */
const pairs = <T>(things: T[]): [kept: T, used: T][] =>
  things.slice(0, Math.floor(things.length / 2)).map((kept, i) => [kept, things.at(-1 - i)!])

const playerLevelFor = (level: number) => level + 1 - GameConst.MERGE_LEVEL_LIMIT_VARIABLE

/** Rows of one family follow each other. */
function nextLevel(
  player: Player,
  row: { id: number; level: number; max_level: number },
  limit: number,
): number {
  must(row.level < Math.min(row.max_level, limit), CHANGED)
  const needed = playerLevelFor(row.level)
  if (progressOf(player).level < needed) throw new Refusal(LEVEL_TOO_LOW, needed)
  return row.id + 1
}

function mergeBuildings({ player, params }: Call<'BUILDING_MERGE' | 'BUILDING_BATCH_MERGE'>, ids: number[]) {
  // A building being placed merges immediately, as the last of the batch.
  const isNew = params.isNew === 1
  const standing = ids.map(id => buildingOf(player, id))
  const row = building.row(alike(standing, ({ buildingId }) => buildingId))
  must(standing.length + Number(isNew) > 1)
  must(
    standing.every(one => islandOf(player).isOpen(one)),
    CHANGED,
  )
  if (standing.some(({ productIds }) => productIds?.length)) throw new Refusal(BUSY)
  const next = nextLevel(player, row, buildingsMerge(player, row.group))
  if (isNew) {
    checkNumber(player, row)
    if (!takeOut(player, 'buildings', row.id)) invest(player, priceOf(player, row))
  }
  gather(player)
  noteBuilding(player, next)

  const merged = pairs<BuildingRecord | undefined>(isNew ? [...standing, undefined] : standing)
  const updateBuilds = merged.map(([kept, used]) => {
    const working = [kept, used].flatMap(one => (one && works(one) ? one : []))
    // Ruins and building sites merge, too, and what comes of them is whole.
    return Object.assign(kept!, {
      ...(makesCoins(kept!) && joinCoins(working, next)),
      buildingId: next,
      state: building.row(next).tap_count,
      broken: 0,
    })
  })
  const delBuilds = merged.flatMap(([, used]) => used ?? [])
  for (const used of delBuilds) islandOf(player).remove(used)
  player.push('BUILDING_INFO_LIST', { updateBuilds })
  player.push('DROP_BUILDING_LIST', { delBuilds })
  did(player, 'mergeBuildings', { times: merged.length })
  tellChanges(player)
  return { next, targetIds: left(standing, delBuilds) }
}

/** Research and the player's level allow two units of this row to merge. */
export function canMerge(player: Player, armyId: number): boolean {
  const row = army.row(armyId)
  const isBelowLimit = row.level < Math.min(row.max_level, unitsMerge(player, row.type))
  return isBelowLimit && progressOf(player).level >= playerLevelFor(row.level)
}

export function mergeUnits({ player }: Call, ids: number[]) {
  const units = ids.map(id => unitOf(player, id))
  const row = army.row(alike(units, ({ armyId }) => armyId))
  must(units.length > 1)
  for (const unit of units) mustBeAtHand(unit)
  const next = nextLevel(player, row, unitsMerge(player, row.type))
  noteUnit(player, next)

  const merged = pairs(units)
  const updateArmys = merged.map(([kept]) => Object.assign(kept, { armyId: next }))
  const delArmys = merged.map(([, used]) => used)
  for (const used of delArmys) islandOf(player).remove(used)
  player.push('ARMY_INFO_LIST', { updateArmys })
  player.push('ARMY_DROP_LIST', { delArmys })
  gainExperience(player, merged.length * experienceFor(army.row(next).upgrade_coin))
  did(player, 'mergeUnits', { times: merged.length })
  tellChanges(player)
  return { next, targetIds: left(units, delArmys) }
}

/** The common table row of the things; refuses duplicates and mixed kinds. */
function alike<T>(things: T[], rowOf: (thing: T) => number): number {
  const [row, ...others] = new Set(things.map(rowOf))
  must(row && others.length === 0 && new Set(things).size === things.length)
  return row
}

/** The ids of the remaining things, in order: the client gathers the batch at the first one. */
const left = <T extends Standing>(things: T[], used: T[]) =>
  things.filter(thing => !used.includes(thing)).map(({ id }) => id)

/** Batch merging requires a minimum player level. */
function rowIn({ player }: Call, ids: number[]): number[] {
  must(progressOf(player).level >= BATCH_MERGE_LEVEL)
  return ids
}

const DONE = { res: 'suc' } as const

export const mergingAnswers = {
  BUILDING_MERGE(call) {
    const { targetId, delId = 0, isNew } = call.params
    const { next } = mergeBuildings(call, isNew === 1 ? [targetId] : [targetId, delId])
    return { ...DONE, buidingId: next, targetId: String(targetId) }
  },
  BUILDING_BATCH_MERGE(call) {
    const { next, targetIds } = mergeBuildings(call, rowIn(call, call.params.buildingIds))
    return { ...DONE, buidingId: next, targetIds }
  },
  ARMY_MERGE(call) {
    const { targetId, delId } = call.params
    const { next } = mergeUnits(call, [targetId, delId])
    return { ...DONE, armyId: next, targetId: String(targetId) }
  },
  ARMY_BATCH_MERGE(call) {
    const { next, targetIds } = mergeUnits(call, rowIn(call, call.params.armyIds))
    return { ...DONE, armyId: next, targetIds }
  },
} satisfies Answers
