import { income as usualIncome } from '#/content/tables/curves'
import building from '#/content/tables/island/building'
import { GameDefine } from '@/core/const'
import { raised, roundUp } from '@/core/tools/rules/prices'
import type { Player } from '../core/Player'
import { effectsOn } from '../player/buffs'
import { progressOf } from '../player/progress'
import { islandOf } from './islands'

/** The minimum income, as a share of what a house of the player's level yields. */
const LEAST = 0.15

const houses = building.rows.filter(row => row.produce_type === GameDefine.ResourceType.Coin)
const perSecond = ({ para, produce_time }: (typeof houses)[number]) => para / produce_time

/** The coins that a reward of so many seconds of income comes to, as clients show it. */
export function coinsIn(player: Player, seconds: number): number {
  const { flat, hundredths } = effectsOn(player, GameDefine.BuffType.CoinProduction)
  const income = [...islandOf(player).buildings.values()]
    .map(({ buildingId }) => building.row(buildingId))
    .filter(row => houses.includes(row))
    .reduce((sum, row) => sum + raised(perSecond(row), flat, hundredths), 0)
  const usual = houses.find(({ level }) => level === progressOf(player).level)
  return roundUp(seconds * Math.max(income, usual ? LEAST * perSecond(usual) : 0))
}

/**
 * The coins of so many minutes for a deed of this level: what a player of the level usually earns, and as much more as
 * this one earns above what is usual on his own.
 */
export function coinsFor(player: Player, minutes: number, level = progressOf(player).level): number {
  const lead = coinsIn(player, 60) / usualIncome(progressOf(player).level)
  return Math.round(minutes * usualIncome(level) * Math.max(1, lead))
}
