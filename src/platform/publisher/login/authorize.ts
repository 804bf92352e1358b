/*
 * Obtains the player's consent to read his profile, by the platform's own question or by a tap on
 * a button. Both ways pass through `unlessGranted`, which reads the settings first and asks only
 * when the scope is not yet granted. The outcome is announced as an event, and clicks are logged
 * only when a question was put.
 */
import type { ButtonPlace, MiniRuntime } from '../../mini/runtime'
import { click } from '../base/BiLog'
import { guarded } from '../base/log'
import { announce } from '../base/NotificationCenter'
import { UserInfo } from '../base/state'
import { wechat } from '../base/wechat'
import { setWxUserInfo } from './uploads'

const SCOPE = 'scope.userInfo'

/** Asks the player to let the game read his profile. */
export function wechatAuthorize(): void {
  unlessGranted(wx => wx.authorize({ scope: SCOPE, success: granted, fail: refused }))
}

/** The same by a button of the platform, which stays until he agrees. The profile then goes to the publisher. */
export function wechatAuthorizeForUserInfo(
  style: ButtonPlace,
  onComplete?: () => void,
  onRefused?: () => void,
): void {
  const read = (wx: MiniRuntime) =>
    wx.getUserInfo({
      success({ userInfo }) {
        // Needs a logged-in user: without a `userId` the upload ends in a console error, while the
        // next line still keeps the profile locally.
        setWxUserInfo(userInfo)
        UserInfo.wxUserInfo = userInfo
      },
      complete: onComplete,
    })
  const ask = (wx: MiniRuntime) => {
    const button = wx.createUserInfoButton({ type: 'text', text: '', style })
    button.onTap(({ errMsg }) => {
      // The button survives a refusal, so the player can tap again and `onRefused` may run more
      // than once.
      if (errMsg.includes('fail')) {
        refused()
        return onRefused?.()
      }
      granted()
      read(wx)
      button.destroy()
    })
  }
  // A player who agreed earlier sees no button, but `read` still fetches and uploads his profile.
  guarded('QuillonSDK.wechatAuthorizeForUserInfo', () => unlessGranted(ask, read))
}

function unlessGranted(ask: (wx: MiniRuntime) => void, otherwise?: (wx: MiniRuntime) => void) {
  const wx = wechat()
  wx?.getSetting({
    success({ authSetting }) {
      if (authSetting[SCOPE]) {
        announce('START_AUTHORIZATION_SUCCESS')
        return otherwise?.(wx)
      }
      click('AuthorizationStart')
      ask(wx)
    },
  })
}

function granted() {
  click('AuthorizationSuccess')
  announce('START_AUTHORIZATION_SUCCESS')
}

function refused() {
  click('AuthorizationFailed')
  announce('START_AUTHORIZATION_FAILED')
}
