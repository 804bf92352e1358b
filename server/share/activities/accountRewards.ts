import type { LoginReply } from '#/protocol'
import type { Answers } from '../../core/Feature'
import { type Player, slice } from '../../core/Player'
import { must, Refusal } from '../../core/refusals'
import { give } from '../../player/rewards'
import { isOnMiniGame } from './common'

const GOLD = 100

/** 1 once the reward is claimed, by its key of the login reply. */
export const accountFlagsOf = slice(
  (): Required<Pick<LoginReply, 'subWxPubAcctReward' | 'favWx'>> => ({ subWxPubAcctReward: 0, favWx: 0 }),
)

/** The stand-in platform has no official account to follow: the rich player counts as its follower. */
export const unionIdOf = (player: Player): string =>
  isOnMiniGame(player) && player.kind === 'rich' ? `union-${player.uid}` : ''

function claim(player: Player, flag: 'subWxPubAcctReward' | 'favWx', refusal: string) {
  must(isOnMiniGame(player))
  if (accountFlagsOf(player)[flag]) throw new Refusal(refusal)
  accountFlagsOf(player)[flag] = 1
  return give(player, { resource: { gold: GOLD } })
}

export const accountRewardAnswers = {
  PublicAddressReweard({ player }) {
    must(unionIdOf(player) !== '')
    return { reward: claim(player, 'subWxPubAcctReward', '100445'), subWxPubAcctReward: 1 }
  },

  /** Only the client knows from where the game was started. */
  FavWxReweard: ({ player }) => ({ reward: claim(player, 'favWx', '110128'), favWx: 1 }),
} satisfies Answers
