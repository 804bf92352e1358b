export { LONGEST_NOTICE, NOTICE_PAUSE, SystemNotice } from './SystemNotice'
