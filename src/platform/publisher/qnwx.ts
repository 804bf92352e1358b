import { AdManager } from './ads/AdManager'
import { wxOnshowAction } from './appShow'
import { BiLog } from './base/BiLog'
import { clickStatEventType } from './base/clickIds'
import { digests } from './base/digests'
import { HttpUtil } from './base/HttpUtil'
import { LOGD, LOGE } from './base/log'
import { EventType, NotificationCenter } from './base/NotificationCenter'
import { lastShow, StateInfo, SystemInfo, UserInfo } from './base/state'
import { Util } from './base/Util'
import { IsWechatPlatform } from './base/wechat'
import { QuillonSDK } from './login/QuillonSDK'
import { WechatNetworkInit } from './network'
import { notices, QNPayInterface } from './pay/QNPayInterface'
import { PropagateInterface } from './share/PropagateInterface'
import { onShareAppMessageInit, ShareInterface } from './share/ShareInterface'

/** The publisher's SDK. The game uses it only while `isOpenQnSDK` is set. */
export const qnwx = {
  StateInfo,
  SystemInfo,
  UserInfo,
  EventType,
  clickStatEventType,
  LOGD,
  LOGE,
  IsWechatPlatform,
  ...digests,
  Util,
  BiLog,
  HttpUtil,
  NotificationCenter,
  QuillonSDK,
  PropagateInterface,
  ShareInterface,
  AdManager,
  QNPayInterface,
  wxOnshowAction,
  WechatNetworkInit,
  onShareAppMessageInit,
  get showScene() {
    return lastShow.scene
  },
  get showQuery() {
    return lastShow.query
  },
}

/** Once in a run, before the first scene. */
export function installPublisherSdk(): void {
  globalThis.qnwx = qnwx
  WechatNetworkInit()
  onShareAppMessageInit()
  // The game's server can only confirm a purchase to a player who is there, so old notices wait for his login.
  NotificationCenter.listen(EventType.SDK_LOGIN_SUCCESS, () => notices.sendAll())
}
