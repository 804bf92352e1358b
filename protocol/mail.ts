import type { ReportStr } from './battle'
import { type Described, describeRequests, type Id, id, int, request, z } from './core'
import type { Reward } from './rewards'

/** A whole tab may be named at once. */
const mailIds = z.array(id).max(10_000)

/** A mail as the server sends it, which is how it is kept. */
export interface Mail {
  mailId: Id
  /** A `MailType`. */
  mailType: number | string
  /** 0 until it was read. */
  status: number | string
  /** 1 for a mail to keep. */
  isFavorites?: number | string
  /** Server seconds. */
  sendTime: number
  /** Its row in the table "mail". */
  xmlId: number
  /** 0 while its reward waits. */
  rewardStatus: number
  /** In the player's language, or as another player wrote them. Reports keep JSON in `content`. */
  title?: string
  content?: string
  /** For `MAIL_GETREPORT`. */
  reportId?: Id
  /** A row of "reward". */
  rewardId?: number
  /** Items as `{ itemId, amount }`. A boss mail has numbers here: the damage, then the boss id. */
  itemStr?: any[] | null
  resouceStr?: Reward['resource'] | null
  rewardStr?: Reward | null
  /** Set to 0 by whoever opens a report from outside the mailbox: closing it then doesn't open the mailbox. */
  isback?: number
  /** The client's copy of the report, once it has been replayed. */
  reportContent?: ReportStr
}

export const requests = describeRequests({
  MAIL_GET_LIST: request({ mailType: int }).reply<{ mails?: Mail[] }>(),
  MAIL_UNREAD: request(),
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
