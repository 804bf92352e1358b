// A changed client can send anything. These tests find the requests by themselves, so a new one needs no entry.
import { expect, test } from 'vitest'
import { tables } from '#/content/tables'
import { Dice } from '#/server/core/Dice'
import { requests } from '#/server/core/requests'
import { newClock, rawLine, settledLine } from '#/tests/rawLine'
import type { RequestName } from '@/net/ids'
import { Forger, type Shape, shapeOf } from './Forger'

/** For each request. `TRIES=500 npm run unit hostile` searches longer. */
const TRIES = Number(process.env.TRIES ?? 20)
/** Forged requests leave the player without gold or alliance, so that later ones would fail at their first check. */
const REQUESTS_A_WORLD = 6
/** What belongs to a player, by the keys of his login reply. No request of another player changes it at once. */
const POSSESSIONS = ['resource', 'items', 'buildings', 'armys'] as const
/** The numbers of these keys are never below 0. */
const NEGATIVE = /"(coin|gold|amount|itemCount|exp|point)":-\d/

const { answers } = rawLine().server
const shapes = [...requests]
  .filter(([name]) => answers.has(name))
  .map(([name, { params }]) => [name, shapeOf(params)] as [RequestName, Shape])

/** A rich player who forges requests, and another whose ids he knows. */
function scene() {
  newClock()
  const hostile = settledLine('rich')
  const { server } = hostile
  const victim = settledLine('rich', server)
  const forger = new Forger(new Dice(1))
  forger.learn([hostile.login, victim.login])
  for (const [name, { rows }] of Object.entries(tables))
    forger.learn({ [name]: rows.map(({ id }: any) => ({ id })) })
  const possessions = () => {
    const state = server.stateOf(victim.player)
    return written(POSSESSIONS.map(key => state[key] ?? expect.fail(`A login has no "${key}"`)))
  }
  return { ...hostile, forger, possessions, state: () => written(server.stateOf(hostile.player)) }
}

/** Plain JSON would write a number that is none as null. */
const written = (state: object) =>
  JSON.stringify(state, (_, value) => (typeof value === 'number' && !Number.isFinite(value) ? 'NaN' : value))

test('a request with a parameter that is missing or of another type is refused and changes nothing', () => {
  const { ask, forger, state } = scene()
  const before = state()
  const accepted = shapes.flatMap(([name, shape]) =>
    Object.keys(shape.properties ?? {}).flatMap(key => {
      const wrong = [[[{}]], ...(shape.required?.includes(key) ? [undefined] : [])]
      return wrong
        .filter(value => !/^1 bad/.test(ask(name, { ...(forger.forge(shape) as object), [key]: value })))
        .map(value => `${name} takes ${key}: ${JSON.stringify(value)}`)
    }),
  )
  expect(accepted).toEqual([])
  expect(state()).toBe(before)
})

test('extreme values and the ids of others break no answer, and take nothing from anybody', () => {
  const faults = new Map<RequestName, string>()
  let world = scene()
  for (const [place, [name, shape]] of shapes.entries()) {
    if (place % REQUESTS_A_WORLD === REQUESTS_A_WORLD - 1) world = scene()
    const { ask, forger, frames, server, state, possessions } = world
    const others = possessions()
    let params: unknown
    const fault = (what: string) => faults.set(name, `${name} ${JSON.stringify(params)} ${what}`)
    server.report = error => fault(`throws ${(error as Error).stack?.slice(0, 300)}`)
    let before = state()
    for (
      let tries = shape.properties && Object.keys(shape.properties).length === 0 ? 2 : TRIES;
      tries > 0;
      tries--
    ) {
      params = forger.forge(shape)
      forger.learn(ask(name, params as object))
      const now = state()
      const isRefused = frames.at(-1)!.s !== 0
      if (isRefused && (now !== before || frames.length > 1))
        fault('is refused, yet changes or pushes something')
      if (now !== before && isSpoilt(now) && !isSpoilt(before))
        fault('leaves a number that is none, or below 0')
      before = now
    }
    if (possessions() !== others) fault("or an earlier one changes another player's possessions")
  }
  expect([...faults.values()]).toEqual([])
})

const isSpoilt = (state: string) => state.includes('"NaN"') || NEGATIVE.test(state)
