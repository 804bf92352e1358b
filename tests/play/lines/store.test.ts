/*
 * Fills one store with two players' states in turn and a new store with the second state alone,
 * then compares them path by path. Any difference beyond the client's own values is a remnant of
 * the first player.
 */
import { expect, test } from 'vitest'
import { Snapshot } from '#/tests/monkey/storeFaults'
import { play } from '#/tests/play'

/** What the client makes by itself: sums that it counts when they are asked for, and marks on things that have grown. */
const OWN = /^UserData\.Buff\.(sums|since|until)|\.IsNew$/

test('a login leaves nothing of what the store held before', async () => {
  const game = await play({ player: 'rich' })
  const { DATA, EVENT, replaceService, service } = game.client
  // Nothing on the screen should react while stores are swapped and filled.
  EVENT.emit = () => {}
  const Store = service('userData').constructor as new () => typeof DATA.UserData
  const storeAfter = (...accounts: string[]) => {
    const store = new Store()
    replaceService('userData', store)
    for (const account of accounts)
      store.UpdateData(JSON.parse(JSON.stringify(game.server.stateOf(game.server.player(account)))))
    return new Snapshot(store)
  }

  for (const [before, now] of [
    ['rich:ann', 'new:ben'],
    ['rich:ann', 'finished:cem'],
    ['finished:cem', 'rich:ann'],
  ] as const) {
    const [second, first] = [storeAfter(before, now), storeAfter(now)]
    // Paths of both stores are joined, so a value that is left over shows as well as one that is
    // lacking.
    const faults = [...new Set([...second.values.keys(), ...first.values.keys()])]
      .filter(path => second.values.get(path) !== first.values.get(path) && !OWN.test(path))
      .map(path => `${path} is ${second.values.get(path)}, in a new store ${first.values.get(path)}`)
    expect(faults).toEqual([])
  }
})
