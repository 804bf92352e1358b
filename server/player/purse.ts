import { SETTING } from '@/core/const/settings'
import { did } from '../core/deeds'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { meansOf } from './means'
import { gainExperience } from './progress'

type Resource = keyof ReturnType<typeof meansOf>['resources']
type Amounts = Partial<Record<Resource, number>>

/** The spendable resources, each with the text id shown when the player is short of it. */
const SHORT = { coin: 'coins_short', gold: '100178', wood: '110065', oil: '100219', honor: '100397' }
export type Price = Partial<Record<keyof typeof SHORT, number>>
const COINS_FOR_EXPERIENCE = setting(SETTING.coinsPerExperience)
const entries = <Name extends Resource>(amounts: Partial<Record<Name, number>>) =>
  Object.entries(amounts) as [Name, number][]

export function earn(player: Player, amounts: Amounts): void {
  const { resources } = meansOf(player)
  for (const [name, amount] of entries(amounts)) resources[name] += amount
  player.push('PUSH_RESOURCE', resources)
}

/** Takes the whole price, or refuses and takes nothing. */
export function pay(player: Player, price: Price): void {
  const { resources } = meansOf(player)
  const missing = entries(price).find(([name, amount]) => resources[name] < amount)
  if (missing) throw new Refusal(SHORT[missing[0]])
  earn(player, Object.fromEntries(entries(price).map(([name, amount]) => [name, -amount])))
  if (price.gold) did(player, 'spendGold', { times: price.gold })
}

/** Pays the price and grants experience for the coins spent. */
export function invest(player: Player, price: Price): void {
  pay(player, price)
  gainExperience(player, experienceFor(price.coin))
}

/** Reverses `invest`: returns the price and takes back the experience. */
export function refund(player: Player, price: Price): void {
  earn(player, price)
  gainExperience(player, -experienceFor(price.coin))
}

export const experienceFor = (coins = 0): number => Math.floor(coins / COINS_FOR_EXPERIENCE)
