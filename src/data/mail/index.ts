export { type Mail, tabOf } from './Mails'
export { MailType } from './MailType'
