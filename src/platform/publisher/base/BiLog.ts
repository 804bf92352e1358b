import { host } from '@/engine'
import { clickStatEventType as Click } from './clickIds'
import { HttpUtil } from './HttpUtil'
import { LOGD, shown } from './log'
import { location, StateInfo, SystemInfo, UserInfo } from './state'
import { Util } from './Util'

const FEWEST_VALUES = 9
/** The first value of these events is a login code or an open id, which the console must not show. */
const BEGIN_WITH_SECRET: number[] = [
  Click.clickStatEventTypeWxLoginSuccess,
  Click.clickStatEventTypeLoginSDKStart,
  Click.clickStatEventTypeLoginSDKSuccess,
  Click.clickStatEventTypeLoginSDKFailed,
]

const post = (url: string, postData: string) =>
  HttpUtil.httpPost({ url, postData, header: { 'content-type': 'text/plain' } })

/** A tab or a line break in a name or a link would forge fields or whole records. */
const field = (value: unknown) => String(value ?? '').replace(/[\t\r\n]/g, ' ')

/** Writes the publisher's click log and error log. */
export const BiLog = {
  BiErrorInfo: {} as Record<string, unknown>,

  clickStat(eventId: number, values: unknown[] = []): void {
    const padded = [...values, ...Array(Math.max(0, FEWEST_VALUES - values.length)).fill(0)]
    const visible = BEGIN_WITH_SECRET.includes(eventId) ? ['***', ...padded.slice(1)] : padded
    LOGD('BI打点', `eventid= ${eventId} 描述 = ${shown(visible)}`)
    BiLog.uploadClickStatLogTimely(`${BiLog.assemblelog(eventId, padded)}\n`)
  },

  uploadClickStatLogTimely(record: string): void {
    if (record) post(SystemInfo.biLogServer, record)
  },

  /** The head of a record, as it is now. The collector fills in the address. */
  getSystemInfo: () => ({
    cloud_id: SystemInfo.cloudId,
    rec_type: '1',
    rec_id: '0',
    receive_time: '0',
    user_id: UserInfo.userId || '0',
    game_id: SystemInfo.gameId,
    client_id: SystemInfo.clientId,
    device_id: Util.getLocalUUID(),
    ip_addr: '#IP',
    nettype: '0',
    phone_maker: '0',
    phone_model: UserInfo.model,
    phone_carrier: '0',
    reserved: '0',
  }),

  assemblelog(eventId: number, values: unknown[]): string {
    const head = BiLog.getSystemInfo()
    Object.assign(BiLog, head)
    const fields = [
      ...[head.cloud_id, head.rec_type, host().now(), head.rec_id, head.receive_time, eventId],
      ...[head.user_id, head.game_id, head.client_id, head.device_id, head.ip_addr],
      ...[head.nettype, head.phone_maker, head.phone_model, head.phone_carrier],
      ...values,
      head.reserved,
    ]
    return BiLog.trimTab0(fields.map(field).join('\t'))
  },

  trimTab0: (text: string): string => text.replace(/(\t0)+$/, ''),

  initError(): void {
    BiLog.BiErrorInfo = {
      cloud_id: SystemInfo.cloudId,
      user_id: UserInfo.userId,
      client_id: SystemInfo.clientId,
      sys_version: UserInfo.system,
      mobile_models: UserInfo.model,
      baseVersion: UserInfo.sdkVersion,
      wxVersion: UserInfo.wechatType,
      clientVersion: SystemInfo.version,
      Nettype: StateInfo.networkType,
      ip: location.info ? location.info.ip : '',
    }
  },

  uploadLogTimely(message: unknown): void {
    if (!StateInfo.networkConnected) return LOGD('qnwx.BiLog', 'net error!')
    BiLog.initError()
    if (typeof message !== 'string' || !message) return
    Object.assign(BiLog.BiErrorInfo, { time: host().now(), errMsg: message })
    post(SystemInfo.errorLogServer, JSON.stringify(BiLog.BiErrorInfo))
  },
}

type ShortName<Name> = Name extends `clickStatEventType${infer Rest}`
  ? Rest
  : Name extends `clickStatEvent${infer Rest}`
    ? Rest
    : never

/** Writes a record of the click log by the end of its event's name: `click('UserShare', …)`. */
export function click(name: ShortName<keyof typeof Click>, ...values: unknown[]): void {
  const ids: Record<string, number | undefined> = Click
  BiLog.clickStat(ids[`clickStatEventType${name}`] ?? ids[`clickStatEvent${name}`]!, values)
}
