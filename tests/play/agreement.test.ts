/*
 * Checks that client and server still agree after a lost line, a repeated request or a purchase on
 * another phone. Most tests send requests past the panels with ask, which hands back an object
 * that stays empty until the reply is written into it. They wait long enough for the line to
 * return, then compare the reply and the resources with what the server should have granted.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import type { Reply } from '@/net'
import { MsgIdSettings, RequestId, type RequestName } from '@/net/ids'

const CHANGED = 'changed_meanwhile'
/** Seconds after which a lost line is back, and all that waited has been answered. */
const LATER = 15

/** Sends a request as a button does; the answer comes into `ended`. */
function ask(game: Game, name: RequestName, params: object) {
  // The caller gets this very object back before the reply is there, so an empty one means that no
  // answer has come yet.
  const end: { status?: number; text?: string } = {}
  // The cast lets any request name through the types, and the copy keeps the caller's params apart
  // from the object that is sent.
  game.client.NET.send(RequestId[name] as typeof RequestId.LOGIN, { ...params }, (reply: Reply<any>) =>
    Object.assign(end, reply),
  )
  return end
}

test('what raises its own price is asked for once at a time, whatever the parameters', async () => {
  const game = await play({ player: 'rich' })
  const heard: RequestName[] = []
  // Taken from the settings themselves, so a request that is later marked as in turn is tested
  // without a change here.
  const names = (Object.keys(RequestId) as RequestName[]).filter(name =>
    MsgIdSettings.isInTurn(RequestId[name]),
  )
  for (const name of names) {
    // The handler notes the name and doesn't call for an answer, so the first request is still
    // open when the second, with other parameters, is made.
    game.server.faults.plan(name, () => heard.push(name))
    ask(game, name, { first: true })
    ask(game, name, { second: true })
  }
  await game.wait(1)
  // Without this, an empty list of names would pass the comparison below.
  expect(names.length).toBeGreaterThan(10)
  expect(heard).toEqual(names)
})

test('a price that has risen while the line was lost isn’t paid', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  const scienceId = 1
  game.loseLine()
  const end = ask(game, 'ALLIANCE_DOANTE_SCIENCE', { scienceId, type: 1 })
  // The request was made at the old price; the experience gained while the line is down raises it.
  // The late request must end with status 3 and cost no coins.
  game.onServer.gainExperience(game.player, 10 ** 12)
  const { Coin } = UserData.Resource
  await game.wait(LATER)
  expect([end, UserData.Resource.Coin]).toMatchObject([{ status: 3, text: CHANGED }, Coin])
  await game.wait(1)
  // Read at once, so this shows that a new request isn't turned down on the spot, not that it
  // succeeds.
  expect(ask(game, 'ALLIANCE_DOANTE_SCIENCE', { scienceId, type: 1 })).toEqual({})
})

test.each<[RequestName, object]>([
  ['BuyEnergry', {}],
  ['GoldBuyItem', { shopId: 3, amount: 1 }],
])('what he has bought on another phone meanwhile isn’t bought again: %s', async (name, params) => {
  const game = await play({ player: 'rich' })
  game.onServer.gainEnergy(game.player, -60)
  game.online = false
  const late = ask(game, name, params)
  await game.wait(2)
  const other = await game.join({ player: 'rich' })
  const first = ask(other, name, params)
  await game.wait(1)
  const gold = other.client.DATA.UserData.Resource.Gold
  // The second phone leaves before the first returns, so the two aren't online together when the
  // waiting request goes out.
  other.online = false
  game.online = true
  await game.wait(30)
  // The first phone must end with the gold that the second had after its single purchase.
  expect([first.status, late, game.client.DATA.UserData.Resource.Gold]).toMatchObject([
    0,
    { status: 3, text: CHANGED },
    gold,
  ])
})

test('the login has the last word, whatever a repeated request brings', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  // Another officer writes before the line is back.
  game.server.faults.plan('ALLIANCE_REVISE_NOTICE', (session, _frame, answer) => {
    // The order matters: the save is answered, then the newer notice is written, then the line is
    // cut. A repeated save may bring "Old" once more, but the "New" of the login must stand.
    answer()
    game.onServer.allianceBoardOf(game.onServer.ownAlliance(game.player)).notice = 'New'
    session.close()
  })
  await game.press('allianceBtn', 'btnReward', 'Claim')
  await game.wait(2)
  await game.press('btnShowNoticeEdit', 'edit')
  game.type('notice/input', 'Old')
  await game.press('save')
  await game.wait(LATER)
  expect(UserData.Alliance.Notice).toBe('New')
})
