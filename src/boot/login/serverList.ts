import { GLOBAL } from '@/data'
import { HttpUtils } from '@/framework/http'
import { PFOpenData, PlatformCommon } from '@/platform'

/** The server list's reply, which names the game server. Numbers may arrive as strings. */
export interface ServerList {
  status: number | string
  /** The game server's whole address, or its host and port. */
  url?: string
  serverId?: number | string
  serverInfoToken?: string
  rolelist?: unknown[]
  /** Seconds since 1970: the server's clock, and a time in which nobody can play. */
  now?: number
  stop_start_time?: number
  stop_end_time?: number
}

export const listAddress = () => HttpUtils.addTimespan(GLOBAL.GetServerListUrl, true)

export function listParams(): Record<string, unknown> {
  const { Platform, ShareServerId, Channel } = PFOpenData.Instance
  const params = {
    token: GLOBAL.token,
    pf: Platform,
    platform: PlatformCommon.platformSID,
    ...(ShareServerId > 0 && { fromServer: ShareServerId }),
    ...(Channel && { channel: Channel }),
    appVersion: globalThis.Game_Version,
    tag: '1',
  }
  PlatformCommon.setServerListParam(params)
  return params
}

/** The time in which the servers are closed, while it lasts. */
export function maintenanceIn({ now, stop_start_time: start, stop_end_time: end }: ServerList) {
  if (typeof now !== 'number' || typeof start !== 'number' || typeof end !== 'number') return undefined
  return start <= now && now <= end ? { start, end } : undefined
}
