/*
 * Works out which buttons and which range of counts the detail area gets for a bag entry. Units
 * get a plain use, buildings are judged by decoration and level, and items first take their counts
 * from the table row and then their buttons by type. An item whose preset comes out as 0 leaves
 * that path for a short fallback by type. Player data is only read here.
 */
import { GameDefine } from '@/core/const'
import type { RowOf } from '@/core/table'
import { BOOKS_FOR_NEXT, BOXES_FOR_NEXT, FRAGMENTS_FOR_BOOK, TOP_BOOK_LEVEL } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { type BagEntry, EntryType } from '@/data/bag'
import { isDecoration, partsForNext } from '../use/composing'

const { EnergyType, ItemType } = GameDefine

export type BagAction = 'use' | 'goto' | 'compose' | 'resolve'

/** What the detail area offers for an entry. */
export interface Controls {
  buttons: BagAction[]
  /** The count that the picker starts at. With 0 there is no picker, and the buttons act on one. */
  preset: number
  maxNum: number
}

/** The column "bag_use". Other values mean one at a time. */
const [NEVER, ANY_AMOUNT] = [0, 1]

const only = (...buttons: BagAction[]): Controls => ({ buttons, preset: 0, maxNum: 0 })

export function controlsOf(entry: BagEntry | null): Controls {
  // Settled before the check for a table row, so units can be used even without one.
  if (entry?.Type === EntryType.Units) return only('use')
  if (!entry?.Data) return only()
  return entry.Type === EntryType.Building
    ? ofBuilding(entry.Data, entry.Amount)
    : ofItem(entry.Data, entry.Amount)
}

function ofBuilding(row: RowOf<'building'>, held: number): Controls {
  if (!isDecoration(row)) return { buttons: ['use'], preset: 1, maxNum: held }
  const buttons: BagAction[] = ['goto']
  // At level 1 of 5 a decoration gets goto and compose, at level 3 also resolve, and at level 5
  // goto and resolve.
  if (row.level < row.max_level) buttons.push('compose')
  if (row.level > 1) buttons.push('resolve')
  return { buttons, ...inSetsOf(BOXES_FOR_NEXT, held) }
}

function ofItem(row: RowOf<'item'>, held: number): Controls {
  const counts = countsOf(row, held)
  const composing = (isPossible: boolean): Controls => ({
    buttons: isPossible ? ['goto', 'compose'] : ['goto'],
    ...counts,
  })
  // Has to come before the switch: 2 power items where 3 make a set give a preset of 0, and then
  // compose must not be offered.
  if (counts.preset === 0) return withoutCount(row.type)
  switch (row.type) {
    case ItemType.BuffItem:
    case ItemType.ItemGetMonster:
      return only('use')
    case ItemType.PowerItem:
      return composing(DATA.UserData.getSameGroupItemIdByIdAndLv(row.id, row.level + 1) !== 0)
    case ItemType.HERO_SKILL:
      // The amount is checked as well, because a row that allows one at a time has a preset of 1
      // whatever is held.
      return composing(held >= BOOKS_FOR_NEXT && row.level < TOP_BOOK_LEVEL)
    case ItemType.HERO_SKILL_FRAGMENT:
      return { buttons: held >= FRAGMENTS_FOR_BOOK ? ['compose'] : [], ...counts }
    default:
      return { buttons: ['use'], ...counts }
  }
}

function withoutCount(type: GameDefine.ItemType): Controls {
  if ([ItemType.PowerItem, ItemType.HeroExpItem].includes(type)) return only('goto')
  if ([ItemType.HelpLetter, ItemType.LotteryBox, ItemType.HERO_SKILL].includes(type)) return only('use')
  return only()
}

function countsOf({ bag_use, type, para1 }: RowOf<'item'>, held: number): Omit<Controls, 'buttons'> {
  if ((bag_use ?? NEVER) === NEVER) return { preset: 0, maxNum: 0 }
  if (bag_use !== ANY_AMOUNT) return { preset: 1, maxNum: 1 }
  switch (type) {
    case ItemType.Energy:
    case ItemType.Energy2:
      // Aims to fill the missing energy without overshooting: 70 missing at 20 each gives 3, or 2
      // if only 2 are held. At full energy the quotient 0 becomes 1, and above the maximum it is
      // negative, which the outer maximum lifts to 1.
      return {
        preset: Math.max(1, Math.min(held, Math.floor(missingEnergy() / Number(para1)) || 1)),
        maxNum: held,
      }
    case ItemType.PowerItem:
      return inSetsOf(partsForNext() || 1, held)
    case ItemType.HERO_SKILL:
      return inSetsOf(BOOKS_FOR_NEXT, held)
    case ItemType.HERO_SKILL_FRAGMENT:
      return inSetsOf(FRAGMENTS_FOR_BOOK, held)
    case ItemType.HelpLetter:
    case ItemType.LotteryBox:
      return { preset: 0, maxNum: held }
    default:
      return { preset: 1, maxNum: held }
  }
}

/** Things that are composed are counted in whole sets, and all sets are preset. */
function inSetsOf(size: number, held: number) {
  // With 7 held and 3 to a set this is 2, and the one left over isn't counted.
  const sets = Math.floor(held / size)
  return { preset: sets, maxNum: sets }
}

function missingEnergy(): number {
  const energy = DATA.UserData.getEnergy(EnergyType.Action)
  return energy ? energy.PointMax - energy.Point : 0
}
