import type { Id } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { type RowOf, setting, TABLE } from '@/core/table'
import type { UserData } from '../store'

const { ArmyType, ScienceType } = GameDefine
const ARMY_TYPES: readonly number[] = Object.values(ArmyType)
const NO_CAP = 9999
/** Raises the cap of units. */
const HIGHER_ARMIES = 920500

/** What research has opened: the levels up to which things merge, and what the build bar offers. */
export class MergeCaps {
  /** Trainings must be longer than this many seconds to offer a speed-up. */
  getMinProductArmySec(): number {
    return setting(9004)
  }

  getMergeBuildingMaxLevel(this: UserData, group: Id): number {
    if (!this.FunctionOn('science')) return NO_CAP
    const opened = this.opened(ScienceType.MergeBuilding, 'building').find(row => row.group === Number(group))
    return opened?.level ?? setting(SETTING.buildingsMergeUpTo, NO_CAP)
  }

  getMergeArmyMaxLevel(this: UserData, armyType: number): number {
    if (!this.FunctionOn('science')) return NO_CAP
    const opened = this.opened(ScienceType.MergeArmy, 'army').find(row => row.type === armyType)
    const bonus = ARMY_TYPES.includes(armyType) ? (this.Buff.getBuffDataById(HIGHER_ARMIES)?.Value ?? 0) : 0
    return (opened?.level ?? setting(SETTING.unitsMergeUpTo, NO_CAP)) + bonus
  }

  /** The highest merge level that research allows among the three army types, without the buff. */
  getMergeArmyScieneMaxLevel(this: UserData): number {
    if (!this.FunctionOn('science')) return NO_CAP
    const opened = this.opened(ScienceType.MergeArmy, 'army').filter(row => ARMY_TYPES.includes(row.type))
    return Math.max(setting(SETTING.unitsMergeUpTo, NO_CAP), ...opened.map(row => row.level))
  }

  /** The building of the group that the build bar offers thanks to research. */
  getBuildBuildingWithScience(this: UserData, group: number): RowOf<'building'> | undefined {
    return this.opened(ScienceType.BuildBuilding, 'building').find(row => row.group === group)
  }

  /** The buildings or units that research of the type has opened. */
  private opened<N extends 'building' | 'army'>(
    this: UserData,
    type: GameDefine.ScienceType,
    table: N,
  ): RowOf<N>[] {
    return this.ScienceList.filter(({ Data }) => Data?.type === type)
      .map(({ Data }) => TABLE.getTableDataById(table, Data!.para))
      .filter(row => row !== undefined)
  }
}
