// Payments that reach the server late: what was promised when the player paid still holds.
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import type { Start } from '#/tests/play/World'
import { DAY } from '@/core/const/time'
import { goldOf, LARGE, loseReport, order, pay, purchases, SMALL, storedOrder, storeOf, tap } from './buying'

/** A pack of the same price as the small one. */
const DAILY = 18001
/** Seconds after which a lost line is back. */
const RECONNECTED = 11

/** The server never hears of the receipts that reach it from now on. */
function deafen(game: Game) {
  // Swaps the lookup of faults: a receipt gets a handler that does nothing, and other requests
  // still go to the original, called on its own object. The returned function puts the original
  // back, so the caller has to keep it.
  const { faults } = game.server
  const { take } = faults
  faults.take = name => (name === 'SendPayToServer_ios' ? () => {} : take.call(faults, name))
  return () => (faults.take = take)
}

const goOffline = (game: Game) => (game.online = false)

test.each<[string, Start, (game: Game) => unknown]>([
  ['iPhones', { system: 'ios' }, goOffline],
  ['Android phones', { system: 'android' }, goOffline],
  ['phones with the mini-game', { edition: 'mini' }, loseReport],
])('the first purchase brings double on both %s that promised it', async (_, start, fault) => {
  const phone = await play({ player: 'new', ...start })
  const before = goldOf(phone)
  await order(phone)
  // The fault comes after the sheet has opened and before the tap, so the double was promised
  // while the server could still be reached.
  fault(phone)
  await tap(phone, 'StoreSheet/pay')

  const other = await phone.join({ player: 'new', ...start })
  // The server has not heard of the first phone's payment, so the same player is promised double
  // here too.
  expect(other.client.service('exchange').getCanPayExchangeConfigById(SMALL)?.multiple).toBe(2)
  await pay(other)
  await other.wait(1)
  expect(goldOf(other) - before).toBe(120)

  phone.online = true
  await phone.reload()
  await phone.wait(RECONNECTED)
  // Both promises hold: 60 gold doubled is 120, and twice that is 240. The plain third pack then
  // adds 60, which makes 300.
  expect([purchases(phone), goldOf(phone) - before]).toEqual([[SMALL, SMALL], 240])
  await pay(phone)
  await phone.wait(1)
  expect(goldOf(phone) - before, 'the third is a plain one').toBe(300)
})

test('an order that the server never confirms closes the shop for a month, and is kept until it brings its goods', async () => {
  const game = await play({ player: 'new' })
  const hear = deafen(game)
  await pay(game)
  // After 29 days the open order still blocks the shop. Two more make 31, and the sheet opens
  // again, which the tap on its cancel button proves.
  await game.comeBackAfter(29)
  await order(game, LARGE)
  expect([game.isOpen('StoreSheet'), purchases(game)]).toEqual([false, []])

  await game.comeBackAfter(2)
  await order(game, LARGE)
  await tap(game, 'StoreSheet/cancel')
  // From here on receipts arrive, so the large pack is delivered at once while the small one still
  // waits in storage.
  hear()
  await order(game, LARGE)
  const gold = goldOf(game)
  await tap(game, 'StoreSheet/pay', 1)
  expect([purchases(game), goldOf(game) - gold]).toEqual([[LARGE], 600])
  await game.reload()
  await game.wait(1)
  // The restart brings the small pack with its double: 600 + 2 × 60 = 720. Only then is the stored
  // order gone.
  expect([purchases(game), goldOf(game) - gold, storedOrder(game)]).toEqual([[LARGE, SMALL], 720, null])
})

test.each([
  ['the publisher hears nothing of it', /notify/, false],
  ['the platform takes the money, and its answer is lost', /topUp|cancelorder/, false],
  ['the order is cancelled after that', /topUp/, true],
])('through the publisher, a pack comes with the next one that is paid: %s', async (_, lost, comesAtOnce) => {
  const game = await play({ edition: 'mini', query: { publisher: '' } })
  // This player may own packs already, so later checks look only at what comes after them.
  const [before, { serve }] = [purchases(game), game.device]
  await order(game, DAILY)
  // The server does what it is asked to, but for the notice.
  game.device.serve = request =>
    lost.test(request.url) ? void (request.url.includes('topUp') && serve(request)) : serve(request)
  await tap(game, 'StoreSheet/pay', 1)
  expect(purchases(game).slice(before.length)).toEqual(comesAtOnce ? [DAILY] : [])
  game.device.serve = serve
  await order(game)
  await tap(game, 'StoreSheet/pay', 1)
  await game.reload()
  await game.wait(RECONNECTED)
  // Sorted, because the two packs may arrive in either order.
  expect(purchases(game).slice(before.length).toSorted()).toEqual([SMALL, DAILY])
  // Nothing of the money is left over in the wallet once both packs are there.
  expect(game.onServer.walletOf(game.player).coins).toBe(0)
})

test.each<[string, (game: Game) => Promise<void>]>([
  [
    'paid before midnight and delivered after it',
    async game => {
      // The day has about 8 seconds left, so an answer 12 seconds late falls into the next one.
      storeOf(game).fault = { late: 12 }
      await pay(game, DAILY)
    },
  ],
  [
    'whose sheet stays open over midnight',
    async game => {
      await order(game, DAILY)
      // The new day brings a login, which asks the store for the order again.
      await game.wait(12)
      await tap(game, 'StoreSheet/pay')
    },
  ],
])('a daily pack %s leaves the new day its own', async (_, buy) => {
  const game = await play()
  // Seconds until the server's next midnight; at midnight itself this is a whole DAY, not 0.
  const toMidnight = () => DAY - (game.client.DATA.ServerTime % DAY)
  // The jump is counted in days, hence the division. It ends 8 seconds before midnight.
  await game.comeBackAfter((toMidnight() - 8) / DAY)
  const gold = goldOf(game)
  await buy(game)
  await game.wait(20)
  expect(purchases(game).at(-1)).toBe(DAILY)
  game.client.service('ui').CloseAllUI()
  await pay(game, DAILY)
  expect(purchases(game).slice(-2)).toEqual([DAILY, DAILY])
  expect(goldOf(game) - gold).toBe(120)
  // The second pack has used up the new day's one, so now none is on offer.
  expect(game.client.service('exchange').getCanPayExchangeConfigById(DAILY)).toBeNull()
})

test.each<[string, Start, number]>([
  ['iPhone whose clock is slow', { system: 'ios' }, -DAY],
  ['Android phone whose clock is fast', { system: 'android' }, DAY],
  ['Android phone with the mini-game and a slow clock', { edition: 'mini' }, -DAY],
  ['Android phone with the mini-game and a fast clock', { edition: 'mini' }, DAY],
])('on an %s a daily pack is sold once a day', async (_, start, seconds) => {
  const game = await play(start)
  const { service, engine } = game.client
  const clock = engine.host()
  // Bound before the replacement below, which would otherwise call itself without end.
  const now = clock.now.bind(clock)
  clock.now = () => now() + 1000 * seconds
  // The line is broken and restored while the clock is already a day off, so the purchase runs on
  // a connection made under the wrong time.
  game.loseLine()
  await game.wait(RECONNECTED)
  await pay(game, DAILY)
  await game.wait(1)
  expect([purchases(game).at(-1), service('exchange').getCanPayExchangeConfigById(DAILY)]).toEqual([
    DAILY,
    null,
  ])
  await game.comeBackAfter(1)
  expect(game.client.service('exchange').getCanPayExchangeConfigById(DAILY)).not.toBeNull()
})
