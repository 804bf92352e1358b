import type { Mail } from '@/data/mail'
import type { ReportStr } from './battle'
import { type Described, describeRequests, id, int, type Loose, request, z } from './core'
import type { Reward } from './rewards'

/** A whole tab may be named at once. */
const mailIds = z.array(id).max(10_000)

export const requests = describeRequests({
  MAIL_GET_LIST: request({ mailType: int }).reply<{ mails?: Mail[] }>(),
  MAIL_UNREAD: request().reply<Loose>(),
  MAIL_READ: request({ mailIds }),
  MAIL_DROP: request({ mailIds }),
  MAIL_FAVORITE: request({ mailIds }),
  MAIL_GETREWARD: request({ mailIds }).reply<{ rewardResult?: Reward }>(),
  MAIL_GETREPORT: request({ reportId: id }).reply<{ reportStr?: ReportStr }>(),
  /** The mail behind a battle link in chat; `uid` is the player who shared it. */
  MAIL_QUERY: request({ uid: id, mailId: id }).reply<{ mail?: Mail }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_SINGLE_MAIL: Mail
  }
}
