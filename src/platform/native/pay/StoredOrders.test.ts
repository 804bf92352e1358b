/*
 * Checks that handing orders on keeps them all, newest first within each player, and empties the
 * giver.
 */
import { expect, test } from 'vitest'
import { HeadlessDevice, installDevice } from '@/engine'
import { StoredOrders } from './StoredOrders'

test('the orders of two deleted characters join those of the one that is left', () => {
  installDevice(new HeadlessDevice())
  for (const uid of ['1', '2', '3'])
    for (const guid of ['a', 'b'])
      new StoredOrders(uid).put({ guid: uid + guid, id: 1, product_id: 6, price: 6 })
  for (const uid of ['1', '2']) new StoredOrders(uid).passOn('3')
  const left = new StoredOrders('3')
  left.remove(left.find({ guid: '1b' })!)
  // The heir's own orders stay in front; each `passOn` appends b before a, and 1b has been
  // removed.
  expect(left.all().map(({ guid }) => guid)).toEqual(['3b', '3a', '1a', '2b', '2a'])
  expect(new StoredOrders('1').all()).toEqual([])
})
