/*
 * Checks the main screen: its counters, experience, buttons, tips and warnings, and the icons that
 * fly when something is gained. Most tests push a change from the server or emit a client event,
 * wait, and look at which of the given texts are visible. Others drive the flights directly and
 * count the icons under way. The waits are part of what is tested, since bars, panels and icons
 * take their time, while some events must show at once, without a wait.
 */
import { expect, test } from 'vitest'
import rewards from '#/content/tables/goods/reward'
import player_level from '#/content/tables/player/player_level'
import { type Game, play } from '#/tests/play'
import { LANGUAGES } from '@/core/local/languages'
import { MarchType } from '@/core/world'
import { RequestId } from '@/net/ids'
import { enterWorld } from './world/travelling'

/** Which of the texts are on the screen. */
const read = (game: Game, ...texts: string[]) => texts.filter(text => game.screenTexts().includes(text))

test('counters show at once what the player has: coins on the island, energy in the world', async () => {
  const game = await play()
  // A text counts only if it is a whole entry of the screen, and the result follows the order
  // given here. Coins are shortened to 1.23M, while the same amount of gold is written out as
  // 1234567.
  const here = () => read(game, '1.23M', '1234567', '100', '14.6K')
  game.push('PUSH_RESOURCE', { coin: 1_234_567, gold: 1_234_567 })
  await game.wait(0.1)
  expect(here()).toEqual(['1.23M', '1234567', '14.6K'])
  await enterWorld(game)
  expect(here()).toEqual(['1234567', '100', '14.6K'])
})

test('experience fills the level step by step, and waits for its icons', async () => {
  const game = await play({ player: 'new' })
  const { EVENT, engine, screen } = game.client
  const share = () => screen.find('ProgressExp')!.getComponentsInChildren(engine.ProgressBar)[0]!.progress
  // The bar is held before the experience arrives, so it must still stand at 0.3 a second after
  // the push.
  EVENT.emit('Exp_Lock')
  game.push('PUSH_EXP', { level: 1, exp: 100 })
  await game.wait(1)
  expect(share()).toBe(0.3)
  EVENT.emit('Exp_UnLock')
  // 36 steps, ten a second
  await game.wait(3.3)
  // After 3.3 seconds 33 of the 36 steps are done. Even steps from 0.3 to 1 would put the bar at
  // about 0.94.
  expect(share()).toBeGreaterThan(0.9)
  expect(share()).toBeLessThan(1)
  // Makes 3.9 seconds in all, more than the 3.6 that the 36 steps take.
  await game.wait(0.6)
  expect(share()).toBe(1)
})

test('the experience tip tells the whole experience, and at which the next level comes', async () => {
  const game = await play({ player: 'new' })
  game.push('PUSH_EXP', { level: 1, exp: 50 })
  await game.wait(1)
  game.tap('ProgressExp')
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('Experience: 50. Next level at 100!')
})

test('a new level is celebrated, and its panel stays for a moment', async () => {
  const game = await play({ player: 'new' })
  // Jumps from level 1 to 3 in one push, and the panel has to name both levels gained.
  game.push('PUSH_EXP', { level: 3, exp: 500 })
  await game.wait(1)
  expect(read(game, 'Level up!', 'Lv.2', 'Lv.3', 'Chapters', 'Chat')).toHaveLength(5)
  // This tap comes too early and must change nothing; the same tap a second later closes the
  // panel.
  game.tap('levelUpPopup/close')
  await game.wait(1)
  expect(read(game, 'Level up!')).toHaveLength(1)
  game.tap('levelUpPopup/close')
  await game.wait(0.5)
  expect(read(game, 'Level up!')).toEqual([])
})

/**
 * The order matters, because read() returns its finds in this order and the last expectation
 * compares them with the list itself.
 */
const BUTTONS = ['Build', 'Bag', 'Heroes', 'Alliance', 'Mail', 'World', 'Starter', 'Events', 'Quests', 'Shop']

test('buttons come with the player’s level', async () => {
  const game = await play({ player: 'new' })
  const seen = [read(game, ...BUTTONS)]
  for (const [level, exp] of [
    [4, 900],
    [6, 2600],
  ] as const) {
    game.push('PUSH_EXP', { level, exp })
    // Long enough for the panel to accept a tap, so that one closes it and the buttons can be
    // read.
    await game.wait(2.5)
    game.tap('levelUpPopup/close')
    await game.wait(0.5)
    seen.push(read(game, ...BUTTONS))
  }
  expect(seen).toEqual([['Build'], ['Build', 'Bag', 'Heroes', 'Events'], BUTTONS])
})

test.each(LANGUAGES)('no word of the main screen is cut off in %s', async language => {
  const game = await play({ player: 'rich' })
  game.client.service('local').reSetLanguage(language)
  await game.wait(10)
  const texts = game.screenTexts()
  // The count guards the second half: a screen without texts would have no word cut off either.
  expect([texts.length > 20, texts.filter(text => text.endsWith('…'))]).toEqual([true, []])
})

