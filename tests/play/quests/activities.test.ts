/*
 * Checks the client's activity service in a running game: what exchanges and spins cost, and how
 * the red-point counts follow from the server's data. Each test starts its own game, acts through
 * the service or a message from the server, and waits for the outcome before it compares.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'

test('an exchange spends its tokens up to its limit, and a spin is free before it costs', async () => {
  const game = await play()
  const { service, DATA } = game.client
  const activities = service('activity')
  const exchange = activities.getActivityListShow().find(({ type }) => type === 6)
  const tokens = () => DATA.UserData.getItemAmount(ITEM.exchangeToken)
  game.onServer.store(game.player, 'items', ITEM.exchangeToken, 200)
  await game.wait(0.5)
  const owned = tokens()
  // The 200 tokens stored leave at least 120 after the 80 spent, so it is the limit, not a lack of
  // tokens, that keeps num at 2.
  for (const _ of [1, 2]) activities.requestExchangeActivity(exchange!.id, 4, 2)
  await game.wait(1)
  expect([owned - tokens(), activities.getActivityTargetById(exchange!.id, 4)?.num]).toEqual([80, 2])

  const { wheel } = activities
  const costs = [wheel.getCasinoOneCost()]
  expect(wheel.casinoTrunGetReward(1)).toBe(true)
  await game.wait(1)
  expect([...costs, wheel.getCasinoOneCost(), wheel.getCasinoLeftTime()]).toEqual([0, 20, 49])
})

test('red points follow the kind of activity and the pushed states', async () => {
  const game = await play()
  const activities = game.client.service('activity')
  const activity = (id: number, showUiType: string, states: number[], more = {}) => ({
    id,
    showUiType,
    priority: id,
    begintime: game.client.DATA.ServerTime,
    atarget: states.map((state, i) => ({ id: i + 1, state, showDay: i + 3 })),
    ...more,
  })
  const alist = [
    activity(1, 'ActivityDailyPurchace', [1, 1, 0, 2]),
    activity(2, 'ActivityShareBox', [2, 1]),
    activity(3, 'ActivityRecallExchange', [], { extra: { status: 0 } }),
    // On the first day pages 4 and 5 are closed; page 6 lies beyond the list.
    activity(4, 'ActivityKingTask', [1, 1, 1, 1]),
    activity(5, 'ActivityExchange', [1], { switch_control: 'unknown' }),
  ]
  game.server.answers.set('GET_ACTIVITY_DATA', () => ({ alist }))
  activities.requestActivityData()
  await game.wait(1)
  expect(activities.getActivityListShow().map(({ id }) => id)).toEqual([4, 3, 2, 1])
  // Activity 1 counts its two states of 1. Activity 4 has four of them, less the two closed pages.
  // No activity has the id 6, which gives 0.
  expect([1, 2, 3, 4, 5, 6].map(id => activities.getActivityRedPointNumById(id))).toEqual([2, 0, 1, 2, 0, 0])

  // Here tid counts from zero: 3 means the target with id 4, whose state goes from 2 to 1, so the
  // count rises from 2 to 3.
  game.push('PUSH_ACTIVITY_STATE', { aid: '1', tid: 3, num: 7, state: 1, refreshNum: 1 })
  await game.wait(0.5)
  expect([activities.getActivityRedPointNumById(1), activities.getActivityTargetById(1, 4)?.num]).toEqual([
    3, 7,
  ])
})
