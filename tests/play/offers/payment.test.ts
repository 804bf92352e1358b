/*
 * Buys packs under planned faults of store, network, server and client, and checks that each
 * payment brings its goods once and that unpaid orders bring nothing. Most tests open the sheet
 * with an order, plant a fault, tap to pay, and let time pass or restart the client. They then
 * compare the purchases, the gold and the order kept in the device's storage. A stored order left
 * behind would block the next purchase, so its absence is checked along with the goods.
 */
import { expect, test, vi } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import exchange from '#/content/tables/shop/exchange'
import { type Game, play } from '#/tests/play'
import type { Start } from '#/tests/play/World'
import { RequestId } from '@/net/ids'
import { writeReceipt } from '@/platform/app/storeProtocol'
import { inHub } from '../account/hub'
import {
  goldOf,
  LARGE,
  loseReport,
  openShop,
  order,
  pay,
  purchases,
  SMALL,
  storedOrder,
  storeOf,
  tap,
} from './buying'

/** Offers of which a second one would bring nothing. */
const [FUND, PASS] = [4001, 17001]
/** Seconds after which a lost line is back. */
const RECONNECTED = 11
const RECEIPT = 'SendPayToServer_ios'

const offers = (game: Game) => game.client.service('exchange')

/** Pays with something planned beforehand, and goes on with what follows. */
const paying = (before: (game: Game) => unknown, after?: (game: Game) => unknown) => async (game: Game) => {
  // The sheet is opened first, so a fault planned by the first callback hits the payment and not
  // the opening of the order. That callback is not awaited and has to do its work at once; the
  // second one is awaited.
  await order(game)
  before(game)
  await tap(game, 'StoreSheet/pay')
  await after?.(game)
}
/**
 * Stops at the open sheet and leaves the rest to the callback, which may still pay, as the step
 * with the broken line does.
 */
const unpaid = (then: (game: Game) => unknown) => async (game: Game) => {
  await order(game)
  await then(game)
}
const storeFault = (fault: ReturnType<typeof storeOf>['fault']) => (game: Game) =>
  (storeOf(game).fault = fault)
const offline = (game: Game) => (game.online = false)
/** The platform takes the money, and the line is lost before its answer has come. */
function loseAnswer(game: Game) {
  const { serve } = game.device
  // The request is still carried out; only its answer is thrown away.
  game.device.serve = request => void serve(request)
  loseReport(game)
}
function loseNotice(game: Game) {
  const { serve } = game.device
  // Unlike a lost answer, a matching request is never carried out here.
  game.device.serve = request => (/notify|paid/.test(request.url) ? undefined : serve(request))
}
const online = (game: Game) => (game.online = true)
/**
 * Restores the network first, so steps that cut it can end with a restart too.
 */
function restart(game: Game) {
  online(game)
  return game.reload()
}

/**
 * The number says how many packs the step must bring, and is multiplied into the expected gold.
 */
type Step = [what: string, paid: 0 | 1, happens: (game: Game) => Promise<void>]

/**
 * These run one after another on one game, so each has to leave no order behind. A store 30
 * seconds late outlasts the 11 seconds waited after a step, so the restarted client has to learn
 * of the payment without that answer.
 */
const ON_EVERY_PHONE: Step[] = [
  ['nothing goes wrong', 1, pay],
  ['the player cancels', 0, unpaid(game => tap(game, 'StoreSheet/cancel'))],
  ['all panels are closed', 0, unpaid(game => game.client.service('ui').CloseUI('StoreSheet'))],
  ['the client ends at the sheet', 0, unpaid(restart)],
  ['the store declines', 0, paying(storeFault({ fail: true }))],
  ['the store answers late', 1, paying(storeFault({ late: 3 }))],
  ['the store answers twice', 1, paying(storeFault({ twice: true }))],
  ['the client ends before the store answers', 1, paying(storeFault({ late: 30 }), restart)],
  ['the line breaks before the store answers', 1, paying(storeFault({ late: 3 }), game => game.loseLine())],
  ['the network is gone for a moment', 1, paying(offline, online)],
  ['the client ends before the server has heard', 1, paying(offline, restart)],
  [
    'the line breaks at the sheet',
    1,
    unpaid(async game => {
      // The sheet was opened on the old connection and is paid on the new one.
      game.loseLine()
      await game.wait(RECONNECTED)
      await tap(game, 'StoreSheet/pay')
    }),
  ],
]

/** The server delivers, and nothing of it reaches the client. */
const silence = (game: Game) =>
  game.server.faults.plan(RECEIPT, (session, _, answer) => {
    // Muting comes before the answer, so the server does its work and the reply goes nowhere. The
    // session stays mute afterwards, which is why the steps using this go on to a new connection.
    session.send = () => {}
    answer()
  })