test('at its start the main screen shows the VIP badge at any level, until the next refresh', async () => {
  const game = await play({ player: 'new' })
  const { DATA, EVENT, service } = game.client
  const shows = () => service('mainUI').findEntry('vipNode')?.activeInHierarchy
  // Nothing has been refreshed yet, so the badge is still visible. From the event on, VIP_LOCK
  // decides, and a change of it shows at once without another event.
  const seen = [shows()]
  EVENT.emit('MainUI_Update')
  seen.push(shows())
  DATA.UserData.setCommonLocalData('VIP_LOCK', 1)
  seen.push(shows())
  DATA.UserData.setCommonLocalData('VIP_LOCK', 0)
  seen.push(shows())
  expect(seen).toEqual([true, false, true, false])
})

test('each step of the tutorial clears the screen, and new experience brings back what it is for', async () => {
  const game = await play({ player: 'new' })
  // The server stores the step, so the reload below begins in the middle of the tutorial.
  game.client.NET.send(RequestId.SaveGuideStep, { text: '2' })
  await game.wait(1)
  await game.reload()
  const { EVENT, service } = game.client
  // A missing quest entry counts as a hidden one.
  const seen = () => [
    read(game, ...BUTTONS, 'Lv.1'),
    service('mainUI').findEntry('MainQuestNode')?.activeInHierarchy ?? false,
  ]
  expect([service('tutorial').GuideStep, seen()]).toEqual([2, [[], false]])
  game.push('PUSH_EXP', { level: 1, exp: 20 })
  await game.wait(0.5)
  // The experience brings back the level and the quest, but none of the buttons.
  expect(seen()).toEqual([['Lv.1'], true])
  EVENT.emit('GuideStepChange')
  expect(seen()).toEqual([[], false])
})

test('the energy tip counts down until it is closed', async () => {
  const isCountdown = (text: string) => text.endsWith('until the next energy')
  const game = await play()
  await enterWorld(game)
  const { DATA } = game.client
  // The count for the next point starts now. With 40 points set and 10 seconds gone, 4m50s are
  // left of five minutes.
  DATA.UserData.getEnergy(1)!.SyncTime = DATA.ServerTime
  DATA.UserData.setEnergy(1, 40)
  await game.wait(10)
  game.tap('IconEnergy')
  await game.wait(0.1)
  expect(read(game, '40', '4m50s until the next energy')).toHaveLength(2)
  await game.wait(20)
  // Twenty seconds later it says 4m30s or 4m31s, depending on where the second falls. Just one
  // countdown may be there.
  expect(game.screenTexts().filter(isCountdown)).toEqual([expect.stringMatching(/^4m3[01]s/)])
  // Anywhere on the map.
  new game.client.engine.Finger({ x: 300, y: 500 }).lift()
  await game.wait(0.1)
  expect(game.screenTexts().filter(isCountdown)).toEqual([])
})

// ── gains that fly ──

const from = { x: 100, y: 300 }

/** Icons under way. */
function flying({ client: { engine } }: Game): number {
  // An icon is counted by its trail, and left out when its node or one above it is inactive.
  const bands = engine.stage.scene!.getComponentsInChildren(engine.MotionTrail)
  return bands.filter(({ node }) => node.activeInHierarchy).length
}

test('a reward flies kind by kind, and tells its end once', async () => {
  const game = await play()
  const log: string[] = []
  const fly = game.client.service('resFly')
  const end = () => log.push('end')
  // Coins stand both inside resource and beside it, and one amount has a fraction, which the label
  // must not show.
  fly.FlyFromPos(from, { resource: { coin: 1000.5, wood: 9 }, coin: 5, exp: 5 }, { rate: 2, done: end })
  await game.wait(0.1)
  expect(flying(game)).toBe(4 + 1)
  await game.wait(0.9)
  expect(read(game, '+1.00K', 'Coins', 'Double')).toHaveLength(3)
  await game.wait(0.6)
  // One icon is still flying, so the end may not have been told yet.
  expect([flying(game), log]).toEqual([1, []])
  await game.wait(1)
  expect([flying(game), log]).toEqual([0, ['end']])
})

test('icons under way take no tap from the button beneath them', async () => {
  const game = await play()
  const { reach, screen, service } = game.client
  const { flyLayer } = service('ui')
  // The flight starts right on the bag button, so the icons lie over the spot that is pressed
  // next.
  service('resFly').FlyFromPos(reach.spotOf(screen.find('bagNode')!).point, { gold: 99 }, { layer: flyLayer })
  await game.wait(0.1)
  expect(flying(game)).toBeGreaterThan(0)
  await game.press('bagNode')
  expect(game.isOpen('BagPanel')).toBe(true)
})

test('a row of the reward table flies as a reward of the server does', async () => {
  const game = await play()
  // Chosen by its contents, not by an id: it gives gold, but neither energy nor experience. If the
  // table had no such row, the line would throw.
  const { id } = rewards.rows.find(({ gold, energy, exp }) => gold > 0 && !energy && !exp)!
  game.client.service('resFly').FlyFromPos(from, game.client.service('table').getTableDataById('reward', id))
  await game.wait(0.1)
  expect(flying(game)).toBeGreaterThan(0)
})

