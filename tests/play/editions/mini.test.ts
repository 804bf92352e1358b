import { expect, test, vi } from 'vitest'
import exchange from '#/content/tables/shop/exchange'
import { type Game, play } from '#/tests/play'
import { GameDefine } from '@/core/const'
import { RequestId } from '@/net/ids'
import { copyLink, tapAndWait, VIDEO } from '../share/sharing'

/** A pack of gold. */
const PACK = 1
/** Seconds after which a lost line is back, and a failed notice repeated. */
const LATER = 12

const mini = (query = {}) => play({ edition: 'mini', query })
const purchases = (game: Game) => game.onServer.ledgerOf(game.player).length
const goldOf = (game: Game) => game.client.DATA.UserData.Resource.Gold
/**
 * The order that the client still has to finish, kept per player; null once nothing is open.
 */
const storedOrder = (game: Game) => game.device.storage.get(`vorq_CurrentPayOrder_${game.player.uid}`)

/**
 * Goes through a whole purchase on the store's sheet. Closing all panels afterwards gives the next
 * order a bare screen.
 */
async function order(game: Game, answer: 'pay' | 'cancel' = 'pay') {
  game.client.service('exchange').payByExchangeId(PACK)
  await game.wait(0.5)
  await tapAndWait(game, `StoreSheet/${answer}`, 1)
  game.client.service('ui').CloseAllUI()
}

test.each([
  ['the platform', {}],
  ['the publisher', { publisher: '' }],
])('a purchase through %s brings its goods once, and a cancelled or failed one nothing', async (_, query) => {
  const game = await mini(query)
  const [before, gold] = [purchases(game), goldOf(game)]
  await order(game, 'cancel')
  // This order is confirmed on the sheet but fails in the payment. Like the cancelled one, it must
  // leave neither goods nor a stored order, which would block the next purchase.
  game.mini!.faults.payment = true
  await order(game)
  expect([purchases(game), goldOf(game), storedOrder(game)]).toEqual([before, gold, null])

  game.mini!.faults.payment = false
  await order(game)
  expect([purchases(game), storedOrder(game)]).toEqual([before + 1, null])
  expect(goldOf(game)).toBeGreaterThan(gold)
  // The wallet has to end at 0 coins, so that nothing paid is left over beside the delivered
  // goods.
  expect([game.onServer.walletOf(game.player).coins, game.errors]).toEqual([0, []])
})

test('a paid order outlasts a lost line, a foreign confirmation and a restart; a forged one brings nothing', async () => {
  const game = await mini()
  const before = purchases(game)
  const price = exchange.row(PACK).product_id
  // A message any client could send without having paid. Its effect is checked further down, where
  // the ledger must still have its first length.
  const forged = {
    exchangeId: PACK,
    product_id: price,
    price,
    buyQuantity: 10 * price,
    guid: 'forged',
    time: 0,
  }
  game.client.NET.send(RequestId.SendPayToServer, forged)
  await game.wait(1)

  // From here the client's messages go nowhere: the player pays, but the server does not hear of
  // it.
  const send = vi.spyOn(game.client.service('net'), 'send').mockImplementation(() => {})
  await order(game)
  // A confirmation with another order's id must not clear the stored order, or the paid goods
  // would be lost.
  game.push('PUSH_PAY_TO_SERVER', { result: 1, orderId: 'another' })
  await game.wait(0.5)
  // With an order still open, a second purchase must not even reach the store's sheet.
  game.client.service('exchange').payByExchangeId(PACK)
  await game.wait(0.5)
  expect([game.isOpen('StoreSheet'), purchases(game)]).toEqual([false, before])
  expect(game.screenTexts()).toContain('Your last purchase is still being finished')
  send.mockRestore()

  await game.reload()
  await game.wait(1)
  // The restart reports the stored order again. One entry more shows that it was delivered once
  // and that the forged order added nothing.
  expect([purchases(game), storedOrder(game)]).toEqual([before + 1, null])
})

test("the publisher's notice of a payment is repeated, also after a restart that empties a full storage", async () => {
  const game = await mini({ publisher: '' })
  const before = purchases(game)
  const { serve } = game.device
  const blocked = vi.fn(() => undefined)
  // Swallows only the publisher's notice; other requests are served as before.
  game.device.serve = request => (request.url.endsWith('/notify') ? blocked() : serve(request))
  await order(game)
  await game.wait(LATER)
  // Two calls are the first notice and one repetition within LATER seconds.
  expect([blocked.mock.calls.length, purchases(game)]).toEqual([2, before])
  // Nine million characters fill the storage. The restart throws them out, and the unfinished
  // payment has to survive that.
  game.device.storage.set('standInMini_hoard', 'x'.repeat(9_000_000))
  await game.reload()
  await game.wait(1)
  expect([purchases(game), game.device.storage.get('standInMini_hoard')]).toEqual([before + 1, null])
})

