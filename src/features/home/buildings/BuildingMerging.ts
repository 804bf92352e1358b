/*
 * Compares a building's output before and after a merge. Setting up the building looks up the
 * table row one level higher in the same group, and the later checks set the two rows against each
 * other by production per second. Products other than gold, wood, oil and coins give no result and
 * no preview.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { Label } from '@/engine'
import { setNextLevel } from '../items/nextLevel'
import type { BuildingItem } from './BuildingItem'

const { Coin, Gold, Oil, Wood } = GameDefine.ResourceType
const RESOURCES: readonly number[] = [Gold, Wood, Oil, Coin]

const exactRateOf = ({ para, produce_time }: RowOf<'building'>) => para / produce_time
const rateOf = (row: RowOf<'building'>) => Math.round(exactRateOf(row))

/** Previews the result of merging the building. */
export class BuildingMerging {
  initMergeConfig(this: BuildingItem, row: RowOf<'building'>): void {
    // At the top level, or when the table has no such row, the next row is undefined.
    const next =
      row.level < row.max_level
        ? TABLE.getTableByKey('building', 'group', row.group, 'level', row.level + 1)?.[0]
        : undefined
    setNextLevel(this, row, next, ({ prefab }) => `ko_prefab/building/${prefab}`)
  }

  /** Whether two of these make more than the one that they become. */
  earnsLessMerged(this: BuildingItem): boolean {
    const row = this._curLevelConfigData as RowOf<'building'> | null
    const next = this._nextLevelConfigData as RowOf<'building'> | null
    if (!row || !next || !RESOURCES.includes(row.produce_type)) return false
    // Unrounded rates matter here: 1 against 1.8 is a loss, since 1.8 < 2, but rounding 1.8 to 2
    // would hide it.
    return exactRateOf(next) < 2 * exactRateOf(row)
  }

  /** Shows or hides the production per second that the merge would add. */
  _setMergeePromoteResValue(this: BuildingItem, isEnter: boolean): void {
    const sign = this.InitMergeNode()?.find('mergeUINode/mergePromoteNode')
    const row = this._curLevelConfigData as RowOf<'building'> | null
    const next = this._nextLevelConfigData as RowOf<'building'> | null
    // Compares the rounded rates that the labels print, so a rise from 1.6 to 2.4, both printed as
    // 2, stays hidden.
    const isBetter =
      isEnter && row && next && RESOURCES.includes(row.produce_type) && rateOf(next) > rateOf(row)
    this.NodeActive(sign, Boolean(isBetter))
    if (!sign || !isBetter) return
    const write = (name: string, rate: number) => {
      const label = sign.find(name)?.getComponent(Label)
      if (label) label.text = GameTools.GetLargeNumberShow(rate) + LOCAL.getText('112055')
    }
    write('mergeOldNode', rateOf(row))
    write('mergeNewValue', rateOf(next))
  }
}
