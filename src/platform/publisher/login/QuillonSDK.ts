import { location } from '../base/state'
import * as authorize from './authorize'
import * as device from './device'
import * as login from './login'
import * as uploads from './uploads'

/** The player's account at the publisher. The outcome of each operation is an event of `NotificationCenter`. */
export const QuillonSDK = {
  ...login,
  ...uploads,
  ...authorize,
  ...device,
  login: login.wechatLogin,
  get ipLocInfo() {
    return location.info
  },
}
