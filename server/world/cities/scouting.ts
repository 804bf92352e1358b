/*
 * Lets a player look at the armies on a tile and mails both sides about it. `sightOf` gathers what
 * there is to see, and `scout` checks it, takes the price and writes the result as a battle report
 * without a fight. The usual and the advanced scout share this path and differ in price, level and
 * what a shield does.
 */
import type { Reward } from '#/protocol'
import { NBattleReportType, NBattleResult } from '@/core/const/battle'
import { SETTING } from '@/core/const/settings'
import { scouted } from '../../battle/fight'
import type { Force } from '../../battle/forces'
import type { Answers, Call } from '../../core/Feature'
import type { Player } from '../../core/Player'
import { must, Refusal } from '../../core/refusals'
import { setting } from '../../core/settings'
import { mailScouted, mailScouting } from '../../mail/reports'
import { useEnergy } from '../../player/energy'
import { progressOf } from '../../player/progress'
import { pay } from '../../player/purse'
import type { Tile } from '../map/Tiles'
import { type World, worldOf } from '../World'
import { areAllied, City, cityOf } from './City'
import { ALLIED, defendersOf, plunderable, SHIELDED } from './raid'

const ENERGY = setting(SETTING.scoutingEnergy)
const ADVANCED = {
  gold: setting(SETTING.advancedScoutingPrice),
  level: setting(SETTING.advancedScoutingLevel),
}

const NOBODY = 'scout_nobody'
const TOO_EARLY = 'scout_too_early'

/** What a scout finds on a tile. */
export interface Sight {
  forces: Force[]
  /** Whose tile it is, where the first force doesn't say so. */
  holder?: Player
  /** What the scout costs, in place of the usual energy. */
  energy?: number
  fightType?: NBattleReportType
  loot?: Reward
  shieldTime?: number
}

/** Any tile can be scouted on which armies stay. */
function sightOf(world: World, tile: Tile): Sight {
  // A tile's own `sight` goes first. Otherwise a city shows its defenders, loot and shield, and
  // other tiles just the armies that stay there.
  if (tile.sight) return tile.sight()
  if (!(tile instanceof City)) return { forces: world.marches.stayingAt(tile).map(({ force }) => force) }
  // The owner's defence is always in this list, so a city is never refused as empty.
  return {
    forces: defendersOf(world, tile),
    loot: { resource: plunderable(tile.owner) },
    shieldTime: tile.isShielded ? tile.shieldTime : undefined,
  }
}

function scout(
  { player, params: point, server }: Call<'WORLDMAP_SCOUT' | 'WORLDMAP_SUPER_SCOUT'>,
  isAdvanced: boolean,
) {
  must(cityOf(player).place)
  const world = worldOf(server)
  const tile = world.tiles.at(point)
  const sight: Sight = tile ? sightOf(world, tile) : { forces: [] }
  // An empty tile has no forces and ends at the next check. Where the sight names no holder, the
  // first force's player counts as one, and may be undefined.
  const { forces, loot, shieldTime, holder = forces[0]?.player, energy = ENERGY } = sight
  if (forces.length === 0) throw new Refusal(NOBODY)
  if (holder && areAllied(player, holder)) throw new Refusal(ALLIED)
  // The advanced scout pays gold instead of energy and sees through a shield. In both branches the
  // refusal comes before the payment.
  if (isAdvanced) {
    if (progressOf(player).level < ADVANCED.level) throw new Refusal(TOO_EARLY, ADVANCED.level)
    pay(player, { gold: ADVANCED.gold })
  } else {
    // `shieldTime` is set for a city only while its shield holds, so one that has run out doesn't
    // stop the scout.
    if (shieldTime) throw new Refusal(SHIELDED)
    useEnergy(player, energy)
  }
  // Nothing is fought: the attacker's side is empty and the result is fixed.
  const battle = {
    ver: 1,
    fightType: sight.fightType ?? (tile instanceof City ? NBattleReportType.PvP : NBattleReportType.PvR),
    result: NBattleResult.AttackerWon,
    attacker: scouted([]),
    defender: scouted(forces),
  }
  // The holder learns who looked and where. Loot and shield time go only into the scout's own
  // mail, whose id is the answer.
  if (holder) mailScouted(holder, player, { battle, pointStr: point })
  return { mailId: mailScouting(player, { battle, pointStr: point, reward: loot, shieldTime }).mailId }
}

export const scoutAnswers = {
  WORLDMAP_SCOUT: call => scout(call, false),
  WORLDMAP_SUPER_SCOUT: call => scout(call, true),
} satisfies Answers
