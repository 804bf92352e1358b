import type { GameServer } from '../core/GameServer'

/** One HTTP request. `fields` are those of its query and its form. */
export interface WebCall {
  server: GameServer
  fields: Record<string, string | undefined>
  body: string
  /** The address under which the client reached this server, without a path. */
  origin: string
}

/** Keyed by path. Each returns the body of its reply. */
export type WebServices = Record<string, (call: WebCall) => object>
