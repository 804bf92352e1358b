/*
 * Plugs the world sites into the server: the map's content, the errand of marches, the alliance
 * events and the client's requests. `sitesOf` is the shared source: requests read it, and
 * `occupiers` walks its list to reach the sites that an alliance occupies. Holding and occupying
 * are separate states, so both giving up and dissolving have to deal with each.
 */
import { MarchType, pointIdOf } from '@/core/world'
import { OFFICER_RANK } from '@/data/alliance/AllianceCommon'
import { allianceWithRank } from '../alliance/rights'
import type { Feature } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { garrisonAt } from './garrisons'
import { unload } from './gathering'
import { occupiersOf } from './occupiers'
import { Site } from './Site'
import { sitesOf } from './Sites'
import { garrisonErrand } from './Stronghold'

const NOT_OURS = 'site_not_ours'
const GIVEN_UP = 'site_given_up'

const occupiers = occupiersOf(server => sitesOf(server).all)

export default {
  welcome: occupiers.tellGarrisons,
  world: {
    populate: ({ server }) => sitesOf(server),
    errands: { [MarchType.WORLD_SITE]: { ...garrisonErrand(Site), comeHome: unload } },
  },
  alliance: {
    ...occupiers.hooks,
    furnish: alliance => sitesOf(alliance.server).furnish(alliance),
    // Replaces the `dissolved` that the spread brings in, so it must call that one itself.
    // Clearing the holder isn't enough, since the alliance may also occupy sites that it doesn't
    // hold.
    dissolved(alliance) {
      for (const site of sitesOf(alliance.server).heldBy(alliance)) {
        site.holder = undefined
        site.announce()
      }
      occupiers.hooks.dissolved(alliance)
    },
  },
  answers: {
    GET_WORLD_SITE_DATA: ({ server }) => ({ worldWonders: sitesOf(server).records }),
    GET_WORLD_POINT_MARCH: garrisonAt,
    WORLD_SITE_GIVEUP({ player, params, server }) {
      const alliance = allianceWithRank(player, OFFICER_RANK)
      const site = sitesOf(server).all.find(one => pointIdOf(one) === params.pointId)
      // An unknown point id finds no site and is refused in the same way.
      if (!site?.isOccupiedBy(alliance)) throw new Refusal(NOT_OURS)
      // Conquerors who withdraw before the fight ends take nothing from the holder.
      const { holder } = site
      if (holder && holder !== alliance) site.handTo({ lord: holder.leader, alliance: holder }, GIVEN_UP)
      else site.abandon(GIVEN_UP)
      return {}
    },
  },
} satisfies Feature
