/*
 * Sends client requests as players of several kinds and checks what they leave in the wardrobe,
 * the bag and the city. A refused request comes back as its text, so a string in place of an
 * answer object means a refusal.
 */
import { expect, test } from 'vitest'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import { newClock, rawLine, settledLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { stockOf, store } from '../bag/stock'
import { seconds } from '../core/time'
import { meansOf } from '../player/means'
import { cityOf } from '../world/cities/City'
import { moveCity } from '../world/cities/settling'
import { worldOf } from '../world/World'
import { endOf, owns } from './wardrobe'

const [CAROUSEL, SNOW_GLOBE, MUSIC_BOX] = [1710501, 1710502, 1710503]
const NOT_OWNED = 'You don’t own this look'
const FOR_GOOD = 'This look is yours for good'

test('only what is owned is worn; levels earn plates, and patches make a castle with its march', () => {
  const { ask } = rawLine('finished')
  ask('GET_MY_CASTLE_NAMEPLATE')
  expect(ask('USE_CASTLE_NAMEPLATE', { plateId: 1 })).toBe(NOT_OWNED)
  expect(ask('USE_CASTLE_FACE', { skinId: CAROUSEL })).toBe(NOT_OWNED)
  const patches = { itemId: LOOK_ITEM.patch(CAROUSEL) }
  expect(ask('PatchSynthesisSkin', patches)).toEqual(expect.any(String))

  const rich = rawLine('rich')
  // The list request adds the earned plates; before it, the rich player has only plate 3 from the
  // start.
  rich.ask('GET_MY_CASTLE_NAMEPLATE')
  expect(rich.ask('USE_CASTLE_NAMEPLATE', { plateId: 1 })).toEqual({ ret: 0 })
  expect(rich.ask('PatchSynthesisSkin', patches)).toEqual({ result: true })
  expect([owns(rich.player, 'castle', CAROUSEL), owns(rich.player, 'march', 1)]).toEqual([true, true])
  // The rich player starts with 30 of these patches, and the skin takes them all.
  expect(stockOf(rich.player, 'items', patches.itemId)).toBe(0)
  // With 30 patches in the bag again, the refusal can't come from a lack of them: owning the skin
  // is checked before anything is spent.
  store(rich.player, 'items', patches.itemId, 30)
  expect(rich.ask('PatchSynthesisSkin', patches)).toBe(FOR_GOOD)
})

test('days add up, and the first end does not take a prolonged skin off', () => {
  const clock = newClock()
  const { ask, player } = rawLine('rich')
  const use = () => ask('ITEM_USE', { itemid: LOOK_ITEM.trial(MUSIC_BOX), amount: 1 })
  const start = seconds()
  use()
  use()
  // Each item lends 3 days: the first use ends at day 3, and the second counts on from there to
  // day 6. The timer of day 3 then finds a different end time and does nothing.
  expect(endOf(player, 'castle', MUSIC_BOX)).toBe(start + 6 * DAY)
  clock.advance(4 * DAY)
  expect(cityOf(player).skinId).toBe(MUSIC_BOX)
  clock.advance(2 * DAY)
  // At the very second of its end a look is no longer owned. Look 0 comes back, since it was the
  // last permanent one worn.
  expect([cityOf(player).skinId, ask('USE_CASTLE_FACE', { skinId: MUSIC_BOX })]).toEqual([0, NOT_OWNED])
})

test('a castle skin never covers a neighbour, and its item is kept', () => {
  const anna = settledLine('rich')
  const ben = settledLine('finished', anna.server)
  moveCity(worldOf(anna.server), ben.player, { x: anna.home.x, y: anna.home.y - 2 })
  const itemid = LOOK_ITEM.skin(SNOW_GLOBE)
  expect(anna.ask('ITEM_USE', { itemid, amount: 1 })).toMatch(/^No room/)
  // unpack adds the look before wear refuses it, so this expects a refusal to undo the whole
  // request.
  expect([stockOf(anna.player, 'items', itemid), owns(anna.player, 'castle', SNOW_GLOBE)]).toEqual([1, false])
})

test('the item of a look that the player has for good brings gold', () => {
  // A finished or rich player owns frame 3 from the start. For a new one the first item gives the
  // look, and only the second brings the 50 gold.
  const { ask, player } = rawLine('new')
  const itemid = LOOK_ITEM.headFrame(3)
  store(player, 'items', itemid, 2)
  const use = () => {
    const before = meansOf(player).resources.gold
    ask('ITEM_USE', { itemid, amount: 1 })
    return meansOf(player).resources.gold - before
  }
  expect([use(), use(), stockOf(player, 'items', itemid)]).toEqual([0, 50, 0])
})
