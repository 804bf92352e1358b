import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { pointsAt } from '@/core/tools/rules/energy'
import { ladderPrice } from '@/core/tools/rules/goods'
import type { ItemUse } from '../bag/using'
import type { Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { at, nextDay, seconds } from '../core/time'
import { meansOf } from './means'
import { pay } from './purse'

const NO_ENERGY = '100182'
const FULL = '100174'
/** Points that one purchase brings. */
const BOUGHT = 50

const { Action } = GameDefine.EnergyType

const energyOf = (player: Player, kind: GameDefine.EnergyType) =>
  meansOf(player).energies.find(({ type }) => type === kind)!

/** The energy record as of now. Progress towards the next point is preserved. */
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

/** A new level fills the player's energy up. What lies above the maximum stays. */
export function refillEnergy(player: Player): void {
  const energy = energyOf(player, Action)
  const { point, pointMax } = energyNow(player, Action)
  if (point >= pointMax) return
  Object.assign(energy, { point: pointMax, syncTime: seconds() })
  player.push('PUSH_ENERGY', { ...energy, reason: 'upgrade_level' })
}

export const drinkEnergy: ItemUse = ({ player, item, amount }) => {
  const energy = Number(item.para1) * amount
  gainEnergy(player, energy)
  return { resource: {}, energy }
}

/** The price rises with each purchase of the day. */
export function buyEnergy({ player }: Call<'BuyEnergry'>) {
  const energy = energyOf(player, Action)
  if (pointsAt(energy, seconds()) >= energy.pointMax) throw new Refusal(FULL)
  pay(player, { gold: ladderPrice(settingText(SETTING.energyPrices), energy.buyTimes) })
  if (energy.buyTimes++ === 0)
    at(nextDay(), () => {
      energyOf(player, Action).buyTimes = 0
    })
  gainEnergy(player, BOUGHT)
  return {}
}