test('it pays only on Android, and only at the price points', async () => {
  const { PlatformCommon } = (await play({ edition: 'mini', system: 'ios' })).client
  expect([PlatformCommon.platformSID, PlatformCommon.canPay()]).toEqual(['wx', false])
  // True means that the price is refused: 7 is no price point, 6 is one. By the same measure the
  // next check wants no offer in the shop to be refused.
  expect([6, 7].map(PlatformCommon.checkChargeVerification)).toEqual([false, true])
  expect(exchange.rows.filter(offer => PlatformCommon.checkChargeVerification(offer.product_id))).toEqual([])
})

test('a video brings its gold; one that fails or is closed early costs nothing', async () => {
  const game = await mini()
  await game.wait(1)
  const gold = goldOf(game)
  await tapAndWait(game, 'newVdeoCoinBtn')
  await tapAndWait(game, 'VideoGetDiamondPanel/watch', 2)
  // Closed after about 2 seconds, long before the end, so no gold is due.
  await tapAndWait(game, 'VideoSheet/close')
  game.mini!.faults.video = true
  // With the fault on, the sheet does not open at all. The gold is compared after both failures,
  // and only the video watched for VIDEO seconds brings 5.
  await tapAndWait(game, 'VideoGetDiamondPanel/watch', 2)
  expect(game.isOpen('VideoSheet')).toBe(false)
  game.mini!.faults.video = false
  expect(goldOf(game)).toBe(gold)
  await tapAndWait(game, 'VideoGetDiamondPanel/watch', VIDEO)
  expect([goldOf(game) - gold, game.errors]).toEqual([5, []])
})

test("a share through the publisher names the player's id, never his open id, and is logged", async () => {
  const game = await mini({ publisher: '' })
  await game.wait(1)
  const { service, DATA } = game.client
  const success = vi.fn()
  service('share').LumShareSDKDoAction(
    GameDefine.LumSharePoint.SP_NewFriendShare,
    GameDefine.ILumShareType.sharetype_Share,
    null,
    { success, fail() {} },
  )
  await game.wait(1)
  const link = await copyLink(game)
  // Despite its name, shareOpenid carries the player's game id; the next check makes sure that the
  // real open id is nowhere in the link.
  expect(link).toMatchObject({ edition: 'mini', fun_type: 'share', shareOpenid: DATA.UserData.StrUid })
  expect(JSON.stringify(link)).not.toContain(DATA.UserData.OpenId)
  expect(success).toHaveBeenCalledOnce()
  const logged = game.onServer
    .publisherLogsOf(game.server)
    .clicks.filter(line => line.includes('\t99990002\t'))
  expect(logged).toHaveLength(2)
})

test("the platform's own button gives consent, once and for all", async () => {
  const game = await mini()
  const goOn = vi.fn()
  game.client.service('userAuthor').CheckAuthor(goOn, true)
  await game.wait(1)
  await tapAndWait(game, 'platformConsentButton')
  // Consent is already given, so goOn runs at once, without a button or a wait. That makes the
  // second of the two calls.
  game.client.service('userAuthor').CheckAuthor(goOn, true)
  expect([goOn.mock.calls.length, game.client.screen.find('platformConsentButton'), game.errors]).toEqual([
    2,
    undefined,
    [],
  ])
})

test("the platform's button shows only on the consent panel, also after a lost line; other players see the given name", async () => {
  const game = await mini()
  // Lists all buttons of that name, hidden ones too, so a second one made after the lost line
  // would show up as a longer array.
  const buttons = () =>
    game.client.service('ui').node.children.filter(({ name }) => name === 'platformConsentButton')
  game.client.service('userAuthor').CheckAuthor(() => {}, true)
  await game.wait(1)
  game.loseLine()
  await game.wait(LATER)
  expect(buttons().map(({ active }) => active)).toEqual([true])
  game.client.service('ui').OpenUI('CommonRewardPanel', { serverReward: { resource: { gold: 1 } } })
  await game.wait(1)
  // Under another panel the button is switched off but kept; after the tap below it is removed.
  expect(buttons().map(({ active }) => active)).toEqual([false])
  game.client.service('ui').CloseUI('CommonRewardPanel')
  await game.wait(1)
  await tapAndWait(game, 'platformConsentButton')
  expect(buttons()).toEqual([])
  const ben = await game.join({ account: 'ben' })
  const seen = vi.fn()
  ben.client.NET.send(RequestId.PLAYER_INFO, { uid: game.player.uid }, seen)
  await ben.wait(1)
  expect(JSON.stringify(seen.mock.calls)).toContain('Islander')
  expect(game.errors).toEqual([])
})

