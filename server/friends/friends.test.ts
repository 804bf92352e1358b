/*
 * Checks that a deleted character can be neither given gifts nor asked for friendship, and that
 * the list of requests has a limit.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { rawLine } from '#/tests/rawLine'
import { stockOf, store } from '../bag/stock'
import { befriend, friendsOf } from './friendships'

test('nothing can be given to a friend who has deleted his character, and he leaves the lists', () => {
  const { ask, player, server } = rawLine('rich')
  const friend = rawLine('finished', server).player
  befriend(player, friend)
  const gifts = [ITEM.crystalBought, ITEM.rose]
  for (const item of gifts) store(player, 'items', item, 5)
  // Counted after the gifts are stored, so the comparison shows that the refused messages took
  // nothing from the bag.
  const before = gifts.map(item => stockOf(player, 'items', item))
  server.retire(friend)
  expect(friendsOf(player).friends).not.toContain(friend.uid)
  const refusals = [
    ask('SendCrystalToFriend', { friendUid: friend.uid, count: 5 }),
    ask('ACTIVITY_VALENTINE_GIVE', { friendUid: friend.uid, count: 5 }),
    ask('AddFriending', { uid: friend.uid, content: '' }),
  ]
  expect([refusals.map(one => typeof one), gifts.map(item => stockOf(player, 'items', item))]).toEqual([
    ['string', 'string', 'string'],
    before,
  ])
  const other = rawLine('finished', server).player
  const { requests } = friendsOf(other)
  // Fills the list to exactly MOST_REQUESTS. The limit is tested with >=, so at 50 entries the
  // 51st asker is the first to be refused.
  for (let uid = 1; uid <= 50; uid++) requests.set(uid, { content: '', requestTime: 0 })
  expect(ask('AddFriending', { uid: other.uid, content: '' })).toContain('full')
})
