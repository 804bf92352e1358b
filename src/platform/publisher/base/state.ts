import type { PlatformProfile } from '../../mini/runtime'
import { IP_LOCATION_PATH, LOG_PATHS } from './paths'

const setting = (value: unknown) => String(value ?? '')
const logHost = setting(import.meta.env.VITE_PUBLISHER_LOG_HOST)

export const StateInfo = {
  debugMode: true,
  networkConnected: true,
  networkType: 'none',
  isOnForeground: true,
}

/** What the operator of this edition has agreed with the publisher. */
export const SystemInfo = {
  clientId: setting(import.meta.env.VITE_PUBLISHER_CLIENT_ID),
  intClientId: Number(import.meta.env.VITE_PUBLISHER_INT_CLIENT_ID ?? 0),
  cloudId: 8,
  version: 1.01,
  webSocketUrl: '',
  cdnPath: '',
  remotePackPath: '',
  hall_version: setting(import.meta.env.VITE_PUBLISHER_HALL_VERSION),
  /** The publisher's addresses. Both end in a slash. */
  loginUrl: setting(import.meta.env.VITE_PUBLISHER_LOGIN_URL),
  shareManagerUrl: setting(import.meta.env.VITE_PUBLISHER_SHARE_URL),
  deviceId: 'wechatGame',
  wxAppId: setting(import.meta.env.VITE_MINI_APP_ID),
  appId: Number(import.meta.env.VITE_PUBLISHER_APP_ID ?? 0),
  gameId: Number(import.meta.env.VITE_PUBLISHER_APP_ID ?? 0),
  biLogServer: logHost + LOG_PATHS.clicks,
  errorLogServer: logHost + LOG_PATHS.errors,
  ipLocServer: setting(import.meta.env.VITE_PUBLISHER_IP_HOST) + IP_LOCATION_PATH,
  /** Stand around the text of a signature. No signed request leaves while one is empty. */
  signPrefix: setting(import.meta.env.VITE_PUBLISHER_SIGN_PREFIX),
  signSuffix: setting(import.meta.env.VITE_PUBLISHER_SIGN_SUFFIX),
  qnwxVersion: '1.5.0',
  /** The cross-promotion requests then need a logged-in user, and carry his id. */
  openFeatureFilter: false,
}

/** The iPhones differ by the height of their window. */
export enum SystemType {
  Unknown,
  IPhone,
  IPhone812,
  Other,
  IPhone736,
}

/** The player as the publisher and the platform know him. */
export const UserInfo = {
  /** 0 until he has logged in. */
  userId: 0,
  userName: 'QnWechatGame',
  userPic: '',
  authorCode: '',
  wxgame_session_key: '',
  systemType: SystemType.Unknown,
  wechatType: '6.6.1',
  model: '未知设备',
  system: 'iOS 10.0.1',
  sdkVersion: undefined as string | undefined,
  loc: '',
  scene_id: '' as number | string,
  scene_param: '',
  invite_id: 0 as number | string,
  signature: '',
  encryptedData: '',
  iv: '',
  wxUserInfo: {} as PlatformProfile,
}

/** How the game last came to the front. */
export const lastShow: { scene?: number; query?: Record<string, string | undefined> } = {}

/** The reply of the IP-location service, once it has answered. */
export const location = { info: '' as '' | { loc: unknown; ip: string } }
