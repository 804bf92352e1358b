import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import science from '#/content/tables/science/science'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import type { Player } from '../core/Player'
import { setting } from '../core/settings'
import { sciencesOf } from './sciences'

const { ScienceType } = GameDefine
const BUILDINGS_MERGE = setting(SETTING.buildingsMergeUpTo)
const UNITS_MERGE = setting(SETTING.unitsMergeUpTo)

/** The rows that research of the type has opened. */
const opened = (player: Player, type: GameDefine.ScienceType) =>
  [...sciencesOf(player).values()].map(id => science.row(id)).filter(row => row.type === type)

/** The highest level to which the buildings of a family merge. */
export const buildingsMerge = (player: Player, group: number): number =>
  opened(player, ScienceType.MergeBuilding)
    .map(({ para }) => building.row(para))
    .find(row => row.group === group)?.level ?? BUILDINGS_MERGE

/** The highest level to which the units of a class merge. */
export const unitsMerge = (player: Player, type: number): number =>
  opened(player, ScienceType.MergeArmy)
    .map(({ para }) => army.row(para))
    .find(row => row.type === type)?.level ?? UNITS_MERGE

/** The level of the family that can be bought. */
export const buildingsOffered = (player: Player, group: number): number =>
  opened(player, ScienceType.BuildBuilding)
    .map(({ para }) => building.row(para))
    .find(row => row.group === group)?.level ?? 1