/**
 * Played on iOS only, since the faults are tied to the receipt request.
 */
const WITH_A_RECEIPT: Step[] = [
  ['the receipt is lost', 1, paying(game => game.server.faults.loseRequest(RECEIPT))],
  ['the answer is lost', 1, paying(game => game.server.faults.loseAnswer(RECEIPT))],
  ['the answer comes twice', 1, paying(game => game.server.faults.answerTwice(RECEIPT))],
  ['the confirmation is lost with the line', 1, paying(silence, game => game.loseLine())],
  ['the client ends before the confirmation', 1, paying(silence, restart)],
  ['the server fails once', 1, paying(game => game.server.faults.fail(RECEIPT), restart)],
]

test.each([
  ['ios', [...ON_EVERY_PHONE, ...WITH_A_RECEIPT]],
  ['android', ON_EVERY_PHONE],
] as const)('on %s the player ends with exactly what he paid for', async (system, steps) => {
  const game = await play({ player: 'new', system })
  const start = goldOf(game)
  // Uses up the double of the first purchase, so that in the steps below a paid pack is worth a
  // plain 60.
  await pay(game)
  expect(goldOf(game) - start, 'the first pack brings double').toBe(120)
  for (const [what, paid, happens] of steps) {
    game.client.service('ui').CloseUI('CommonRewardPanel', false)
    const [gold, bought] = [goldOf(game), purchases(game).length]
    await happens(game)
    await game.wait(RECONNECTED)
    const outcome = {
      gold: goldOf(game) - gold,
      bought: purchases(game).length - bought,
      order: storedOrder(game),
    }
    // A paid step must give 60 gold and one purchase, an unpaid one 0 and 0. A pack delivered
    // twice would show as 120 and 2.
    expect(outcome, what).toEqual({ gold: 60 * paid, bought: paid, order: null })
  }
})

test('an open order is finished before another pack is sold, and only its own confirmation or the store ends it', async () => {
  const game = await play({ player: 'new' })
  const posted = vi.spyOn(game.client.service('analytics'), 'PostPayAction')
  storeOf(game).fault = { late: 5 }
  await pay(game)
  // Neither confirmation may end the order: the first names another number, and the second names
  // only the offer while the store has not answered yet.
  game.push('PUSH_PAY_TO_SERVER', { result: 2, orderId: 'another', exchangeId: SMALL })
  game.push('PUSH_PAY_TO_SERVER', { result: 2, exchangeId: SMALL })
  await game.wait(0.5)
  expect(JSON.parse(storedOrder(game)!)).toMatchObject({ id: SMALL, price: 6, buyQuantity: 60 })
  // Asking for another pack finishes the waiting one instead of opening a sheet; by the next check
  // the small pack has arrived.
  await order(game, LARGE)
  expect(game.isOpen('StoreSheet')).toBe(false)
  expect(game.screenTexts()).toContain('Your last purchase is still being finished')
  expect([purchases(game), storedOrder(game)]).toEqual([[SMALL], null])
  // Each stage is reported once, although two foreign confirmations came in between.
  expect(posted.mock.calls.map(([step, fields]) => [step, fields?.ret])).toEqual([
    ['PayBuy', undefined],
    ['PayBuyRet', 0],
    ['PayServerOutputOrder', 0],
  ])

  // The store was never paid for this one, and says so.
  const unpaid = JSON.stringify({ id: SMALL, time: game.server.now() })
  // Written straight into storage, so the store knows nothing of it. The first attempt to buy only
  // clears it, and the second one sells.
  game.device.storage.set(`vorq_CurrentPayOrder_${game.player.uid}`, unpaid)
  await order(game, LARGE)
  expect([game.isOpen('StoreSheet'), storedOrder(game)]).toEqual([false, null])
  await pay(game, LARGE)
  expect(purchases(game)).toEqual([SMALL, LARGE])
})

test.each<[string, Start, (game: Game) => unknown]>([
  ['the store’s answer is lost with the client', {}, game => (storeOf(game).fault = { late: 30 })],
  ['the receipt is lost with the line', {}, offline],
  ['the mini-game’s report is lost with the line', { edition: 'mini' }, loseReport],
  ['the mini-game platform’s answer is lost with the line', { edition: 'mini' }, loseAnswer],
  ['the publisher hears nothing of it', { edition: 'mini', query: { publisher: '' } }, loseNotice],
])('a payment still brings its goods after months: %s', async (_, start, fault) => {
  const game = await play(start)
  const before = purchases(game)
  await order(game)
  fault(game)
  await tap(game, 'StoreSheet/pay', 1)
  expect(purchases(game)).toEqual(before)
  game.online = true
  await game.comeBackAfter(100)
  await game.wait(RECONNECTED)
  // Exactly one pack is added after the hundred days, and the order is forgotten with it.
  expect([purchases(game), storedOrder(game)]).toEqual([[...before, SMALL], null])
  expect(game.isOpen('CommonRewardPanel'), 'he sees what has come').toBe(true)
})

