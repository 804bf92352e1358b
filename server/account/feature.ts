import { host } from '@/engine'
import type { Feature } from '../core/Feature'

const now = () => host().now()

export default {
  login: player => ({ gameUid: player.uid, serverTime: Math.floor(now() / 1000), k: 1 }),
  answers: {
    HEART: () => ({ t: now() }),
    // Local accounts exist nowhere but in the app.
    GetBindAppState: () => ({ bindAppStats: 1 }),
    LOGIN_OVER: () => ({}),
  },
} satisfies Feature
