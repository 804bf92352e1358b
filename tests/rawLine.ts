import { allTexts } from '#/content/texts'
import { GameServer } from '#/server/core/GameServer'
import { type PlayerKind, SKIPS_TUTORIAL } from '#/server/core/Player'
import { FakeHost, installHost } from '@/engine'
import { RequestId, type RequestName, ResponseId, type ServerFrame } from '@/net/ids'

const PUSHES = new Map(Object.entries(ResponseId).map(([name, id]) => [id as number, name]))
const ENGLISH = 2

/**
 * A logged-in player without a client, on a server and a clock of his own:
 *
 *     const { ask } = rawLine('finished')
 *     expect(ask('BUILD_BUILDING', { buildingId: 1701, x: 0, y: 0 })).toBe('It doesn’t fit here')
 */
export function rawLine(kind: PlayerKind = 'finished', server = newServer()) {
  const frames: ServerFrame[] = []
  const session = server.connect({ send: text => frames.push(JSON.parse(text)), close: () => {} })
  const account = `${kind}:${server.players.size}${kind === 'new' ? SKIPS_TUTORIAL : ''}`
  let sequence = 0

  /** What a success brings, the words of a refusal, or its status and payload. */
  function ask(name: RequestName, params: object = {}): any {
    frames.length = 0
    session.receive(JSON.stringify({ c: RequestId[name], o: String(++sequence), p: params }))
    const { s, d } = frames.at(-1)!
    if (s === 0) return JSON.parse(d)
    const [text, ...values] = d.split('|')
    if (s !== 3) return `${s} ${d}`.trim()
    return values.reduce((words, value, i) => words.replace(`{${i}}`, value), allTexts[text!]![ENGLISH]!)
  }

  /** The pushes of a name that have come since the last question began. */
  const told = (name: keyof typeof ResponseId): any[] =>
    frames.filter(({ c }) => PUSHES.get(Number(c)) === name).map(({ d }) => JSON.parse(d))

  const login = ask('LOGIN', { token: account })
  return { ask, told, login, frames, server, player: server.player(account) }
}

function newServer() {
  return new GameServer('finished', error => {
    throw error
  })
}

/** Starts a clock that the test moves. */
export function newClock(): FakeHost {
  const clock = new FakeHost()
  installHost(clock)
  return clock
}

/** The same with a city in the first province, at `home`. */
export function settledLine(...start: Parameters<typeof rawLine>) {
  const line = rawLine(...start)
  const { x, y } = line.ask('CHOOSE_WORLD_AREA', { province: 1 })
  return { ...line, home: { x, y } }
}
