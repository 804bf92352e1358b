import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'

/** What holds for an account in all worlds. */
interface Account {
  /** The server of its last login. */
  serverId: number
  isBound: boolean
  hasBindReward: boolean
}

const registerOf = sharedSlice(() => new Map<string, Account>())
/** The first world keeps the accounts of all. */
const accountsOf = ({ worlds }: GameServer) => registerOf(worlds[0]!)

export const findAccount = (server: GameServer, name: string): Account | undefined =>
  accountsOf(server).get(name)

export function accountOf({ server, account: name }: Player): Account {
  const account = findAccount(server, name) ?? { serverId: server.id, isBound: false, hasBindReward: false }
  accountsOf(server).set(name, account)
  return account
}

/** The world in which an account played last; the first one for a new account. */
export const homeOf = (server: GameServer, name: string): GameServer =>
  server.worlds[(findAccount(server, name)?.serverId ?? 1) - 1]!

/** The character that an account played last, for services that know only the account. */
export const playingAs = (server: GameServer, name: string): Player | undefined =>
  homeOf(server, name).players.get(name)

/**
 * The character of the account that has ordered something. He may play another one by the time it is paid; only if the
 * buyer has been deleted, the goods go to that one.
 */
export const buyerOf = (server: GameServer, name: string, uid: unknown): Player | undefined =>
  charactersOf(server, name).find(character => String(character.uid) === String(uid)) ??
  playingAs(server, name)

/** At most one in each world. A retired character lies under a key that is not its account's name. */
export const charactersOf = ({ worlds }: GameServer, name: string): Player[] =>
  worlds.flatMap(world => world.players.get(name) ?? []).filter(({ account }) => account === name)
