export { tabOf } from './Mails'
export { MailType } from './MailType'
