import type { Friend } from '#/protocol/friends'
import type { Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { progressOf } from '../player/progress'
import { profileOf } from '../profile/feature'

/** By uid. */
export const friendsOf = slice(() => ({
  friends: new Map<number, Friend>(),
  requests: new Map<number, Friend>(),
}))

/** Every finished player knows him, and may look at his island. */
export const NEIGHBOUR = 'rich:neighbour'

const friend = (player: Player): Friend => ({
  targetUid: player.uid,
  targetLv: progressOf(player).level,
  worldId: 1,
  playerInfo: JSON.stringify(profileOf(player)),
})

export default {
  furnish(player, server) {
    if (player.kind !== 'finished') return
    const neighbour = friend(server.player(NEIGHBOUR))
    friendsOf(player).friends.set(neighbour.targetUid, neighbour)
  },
  login(player) {
    const { friends, requests } = friendsOf(player)
    return { friends: [...friends.values()], otherFriendRequests: [...requests.values()] }
  },
} satisfies Feature
