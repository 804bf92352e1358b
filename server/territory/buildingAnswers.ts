/*
 * Answers the players' requests about alliance fortresses: looking at them, placing, removing and
 * donating. Requests that change something find the player's own alliance first, then check rank
 * or state, and throw a `Refusal` before anything is paid or built. Fortresses come from the
 * shared list in `land`, while a building that hasn't been placed is described by `unplacedEntry`.
 * Construction itself is kept by `Fortress`, which a donation moves on through `advance`.
 */
import alliance_building from '#/content/tables/alliance/alliance_building'
import { GameDefine } from '@/core/const'
import { MemberDynamicType, AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import { footprint } from '@/core/world'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { tellNews } from '../alliance/news'
import { ownAlliance } from '../alliance/rights'
import { earnHonour } from '../alliance/scores'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { mustHaveSeen } from '../core/sight'
import { energyNow, gainEnergy } from '../player/energy'
import { pricesOf } from '../player/progress'
import { invest, pay } from '../player/purse'
import { touches } from '../world/map/Viewers'
import { worldOf } from '../world/World'
import { type BuildingRow, FORTRESS_AREA, Fortress } from './Fortress'
import { allFortresses, fortressesOf, landlordOf } from './land'
import { unplacedEntry } from './unlocking'

const ALLOWANCE = GameDefine.EnergyType.ALLIANCE_BUILDING_DONATE_NUM
/**
 * Another `type` than this one is charged in gold.
 */
const COIN_DONATION = 1

function findFortress(among: Fortress[], id: number): Fortress {
  const fortress = among.find(one => one.id === id)
  if (!fortress) throw new Refusal('territory_gone')
  return fortress
}

/**
 * Searches the player's own alliance alone, so the id of another alliance's fortress is answered
 * with "territory_gone", like an id that doesn't exist.
 */
const ownFortress = (player: Player, id: number) => findFortress(fortressesOf(ownAlliance(player)), id)

/**
 * An alliance has one fortress for a row at most: `ALLIANCE_CREATE_TERRITORY` refuses when this
 * finds one.
 */
const placed = (alliance: Alliance, row: BuildingRow) =>
  fortressesOf(alliance).find(one => one.row.id === row.id)

/**
 * `jurisdiction` lists the permitted ranks with semicolons between them. "4;5" lets rank 4 through
 * and refuses rank 3; the rank becomes a string because the parts of the list are strings.
 */
function checkJurisdiction(player: Player, { jurisdiction }: BuildingRow) {
  if (!jurisdiction.split(';').includes(String(ownAlliance(player).rankOf(player))))
    throw new Refusal('110110')
}

export const buildingAnswers = {
  // Needs no alliance and returns squares of any owner. A square with x 10, y 20 and w 3 is tested
  // as the box from (7, 17) to (13, 23), which encloses its whole diamond.
  GET_TERRITORY_INFO: ({ params: box, server }) => ({
    infos: allFortresses(server)
      .map(({ square }) => square)
      .filter(({ x, y, w }) => touches(box, { x: x - w, y: y - w }, { x: x + w, y: y + w })),
  }),

  ALLIANCE_GET_TERRITORY({ player }) {
    const alliance = ownAlliance(player)
    const entry = (row: BuildingRow) =>
      placed(alliance, row)?.entryFor(player) ?? unplacedEntry(alliance, row)
    // Goes through the table and not through the fortresses, so buildings that are still locked
    // are listed too.
    return { infos: alliance_building.rows.map(entry) }
  },

  ALLIANCE_CREATE_TERRITORY({ player, params: { x, y, buildId }, server }) {
    const alliance = ownAlliance(player)
    const row = alliance_building.find(buildId)
    must(row)
    checkJurisdiction(player, row)
    if (placed(alliance, row)) throw new Refusal('territory_placed_already')
    if (unplacedEntry(alliance, row).st !== Status.CanBuild) throw new Refusal('territory_locked')
    const world = worldOf(server)
    world.unfold({ x, y, width: 1, height: 2 })
    // One claimed tile under the footprint is enough to refuse. The landlord isn't compared with
    // the player's alliance, so a fortress can't stand on its own alliance's land either.
    const isClaimed = footprint({ x, y }, FORTRESS_AREA).some(tile => landlordOf(server, tile))
    if (isClaimed || !world.tiles.isFree({ x, y }, FORTRESS_AREA)) throw new Refusal('100206')
    const fortress = new Fortress(alliance, row, { x, y })
    fortress.place()
    tellNews(alliance, MemberDynamicType.territory_build, player, row.id, fortress.id)
    return {}
  },

  ALLIANCE_GET_A_BUILDING_INFO({ player, params }) {
    const { alliance, row, state, construction, speed, garrison } = ownFortress(player, params.id)
    const { tag, name } = alliance.basic
    const build = { ...construction, spd: speed }
    return { aid: alliance.id, tag, name, buildId: row.id, st: state, build, march: garrison }
  },

  ALLIANCE_GET_A_BUILDING_INFO_SIMPLE: ({ params, server }) =>
    findFortress(allFortresses(server), params.id).construction,

  ALLIANCE_REMOVE_A_BUILDING({ player, params }) {
    const fortress = ownFortress(player, params.id)
    const { alliance, row } = fortress
    checkJurisdiction(player, row)
    fortress.remove()
    // Sent after `remove`, with the entry worked out afresh: the building shows as ready or as
    // locked, depending on what the alliance fulfils now.
    alliance.push('PUSH_ALLIANCE_BUILDING_CHANGE', unplacedEntry(alliance, row))
    return {}
  },

  ALLIANCE_BUILDING_DONATE({ player, params }) {
    const fortress = ownFortress(player, params.id)
    const { row, donations } = fortress
    const { coinCost, goldCost } = fortress.pricesFor(player)
    if (fortress.state !== Status.Building) throw new Refusal('territory_finished_already')
    if (params.type === COIN_DONATION) {
      mustHaveSeen(pricesOf(player).since)
      // Checked before `invest`, so that a player whose allowance is used up loses no coins.
      if (energyNow(player, ALLOWANCE).point < 1) throw new Refusal('alliance_120524')
      invest(player, { coin: coinCost })
      gainEnergy(player, -1, ALLOWANCE)
      donations.coinNum++
    } else {
      // Gold doesn't touch the daily allowance, so this branch has no such limit.
      pay(player, { gold: goldCost })
      donations.diamonNum++
    }
    earnHonour(player, row.donation_value_score)
    allianceDid(fortress.alliance, 'donation')
    // The donor gets honour from `donation_value_score`, the site gets progress from
    // `donation_value`. In the tests one donation to building 2 earns 5 honour and adds 10 points.
    fortress.advance(player, row.donation_value)
    return {}
  },
} satisfies Answers
