/*
 * Answers the requests by which a player founds, moves and shields his city, and applies shields
 * from the bag. The handlers check everything first and change the city or take items last, so a
 * refusal leaves things as they were. Placing itself is left to `settle` and `moveCity`, which
 * work on the shared map.
 */
import { KIND } from '#/content/tables/goods/newItem'
import province from '#/content/tables/world/province'
import type { ItemUse } from '../../bag/using'
import type { Answers } from '../../core/Feature'
import { must, Refusal } from '../../core/refusals'
import { seconds } from '../../core/time'
import { tellFriends } from '../../friends/friendships'
import { progressOf } from '../../player/progress'
import { useOrBuy } from '../../shop/useOrBuy'
import { isForeignLand } from '../../territory/land'
import { worldOf } from '../World'
import { cityOf } from './City'
import { CITY_MOVED, moveCity, OPEN_LEVEL, ROOM, settle } from './settling'
import { mustHaveCity, raiseShield, setShield } from './shield'

const TOO_EARLY = '100167'
const MARCHES_OUT = '101151'
const TAKEN = 'world_tile_taken'

export const cityAnswers = {
  CHOOSE_WORLD_AREA({ player, params, server }) {
    must(province.find(params.province))
    if (progressOf(player).level < OPEN_LEVEL) throw new Refusal(TOO_EARLY, OPEN_LEVEL)
    const city = cityOf(player)
    // A city that already has a place keeps it, whatever province is asked for. That is why the
    // answer names the city's own province, which `settle` sets.
    const place = city.place ?? settle(worldOf(server), player, params.province)
    tellFriends(player)
    return { ...place, province: city.province }
  },

  MOVE_CITY_POSITION({ player, params, server, push }) {
    const world = worldOf(server)
    const city = cityOf(player)
    const place = { x: params.x, y: params.y }
    must(city.place)
    if (world.marches.of(player).length > 0) throw new Refusal(MARCHES_OUT)
    // The map fills in only where it is unfolded, so this must come before `isFree`, or tiles
    // still to be made there would be overlooked.
    world.unfold({ ...place, ...ROOM })
    const staysPut = city.x === place.x && city.y === place.y
    if (staysPut || !world.tiles.isFree(place, city.area, city)) throw new Refusal(TAKEN)
    if (isForeignLand(player, place)) throw new Refusal('league_move_007')
    // The item is taken only once no check can refuse the move any more.
    useOrBuy(player, params.itemId, KIND.cityMove, params.isPurchase === 1)
    // Done while the city still has its old coordinates.
    world.marches.turnBackFrom(city, CITY_MOVED)
    moveCity(world, player, place)
    push('PUSH_OWNER_WORLD_POINT_INFO', place)
    return place
  },

  // A destroyed city is rebuilt at once. This says that the player knows, and names the place once more.
  WORLD_DESSTORYED_CONFIRM({ player }) {
    // The city already stands at its new place by now, so only the mark is cleared.
    const city = cityOf(player)
    city.isLossUnread = false
    return { point: city.place }
  },

  PeaceShieldHandler: ({ player, params, server }) => ({
    shieldTime: raiseShield(worldOf(server), player, params.itemId, params.isPurchase === 1),
  }),
  GET_MYWORLDCITY_SHIELD: ({ player }) => ({ shieldTime: cityOf(player).shieldTime }),
} satisfies Answers

/** Uses a shield from the bag, which refuses it while any march is out. */
export const useShield: ItemUse = ({ player, server, item, amount }) => {
  const world = worldOf(server)
  mustHaveCity(player)
  if (world.marches.of(player).length > 0) throw new Refusal('101071')
  // The time counts from now: with `para1` 3600 and an amount of 2, the shield would end 7200
  // seconds from now.
  setShield(world, player, seconds() + Number(item.para1) * amount)
  return {}
}
