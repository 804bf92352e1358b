import type { HostedFile } from '#/content/host'
import { host } from '@/engine'

export interface ServerListSettings {
  /** What the list says about the game server: 0 good, 1 stopped, 2 retry, 3 renew the token. */
  status: number
  /** A maintenance window in seconds since 1970. */
  maintenance?: { start: number; end: number }
  /** More game servers that a player can move to, beside number 1. */
  moreServers: number[]
}

export const usualServerList = (): ServerListSettings => ({ status: 0, moreServers: [] })

/** Which game server the player's client should connect to; there is one, on the address it already talks to. */
export function serverList(
  address: string,
  query: URLSearchParams,
  settings: ServerListSettings,
): HostedFile {
  const { status, maintenance } = settings
  const reply = {
    status,
    url: `ws://${address}/websocket`,
    serverId: 1,
    serverInfoToken: query.get('token') ?? '',
    rolelist: [],
    now: Math.floor(host().now() / 1000),
    ...(maintenance && { stop_start_time: maintenance.start, stop_end_time: maintenance.end }),
  }
  return { type: 'application/json; charset=utf-8', body: JSON.stringify(reply) }
}
