import type { Feature } from '../core/Feature'
import { mailsOf } from './mails'

export default {
  answers: {
    MAIL_GET_LIST: ({ player, params }) => ({
      mails: [...mailsOf(player).values()].filter(({ mailType }) => mailType === params.mailType),
    }),
  },
} satisfies Feature
