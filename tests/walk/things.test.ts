/*
 * Presses the buttons that the bag shows for one item of each type, at home and on the world map,
 * and lists those that nothing answered.
 */
import { expect, test } from 'vitest'
import item from '#/content/tables/goods/item'
import { play } from '#/tests/play'
import { hold, openAt } from '../play/bag/holding'
import { enterWorld } from '../play/world/travelling'
import { Ear, Glance } from './Glance'

/** One item of each type. */
const kinds = [...new Map(item.rows.toReversed().map(row => [row.type, row])).values()]

test.each(['home', 'on the world map'])('%s the bag answers for everything in it', async where => {
  const game = await play({ player: 'rich' })
  const ear = new Ear(game)
  const dead: string[] = []
  // The rows were reversed before the Map, where the last of equal keys wins, so the first row of
  // a type stands for it.
  for (const { id, type, icon } of kinds) {
    if (where !== 'home' && game.client.screen.find('BtnWorld')) await enterWorld(game)
    await hold(game, id, 5)
    for (const button of ['use', 'goto', 'compose', 'resolve']) {
      // The button before may have led elsewhere, so the item is opened anew for each.
      await openAt(game, id)
      if (!game.client.screen.find(`BagPanel/detail/${button}`)) continue
      const glance = new Glance(game, ear)
      game.tap(`BagPanel/detail/${button}`)
      await game.wait(0.7)
      if (!glance.isAnswered) dead.push(`${button} ${icon} (type ${type})`)
    }
  }
  expect(dead).toEqual([])
  expect(game.errors).toEqual([])
})
