/*
 * Carries out one research step: it checks that the science is the player's next one, takes plans
 * and coins, records the new level, then passes the result on to experience, wards, deeds and the
 * island. The map from sciencesOf is the shared state, holding one row id per group, and it
 * changes only after the checks and both payments.
 */
import building from '#/content/tables/island/building'
import science from '#/content/tables/science/science'
import shop from '#/content/tables/shop/shop'
import { GameDefine } from '@/core/const'
import { PER_CENT } from '@/core/tools/rules/prices'
import { researchCoins, wholeCoins } from '@/core/tools/rules/researchPrice'
import { spend, stockOf } from '../bag/stock'
import { did } from '../core/deeds'
import type { Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { mustHaveSeen } from '../core/sight'
import { tellChanges } from '../home/changes'
import { islandOf } from '../home/islands'
import { openWards } from '../hospital/wards'
import { effectsOn } from '../player/buffs'
import { gainExperience, pricesOf, progressOf } from '../player/progress'
import { experienceFor, pay } from '../player/purse'
import { sciencesOf } from './sciences'

type Science = ReturnType<typeof science.row>

/**
 * Ids are compared by size within a group, so having a higher row implies having the lower ones. A
 * group not yet started counts as 0.
 */
const hasLearned = (player: Player, { id, group_id }: Science) =>
  (sciencesOf(player).get(group_id) ?? 0) >= id

function checkTurn(player: Player, row: Science) {
  // The first unlearned row in table order is the only one allowed, so levels can't be skipped or
  // repeated.
  const next = science.rows.find(one => one.group_id === row.group_id && !hasLearned(player, one))
  must(row.is_open && next?.id === row.id, CHANGED)
  if (row.unlock_level > progressOf(player).level) throw new Refusal('100090', row.unlock_level)
  // The cell may hold one id or a comma-separated list. Ids without a row drop out and so demand
  // nothing.
  const conditions = String(row.condition_science).split(',')
  must(conditions.flatMap(id => science.find(Number(id)) ?? []).every(one => hasLearned(player, one)))
}

/** Before any discount. */
function coinsFor(player: Player, { type, coin, para }: Science): number {
  if (type !== GameDefine.ScienceType.BuildBuilding) return coin
  const standing = [...islandOf(player).buildings.values()].map(({ buildingId }) => building.row(buildingId))
  return researchCoins(coin, building.row(para), standing)
}

/** Missing plans are bought at the gold shop's price, if the player has agreed to that much. */
function takePlans(player: Player, { item_id, item_amount }: Science, agreedGold: number) {
  const held = Math.min(item_amount, stockOf(player, 'items', item_id))
  if (held < item_amount) {
    const offer = shop.rows.find(one => one.item_id === item_id)
    // Needing 10 plans with 4 held at a price of 5 costs 30 gold. Without a shop offer the price
    // is Infinity, which exceeds any finite agreement.
    const gold = offer ? (item_amount - held) * offer.price_shop : Infinity
    if (gold > agreedGold) throw new Refusal('102410')
    pay(player, { gold })
  }
  if (held > 0) spend(player, 'items', item_id, held)
}

export function research({ player, params }: Call<'Science_LevelUp'>) {
  mustHaveSeen(pricesOf(player).since)
  const row = science.find(params.scienceId)
  must(row)
  checkTurn(player, row)
  takePlans(player, row, params.gold)
  const coins = coinsFor(player, row)
  const { flat, hundredths } = effectsOn(player, GameDefine.BuffType.PlayerScienceReduceGold)
  pay(player, { coin: wholeCoins((coins - flat) / (1 + hundredths / PER_CENT)) })
  sciencesOf(player).set(row.group_id, row.id)
  // Experience follows the undiscounted coins, so buffs that lower the price don't lower it.
  gainExperience(player, experienceFor(coins))
  openWards(player)
  did(player, 'research')
  tellChanges(player)
  return { science: { group: row.group_id, scienceId: row.id } }
}
