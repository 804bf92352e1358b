/*
 * Rewrites what the server sends into other spellings of the same data and checks that the panels
 * look the same. Each frame passes through interpret, which walks its data with reworded and
 * applies the dialect that is set at that moment. The plain dialect has to speak first, since it
 * gathers in known the names that the null dialect fills in later.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { place } from '../battle/fighting'
import { changes } from './looks'
import { Panels } from './Panels'

type Members = Record<string, unknown>
/** Says a record otherwise. Its place is its path in all that the server says. */
type Dialect = (record: Members, place: string) => Members

/**
 * Matches id, itemId, aid, heroIds and leaderUid, for example, but not width.
 */
const ID = /^(id|ids|uuid)$|([a-z_]id|Ids?|ID|Uid)$/

const idsAs =
  (say: (id: unknown) => unknown): Dialect =>
  record =>
    Object.fromEntries(
      Object.entries(record).map(([name, value]) => {
        if (!ID.test(name)) return [name, value]
        return [name, Array.isArray(value) ? value.map(say) : say(value)]
      }),
    )

/** What each record has ever had, by its place. */
const known = new Map<string, Members>()

const PLAIN: Dialect = (record, place) => {
  const nulls = Object.keys(record).map(name => [name, null])
  // If a place has held a record with a and later one with b, it knows both as null. The null
  // dialect then says { b: 2 } as { a: null, b: 2 }, as the real values are spread last.
  known.set(place, { ...known.get(place), ...Object.fromEntries(nulls) })
  return record
}

const ID_TEXTS = idsAs(id => (typeof id === 'number' ? String(id) : id))

/**
 * A text becomes a number only if it survives the way back: "7" turns into 7, while "007" and ids
 * too long for an exact number stay texts.
 */
const DIALECTS: [string, Dialect][] = [
  ['null for what it left out', (record, place) => ({ ...known.get(place), ...record })],
  ['ids as texts', ID_TEXTS],
  ['ids as numbers', idsAs(id => (String(Number(id)) === id ? Number(id) : id))],
]

/** Texts that hold JSON are reworded, too. */
function reworded(value: unknown, dialect: Dialect, place: string): unknown {
  if (typeof value === 'string') return /^[[{]/.test(value) ? rewordedJson(value, dialect, place) : value
  // All entries of a list share one place, so a name that one entry has counts as left out in the
  // others.
  if (Array.isArray(value)) return value.map(entry => reworded(entry, dialect, `${place}[]`))
  if (!value || typeof value !== 'object') return value
  const members = Object.entries(value).map(([name, one]) => [
    name,
    reworded(one, dialect, `${place}.${name}`),
  ])
  return dialect(Object.fromEntries(members), place)
}

function rewordedJson(json: string, dialect: Dialect, place: string): string {
  try {
    return JSON.stringify(reworded(JSON.parse(json), dialect, place))
  } catch {
    // A text may merely begin like JSON, as "[4/8]" does, and then stays as it is.
    return json
  }
}

/** Lets the player's server speak as `speech.dialect` says. */
function interpret(game: Game): { dialect: Dialect } {
  const speech = { dialect: PLAIN }
  const { accept } = game.device
  // Only lines accepted from now on are reworded, so the tests lose the line after this call. The
  // dialect is read at each send and can change in between.
  game.device.accept = (line, url) => {
    const send = line.send.bind(line)
    line.send = text => {
      const { d, ...frame } = JSON.parse(text)
      send(JSON.stringify({ ...frame, d: reworded(d, speech.dialect, frame.c) }))
    }
    accept!(line, url)
  }
  return speech
}

test('a server may write null or nothing, and ids as numbers or texts: every panel shows the same', async () => {
  const game = await play({ player: 'rich' })
  const speech = interpret(game)
  const panels = new Panels(game)
  const looks = async () => {
    game.loseLine()
    await game.wait(14)
    // Two looks on each side let changes tell a real difference from what varies by itself.
    return [await panels.open(), await panels.open()]
  }
  // What counts down meanwhile has ended.
  await game.stayInBackground(1)
  const before = await looks()
  const faults: string[] = []
  for (const [name, dialect] of DIALECTS) {
    speech.dialect = dialect
    const after = await looks()
    for (const panel of panels.names) {
      const [then, now] = [before, after].map(all => all.map(one => one.get(panel)!))
      const changed = changes(then!, now!)
      if (changed.length > 0) faults.push(`${name}, ${panel}:\n${changed.slice(0, 5).join('\n')}`)
    }
  }
  expect([...game.errors, ...faults]).toEqual([])
})

test('a defence whose ids come as texts opens as it was stored', async () => {
  const game = await play()
  interpret(game).dialect = ID_TEXTS
  game.loseLine()
  await game.wait(14)
  game.client.service('ui').OpenUI('ProtectCastleAssitantPanel')
  await game.wait(1)
  await game.press('Set the defence')
  await place(game, 20004, 30003)
  await game.press('fight')
  game.loseLine()
  await game.wait(14)
  await game.press('Set the defence')
  expect(game.text('placed')).toBe('[4/8]')
})
