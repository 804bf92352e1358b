import { GameDefine } from '@/core/const'
import { pointsAt } from '@/core/tools/rules/energy'
import { Refusal } from '../core/Feature'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { meansOf } from './means'

const NO_ENERGY = '100182'

const forActions = (player: Player) =>
  meansOf(player).energies.find(({ type }) => type === GameDefine.EnergyType.Action)!

/** Takes energy for actions, or refuses. */
export function useEnergy(player: Player, points: number): void {
  if (pointsAt(forActions(player), seconds()) < points) throw new Refusal(NO_ENERGY)
  gainEnergy(player, -points)
}

/** A gift may lift it above its maximum. */
export function gainEnergy(player: Player, points: number): void {
  if (points === 0) return
  const energy = forActions(player)
  const now = seconds()
  const before = pointsAt(energy, now)
  // A point that is on its way keeps the time that it has waited.
  const waited = before < energy.pointMax ? (now - energy.syncTime) % energy.restoreSec : 0
  Object.assign(energy, { point: before + points, syncTime: now - waited })
  player.push('PUSH_ENERGY', energy)
}
