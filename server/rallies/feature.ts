/*
 * Ties rallies, bosses, reinforcements and bouts into the server: it fills the world with bosses,
 * registers the boss hunt and collects the answers to requests. It also reacts when a player
 * leaves or joins an alliance, because marches and rallies depend on who is allied with whom.
 */
import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { NO_ALLY } from '../world/marches/March'
import { type World, worldOf } from '../world/World'
import { rallyAnswers } from './answers'
import { furnishBattles } from './battles'
import { bossAnswers, bossHunt, placeBosses, searchesToday } from './bosses'
import { challenge } from './challenge'
import { ralliesOf } from './Rally'
import { guestsOf, reinforcementAnswers } from './reinforcements'

const ralliesAgainst = (player: Player) =>
  [...ralliesOf(player.server)].filter(({ victim }) => victim === player)

/** A player who is out of his alliance takes his troops back, and sends those of its members home. */
function partWays(world: World, player: Player) {
  // These are the marches of every rally on the server, so one look covers rallies that he leads
  // and rallies that he joined.
  const inRallies = [...ralliesOf(world.server)].flatMap(rally => rally.marches)
  // Marches outside rallies and reinforcements don't depend on the alliance and go on.
  const own = world.marches
    .of(player)
    .filter(march => inRallies.includes(march) || march.type === GameDefine.MarchType.ALLIANCE_REINFORCE)
  // The guests are allies' troops in his city or on their way to it.
  for (const march of [...own, ...guestsOf(world, player)]) march.turnBack(NO_ALLY)
}

export default {
  login(player, reply) {
    reply.rally_boss_search = searchesToday(player).left
  },
  world: { populate: placeBosses, errands: { [GameDefine.MarchType.RALLY_BOSS]: bossHunt } },
  alliance: {
    furnish: furnishBattles,
    // The alliance that he left may go on attacking him, but its members no longer share his side,
    // so rallies against him are dismissed for them.
    left(alliance, player) {
      partWays(worldOf(alliance.server), player)
      for (const rally of ralliesAgainst(player)) rally.dismiss(alliance.players)
    },
    // His new allies learn of the rallies that are already gathering or marching against him.
    joined(alliance, player) {
      for (const rally of ralliesAgainst(player)) rally.alert(alliance.players)
    },
  },
  answers: [rallyAnswers, reinforcementAnswers, bossAnswers, { ALLIANCE_PVP: challenge }],
} satisfies Feature
