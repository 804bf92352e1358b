import type { HostedFile } from '#/content/host'
import { host } from '@/engine'
import { homeOf } from '../account/accounts'
import type { GameServer } from '../core/GameServer'

export interface ServerListSettings {
  /** What the list says about the game server: 0 good, 1 stopped, 2 retry, 3 renew the token. */
  status: number
  /** A maintenance window in seconds since 1970. */
  maintenance?: { start: number; end: number }
}

export const usualServerList = (): ServerListSettings => ({ status: 0 })

/** How the list praises each server, by rising id: a higher rate means more room. */
const PRAISE = [
  { rate: 40, countrys: 'cn,jp' },
  { rate: 90, countrys: 'de,fr' },
]

const pathOf = ({ id }: GameServer) => (id === 1 ? '/websocket' : `/s${id}`)

/** The server that listens at a socket's path. */
export const worldAt = ({ worlds }: GameServer, path: string): GameServer | undefined =>
  worlds.find(world => path === pathOf(world) || path === `/s${world.id}`)

/** All game servers, and the one on which the account played last. They listen on the address of the list. */
export function serverList(
  game: GameServer,
  address: string,
  query: URLSearchParams,
  settings: ServerListSettings,
): HostedFile {
  const { status, maintenance } = settings
  const token = query.get('token') ?? ''
  const home = homeOf(game, token)
  const urlOf = (world: GameServer) => `ws://${address}${pathOf(world)}`
  const reply = {
    status,
    url: urlOf(home),
    serverId: home.id,
    serverInfoToken: token,
    serverList: game.worlds.map((world, i) => ({ id: world.id, url: urlOf(world), ...PRAISE[i] })),
    rolelist: [],
    now: Math.floor(host().now() / 1000),
    ...(maintenance && { stop_start_time: maintenance.start, stop_end_time: maintenance.end }),
  }
  return { type: 'application/json; charset=utf-8', body: JSON.stringify(reply) }
}
