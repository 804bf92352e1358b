import { host } from '@/engine'
import type { NetworkState } from '../mini/runtime'
import { BiLog } from './base/BiLog'
import { StateInfo, UserInfo } from './base/state'
import { wechat } from './base/wechat'

/** Follows the network's state, and sends uncaught errors to the publisher. */
export function WechatNetworkInit(): void {
  const wx = wechat()
  if (!wx) return
  wx.getNetworkType({ success: note })
  wx.onNetworkStatusChange(note)
  wx.onError(({ message }) => {
    const now = new Date(host().now())
    BiLog.uploadLogTimely(
      `userId:${UserInfo.userId}time:${now.toDateString()} ${now.toTimeString()};${message}`,
    )
  })
}

function note({ isConnected, errMsg, networkType }: NetworkState) {
  // `isConnected` decides where it is given. Without it, a state that has no `errMsg` counts as
  // connected unless its type is 'none', and one with an `errMsg` only if that reads
  // 'getNetworkType:ok'.
  StateInfo.networkConnected =
    isConnected ?? (errMsg === undefined ? networkType !== 'none' : errMsg === 'getNetworkType:ok')
  StateInfo.networkType = networkType
}
