import type { Loose } from './core'

declare module './index' {
  interface Pushes {
    PUSH_WORLD_CHAT: Loose
    PUSH_CHATROOM_CHANGE: Loose
  }
}
