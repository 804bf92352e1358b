import { KIND } from '#/content/tables/goods/newItem'
import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { cityAnswers, useShield } from './cities/answers'
import { cityOf } from './cities/City'
import { raid } from './cities/raid'
import { scoutAnswers } from './cities/scouting'
import { FIRST_PROVINCE, OPEN_LEVEL, settle, showCity } from './cities/settling'
import { mapAnswers } from './map/answers'
import { favoriteAnswers } from './map/favorites'
import { searchAnswers } from './map/searches'
import { marchAnswers } from './marches/answers'
import { MARCH_SLOTS } from './marches/Marches'
import { liveOn } from './neighbours/life'
import { neighboursOf } from './neighbours/neighbours'
import { worldOf } from './World'
import { gather } from './wilds/gather'
import { hunt } from './wilds/hunt'

const { MarchType } = GameDefine

/** For a player without a city: a missing place would leave the client with the last one that it knew. */
const NOWHERE = { x: -1, y: -1 }

export default {
  timePassed: liveOn,
  furnish(player, server) {
    // The others choose a province on their first visit.
    if (player.kind === 'rich') settle(worldOf(server), player, FIRST_PROVINCE)
  },
  login(player, reply, server) {
    const { place, province, shieldTime } = cityOf(player)
    const { marches, viewers } = worldOf(server)
    // A client that is still on the map asks for its box again after the login.
    viewers.leave(player)
    reply.worldId = province
    reply.worldPoint = place ?? NOWHERE
    reply.openWorldLevel = OPEN_LEVEL
    reply.shieldTime = shieldTime
    reply.marchNum = marches.of(player).length
    reply.marchMax = MARCH_SLOTS
    reply.allPvpAttack = marches.attackersOf(player).map(({ uid }) => ({ uid, attackState: 1 }))
  },
  levelReached: player => showCity(worldOf(player.server), player),
  welcome(player) {
    if (cityOf(player).isLossUnread) player.push('PUSH_WORLD_DESTORYED', {})
  },
  world: {
    populate: ({ server }) => neighboursOf(server),
    errands: {
      [MarchType.ATTACK_MONSTER]: hunt,
      [MarchType.GATHER_RESOURCE]: gather,
      [MarchType.ATTACK_PLAYER]: raid,
    },
  },
  itemUses: { [KIND.peaceShield]: useShield },
  answers: [mapAnswers, cityAnswers, scoutAnswers, searchAnswers, favoriteAnswers, marchAnswers],
} satisfies Feature
