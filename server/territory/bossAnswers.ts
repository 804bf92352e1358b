/*
 * Lets members of an alliance raise their boss by donations and summon it beside a fortress.
 * Level, experience and the next summoning belong to the alliance, while the free donation and the
 * next attack belong to the player. Each request makes its checks before it changes anything, and
 * a summoned boss blocks both donating and summoning until it leaves.
 */
import { ITEM } from '#/content/tables/goods/ids'
import player_level from '#/content/tables/player/player_level'
import { AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import { sameCoord } from '@/core/world'
import { AllianceAuthorityType } from '@/data/alliance/AllianceCommon'
import { allianceDid } from '../alliance/deeds'
import { hasRight, ownAlliance } from '../alliance/rights'
import { spend } from '../bag/stock'
import type { Answers } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { nextDay, seconds } from '../core/time'
import { coinsFor } from '../home/income'
import { give } from '../player/rewards'
import { firstAround } from '../world/map/places'
import { worldOf } from '../world/World'
import { AllianceBoss, bossOf, bossRecord, bossTurnsOf, FIRST_LEVEL, tellBoss } from './AllianceBoss'
import { fortressesOf } from './land'

/** A donation pays the donor's income of so many minutes. */
const MINUTES = 5
/** Coordinates around a fortress that are stocked before its boss looks for a place. */
const SURROUNDINGS = { width: 12, height: 12 }

export const bossAnswers = {
  ALLIANCE_BOSS_GET_INFO: ({ player }) => ({
    allianceBoss: bossRecord(ownAlliance(player)),
    todayFree: bossTurnsOf(player).freeFrom <= seconds(),
  }),

  ALLIANCE_BOSS_DONATE({ player }) {
    const alliance = ownAlliance(player)
    const boss = bossOf(alliance)
    const turns = bossTurnsOf(player)
    // The threshold stands in the row of the level to be reached, so a missing row means that the
    // boss can't grow further.
    const next = player_level.find(boss.level + 1)
    if (boss.summoned) throw new Refusal('territory_boss_out')
    if (!next) throw new Refusal('territory_boss_highest')
    // The first donation of a day is free and moves the free turn to the next day; later ones cost
    // an item.
    if (turns.freeFrom <= seconds()) turns.freeFrom = nextDay()
    else spend(player, 'items', ITEM.bossDonation, 1)
    // If the next level needs 20, the donation that lifts 19 to 20 raises the level and starts
    // again at 0.
    if (++boss.exp >= next.boss_exp) Object.assign(boss, { level: boss.level + 1, exp: 0 })
    allianceDid(alliance, 'donation')
    tellBoss(alliance)
    return { reward: give(player, { resource: { coin: coinsFor(player, MINUTES) } }) }
  },

  ALLIANCE_BOSS_SET({ player, params, server }) {
    const alliance = ownAlliance(player)
    const boss = bossOf(alliance)
    const fortress = fortressesOf(alliance).find(one => sameCoord(one, params))
    if (!hasRight(player, AllianceAuthorityType.SetBoss)) throw new Refusal('allianceMachine012')
    if (boss.level < FIRST_LEVEL) throw new Refusal('allianceMachine011')
    // Also refuses when no fortress of the alliance stands at these coordinates, as the state is
    // then undefined.
    if (fortress?.state !== Status.CanGarrison) throw new Refusal('territory_boss_no_fortress')
    if (boss.summoned) throw new Refusal('territory_boss_out')
    if (seconds() < boss.summonFrom) throw new Refusal('territory_boss_tomorrow')
    const world = worldOf(server)
    // Has to run before the search, which asks `wilds` for room on these tiles.
    world.unfold({ ...params, ...SURROUNDINGS })
    // Set at the summoning, so killing the boss early doesn't allow another one the same day.
    boss.summonFrom = nextDay()
    // The search begins below the fortress, where it doesn't hide the boss.
    const place = firstAround({ x: fortress.x, y: fortress.y + 6 }, tile => world.wilds.hasRoom(tile))
    // The constructor copies the alliance's boss level; `appear` records the boss as summoned,
    // starts its timer and tells the members.
    new AllianceBoss(alliance, place).appear()
    return {}
  },

  ALLIANCE_BOSS_CD: ({ player }) => ({ time: bossTurnsOf(player).attackFrom }),
} satisfies Answers
