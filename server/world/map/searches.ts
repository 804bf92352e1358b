import resource from '#/content/tables/world/resource'
import { SearchKind } from '@/core/const/SearchKind'
import { allianceOf } from '../../alliance/Alliance'
import type { Answers } from '../../core/Feature'
import { fortressesOf } from '../../territory/land'
import { cityOf } from '../cities/City'
import { worldOf } from '../World'
import { findMine, findMonster, weakestFor } from '../wilds/finding'

/** No search tries more levels than this. */
const WIDEST_RANGE = 100

export const searchAnswers = {
  /**
   * The highest level of the range that can be found; a player who has outgrown it meets the nearest. For mines,
   * `groupType` is any row of the wanted resource.
   */
  WORLD_SEARCH_MONSTER({ player, params: { minLevel, maxLevel, groupType, pointType }, server }) {
    const world = worldOf(server)
    const kind = resource.find(groupType)?.resource_type ?? 0
    const top = pointType === SearchKind.Resource ? maxLevel : Math.max(maxLevel, weakestFor(player))
    for (let level = top; level >= Math.max(minLevel, top - WIDEST_RANGE); level--) {
      const tile =
        pointType === SearchKind.Resource
          ? findMine(world, player, kind, level)
          : findMonster(world, player, groupType, level)
      if (tile) return { point: { x: tile.x, y: tile.y } }
    }
    return {}
  },

  ALLIANCE_GET_ALL_COORDS({ player }) {
    const my = cityOf(player).place
    const { alliance } = allianceOf(player)
    if (!alliance) return { my }
    const { leader, members } = alliance
    const others = [...members.keys()].filter(member => member !== player && member !== leader)
    const member = others.flatMap(one => cityOf(one).place ?? [])
    const building = fortressesOf(alliance).map(({ x, y }) => ({ x, y }))
    return { my, alliance: { leader: cityOf(leader).place, member, building } }
  },
} satisfies Answers
