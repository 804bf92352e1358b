/*
 * Ties the looks of castles, marches, nameplates and head frames into the server: starting looks,
 * lists, wearing, and the buffs of owned skins. What is owned and worn is kept by the wardrobe, to
 * which the requests are passed on. Asking for the list of plates or frames first adds those that
 * the player's level has earned, so a newly reached one becomes wearable with that request.
 */
import dress_headframe from '#/content/tables/looks/dress_headframe'
import dress_nameplate from '#/content/tables/looks/dress_nameplate'
import march_skin from '#/content/tables/looks/march_skin'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import skin from '#/content/tables/looks/skin'
import { buffPairs } from '@/core/const/looks'
import { bagOf } from '../bag/bag'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { isNeighbour } from '../world/neighbours/neighbours'
import { addEarned, combinePatches, lookItemUses } from './getting'
import {
  addLook,
  dress,
  headFramesOf,
  LOOK_KINDS,
  type LookKind,
  nameplatesOf,
  ownedLooks,
  pushLooks,
  skinsOf,
  wear,
  wornLook,
} from './wardrobe'

const SKIN_TABLES = { castle: skin, march: march_skin }

/**
 * An owned skin counts with its own_buff, the worn one with its equip_buff too. Lent skins that
 * have ended drop out through ownedLooks. Look 0 is owned for good, so each table is asked for its
 * row 0 as well.
 */
function skinBuffs(player: Player, kind: keyof typeof SKIN_TABLES) {
  return ownedLooks(player, kind).flatMap(id => {
    const { own_buff, equip_buff } = SKIN_TABLES[kind].row(id)
    return [...buffPairs(own_buff), ...buffPairs(id === wornLook(player, kind) ? equip_buff : '')]
  })
}

/**
 * wear throws when the look isn't owned or a castle skin has no room, so ret 0 is reached only
 * once the look is on.
 */
function putOn(player: Player, kind: LookKind, id: number) {
  wear(player, kind, id)
  return { ret: 0 }
}

/** Skins come packed, since owning one already changes income, speed or strength. */
const RICH_ITEMS: [item: number, amount: number][] = [
  [LOOK_ITEM.trial(1710503), 2],
  [LOOK_ITEM.skin(1710502), 1],
  [LOOK_ITEM.patch(1710501), 30],
  [LOOK_ITEM.marchSkin(2), 1],
]

export default {
  furnish(player) {
    const { kind, uid } = player
    if (isNeighbour(player)) {
      // Derived from the uid, so a neighbour gets the same looks each time: uid 9 has frame 2 and
      // no plate, uid 12 has frame 1 and plate 1. dress doesn't add them to the wardrobe.
      if (uid % 3 === 0) dress(player, 'frame', 1 + (uid % 2))
      if (uid % 4 === 0) dress(player, 'plate', 1 + (uid % 3))
    } else if (kind !== 'new') {
      addLook(player, 'plate', 3)
      addLook(player, 'frame', 3)
      // set replaces the count in the bag, it doesn't add to it.
      if (kind === 'rich') for (const [item, amount] of RICH_ITEMS) bagOf(player).items.set(item, amount)
    }
  },
  welcome(player) {
    for (const kind of LOOK_KINDS) pushLooks(player, kind)
  },
  lastingBuffs: player => [...skinBuffs(player, 'castle'), ...skinBuffs(player, 'march')],
  itemUses: lookItemUses,
  answers: {
    GET_MY_CASTLE_FACE: ({ player }) => skinsOf(player, 'castle'),
    GET_MY_ARMYLINE_FACE: ({ player }) => skinsOf(player, 'march'),
    GET_MY_CASTLE_NAMEPLATE({ player }) {
      addEarned(player, 'plate', dress_nameplate.rows)
      return nameplatesOf(player)
    },
    GET_MY_HEADFRAMES({ player }) {
      addEarned(player, 'frame', dress_headframe.rows)
      return headFramesOf(player)
    },
    USE_CASTLE_FACE: ({ player, params }) => putOn(player, 'castle', params.skinId),
    USE_ARMYLINE_FACE: ({ player, params }) => putOn(player, 'march', params.skinId),
    USE_CASTLE_NAMEPLATE: ({ player, params }) => putOn(player, 'plate', params.plateId),
    USE_MY_HEADFRAME: ({ player, params }) => putOn(player, 'frame', params.headframeId),
    PatchSynthesisSkin: combinePatches,
  },
} satisfies Feature