test('the platform’s buttons stay over the game’s own when the window gets another shape', async () => {
  const game = await mini()
  const { service, screen, engine } = game.client
  // Compares middles because the two buttons may differ in size. Rounding evens out fractions: x =
  // 10 and width = 5 give 12.5, thus 13.
  const middleOf = (name: string) => {
    const { x, y, width, height } = engine.worldBox(screen.find(name)!)
    return [x + width / 2, y + height / 2].map(Math.round)
  }
  for (const [open, button, own] of [
    [() => service('userAuthor').CheckAuthor(() => {}, true), 'platformConsentButton', 'BtnSure'],
    [() => service('ui').OpenUI('UserInfoPanel'), 'platformClubButton', 'gameClub'],
  ] as const) {
    engine.screen.resize({ width: 768, height: 1024 })
    open()
    await game.wait(1)
    const before = middleOf(button)
    engine.screen.resize({ width: 390, height: 844 })
    await game.wait(1)
    expect(middleOf(button)).toEqual(middleOf(own))
    // Without this check the test would also pass if the new window shape had moved nothing.
    expect(middleOf(button)).not.toEqual(before)
    service('ui').CloseAllUI()
  }
})

test('a link that starts the game helps the player who shared it', async () => {
  const game = await mini()
  await game.wait(1)
  // Link parameters are text, so the number of the player and the kind of share are sent as
  // strings.
  const query = {
    uid: String(game.player.uid),
    sharetype: String(GameDefine.LumSharePoint.SP_NewFriendShare),
  }
  const ben = await game.join({ account: 'ben', edition: 'mini', query })
  expect([ben.player.inviter, ben.errors]).toEqual([game.player.uid, []])
})

test("the platform's club button lies over its tile, hides under another panel, whose buttons it would cover, and goes with its own", async () => {
  const game = await mini()
  const ui = game.client.service('ui')
  ui.OpenUI('UserInfoPanel')
  await game.wait(1)
  await tapAndWait(game, 'gameClub')
  expect(game.screenTexts()).toContain('There is no game club here')
  const isShown = () => game.sees('platformClubButton')
  const shown = [isShown()]
  // Together with the first look this gives four states: own panel open, covered by the bag,
  // uncovered, and everything closed.
  for (const change of [() => ui.OpenUI('BagPanel'), () => ui.CloseUI('BagPanel'), () => ui.CloseAllUI()]) {
    change()
    await game.wait(0.5)
    shown.push(isShown())
  }
  expect([shown, game.errors]).toEqual([[true, false, true, false], []])
})

test("neither the open id nor the publisher's session reaches the console", async () => {
  const lines: string[] = []
  // The spies must be in place before the game starts, since the login already writes to the
  // console.
  const spies = (['log', 'info', 'warn', 'error'] as const).map(level =>
    vi.spyOn(console, level).mockImplementation((...values) => void lines.push(values.join(' '))),
  )
  // For the local server the account's name is both login code and open id.
  const game = await play({ edition: 'mini', query: { publisher: '' }, account: 'open-sesame' })
  const { QuillonSDK } = game.client.qnwx
  QuillonSDK.login()
  QuillonSDK.loginByWXInfo({ wxOpenId: 'open-sesame' })
  await game.wait(1)
  await order(game)
  for (const spy of spies) spy.mockRestore()
  // Proves that the spies caught the login; otherwise the empty list below would say nothing.
  expect(lines.join()).toContain('QUILLON_SDK_LOGIN_SUCCESS')
  expect(lines.filter(line => /open-sesame|session-\d|author-\d/.test(line))).toEqual([])
})

test('who answers the question for his name with "Later" still gets into the chat; linking an account is not offered', async () => {
  const game = await mini()
  await tapAndWait(game, 'chatStrip', 1)
  await tapAndWait(game, 'later', 1)
  expect(game.isOpen('ChatMainPanel')).toBe(true)
  game.client.service('ui').OpenUI('UserInfoPanel')
  await game.wait(1)
  // The lookahead fails the match if "Link account" stands anywhere before or after "Move to app".
  expect(game.text('UserInfoPanel')).toMatch(/^(?!.*Link account).*Move to app/)
})
