import { host } from '@/engine'
import type { Feature } from '../core/Feature'

const now = () => host().now()

export default {
  login: player => ({ gameUid: player.uid, serverTime: Math.floor(now() / 1000), k: 1 }),
  answers: {
    HEART: () => ({ t: now() }),
    LOGIN_OVER: () => ({}),
  },
} satisfies Feature
