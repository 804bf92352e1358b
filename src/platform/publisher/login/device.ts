/*
 * Asks the platform for the traits of the device and a service for the player's address, and puts
 * both into the shared state. Where there is no platform, both functions end without a request or
 * a retry.
 */
import { setTimer } from '@/engine'
import { click } from '../base/BiLog'
import { location, SystemInfo, SystemType, UserInfo } from '../base/state'
import { wechat } from '../base/wechat'

const IPHONES: Record<number, SystemType> = { 812: SystemType.IPhone812, 736: SystemType.IPhone736 }
const AFTER_BAD_STATUS_MS = 2000
const AFTER_FAILURE_MS = 10_000

/** Fills in what `UserInfo` says of the device. */
export function getSystemInfo(): void {
  wechat()?.getSystemInfo({
    success({ model, windowHeight, version, system, SDKVersion, platform }) {
      // An iPhone with a window height of 736 becomes `IPhone736`; one of 900 is not in the table
      // and becomes plain `IPhone`.
      const systemType = model.includes('iPhone')
        ? (IPHONES[windowHeight] ?? SystemType.IPhone)
        : SystemType.Other
      Object.assign(UserInfo, { systemType, wechatType: version, model, system, sdkVersion: SDKVersion })
      console.error(`基础库版本为:${SDKVersion}`)
      click('SubmitVersionInfo', version, SDKVersion, platform, system)
    },
  })
}

/** Asks for the player's address, for the error log, until the service answers. */
export function requestIPLocInfo(): void {
  wechat()?.request({
    url: SystemInfo.ipLocServer,
    method: 'GET',
    // Only a bad status or a failed request is repeated. An answer of 200 without `loc` or `ip`
    // leaves `location.info` unchanged.
    success({ statusCode, data }) {
      if (statusCode !== 200) setTimer(requestIPLocInfo, AFTER_BAD_STATUS_MS)
      else if (data?.loc && data.ip) location.info = data
    },
    fail: () => setTimer(requestIPLocInfo, AFTER_FAILURE_MS),
  })
}
