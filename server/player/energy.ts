import { GameDefine } from '@/core/const'
import { pointsAt } from '@/core/tools/rules/energy'
import { Refusal } from '../core/Feature'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { meansOf } from './means'

const NO_ENERGY = '100182'

const { Action } = GameDefine.EnergyType

const energyOf = (player: Player, kind: GameDefine.EnergyType) =>
  meansOf(player).energies.find(({ type }) => type === kind)!

/** The record as it stands at this moment. A point that is on its way keeps the time that it has waited. */
export function energyNow(player: Player, kind: GameDefine.EnergyType) {
  const energy = energyOf(player, kind)
  const now = seconds()
  const point = pointsAt(energy, now)
  const waited = point < energy.pointMax ? (now - energy.syncTime) % energy.restoreSec : 0
  return { ...energy, point, syncTime: now - waited }
}

/** Takes energy for actions, or refuses. */
export function useEnergy(player: Player, points: number): void {
  if (pointsAt(energyOf(player, Action), seconds()) < points) throw new Refusal(NO_ENERGY)
  gainEnergy(player, -points)
}

/** A gift may lift it above its maximum. */
export function gainEnergy(player: Player, points: number, kind: GameDefine.EnergyType = Action): void {
  if (points === 0) return
  const { point, syncTime } = energyNow(player, kind)
  player.push('PUSH_ENERGY', Object.assign(energyOf(player, kind), { point: point + points, syncTime }))
}
