/** The slots of a formation, as client and server both count them. */

export const BASE_SLOTS = 5
/** Each of these player levels brings one more slot. */
const SLOT_LEVELS = [35, 40, 45, 50]

export const getPositionCount = (level: number): number =>
  BASE_SLOTS + SLOT_LEVELS.filter(needed => level >= needed).length

export const getPositionCols = (count: number): number => (count > 16 ? 5 : count > 9 ? 4 : 3)

/** The extra unit places are spread evenly; the lowest slots get the remainder. */
export const slotCapacity = (slot: number, slots: number, extra: number): number =>
  1 + Math.floor(extra / slots) + Number(extra % slots > slot)

/** Requests and reports name a slot by ten times its row plus its column counted from 1. */
export function getPosID(slot: number, count: number): number {
  const cols = getPositionCols(count)
  return 10 * Math.floor(slot / cols) + (slot % cols) + 1
}

export function getIndexFromPosID(code: number, count: number): number {
  const row = Math.max(0, Math.floor(code / 10))
  return row * getPositionCols(count) + Math.max(0, (code % 10) - 1)
}

/** A unit's power with a bonus, rounded up. The product is cut first, or 100 × 1.1 would become 111. */
export const raisedByShare = (power: number, share: number): number =>
  share > 0 ? Math.ceil(Number((power * (1 + share)).toFixed(4))) : power
