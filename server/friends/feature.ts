import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'

/** By uid, as clients show them. */
export const friendsOf = slice(() => ({
  friends: new Map<number, { targetUid: number; playerInfo: string }>(),
  requests: new Map<number, { targetUid: number; playerInfo: string }>(),
}))

export default {
  login(player) {
    const { friends, requests } = friendsOf(player)
    return { friends: [...friends.values()], otherFriendRequests: [...requests.values()] }
  },
} satisfies Feature