test.each<[string, Start]>([
  ['Android’s store', { system: 'android' }],
  ['the mini-game’s publisher', { edition: 'mini', query: { publisher: '' } }],
])('%s brings the goods to the character that ordered them, whoever plays', async (_, start) => {
  const game = await play(start)
  // Kept now, because game.player is the new character after the switch below.
  const buyer = game.player
  const before = purchases(game)
  loseNotice(game)
  await pay(game)
  await game.wait(1)
  game.client.service('ui').CloseAllUI()
  game.client.service('ui').OpenUI('UserInfoPanel')
  await game.wait(1)
  await game.press('characters', 'newCharacter', 'servers/2', 'button_yes')
  await game.wait(RECONNECTED)
  game.online = true
  await game.wait(RECONNECTED)
  expect([game.player === buyer, purchases(game)]).toEqual([false, []])
  // Read from the server's ledger, since the client shows the purchases of whoever plays now.
  expect(game.onServer.ledgerOf(buyer).map(({ offerId }) => offerId)).toEqual([...before, SMALL])
})

test.each([
  ['the order’s own number', { orderId: '2001' }, null],
  ['the order’s own number, not as a text', { orderId: 2001 as unknown as string }, null],
  ['another number', { orderId: '2000', exchangeId: SMALL }, SMALL],
  ['only its offer', { exchangeId: SMALL }, null],
  ['only another offer, paid with crystals', { exchangeId: LARGE }, SMALL],
  ['nothing', {}, null],
])('a confirmation that names %s', async (_, confirmation, left) => {
  const game = await play({ player: 'new' })
  // This order already carries its receipt with number 2001, unlike one whose store has not
  // answered.
  const data = { data: '', orderid: '2001', exchangeid: SMALL, istest: 1 }
  const order = { id: SMALL, time: game.server.now(), data }
  game.device.storage.set(`vorq_CurrentPayOrder_${game.player.uid}`, JSON.stringify(order))
  // A number in the confirmation decides first, and 2001 matches as text or as number. With 2000
  // the order stays although the offer is the same. Without a number the offer decides, and with
  // neither the order ends.
  game.push('PUSH_PAY_TO_SERVER', { result: 2, ...confirmation })
  await game.wait(0.5)
  // An empty storage is read as the id null, so one comparison covers both outcomes.
  expect(JSON.parse(storedOrder(game) ?? '{"id":null}').id).toBe(left)
})

test('what a deleted character has paid for on an iPhone comes to the one that is left, after its own', async () => {
  const game = await play()
  const payLate = async () => {
    await order(game)
    // The store's answer is held back for 30 seconds, long enough to change characters before it
    // comes.
    storeOf(game).fault = { late: 30 }
    await tap(game, 'StoreSheet/pay')
  }
  await payLate()
  await inHub(game, 'characters', 'newCharacter', 'servers/2', 'button_yes')
  // Outlasts the store's 30 seconds, and still the new character must not receive what the other
  // one ordered.
  await game.wait(40)
  expect(purchases(game)).toEqual([])
  await payLate()
  await inHub(game, 'characters', 'rows/1/delete', 'CharacterDeletePanel/sure', 'button_yes')
  await game.reload()
  await game.wait(2)
  expect([purchases(game), storedOrder(game)]).toEqual([[SMALL, SMALL], null])
})

test('on Android an offer that is paid but unconfirmed is not charged again', async () => {
  const game = await play({ player: 'finished', system: 'android' })
  storeOf(game).fault = { late: 5 }
  await pay(game, FUND)
  await order(game, FUND)
  expect(game.isOpen('StoreSheet'), 'the store is late').toBe(false)
  // One second more than the store is late, so the fund is settled before the pass is ordered.
  await game.wait(6)

  await order(game, PASS)
  game.loseLine()
  await tap(game, 'StoreSheet/pay')
  // The client still lists the pass as buyable, so it must be the open order that keeps the sheet
  // shut below.
  expect(offers(game).getCanPayExchangeConfigById(PASS)).not.toBeNull()
  await order(game, PASS)
  expect(game.isOpen('StoreSheet'), 'the line is down').toBe(false)
  await game.wait(RECONNECTED)
  expect([purchases(game), game.client.DATA.UserData.GrowRoadSuperFlag]).toEqual([[FUND, PASS], 1])
})

