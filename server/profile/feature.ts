import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { slice, UIDS_A_WORLD } from '../core/Player'
import { wordsFor } from '../mail/mails'

const { TPlayerGender } = GameDefine

/** How others see a player. What he hasn't chosen himself is missing. */
export const profileOf = slice(player => ({
  username: '',
  // A city's label has room for eleven characters, and the alliance's tag takes up to six of them.
  nickname: wordsFor(player, 'public126', player.uid % UIDS_A_WORLD),
  avatarurl: '',
  headimgurl: '',
  /** The picture of players who have chosen none shows a woman. */
  gender: TPlayerGender.Female as GameDefine.TPlayerGender,
  /** The gender that he chose in the game; `gender` is the platform's. */
  usergender: TPlayerGender.Unknow as GameDefine.TPlayerGender,
  /** The row of "dress_headframe" in use. It travels with the profile, so every list can draw it. */
  headFrame: 0,
}))

/** The kinds of notices that the player wants. The local server has nowhere to send them. */
const noticesOf = slice(() => new Set<number>())

export default {
  login(player, reply) {
    // The client keeps its own frame with its other looks.
    const { headFrame: _, ...userInfo } = profileOf(player)
    reply.userInfo = userInfo
  },
  answers: {
    NOTICE_REGIST({ player, params }) {
      if (params.subscribe) noticesOf(player).add(params.subscribeType)
      else noticesOf(player).delete(params.subscribeType)
      return {}
    },
  },
} satisfies Feature
