/*
 * Checks through whole requests that a refused answer is rolled back completely, and that bad ids
 * and coordinates are turned away. The first test compares login states, frames and timers from
 * before and after the refusal.
 */
import { expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { store } from '../bag/stock'
import { islandOf } from '../home/islands'
import { earn } from '../player/purse'
import { Refusal } from './refusals'
import { sharedSlice } from './Slices'
import { at, seconds } from './time'

test('an answer that refuses halfway has changed nothing, told nobody and set no timer', () => {
  const clock = newClock()
  const { ask, frames, server, player } = rawLine()
  const other = rawLine('rich', server)
  const countOf = sharedSlice(() => ({ count: 0 }))
  const states = () => JSON.stringify([player, other.player].map(one => server.stateOf(one)))
  // The shared slice is first made here, outside the request; one made during it would be dropped
  // on refusal, and `shared` would not be the object that the answer changes.
  const [before, island, shared] = [states(), islandOf(player), countOf(server)]
  const [house] = island.buildings.values()
  server.answers.set('LOGIN_OVER', () => {
    islandOf(player).remove(house!)
    house!.proCount = 7
    store(player, 'units', 10001)
    earn(other.player, { coin: 5 })
    countOf(server).count++
    server.player('new:stranger')
    at(seconds() + 1, () => shared.count++)
    throw new Refusal('100178')
  })
  other.frames.length = 0
  ask('LOGIN_OVER')
  expect([states(), frames.length, other.frames.length, server.players.has('new:stranger')]).toEqual([
    before,
    1,
    0,
    false,
  ])
  // The very same object must return, not an equal copy, since other code may hold references to
  // it.
  expect(island.buildings.get(Number(house!.id))).toBe(house)
  clock.advance(2)
  expect(shared.count).toBe(0)
})

test('one id twice loses no decoration, and a place beyond its row is no other cell', () => {
  newClock()
  const { ask, player } = rawLine()
  const { buildings, units } = islandOf(player)
  // If no building gets this reply, `tile` is undefined and the next check fails.
  const tile = [...buildings.keys()].find(
    id => ask('ErrorBuilds_In_Box', { buildingIds: [id, id] }) === `23 ${id}`,
  )
  expect(buildings.has(tile!)).toBe(true)
  const [unit] = units.values()
  const { id, x, y } = unit!
  // Status 1 with the parameter's name comes from `checkParams`, so the move is refused before its
  // answer runs.
  expect(ask('ARMY_MOVE', { id, x: x - 1, y: y + 1000 })).toBe('1 bad y')
})
