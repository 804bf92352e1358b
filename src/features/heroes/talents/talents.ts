import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { PER_CENT } from '@/core/tools/rules/prices'
import { DATA } from '@/data'
import { FULL_TALENT, type HeroData, talentPoints } from '@/data/heroes'

declare module '@/framework/events' {
  interface EventValues {
    /** A result popup has closed, and asks the talent screen to comprehend once or ten times more, or to roll again. */
    GET_OME_MORE: []
    TALENT_GET_OME_MORE: []
    EXCHANGE_OME_MORE: []
    /** The rolled talent has been kept. */
    EXCHANGE_STORE: []
  }
}

/** A talent slot before and after a request. Progresses run from 0 to 1; bonuses are fractions. */
export interface TalentChange {
  nowTalentId: number
  nowProgress: number
  nowAdd: number
  newTalentId: number
  newProgress: number
  newAdd: number
  /** 1 after a comprehension, 0 after a re-roll. */
  type: 0 | 1
  heroData: HeroData
  index: number | string
  /** The progress that each of ten comprehensions added, in ten-thousandths. */
  addTtsrs?: number[]
}

const { TalentReroll } = GameDefine.ItemType

export const rerollsHeld = (): number => DATA.UserData.getItemAmountByType(TalentReroll)

export const progressOf = (ttsr: number): number => ttsr / FULL_TALENT

/** The bonus of a talent at this progress, as a fraction. */
export function bonusOf({ Quality }: HeroData, talentId: number, ttsr: number): number {
  const row = TABLE.getTableDataById('talent', talentId)
  return row ? talentPoints(row, ttsr, Quality) / PER_CENT : 0
}

/** "1.23%" */
export const percentText = (fraction: number): string => `${(100 * fraction).toFixed(2)}%`

export const gainText = (fraction: number): string => `+${percentText(fraction)}`
