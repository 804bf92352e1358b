export type { Mail } from './Mails'
export { MailType } from './MailType'
