/*
 * Keeps a player's favourite tiles in three lists by type. Adding and deleting put a new array in
 * the player's slice, from which the next request reads.
 */
import type { Favorite } from '#/protocol/favorites'
import { isTile, sameCoord } from '@/core/world'
import type { Answers } from '../../core/Feature'
import { slice } from '../../core/Player'
import { must, Refusal } from '../../core/refusals'

const MOST_IN_A_LIST = 50
const FULL = 'favorite_full'

/** The three lists by type, newest first. */
const favoritesOf = slice(() => ({ lists: [[], [], []] as Favorite[][], lastId: 0 }))

export const favoriteAnswers = {
  /** A list holds a tile once: adding it again renews it. */
  FAVORITE_ADD({ player, params: { x, y, type, param } }) {
    must(isTile(x, y))
    const own = favoritesOf(player)
    const others = own.lists[type]!.filter(one => !sameCoord(one, { x, y }))
    // An old entry for the same tile is already left out, so a full list can still renew one: of
    // 50, 49 others remain.
    if (others.length >= MOST_IN_A_LIST) throw new Refusal(FULL)
    // One counter serves all three lists, so no id comes twice for a player.
    const added = { id: ++own.lastId, x, y, param }
    own.lists[type] = [added, ...others]
    return added
  },

  FAVORITE_GET_LIST: ({ player, params }) => ({ favorites: favoritesOf(player).lists[params.type] }),

  FAVORITE_DELETE({ player, params: { type, ids } }) {
    const { lists } = favoritesOf(player)
    lists[type] = lists[type]!.filter(({ id }) => !ids.includes(id))
    return { favorites: lists[type] }
  },
} satisfies Answers
