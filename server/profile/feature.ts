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

export default {
  login: player => ({ userInfo: profileOf(player) }),
} satisfies Feature
