import building from '#/content/tables/island/building'
import type { BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { raised, roundUp } from '@/core/tools/rules/prices'
import { host } from '@/engine'
import { did } from '../core/deeds'
import type { Player } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { settingList } from '../core/settings'
import { at, seconds } from '../core/time'
import { type Effects, effectsOn } from '../player/buffs'
import { give } from '../player/rewards'
import { islandOf } from './islands'
import { works } from './things'

const { BuffType, BuildingType, COLLECTOR, ResourceType } = GameDefine

/** A house keeps the coins of so many cycles while nobody collects them, and a merged one all that it has taken over. */
const ROOM = 10
/** The chance that a harvest is doubled. */
const LUCK = 0.05
const BONUSES = settingList(SETTING.collectorBonuses)

const rowOf = ({ buildingId }: BuildingRecord) => building.row(buildingId)
export const makesCoins = ({ buildingId }: Pick<BuildingRecord, 'buildingId'>) =>
  building.row(buildingId).produce_type === ResourceType.Coin

/** Starts the first coin production of a house that has just become operational. */
export function startWork(one: BuildingRecord): void {
  if (makesCoins(one) && works(one)) one.proTime = seconds() + rowOf(one).produce_time
}

const coinBonusOf = (player: Player) => effectsOn(player, BuffType.CoinProduction)

/** What so many cycles of a house bring. The client shows the same number. */
function coinsOf(house: BuildingRecord, { flat, hundredths }: Effects, cycles: number): number {
  return roundUp(raised(cycles * rowOf(house).para, flat, hundredths))
}

/** How many cycles of the house are over at that second. */
const cyclesOf = (house: BuildingRecord, end: number) =>
  Math.floor((end - house.proTime) / rowOf(house).produce_time) + 1

const roomOf = ({ takenOver = 0 }: BuildingRecord) => Math.max(ROOM, takenOver)

/** For how many cycles the house holds coins. */
const waitingIn = (house: BuildingRecord) => Math.min(cyclesOf(house, seconds()), roomOf(house))

/** The production of the house that these become: it holds their coins, and has its next when the first would have had. */
export function joinCoins(houses: BuildingRecord[], merged: number) {
  const { para, produce_time } = building.row(merged)
  const coins = houses.reduce((sum, one) => sum + waitingIn(one) * rowOf(one).para, 0)
  const takenOver = Math.ceil(coins / para)
  const now = seconds()
  const due = houses.map(one => one.proTime + cyclesOf(one, now) * produce_time)
  return { takenOver, proTime: Math.min(now + produce_time, ...due) - takenOver * produce_time }
}

export function harvest(player: Player, one: BuildingRecord) {
  gather(player)
  if (rowOf(one).type === BuildingType.Collector) return empty(player, one)
  must(makesCoins(one) && works(one) && one.proTime <= seconds(), CHANGED)
  const coin = coinsOf(one, coinBonusOf(player), waitingIn(one))
  one.takenOver = 0
  startWork(one)
  player.push('PUSH_BUILDING', one)
  did(player, 'collectCoins', { kind: rowOf(one).group })
  const crit = host().random() < LUCK
  return {
    crit,
    reward: give(player, { resource: { coin: coin * (crit ? 2 : 1) } }),
  }
}

// ── the collector ──

const collectorOf = (player: Player) =>
  [...islandOf(player).buildings.values()].find(one => rowOf(one).type === BuildingType.Collector)

/**
 * Moves the houses' coins to the working collector. Clients compute the same amounts, so the server only needs to do
 * this when something depends on the sum. With `isShown` the island shows the coins flying. `bonus` is the one under which
 * they were made.
 */
export function gather(player: Player, isShown = false, bonus = coinBonusOf(player)): void {
  const collector = collectorOf(player)
  const end = Math.min(seconds(), collector?.proTime ?? 0)
  const houses = [...islandOf(player).buildings.values()].filter(
    one => makesCoins(one) && works(one) && one.proTime <= end,
  )
  if (!collector || houses.length === 0) return
  const collect = houses.map(house => {
    const cycles = cyclesOf(house, end)
    const coin = coinsOf(house, bonus, cycles)
    collector.proCount = (collector.proCount ?? 0) + coin
    house.proTime += cycles * rowOf(house).produce_time
    if (house.takenOver) house.takenOver = Math.max(0, house.takenOver - cycles)
    return { collectorid: collector.id, buildingid: house.id, reward: { resource: { coin } } }
  })
  const buildings = [collector, ...houses]
  if (isShown) player.push('PUSH_AutoCollect', { buildings, collect })
  else player.push('PUSH_BUILDINGS', { buildings })
}

/** Restarts the collector for its full working time. */
export function wind(player: Player, collector: BuildingRecord): void {
  must(works(collector), CHANGED)
  workUntil(
    player,
    collector,
    Math.max(collector.proTime, seconds() + COLLECTOR.shift * islandOf(player).collectorLevel),
  )
}

/** A friend or a video adds one shift. False without a collector, and when it is full. */
export function prolong(player: Player): boolean {
  const collector = collectorOf(player)
  const full = seconds() + COLLECTOR.topLevel * COLLECTOR.shift
  if (!collector || !works(collector) || collector.proTime >= full) return false
  workUntil(player, collector, Math.min(Math.max(collector.proTime, seconds()) + COLLECTOR.shift, full))
  return true
}

/** Sets the collector's end time. Of the time for which coins have waited in houses, as much counts as for a hand. */
function workUntil(player: Player, collector: BuildingRecord, end: number) {
  gather(player)
  const now = seconds()
  const waiting = [...islandOf(player).buildings.values()].filter(
    one => makesCoins(one) && works(one) && one.proTime < now,
  )
  for (const house of waiting)
    house.proTime = Math.max(house.proTime, now - (roomOf(house) - 1) * rowOf(house).produce_time)
  Object.assign(collector, { proStartTime: now, proTime: end })
  player.push('PUSH_BUILDINGS', { buildings: [collector, ...waiting] })
  at(end, () => gather(player, true))
}

function empty(player: Player, collector: BuildingRecord) {
  const { collectorLevel } = islandOf(player)
  const coins = collector.proCount ?? 0
  must(coins > 0, CHANGED)
  collector.proCount = 0
  player.push('PUSH_BUILDING', collector)
  did(player, 'collectCoins', { kind: rowOf(collector).group })
  const bonus = BONUSES[Math.min(collectorLevel, BONUSES.length) - 1]!
  return { crit: false, reward: give(player, { resource: { coin: roundUp(raised(coins, 0, bonus)) } }) }
}
