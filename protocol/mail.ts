import type { Mail } from '@/data/mail'
import { type Described, describeRequests, int, type Loose, request } from './core'

export const requests = describeRequests({
  MAIL_GET_LIST: request({ mailType: int }).reply<{ mails?: Mail[] }>(),
  MAIL_UNREAD: request().reply<Loose>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_SINGLE_MAIL: Mail
  }
}
