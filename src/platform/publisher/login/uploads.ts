/*
 * Sends the player's platform data to the publisher: encrypted data, an open id with its session
 * key, or the plain profile. Each exported function checks its input first and reports a lack on
 * the console, without a request or an event. What passes goes to `upload`, which posts it and
 * turns the reply into an event.
 */
import type { PlatformProfile } from '../../mini/runtime'
import { postForm } from '../base/HttpUtil'
import { announce } from '../base/NotificationCenter'
import { SystemInfo, UserInfo } from '../base/state'

const NOT_LOGGED_IN = 'qnwx login error! Please Check!'
const INCOMPLETE = 'wxParam error! Please Check!'

export function setWxEncryptedData(encryptedData?: string, iv?: string): void {
  const [{ userId }, { wxAppId }] = [UserInfo, SystemInfo]
  if (!userId) return console.error(NOT_LOGGED_IN)
  if (!encryptedData || !iv) return console.error(INCOMPLETE)
  upload('setWxEncryptedData', { userId, wxAppId, encryptedData, iv }, 'SET_WX_SENSITIVE_DATA')
}

/**
 * Does not look at `userId`, so unlike the other two it can run before the login.
 */
export function setThreeWxEncryptedData(wxOpenId?: string, unionId?: string | 0, session_key = ''): void {
  if (!wxOpenId) return console.error(INCOMPLETE)
  const data = { wxAppId: SystemInfo.wxAppId, wxOpenId, unionId: unionId || '', session_key }
  upload('setThreeWxEncryptedData', data, 'SET_WX_SENSITIVE_DATA')
}

export function setWxUserInfo(profile?: PlatformProfile): void {
  if (!UserInfo.userId) return console.error(NOT_LOGGED_IN)
  if (!profile) return console.error('Invalid Param! Please Check Your Param!')
  const {
    province = '',
    nickName = '',
    avatarUrl = '',
    gender = 0,
    city = '',
    country = '',
    language = '',
  } = profile
  const data = {
    userId: String(UserInfo.userId),
    province,
    nickName,
    avatarUrl,
    gender,
    city,
    country,
    language,
  }
  upload('setWxUserInfo', data, 'SET_WX_USER_INFO')
}

/**
 * `event` is a stem: a reply with a `code` of 0 makes `SET_WX_USER_INFO` into
 * `SET_WX_USER_INFO_SUCCESS`. Another code, a missing result or a failed request gives the `_FAIL`
 * event.
 */
function upload(
  name: string,
  data: Record<string, unknown>,
  event: 'SET_WX_SENSITIVE_DATA' | 'SET_WX_USER_INFO',
) {
  postForm({
    url: `${SystemInfo.loginUrl}open/v6/user/${name}`,
    data,
    success: reply => announce(reply.data?.result?.code === 0 ? `${event}_SUCCESS` : `${event}_FAIL`),
    fail: () => announce(`${event}_FAIL`),
  })
}
