import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { bagOf } from './bag'

type Kind = keyof ReturnType<typeof bagOf>

const tell: Record<Kind, (player: Player, row: number, amount: number) => void> = {
  items: (player, itemId, amount) => player.push('PUSH_TOOL', { itemId, amount }),
  buildings: (player, buildId, buildNum) => player.push('PUSH_BUILDING_BOX', { buildId, buildNum }),
  units: (player, armyId, armyNum) => player.push('PUSH_ArmyBox', { armyId, armyNum }),
}

export const stockOf = (player: Player, kind: Kind, row: number): number => bagOf(player)[kind].get(row) ?? 0

/** Puts things into the bag: `store(player, 'units', 10005)`. */
export function store(player: Player, kind: Kind, row: number, count = 1): void {
  const amount = stockOf(player, kind, row) + count
  bagOf(player)[kind].set(row, amount)
  tell[kind](player, row, amount)
}

/** Takes one out. False when there is none. */
export function takeOut(player: Player, kind: Kind, row: number): boolean {
  if (stockOf(player, kind, row) < 1) return false
  store(player, kind, row, -1)
  return true
}

/** Takes so many out, or refuses. */
export function spend(player: Player, kind: Kind, row: number, count: number): void {
  if (stockOf(player, kind, row) < count) throw new Refusal('102410')
  store(player, kind, row, -count)
}

/**
 * Puts back the speed-ups of which no second was needed, and returns their number: the player may have chosen how many on
 * a lost line, when more time was left.
 */
export function returnSpare(
  player: Player,
  { id, para1 }: { id: number; para1: string },
  seconds: number,
): number {
  const count = Math.floor(seconds / Number(para1))
  if (count > 0) store(player, 'items', id, count)
  return count
}
