import { expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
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
