import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'

const { TPlayerGender } = GameDefine

/** How others see a player. What he hasn't chosen himself is missing. */
export const profileOf = slice(({ uid }) => ({
  username: '',
  nickname: `Captain ${uid}`,
  avatarurl: '',
  headimgurl: '',
  gender: TPlayerGender.Unknow as number,
}))

/** The kinds of notices that the player wants. The local server has nowhere to send them. */
const noticesOf = slice(() => new Set<number>())

export default {
  login: player => ({ userInfo: profileOf(player) }),
  answers: {
    NOTICE_REGIST({ player, params }) {
      if (params.subscribe) noticesOf(player).add(params.subscribeType)
      else noticesOf(player).delete(params.subscribeType)
      return {}
    },
  },
} satisfies Feature
