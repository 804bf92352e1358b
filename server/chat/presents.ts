// Timed rewards in the alliance's chat: each member may take each once.
import rewardTable from '#/content/tables/goods/reward'
import type { Reward } from '#/protocol'
import type { ChatPresent } from '#/protocol/alliance'
import { DAY } from '@/core/const/time'
import { type Alliance, allianceOf, allianceSlice } from '../alliance/Alliance'
import { playerInfoOf } from '../alliance/info'
import { writeTo } from '../alliance/letters'
import { ownAlliance } from '../alliance/rights'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { give, rewardOfRow, sumOfRewards } from '../player/rewards'

/** "op" of the push. */
const [ADDED, REMOVED] = [1, 2]
const LASTS = DAY

interface Present {
  info: ChatPresent
  /** Who was in the alliance when it came. Later members may take it, too. */
  members: Set<Player>
  takers: Set<Player>
}

const presentsOf = allianceSlice((): Present[] => [])

const waitingFor = (alliance: Alliance, player: Player) =>
  presentsOf(alliance).filter(({ info, takers }) => info.end > seconds() && !takers.has(player))

/** Offers every member a row of "reward", `multiple` times over, for a day. */
export function givePresent(alliance: Alliance, giver: Player, reward: number, multiple = 1): void {
  const presents = presentsOf(alliance)
  const start = seconds()
  const info = {
    id: presents.length + 1,
    aid: alliance.id,
    type: 1,
    reward,
    multiple,
    start,
    end: start + LASTS,
    player: playerInfoOf(giver),
  }
  presents.push({ info, members: new Set(alliance.players), takers: new Set() })
  alliance.push('ALLIANCE_CHAT_REWARD_PUSH', { op: ADDED, info })
}

/** Tells a member who has joined, or left, of the presents that wait in that alliance. */
export function tellPresents(alliance: Alliance, player: Player): void {
  const op = alliance.members.has(player) ? ADDED : REMOVED
  for (const { info } of waitingFor(alliance, player)) player.push('ALLIANCE_CHAT_REWARD_PUSH', { op, info })
}

/** From now on the player has had it. */
function take({ info, takers }: Present, player: Player): Reward {
  takers.add(player)
  player.push('ALLIANCE_CHAT_REWARD_PUSH', { op: REMOVED, info })
  return sumOfRewards(Array(info.multiple).fill(rewardOfRow(rewardTable.row(info.reward))))
}

/**
 * The player is out of the alliance, and can't take there any more what it was given while he was a member. Older presents
 * were only on offer to him.
 */
export function mailPresents(alliance: Alliance, player: Player): void {
  const own = waitingFor(alliance, player).filter(({ members }) => members.has(player))
  if (own.length === 0) return
  const rewardStr = sumOfRewards(own.map(present => take(present, player)))
  writeTo(player, alliance, 'alliance_letter_presents', { rewardStr })
}

export const presentAnswers = {
  Get_Alliance_Chat_Reward_List({ player }) {
    const { alliance } = allianceOf(player)
    return { list: alliance ? waitingFor(alliance, player).map(({ info }) => info) : [] }
  },
  Receive_Alliance_Chat_Reward({ player, params }) {
    const present = waitingFor(ownAlliance(player), player).find(({ info }) => info.id === params.id)
    if (!present) throw new Refusal('chat_reward_gone')
    return give(player, take(present, player))
  },
} satisfies Answers
