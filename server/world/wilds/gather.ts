import player_level from '#/content/tables/player/player_level'
import { GameDefine } from '@/core/const'
import { NBattleReportType } from '@/core/const/battle'
import { SETTING } from '@/core/const/settings'
import { endsShield, MarchType } from '@/core/world'
import { heroFactor } from '../../battle/bonuses'
import { freshDice } from '../../core/Dice'
import { did } from '../../core/deeds'
import type { Player } from '../../core/Player'
import { Refusal } from '../../core/refusals'
import { setting } from '../../core/settings'
import { seconds } from '../../core/time'
import { mailGathered } from '../../mail/reports'
import { withEffects } from '../../player/buffs'
import { progressOf } from '../../player/progress'
import { give } from '../../player/rewards'
import { areAllied } from '../cities/City'
import { clash } from '../marches/clash'
import type { Errand } from '../marches/Errand'
import type { March } from '../marches/March'
import { loadOf } from '../marches/troops'
import { Mine } from './Mine'

const { BuffType, MarchState, ResourceType } = GameDefine

const OPEN_LEVEL = setting(SETTING.gatheringLevel)
const TOO_EARLY = '100483'
const GOING_ALREADY = '100484'
const ALLY_GATHERS = 'march_ally_gathers'
const TAKEN = 'march_mine_taken'

/** The names of the resource types in a player's purse. */
const PURSE: Record<number, string> = {
  [ResourceType.Coin]: 'coin',
  [ResourceType.Oila]: 'oila',
  [ResourceType.Metal]: 'metal',
  [ResourceType.Soil]: 'soil',
  [ResourceType.Coal]: 'coal',
}

/**
 * An army that gathers for so many seconds finds something besides, and a shorter stay as much more rarely. A full load
 * must not decide it: a single soldier's is full within seconds.
 */
const SURE_FIND = 1800

/** What each march carries home. */
const hauls = new WeakMap<March<Mine>, { amount: number; finds: number[] }>()

/** Gathering at a mine. Whoever held it when the march set out is fought first. */
export const gather: Errand<Mine> = {
  accepts: tile => tile instanceof Mine,

  check(player, mine, world) {
    const holder = mine.gatherer?.owner
    if (progressOf(player).level < OPEN_LEVEL) throw new Refusal(TOO_EARLY, OPEN_LEVEL)
    if (world.marches.to(mine).some(({ owner }) => owner === player)) throw new Refusal(GOING_ALREADY)
    if (holder && areAllied(player, holder)) throw new Refusal(ALLY_GATHERS)
    const isContested = holder !== undefined
    return {
      itemId: mine.row.id,
      victim: holder,
      endsShield: endsShield(MarchType.GATHER_RESOURCE, isContested),
    }
  },

  arrive(march) {
    const { owner, target: mine, world } = march
    if (mine.gatherer && !driveOff(mine.gatherer, march)) return
    const gatherStartTime = seconds()
    const armyLoad = loadOf(owner, march.force, mine.row.resource_type === ResourceType.Coin)
    const gatherspeed =
      speedAt(mine, owner) * heroFactor(march.force.heroes, BuffType.WorldGatherSpeed, mine.row.resource_type)
    Object.assign(march.extras, { gatherStartTime, armyLoad, gatherspeed })
    mine.gatherer = march
    world.tiles.put(mine)
    march.stay(MarchState.GATHERING, gatherStartTime + Math.ceil(armyLoad / gatherspeed))
  },

  leave(march) {
    const { target: mine, world } = march
    const { gatherStartTime = 0, armyLoad = 0, gatherspeed = 0 } = march.extras
    const stay = seconds() - gatherStartTime
    const amount = Math.min(armyLoad, Math.floor(stay * gatherspeed))
    const dice = freshDice()
    const finds = dice.chance(stay / SURE_FIND) ? [Number(dice.pick(mine.row.drop_show.split('|')))] : []
    hauls.set(march, { amount, finds })
    mine.gatherer = undefined
    if (amount === armyLoad) world.wilds.remove(mine)
    else world.tiles.put(mine)
  },

  comeHome(march) {
    const { amount = 0, finds = [] } = hauls.get(march) ?? {}
    if (amount === 0) return
    const { owner, target: mine } = march
    const kind = mine.row.resource_type
    const resource = { [PURSE[kind]!]: amount }
    give(owner, { resource, items: finds.map(itemId => ({ itemId, itemCount: 1 })) })
    // Coins follow the player's income, so that one trip would do for weeks.
    if (kind !== ResourceType.Coin) did(owner, 'gather', { times: amount, kind })
    mailGathered(owner, mine.row.id, march.to, resource, finds)
  },
}

/** False when the holder stays: he is an ally, or not the one whom the march was sent against, or has won. */
function driveOff(holder: March<Mine>, march: March<Mine>): boolean {
  const isAlly = areAllied(holder.owner, march.owner)
  if (isAlly || holder.owner !== march.terms.victim) {
    march.callOff(isAlly ? ALLY_GATHERS : TAKEN)
    return false
  }
  const won = clash(march, { fightType: NBattleReportType.PvR, defenders: [holder.force] })
  if (won) holder.goHome()
  return won
}

/** Amount a second. */
function speedAt({ row }: Mine, player: Player): number {
  const isCoins = row.resource_type === ResourceType.Coin
  const plain = isCoins ? player_level.row(progressOf(player).level).gather_coin_speed : row.gather_speed
  return withEffects(player, BuffType.WorldGatherSpeed, plain, row.resource_type)
}
