/*
 * Logs the player in at the publisher with one of two proofs: an open id that the caller already
 * has, or a code from the platform's login. Each path builds its own fields, and both meet in
 * `logIn`, which adds the shared ones, posts the form and judges the reply. An accepted account is
 * written to `UserInfo` before `SDK_LOGIN_SUCCESS` is announced, so listeners can rely on the user
 * id.
 */
import type { PlatformProfile } from '../../mini/runtime'
import { click } from '../base/BiLog'
import { postForm } from '../base/HttpUtil'
import { LOGD, shown } from '../base/log'
import { announce } from '../base/NotificationCenter'
import { lastShow, SystemInfo, UserInfo } from '../base/state'
import { Util } from '../base/Util'
import { wechat } from '../base/wechat'

const REFUSED = 1

interface Account {
  userId: number
  userName: string
  purl: string
  authorCode: string
  wxgame_session_key?: string
}

/**
 * A `unionId` of 0 means the same as a missing one: both are sent as an empty string.
 */
export interface PlatformAccount {
  wxOpenId?: string
  unionId?: string | 0
  session_key?: string
}

/**
 * Drops falsy values, so `{ iv: '', nickName: 'Bo' }` becomes `{ nickName: 'Bo' }` and the form
 * has no `iv` field at all.
 */
const withoutEmpty = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value))

/** The road that the game takes: with what its own server has told of the player's account on the platform. */
export function loginByWXInfo(account?: PlatformAccount, user: PlatformProfile = {}): void {
  if (!account?.wxOpenId)
    return console.error('Quillon Login Error! WxEncryptedData is invalid, Please Check!')
  const { wxOpenId, unionId, session_key = '' } = account
  const { nickName = '', avatarUrl = '', gender } = user
  // A missing or zero `gender` goes out as '1' here, while the path by code sends 0. Absent texts
  // are sent as empty strings instead of being left out.
  const fields = {
    snsId: `threewxapp:${wxOpenId}`,
    gender: gender || '1',
    loginFlag: 0,
    imei: 'null',
    unionId: unionId || '',
    session_key,
    nickName,
    avatarUrl,
  }
  // This path insists on a user id in the reply; the path by code takes any account.
  logIn(fields, wxOpenId, nickName, ({ userId }) => Boolean(userId))
}

export function loginQuillonWithCode(code: string, extra: PlatformProfile & { unionId?: string } = {}): void {
  const wx = wechat()
  if (!wx) return
  wx.showShareMenu({ withShareTicket: true })
  LOGD(null, `local_uuid:${Util.getLocalUUID()}`)
  const { gender, unionId, nickName = '', avatarUrl } = extra
  const { signature, encryptedData, iv } = UserInfo
  const given = withoutEmpty({ unionId, nickName, avatarUrl, signature, encryptedData, iv })
  logIn({ snsId: `wxapp:${code}`, gender: gender || 0, ...given }, code, nickName, () => true)
}

export function loginByCodeAndUnionId(code?: string, unionId?: string): void {
  if (code) loginQuillonWithCode(code, { unionId })
  else console.error('wxCode Error! Please Check!')
}

export function wechatLogin(): void {
  const wx = wechat()
  if (!wx) return
  click('WxLoginStart')
  wx.login({
    success(result) {
      LOGD(null, `wx login success, params:${shown(result)}`)
      click('WxLoginSuccess', masked(result.code))
      if (!result.code) return
      loginQuillonWithCode(result.code)
      // Says only that the platform gave a code. The publisher's verdict is a separate event,
      // announced by `logIn`.
      announce('WEIXIN_LOGIN_SUCCESS')
    },
    fail(error) {
      click('WxLoginFailed')
      LOGD(null, `wx login fail, params:${shown(error)}`)
      announce('WEIXIN_LOGIN_FAIL')
    },
  })
}

/** Enough of a code or open id to tell it from others, and too little to log in with it. */
const masked = (proof = '') => `${proof.slice(0, Math.min(4, proof.length / 4))}***`

/** `proof` is the code or open id. */
function logIn(fields: object, proof: string, nickName: string, isEnough: (account: Account) => boolean) {
  const { loginUrl, appId, wxAppId, clientId } = SystemInfo
  const { scene_id, scene_param, invite_id } = UserInfo
  const uuid = Util.getLocalUUID()
  const failed = (reason: unknown) => {
    LOGD('QUILLON_SDK_LOGIN_FAIL', shown(reason))
    announce('SDK_LOGIN_FAIL')
  }
  // `masked` shows at most four characters and at most a quarter of the proof: eight characters
  // leave two, three leave none.
  click('LoginSDKStart', masked(proof), uuid, nickName)
  // `fields` is spread last, so a path's own value wins over a shared one of the same name.
  postForm({
    url: `${loginUrl}open/v6/user/LoginBySnsIdNoVerify`,
    data: { appId, wxAppId, clientId, uuid, scene_id, scene_param, invite_id, ...fields },
    success({ data }) {
      const account: Account | undefined = data?.result
      // An error code other than `REFUSED` does not fail the login as long as a sufficient account
      // came with it.
      if (data?.error?.code === REFUSED || !account || !isEnough(account)) return failed(data?.error ?? null)
      keep(account)
      click('LoginSDKSuccess', masked(proof), uuid, nickName, account.userId)
      const { scene, query } = lastShow
      if (scene && query?.sourceCode)
        click('UserFrom', scene, query.inviteCode, query.sourceCode, query.imageType, 'GameStart')
      announce('SDK_LOGIN_SUCCESS')
    },
    fail(error) {
      click('LoginSDKFailed', masked(proof), uuid, nickName)
      failed(error)
    },
  })
}

function keep({ userId = 0, userName, purl: userPic, authorCode, wxgame_session_key = '' }: Account) {
  Object.assign(UserInfo, { userId, userName, userPic, authorCode, wxgame_session_key })
  // The tag steers the log line alone; whether the login succeeded was already decided in `logIn`.
  const tag = userId && userName ? 'QUILLON_SDK_LOGIN_SUCCESS' : 'QUILLON_SDK_LOGIN_FAIL'
  LOGD(tag, `userId:${userId} userName:${userName} userPic:${userPic}`)
}
