import { GameDefine } from '@/core/const'
import type { Answers } from '../../core/Feature'
import { must } from '../../core/refusals'
import { energyNow } from '../../player/energy'
import { cityOf } from '../cities/City'
import { plunderable } from '../cities/raid'
import { liveOn } from '../neighbours/life'
import { keepNeighboursBusy } from '../neighbours/outings'
import { worldOf } from '../World'
import { pointOf } from './Tiles'

/** The most that one look shows to either side, in coordinates. */
const WIDEST = 64
const HIGHEST = 96
/** Added to each side, so that a pan doesn't reach unloaded land before the next request. */
const AHEAD = { x: 8, y: 10 }

export const mapAnswers = {
  GET_WORLD_INFO({ player, params: { x, y, width, height }, server }) {
    // Whoever plays for hours sees them get on, too.
    liveOn(server)
    const world = worldOf(server)
    // The client counts tiles across the whole box, which equals the coordinates to either side of its centre.
    const box = {
      x,
      y,
      width: Math.min(width + AHEAD.x, WIDEST),
      height: Math.min(height + AHEAD.y, HIGHEST),
    }
    world.viewers.leave(player)
    world.unfold(box)
    keepNeighboursBusy(world, box)
    world.viewers.look(player, box)
    const tiles = world.tiles.within(box)
    world.tiles.follow(tiles)
    return {
      pointList: tiles.map(tile => pointOf(tile, player)),
      marchList: world.marches.showTo(player, box),
    }
  },

  LEAVE_WORLDMAP({ player, server }) {
    worldOf(server).viewers.leave(player)
    return {}
  },

  GET_PLAYER_POINT({ player, params, server }) {
    const target = server.playerOf(params.targetId)
    must(target)
    return { point: cityOf(target).place && pointOf(cityOf(target), player) }
  },

  WORLD_GETPLAYER_INFO({ params, server }) {
    const target = server.playerOf(params.targetId)
    must(target)
    return { resource: plunderable(target), energy: energyNow(target, GameDefine.EnergyType.CITY_DEF) }
  },
} satisfies Answers
