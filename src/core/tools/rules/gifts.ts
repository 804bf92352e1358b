// What paid supplies bring beyond their reward rows. The views promise it and the server delivers it.
import { BuildingGroup } from '@/core/const/buildings'
import { roundUp } from './prices'

/** The research whose level is the highest land unit that the player may merge. */
export const LAND_RESEARCH = 320000

/** The row of "building" by which a player's income is estimated: the house of the level below his. */
export const modelHouseOf = (level: number): number => BuildingGroup.HOUSE + level - 1

/** The coins of a full island of such houses; 0 without the row. */
export function promisedCoins(
  level: number,
  house: { para: number | string; produce_time: number } | undefined,
  seconds: number,
): number {
  const houses = 4 * (level - 1) + 8
  return house?.produce_time ? roundUp((houses * Number(house.para) * seconds) / house.produce_time || 0) : 0
}

export const LUXURY = { withUnit: 6001, large: 6002 }

/** A gift's unit is `ahead` levels above the player's research, and at least of the level `least`. */
export const GIFT_UNITS = { advance: { least: 10, ahead: 1 }, luxury: { least: 15, ahead: 2 } }

/** The type of the unit that comes with the king's gift, at the player's own level. */
export const GIFT_ARMY = 101

/** The first two packs, which bring coins by the player's level and a unit by his research like the advance supplies. */
export const FIRST_PACK_UNITS: Partial<Record<number, typeof GIFT_UNITS.advance>> = {
  13003: GIFT_UNITS.advance,
  13004: GIFT_UNITS.luxury,
}

const LAND_UNITS = 10000

/** The unit's row of "army". At the end of the research it is the last one that `exists`. */
export function giftUnitId(
  { least, ahead }: typeof GIFT_UNITS.advance,
  researchLevel: number | undefined,
  exists: (armyId: number) => unknown,
): number {
  let level = Math.max(least, (researchLevel ?? 0) + ahead)
  while (level > least && !exists(LAND_UNITS + level)) level--
  return LAND_UNITS + level
}
