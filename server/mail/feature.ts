import type { Mail } from '@/data/mail'
import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'

export const mailsOf = slice(() => new Map<string, Mail>())

export default {
  answers: {
    MAIL_GET_LIST: ({ player, params }) => ({
      mails: [...mailsOf(player).values()].filter(({ mailType }) => mailType === params.mailType),
    }),
  },
} satisfies Feature
