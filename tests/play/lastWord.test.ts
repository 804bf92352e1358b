/*
 * Checks that the client ends in the right state when the server tells things twice, not at all or
 * in an odd order. The first test replaces player.push after the login and then plays through
 * several panels whose replies change the store; the second lets the server move on while an
 * answer is lost.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { agree, tapMark } from './economy/buildings'
import { openShop } from './offers/buying'

type News = Parameters<Game['push']>

const [HOSPITAL, LABORATORY, AIR] = [2100, 1900, 301]
const [HEALING, UPGRADING] = [1, 2]

/** The pushes with which the local server says what the replies to the deeds below say, too. */
const ECHOES = [
  'GROW_ROAD_INFO',
  'GROW_ROAD_UPDATED_TASK_INFO',
  'ORDER_QUEUE_INFO',
  'ORDER_QUEUES_BATCH_INFO',
  'ARMY_EQUIP_INFO_PUSH',
  'PUSH_SHOP_BUY_LIMIT_TIME',
  'PUSH_CASTLE_NAMEPLATE_CHANGE',
]

/**
 * Swallows the pushes in ECHOES and passes on the others, so the store has to learn these things
 * from the replies.
 */
function leaveOutEchoes({ player }: Game) {
  const { push } = player
  player.push = (...news: News) => ECHOES.includes(news[0]) || push(...news)
}

/** The newest comes first, as it may from a server whose parts push on their own. */
function pushBackwardsAfterReplies({ player }: Game) {
  const { push } = player
  const held: [News[0], string][] = []
  const release = () => {
    for (const [name, data] of held.splice(0).reverse()) push(name, JSON.parse(data))
  }
  player.push = (name, data) => {
    // Only the first push of a batch orders the release, which runs once the server's current step
    // is done, after its reply. Pushes A, B, C arrive as C, B, A.
    if (held.length === 0) queueMicrotask(release)
    // Kept as text, to fix the data as they were at the push; the server may change the same
    // record before the release.
    held.push([name, JSON.stringify(data)])
  }
}

/**
 * Queues with state 0 are idle and don't count.
 */
const runningIn = ({ client }: Game, type: number) =>
  client.DATA.UserData.getOrderQueuesByType(type).filter(({ state }) => state)

test.each([
  ['doesn’t push what it replies', leaveOutEchoes],
  ['pushes after its replies, the newest first', pushBackwardsAfterReplies],
])('the store takes every reply from a server that %s', async (_, speakOddly) => {
  const game = await play({ player: 'rich' })
  const { DATA, service } = game.client
  const { UserData } = DATA
  speakOddly(game)

  await game.press('growRoadNode', 'superNode')
  game.drag('tasks', 0, 300)
  await game.wait(2)
  game.tap('getRewardBtn')
  game.tap('normalNode')
  game.tap('stage1/juniorBtn')
  await game.wait(1)
  service('ui').CloseUI('CommonRewardPanel')
  expect([game.text('claimedCount/value'), game.text('score/value')]).toEqual(['1/10', '150'])

  service('ui').CloseAllUI()
  await tapMark(game, HOSPITAL, 'BtnHospital')
  await game.press('startAll')
  expect(runningIn(game, HEALING)).toHaveLength(2)

  service('ui').CloseAllUI()
  await tapMark(game, LABORATORY, 'BtnScience')
  await game.press('toggle2', 'toggle3', `slot${AIR}_0`)
  await agree(game)
  await game.press(`slot${AIR}_0`, 'ArmyEquipUpgradePopup/upgrade')
  expect(runningIn(game, UPGRADING)).toHaveLength(1)

  service('ui').CloseAllUI()
  await game.wait(1)
  await openShop(game, 'LIMITED_SHOP')
  const goods = UserData.LimitedShopData.ShopIds
  await game.press('freeRefresh')
  expect(UserData.LimitedShopData.ShopIds).not.toEqual(goods)

  service('ui').CloseAllUI()
  await game.wait(1)
  await game.press('AuthorBtn', 'plates', 'nameNode/2')
  game.tap('nameNode/use')
  game.tap('frames')
  await game.wait(1)
  expect(UserData.UsingCastleNameplate).toBe(2)
})

test('the answer to a repeated request doesn’t undo what the login has told since', async () => {
  const game = await play({ player: 'rich' })
  await tapMark(game, HOSPITAL, 'BtnHospital')
  game.server.faults.loseAnswer('ARMY_HEAL_LIST')
  await game.press('startAll')
  const wards = game.onServer.wardsOf(game.player).filter(({ state }) => state)
  // Ends the healing on the server while the client still lacks its answer. The repeated answer
  // must not start it again in the store.
  for (const ward of wards) game.onServer.endAt(game.player, ward, 0)
  await game.wait(15)
  expect([wards.length, runningIn(game, HEALING)]).toEqual([2, []])
})