test('a fund whose confirmation was lost is not reported as failed', async () => {
  const game = await play({ player: 'finished' })
  const tips = vi.spyOn(game.client.service('ui'), 'ShowTips')
  await openShop(game, 'GROWTH_FUND_GIFT')
  silence(game)
  await pay(game, FUND)
  // The muted session can bring no confirmation any more; a new line has to.
  game.loseLine()
  await game.wait(RECONNECTED)
  expect([offers(game).isGrowthFundBuy(), storedOrder(game)]).toEqual([true, null])
  expect(tips).not.toHaveBeenCalledWith(game.client.service('local').getText('100449'))
})

test('the server takes a payment once, for the pack that was paid, and grants nothing for free', async () => {
  const ann = await play({ player: 'new' })
  const ben = await ann.join({ player: 'new', account: 'ben' })
  // Every receipt bears the same number T1, so at most one of them may count, whoever sends it.
  const send = async (game: Game, exchangeid: number, goodsId: number, price: number) => {
    const data = writeReceipt({ transId: 'T1', goodsId, price })
    game.client.NET.send(RequestId.SendPayToServer_ios, { data, orderid: 'T1', exchangeid, istest: 1 })
    await game.wait(0.5)
  }
  await send(ann, LARGE, SMALL, 6)
  // Claims the large pack at the small one's price.
  await send(ann, LARGE, LARGE, 6)
  // Ways of buying without the store; here both must grant nothing.
  ann.client.NET.send(RequestId.DEV_SendPayToServer, { exchangeId: LARGE })
  ann.client.NET.send(RequestId.CRYSTAL_SendPayToServer, { exchangeId: LARGE })
  await send(ann, SMALL, SMALL, 6)
  await send(ben, SMALL, SMALL, 6)
  expect([purchases(ann), purchases(ben)]).toEqual([[SMALL], []])

  // With the server and the client both set to development, an order is delivered straight away,
  // with no sheet to pay at.
  ben.server.isDevelopment = ben.client.service('devConfig').devServerWXPay = true
  ben.client.service('global').OnlineServer = false
  await order(ben, LARGE)
  expect([purchases(ben), ben.isOpen('StoreSheet')]).toEqual([[LARGE], false])
})

test('one offer of each kind arrives once', async () => {
  const game = await play({ player: 'finished' })
  const kinds = new Set(exchange.rows.map(({ type }) => type))
  // Takes the first offer on sale of each kind; a kind with none on sale adds nothing.
  const listed = [...kinds].flatMap(kind => offers(game).getCanPayExchangeConfigArrayByType(kind).slice(0, 1))
  // Without this, an empty list would let the loop pass without buying anything.
  expect(listed.length).toBeGreaterThan(12)
  for (const { id, gold, reward, multiple } of listed) {
    const [before, bought] = [goldOf(game), purchases(game)]
    await pay(game, id)
    // An empty or zero multiple counts as one. An offer of 60 gold with multiple 2, and no gold in
    // its reward, promises 120.
    const promised = gold * (multiple || 1) + offers(game).getExchangeRewardByRewardId(reward)!.gold
    expect([purchases(game), goldOf(game) - before], `offer ${id}`).toEqual([[...bought, id], promised])
    game.client.service('ui').CloseAllUI()
  }
})

test('crystals pay when the player chooses them; who closes the choice is asked for money by the store', async () => {
  const game = await play({ player: 'finished' })
  const pack = offers(game).getCanPayExchangeConfigById(8002)!
  const crystals = () => game.onServer.stockOf(game.player, 'items', ITEM.crystalReceived)
  // One crystal short of the price, so the store's sheet comes up without any choice.
  game.onServer.store(game.player, 'items', ITEM.crystalReceived, pack.crystal - 1)
  await game.wait(0.2)
  await order(game, pack.id)
  await tap(game, 'StoreSheet/cancel')

  // Now exactly enough, and the choice appears. Closing it leads to the store and must leave the
  // crystals untouched.
  game.onServer.store(game.player, 'items', ITEM.crystalReceived, 1)
  await game.wait(0.2)
  await order(game, pack.id)
  await tap(game, 'ConfirmPanel/close')
  await tap(game, 'StoreSheet/cancel')
  expect([crystals(), storedOrder(game)]).toEqual([pack.crystal, null])
  await order(game, pack.id)
  await tap(game, 'Money')
  await tap(game, 'StoreSheet/cancel')

  // The server has taken the crystals, but the client never hears of it. The pack must still show
  // up after reconnecting, and be paid only once.
  game.server.faults.loseAnswer('CRYSTAL_SendPayToServer')
  await order(game, pack.id)
  await tap(game, 'Crystals', RECONNECTED)
  expect([purchases(game), crystals()]).toEqual([[pack.id], 0])
})
