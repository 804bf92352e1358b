import type { Feature } from '../core/Feature'

export default {
  login: () => ({
    unReadPrivateChatNum: 0,
    chatWorldHistory: [],
    chatAllianceHistory: [],
  }),
} satisfies Feature
