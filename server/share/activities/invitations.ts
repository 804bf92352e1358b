import { ITEM } from '#/content/tables/goods/ids'
import { SETTING } from '@/core/const/settings'
import type { Activity, Prize } from '../../activities/Activity'
import { advance } from '../../activities/targets'
import { playerInfoOf } from '../../alliance/info'
import type { Answers } from '../../core/Feature'
import { type Player, slice } from '../../core/Player'
import { setting } from '../../core/settings'
import { progressOf } from '../../player/progress'
import { give } from '../../player/rewards'
import { neighboursOf } from '../../world/neighbours/neighbours'
import { sharers } from './common'
import { addToHeaps } from './dailyShares'
import { earnKeys } from './keyBoxes'

declare module '../../activities/Activity' {
  interface ActivityDeeds {
    /** An invited friend has reached the level that the milestones ask for. */
    friendSettled: true
  }
}

const SETTLED_LEVEL = 3
const MILESTONES: [friends: number, prize: Prize][] = [
  [1, { gold: 30, energy: 10 }],
  [3, { gold: 60, items: [[ITEM.treasureBox, 1]] }],
  [5, { gold: 100, items: [[ITEM.treasureBox, 2]] }],
  [10, { gold: 250, items: [[ITEM.royalBox, 1]] }],
]

export const FRIEND_INVITE: Activity = {
  id: 19,
  showUiType: 'ActivityFriendIncite',
  priority: 18,
  look: 'friendInvite',
  name: 'activity_name_19',
  desc: '102515',
  // The view has this sentence of its own, below the banner.
  record: { bannerDes: '0' },
  days: 28,
  isFor: sharers,
  targets: MILESTONES.map(([target, prize]) => ({
    counts: 'friendSettled',
    target,
    prize,
    desc: 'activity_do_invite',
    record: { target1: SETTLED_LEVEL },
  })),
}

const invitedBy = slice(() => ({ friends: [] as Player[] }))
/** `creditor` is the inviter for as long as the player has yet to count for his milestones. */
const arrivalOf = slice(() => ({ hasCome: false, creditor: null as Player | null }))

/** Indexed by their places in the list of neighbours. */
const FRIENDS_OF_THE_RICH = [8, 3]

/** A rich player has reached the first milestone, and has a list to look at. */
function bringNeighbours(player: Player) {
  const { friends } = invitedBy(player)
  if (player.kind !== 'rich' || friends.length > 0) return
  for (const place of FRIENDS_OF_THE_RICH) {
    friends.push(neighboursOf(player.server)[place]!)
    advance(player, 'friendSettled')
  }
}

/** A player whose first login comes by a link was invited by whoever shared it. */
export function countInvitation(player: Player): void {
  bringNeighbours(player)
  const arrival = arrivalOf(player)
  const inviter = arrival.hasCome ? undefined : player.server.playerOf(player.inviter)
  arrival.hasCome = true
  if (!inviter || inviter === player) return
  arrival.creditor = inviter
  invitedBy(inviter).friends.push(player)
  advance(inviter, 'invite')
  countSettling(player)
  if (!sharers(inviter)) return
  earnKeys(inviter, setting(SETTING.invitationKeys))
  give(inviter, { resource: { gold: setting(SETTING.invitationGold) } })
  addToHeaps(inviter, { boxes: setting(SETTING.invitationBoxes) })
}

export function countSettling(player: Player): void {
  const arrival = arrivalOf(player)
  if (!arrival.creditor || progressOf(player).level < SETTLED_LEVEL) return
  advance(arrival.creditor, 'friendSettled')
  arrival.creditor = null
}

export const invitationAnswers = {
  Activity_FRIEND_DETAIL({ player }) {
    const { friends } = invitedBy(player)
    return { players: friends.map(one => ({ playerInfo: playerInfoOf(one), level: progressOf(one).level })) }
  },
} satisfies Answers
