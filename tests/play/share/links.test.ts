/*
 * Sharing is tested from both ends: a player sends a link, and a second player enters or returns
 * by it. The welcome reward is either claimed free by an invited player or bought with gold, and
 * help for a friend is limited per day. Where the client would stop a repeated request, the last
 * test calls the server's answers directly.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { copyLink, follow, tapAndWait, unitsInBag } from './sharing'

async function openWelcome(game: Game) {
  await game.wait(1)
  const { x, y } = game.client.screen.find('WelcomeRewardBuilding')!.parent!
  const map = game.client.service('ui').HomeMap!
  // The building is brought into view first, as the tap needs it on the screen. Its parent's
  // position is the point that the map moves to.
  map.moveTo(game.client.engine.point(x, y), null, null, false)
  await game.wait(0.2)
  await tapAndWait(game, 'WelcomeRewardBuilding')
}

test('a friend follows the invitation, and the welcome reward is free', async () => {
  const game = await play({ player: 'new' })
  await openWelcome(game)
  await tapAndWait(game, 'WelcomeRewardPanel/invite')
  const link = await copyLink(game)
  expect(link).toMatchObject({ edition: 'mini', uid: String(game.player.uid), sharetype: '15003' })
  // Following your own link gives only a message, so the reward has to come from a second player
  // who starts with the link as his query.
  await follow(game, link)
  expect(game.screenTexts()).toContain('That’s your own link')

  await game.join({ account: 'ben', player: 'new', edition: 'mini', query: link })
  await game.wait(1)
  expect(game.client.screen.find('WelcomeRewardPanel/buy')).toBeUndefined()
  await tapAndWait(game, 'WelcomeRewardPanel/claim', 1)
  expect([unitsInBag(game, 30009), unitsInBag(game, 20015)]).toEqual([1, 1])
  expect(game.client.screen.find('WelcomeRewardBuilding')).toBeUndefined()
  expect(game.errors).toEqual([])
})

test('the welcome reward is paid once, also when the answer is lost', async () => {
  const game = await play({ player: 'rich' })
  const gold = () => game.client.DATA.UserData.Resource.Gold
  const [before, planes] = [gold(), unitsInBag(game, 30009)]
  await openWelcome(game)
  // The first purchase is carried out but its answer is lost, and a second tap follows 0.2 s
  // later. In total 300 gold may go and one unit may arrive.
  game.server.faults.loseAnswer('GoldGetWelcomeReward')
  await tapAndWait(game, 'WelcomeRewardPanel/buy', 0.2)
  await tapAndWait(game, 'WelcomeRewardPanel/buy', 15)
  expect([before - gold(), unitsInBag(game, 30009) - planes]).toEqual([300, 1])
  expect(game.client.screen.find('WelcomeRewardPanel')).toBeUndefined()
  expect(game.errors).toEqual([])
})

test("each kind of help counts once a day, and only by the box's own link", async () => {
  const game = await play({ player: 'rich' })
  const ben = await game.join({ account: 'ben', player: 'new' })
  const uid = String(game.player.uid)
  const collector = [...game.island.buildings.values()].find(one => Math.floor(one.buildingId / 100) === 18)!
  // The remaining running time in whole hours, never below 0, so a collector that has already run
  // out counts as 0 and not as a negative number.
  const charge = () => Math.round(Math.max(0, collector.proTime - game.client.DATA.ServerTime) / 3600)
  const before = charge()
  // Ben follows the same link twice. The charge grows by 4 hours in total, and he is listed as a
  // helper once.
  for (const _ of [1, 2]) await follow(ben, { uid, sharetype: '12002' })
  expect(ben.screenTexts()).toContain('No more help is needed here today')
  expect(charge() - before).toBe(4)
  expect(game.client.DATA.UserData.getShareBoxDataById(702)?.PlayerList).toMatchObject([
    { Uid: ben.player.uid },
  ])

  // Builds a call to the server's own handler with Ben as the caller. It returns a function and
  // doesn't run at once, so toThrow can catch the error of the last case.
  const ask =
    (name: 'TENURE' | 'RENDUOLILIANGDA' | 'SpeedDailyTask' | 'ClickSharebox', params: object) => () =>
      game.server.answers.get(name)!({
        player: ben.player,
        server: game.server,
        push() {},
        params: { uid: game.player.uid, ...params },
      } as never)
  const mails = game.onServer.mailsOf(game.player)
  // The quest must still be open, in state 0, for help to move it on.
  const [id, quest] = [...game.onServer.dailyQuestsOf(game.player).quests].find(([, one]) => one.state === 0)!
  const [letters, steps] = [mails.size, quest.num]
  for (const name of ['TENURE', 'RENDUOLILIANGDA', 'SpeedDailyTask'] as const)
    expect([ask(name, { id })(), ask(name, { id })()]).toEqual([
      { state: '100496' },
      { state: 'share_helped_already' },
    ])
  // Each kind of help succeeds at the first call and is turned down at the second. Two of them
  // leave a mail and one moves the quest a step, so six calls give 2 letters and 1 step.
  expect([mails.size - letters, quest.num - steps]).toEqual([2, 1])
  // The box 1101 doesn't accept this share type, although the link with the same type helped
  // above.
  expect(ask('ClickSharebox', { id: 1101, query: { sharetype: '12002' } })).toThrow()
})
