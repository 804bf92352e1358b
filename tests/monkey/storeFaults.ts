import type { Game } from '#/tests/play'

/** What the client keeps in the store for itself, so that the server can't be its measure. */
const MAY_DIFFER = [
  /^UserData\.Buff\.(sums|since|until)/,
  /\.IsNew is /,
  /^UserData\.common /,
  // The sum of the members' power is not pushed; it is fetched when the alliance is opened.
  /^UserData\.Alliance\.Power /,
  // The coins that a request for help brings grow with the level; they are fetched when the alliance is opened, too.
  /^UserData\.Alliance\.HelpCoin /,
  // What a working collector has gathered is counted up house by house, some time after the clock has moved on.
  /^UserData\.(CacheResource|_CacheResBuildings\.\d+) is /,
  /^UserData\.TilePveMap\.\d+\.ani /,
]

/**
 * Where the client's store differs from the server's state. No subject is named here; what a login tells is the measure:
 * another login must change no value, and a list that the login fills must hold no more than it does in a new store.
 *
 * The client is of no use afterwards: its views have heard nothing of these logins.
 */
export function storeFaults(game: Game): string[] {
  const { DATA, EVENT } = game.client
  const state = JSON.stringify(game.server.stateOf(game.player))
  const afterLogin = (store: typeof DATA.UserData) => {
    game.client.replaceService('userData', store)
    store.UpdateData(JSON.parse(state))
    return new Snapshot(store)
  }
  EVENT.emit = () => {}
  const store = game.client.service('userData')
  const played = new Snapshot(store)
  const again = afterLogin(store)
  const fresh = afterLogin(new (store.constructor as new () => typeof store)())

  // An effect that has fallen to 0 stays in the store, where it counts for nothing. A login leaves it out.
  const isSpent = (path: string) => {
    const value = `${/^UserData\.Buff\.buffs\.\d+/.exec(path)}.Value`
    return played.values.get(value) === '0' && !again.values.has(value)
  }
  const changed = [...new Set([...played.values.keys(), ...again.values.keys()])]
    .filter(path => !Object.is(played.values.get(path), again.values.get(path)) && !isSpent(path))
    .map(path => `${path} is ${played.values.get(path)}, a login makes it ${again.values.get(path)}`)
  const leftOver = [...fresh.sizes]
    .filter(([path, size]) => size > 0 && (again.sizes.get(path) ?? 0) > size)
    .map(([path, size]) => `${path} has ${again.sizes.get(path)} entries, in a new store ${size}`)
  return [...changed, ...leftOver].filter(fault => !MAY_DIFFER.some(path => path.test(fault)))
}

/** All plain values below an object, and the sizes of its lists, by their paths: "UserData.Armys.17.Pos". */
export class Snapshot {
  readonly values = new Map<string, unknown>()
  readonly sizes = new Map<string, number>()

  constructor(store: object) {
    this.add('UserData', store, [])
  }

  private add(path: string, value: unknown, above: unknown[]) {
    if (typeof value === 'function' || above.includes(value)) return
    // The server writes some ids now as numbers, now as texts.
    if (!value || typeof value !== 'object')
      return void this.values.set(path, value == null ? undefined : `${value}`)
    const entries = entriesOf(value)
    if (Symbol.iterator in value) this.sizes.set(path, entries.length)
    for (const [key, entry] of entries) this.add(`${path}.${key}`, entry, [...above, value])
  }
}

/** Records with ids go by them, so that their order doesn't count. */
function entriesOf(value: object): [unknown, unknown][] {
  if (value instanceof Map) return [...value].map(([key, entry]) => [idOf(key) ?? key, entry])
  if (value instanceof Set) return [...value].map(entry => [idOf(entry) ?? entry, 'there'])
  if (Array.isArray(value)) return value.map((entry, index) => [idOf(entry) ?? index, entry])
  return Object.entries(value)
}

const idOf = (record: any): unknown => record?.Id ?? record?.id