test('whoever waits for a flight always hears of its end', async () => {
  const game = await play()
  const { engine, service } = game.client
  const fly = service('resFly')
  const panel = new engine.Node('panel')
  service('ui').popLayer.addChild(panel)
  const ended: string[] = []
  const end = (name: string) => () => ended.push(name)
  fly.FlyFromPos(from, { wood: 5 }, { done: end('nothing to fly') })
  fly.FlyFromPos(from, null, { done: end('no reward') })
  fly.Fly(new engine.Node(), { coin: 5 }, { done: end('from nowhere') })
  // No wait comes before this: where nothing can fly, the end is told within the call itself.
  expect(ended).toEqual(['nothing to fly', 'no reward', 'from nowhere'])
  fly.FlyFromPos(from, { gold: 99 }, { layer: panel })
  // The first flight takes 20 of the 30 places, so this one gets 10 of its 20 icons, and still has
  // to tell its end.
  fly.FlyFromPos(from, { gold: 99 }, { done: end('partly'), layer: panel })
  await game.wait(0.1)
  // 20 and 20, but no more than 30 at a time.
  expect(flying(game)).toBe(30)
  fly.FlyFromPos(from, { coin: 5 }, { done: end('no room') })
  // The icons vanish with their layer before they arrive. Their flight must end all the same, or
  // whoever waits for it would wait forever.
  panel.destroy()
  await game.wait(0.1)
  // Skips the three ends checked above. The flight without room ended at once, the partial one
  // when its layer went.
  expect([flying(game), ended.slice(3)]).toEqual([0, ['no room', 'partly']])
})

test('a new level fills the energy up, and the counter follows also when the back key closes its panel', async () => {
  const game = (await play()).withBackKey()
  await enterWorld(game)
  const { engine, DATA } = game.client
  const { gainEnergy, gainExperience } = game.onServer
  const reach = async (level: number) => {
    // Gives exactly what is lacking. The row of a level holds the whole experience at which the
    // next one comes, so level 15 needs the exp of row 14.
    gainExperience(game.player, player_level.row(level - 1).exp - DATA.UserData.Exp!)
    await game.wait(0.5)
  }
  // Brings the energy from 100 down to 40, so that the filling up can be seen.
  gainEnergy(game.player, -60)
  await reach(15)
  // While the panel of the new level is open, the counter still shows the old amount.
  expect(read(game, '40', '100')).toEqual(['40'])
  engine.keys.press(engine.BACK_KEY)
  await game.wait(6)
  expect(read(game, '40', '100')).toEqual(['100'])
  gainEnergy(game.player, 50)
  await reach(16)
  // With 50 more than the full 100 the player keeps his 150: a new level doesn't cut the energy
  // down.
  expect(read(game, '150')).toEqual(['150'])
})

test('the build button has an arrow while something can be researched', async () => {
  const game = await play()
  const { replaceService, EVENT, screen } = game.client
  await game.wait(1)
  for (const result of [true, false]) {
    replaceService('science', { GetScienceCanLearnByGroupId: () => ({ result }) as never })
    // The button looks again on this event, and the arrow must have come or gone without a wait.
    EVENT.emit('Items_Update')
    expect(screen.find('BtnBuild/jiantou') !== undefined).toBe(result)
  }
})

test('the heroes’ button tells of a free draw until it has been taken', async () => {
  const game = await play({ player: 'finished' })
  // A day ahead of the server's time, so neither draw is free any more.
  const day = game.client.DATA.ServerTime + 86_400
  const marks = () => game.client.screen.find('HeroBtn/face')!.getComponentsInChildren('Sprite')
  const before = marks().filter(({ node }) => node.activeInHierarchy).length
  game.push('PUSH_HERO_INFO', { hero1FreeEndTime: day, hero2FreeEndTime: day })
  await game.wait(1.1)
  // Compares the number of visible sprites, so the test needn't know which of them is the mark.
  expect(marks().filter(({ node }) => node.activeInHierarchy).length).toBeLessThan(before)
})

test('the warning of an attack begins and ends with it, also if the player has no line then', async () => {
  const game = await play({ player: 'rich' })
  const { worldOf, cityOf, defenceOf } = game.onServer
  const world = worldOf(game.server)
  const target = cityOf(game.player)
  // The land around the player's city is unfolded first; then an owner is sought whose city has a
  // place.
  world.unfold({ x: target.x, y: target.y, width: 9, height: 18 })
  const owner = [...game.server.players.values()].find(one => cityOf(one).place && one !== game.player)!
  // Tells whether the warning is there after a new connection.
  const reconnected = async () => {
    game.client.NET.reConnect()
    await game.wait(2)
    return read(game, 'Under attack!').length > 0
  }
  // The line goes before the march starts, so the player can learn of the attack only by
  // connecting again.
  game.loseLine()
  const march = world.marches.start({
    owner,
    target,
    type: MarchType.ATTACK_PLAYER,
    force: defenceOf(owner),
  })
  expect(await reconnected()).toBe(true)
  // The same the other way round: the march turns back unseen, and the old warning must not
  // outlive the new connection.
  game.loseLine()
  march.goHome()
  expect(await reconnected()).toBe(false)
})
