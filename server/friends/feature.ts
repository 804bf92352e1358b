/*
 * Answers the clients' friend messages and ties the friend lists to a player's login, level,
 * departure and retirement. The answers that take a uid check it against the player's own lists or
 * the server's players, then leave the change and its pushes to the friendships module. A gift of
 * crystals is the exception, as it moves items between two bags and leaves the lists alone.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { spend, store } from '../bag/stock'
import type { Answers, Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { hasSeen } from '../core/sight'
import { accept, ask, dropRequest, forget, friendsOf, listsOf, part, tellFriends } from './friendships'
import { meetNeighbours, meetRichFriend } from './readyMade'

function playerNamed({ server }: Player, uid: number): Player {
  const other = server.receiverOf(uid)
  must(other, CHANGED)
  return other
}

function friendNamed(player: Player, uid: number): Player {
  if (!friendsOf(player).friends.has(uid)) throw new Refusal('friend_no_longer')
  return playerNamed(player, uid)
}

const answers = {
  /** Anybody can write any uid into a link, so following one only asks its owner. */
  AddFriend({ player, params }) {
    ask(player, playerNamed(player, params.uid), '')
    return { state: 'friend_request_sent' }
  },
  AddFriending({ player, params }) {
    ask(player, playerNamed(player, params.uid), params.content)
    return {}
  },
  ReplyFriending({ player, params: { uid, op } }) {
    // accept() doesn't look for a request itself, so without this check any uid could be made a
    // friend unasked.
    if (!friendsOf(player).requests.has(uid)) throw new Refusal('friend_request_gone')
    // Any op other than 1 declines.
    if (op === 1) accept(player, playerNamed(player, uid))
    else dropRequest(player, uid)
    return {}
  },
  /** Who has asked while the player's line was lost keeps waiting for his answer. */
  ReplayAllFriending({ player }) {
    for (const [uid, { requestTime = 0 }] of [...friendsOf(player).requests])
      if (hasSeen(requestTime)) dropRequest(player, uid)
    return {}
  },
  DelFriend({ player, params }) {
    part(player, friendNamed(player, params.uid))
    return {}
  },
  SendCrystalToFriend({ player, params: { friendUid, count } }) {
    // Looked up before spending, so a refusal here costs the player nothing.
    const friend = friendNamed(player, friendUid)
    // The bought crystals arrive as another item, so crystals received as a gift can't be passed
    // on this way.
    spend(player, 'items', ITEM.crystalBought, count)
    store(friend, 'items', ITEM.crystalReceived, count)
    return { ret: 0 }
  },
} satisfies Answers

export default {
  answers,
  furnish: meetRichFriend,
  welcome: tellFriends,
  departed: tellFriends,
  retired: forget,
  levelReached: tellFriends,
  login(player, reply) {
    // Has to come before listsOf(), or the friends made here would be absent from this reply.
    meetNeighbours(player)
    const { friends, requests } = listsOf(player)
    reply.friends = friends
    reply.otherFriendRequests = requests
  },
} satisfies Feature
