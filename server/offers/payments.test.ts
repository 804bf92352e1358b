/*
 * Checks what `takePayment` does with repeated and overlapping payments: a transaction counts once
 * across all worlds of a server, and a second payment for something that can be owned only once
 * turns into gold.
 */
import { expect, test } from 'vitest'
import { heroSkinItem } from '#/content/tables/goods/ids'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import { newClock, rawLine } from '#/tests/rawLine'
import { stockOf } from '../bag/stock'
import { meansOf } from '../player/means'
import { ledgerOf } from './ledger'
import { takePayment } from './payments'

newClock()

test('a payment that one world has taken brings nothing in another', () => {
  const { ask, server, player } = rawLine()
  const second = server.addWorld()
  ask('CHANGE_SERVER', { serverId: 2, uid: '0', deviceType: 'app' })
  const characters = [player, second.players.get(player.account)!]
  // Both characters belong to one account but live in different worlds; the ledgers show that only
  // the first got the pack.
  for (const character of characters) takePayment(character, { transId: 'T1', goodsId: 1, price: 6 })
  expect(characters.map(character => ledgerOf(character).length)).toEqual([1, 0])
})

test.each([
  ['an outfit', { goodsId: 20001, price: 68 }, heroSkinItem(1040), 1],
  ['the patches of a castle', { goodsId: 17101, price: 30 }, LOOK_ITEM.patch(1710501), 30],
])('%s paid on two phones: it comes once, and as gold for the second payment', (_, offer, itemId, count) => {
  const { player } = rawLine()
  const owned = () => [stockOf(player, 'items', itemId), meansOf(player).resources.gold] as const
  const [, gold] = owned()
  // Two transaction numbers, so neither counts as a repeat. For the outfit at 68 the second brings
  // 680 gold.
  for (const transId of ['T1', 'T2']) takePayment(player, { transId, ...offer })
  expect(owned()).toEqual([count, gold + 10 * offer.price])
})
