import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { Panels } from './Panels'

/** Whoever has gone from these lists leaves a gap until they open anew. */
const WITH_GAPS = /^Friend(s|ing)Panel,/

test.each([
  ['a moment', 0],
  ['a night', 30],
])(
  'after %s without a line each open panel shows what it would show if it was opened now',
  async (_, hours) => {
    const game = await play({ player: 'rich' })
    const panels = new Panels(game)
    const closed = [...(await panels.open())].filter(([, looks]) => looks.length === 0)
    expect(closed, 'panels that need another thing to show').toEqual([])
    // The client of a sleeping phone goes on trying without a question.
    game.client.NET.setReConnCountOn(false)
    game.online = false
    game.onServer.playElsewhere(game.player)
    await game.stayInBackground(hours)
    game.online = true
    const itemsOf = () => game.server.stateOf(game.player).items as { itemId: number; amount: number }[]
    const before = structuredClone(itemsOf())
    await game.wait(14)
    const now = new Map(itemsOf().map(({ itemId, amount }) => [itemId, amount]))
    // A panel that acts when it opens must not do so again.
    expect(before.filter(({ itemId, amount }) => (now.get(itemId) ?? 0) < amount)).toEqual([])
    const stale = (await panels.staleLooks()).filter(fault => !WITH_GAPS.test(fault))
    expect([...game.errors, ...stale]).toEqual([])
  },
)
