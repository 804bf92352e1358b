import { expect, test } from 'vitest'
import { heroSkinItem } from '#/content/tables/goods/ids'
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
  for (const character of characters) takePayment(character, { transId: 'T1', goodsId: 1, price: 6 })
  expect(characters.map(character => ledgerOf(character).length)).toEqual([1, 0])
})

test('an outfit that is paid on two phones comes once, and as gold for the second payment', () => {
  const { player } = rawLine()
  const OUTFIT = { goodsId: 20001, price: 68 }
  const owned = () => [stockOf(player, 'items', heroSkinItem(1040)), meansOf(player).resources.gold]
  const [, gold] = owned()
  for (const transId of ['T1', 'T2']) takePayment(player, { transId, ...OUTFIT })
  expect(owned()).toEqual([1, gold! + 680])
})
