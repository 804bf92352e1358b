/*
 * Checks that a guide begins at the right step for what the player has and sees: his level, an
 * open bar, a selected factory, locked land. Most tests take a beginner raised to a certain level,
 * start a guide, and then alternate between waiting, comparing the finger's target and tapping
 * where it points. Where no way is open yet, they look for the message that says so.
 */
import { expect, test } from 'vitest'
import player_level from '#/content/tables/player/player_level'
import task from '#/content/tables/quests/task'
import { startOfWay, WAYS } from '#/content/tables/quests/ways'
import { type Game, play } from '#/tests/play'
import { enterWorld } from '../world/travelling'

const [ACADEMY, DEPOT] = [2600, 2700]
const BUILD = 801
const AREA = 2002

/** A beginner who has just reached the level, with coins to build. */
async function beginner(level: number) {
  const game = await play({ player: 'new' })
  game.onServer.earn(game.player, { coin: 100_000 })
  // The experience comes from the row before the level wanted: for level 5 it is that of row 4.
  game.onServer.gainExperience(game.player, player_level.row(level - 1).exp)
  // What the new level brings with it is over.
  await game.reload()
  await game.wait(2)
  return game
}

const handOf = ({ client }: Game) =>
  client.screen.find('TipsGuide/Hand') ?? client.screen.find('TaskGuide/tip')

async function tapHand(game: Game) {
  const { engine, reach } = game.client
  // There must be a hand or a tip on the screen by now, so callers wait before they call this. The
  // touch goes to the middle of the hand, and whatever takes touches there gets it.
  new engine.Finger(reach.spotOf(handOf(game)!).point).lift()
  await game.wait(1)
}

test('the finger leads to the new building’s confirm button, and a tip then to its site', async () => {
  const game = await beginner(5)
  const { service } = game.client
  const finger = service('taskGuide')
  finger.StartSpecialGuide(BUILD, ACADEMY)
  // The card in the build bar is named after the building's group, here "2600". Each tap must
  // bring the guide to the next name, and the last one ends it.
  for (const target of ['BtnBuild', String(ACADEMY), 'BtnSure']) {
    await game.wait(2)
    expect(finger.Target?.name).toBe(target)
    await tapHand(game)
  }
  expect([finger.Guiding, game.screenTexts().join()]).toEqual([
    false,
    expect.stringContaining(service('local').getText('guide_site')),
  ])
  expect(game.errors).toEqual([])
})

test('with the build bar open the finger points at the card; for another button the bar closes', async () => {
  const game = await beginner(7)
  const { service } = game.client
  const finger = service('taskGuide')
  game.tap('BtnBuild')
  await game.wait(1)
  finger.StartSpecialGuide(BUILD, ACADEMY)
  await game.wait(1)
  // With the bar open already, the step to BtnBuild is left out.
  expect(finger.Target?.name).toBe(String(ACADEMY))
  finger.StartSpecialGuide(startOfWay('gather'))
  await game.wait(1)
  expect([finger.Target?.name, service('ui').getUIByName('BuildingListPanel')]).toEqual(['BtnWorld', null])
})

test('how to finish a building site is said after the news of a new level', async () => {
  const game = await beginner(5)
  const { service } = game.client
  const map = service('ui').HomeMap!
  const hint = service('local').getText('guide_site')
  map.BuildNewBuilding(ACADEMY + 1)
  await game.wait(1)
  map.SureBuildBuilding(map.AddingItem!)
  // No time passes between the confirmed site and this panel, so the hint can't slip in before the
  // news.
  service('ui').OpenUI('LevelUpPopUpPanel')
  await game.wait(3)
  expect(game.screenTexts()).not.toContain(hint)
  service('ui').CloseUI('LevelUpPopUpPanel')
  // The hint was only held back, not dropped: it shows within a second of the panel's closing.
  await game.wait(1)
  expect(game.screenTexts()).toContain(hint)
})

test('a ruin in sight takes the hand, also from a quest; beyond the screen it asks for nothing', async () => {
  const game = await beginner(5)
  game.island.unlock(705)
  await game.reload()
  const { service } = game.client
  const [finger, map] = [service('taskGuide'), service('ui').HomeMap!]
  const ruin = map.getBuildingItemByBuildingGroup(1800)!
  const showsHand = async () => {
    // Looks once a second, for up to 6 seconds, because the hand doesn't come at once.
    for (let waited = 0; waited < 6; waited++) {
      await game.wait(1)
      if (game.client.screen.find('TipsGuide/Hand')) return true
    }
    return false
  }
  map.moveTo(ruin.node.position, null, null, false)
  finger.StartTaskGuide(task.rows.find(({ guide_group }) => guide_group === WAYS.claimDaily)!.id)
  await game.wait(1)
  expect(finger.Target?.name).toBe('dailyQuests')
  // GuideTaskData is null once the ruin has the hand: the quest's guide has been given up, not
  // merely covered.
  expect([await showsHand(), finger.GuideTaskData]).toEqual([true, null])
  map.camera!.zoomRatio = map.MAX_SCALE
  // The view moves 1000 below the ruin at the largest scale, which puts the ruin off the screen.
  map.moveTo({ x: ruin.node.x, y: ruin.node.y - 1000 }, null, null, false)
  // Gives the hand from before time to go; otherwise the next look could still find it.
  await game.wait(6)
  expect(await showsHand()).toBe(false)
})

test('whoever asks again beside an area’s open price is shown the button that buys it', async () => {
  const game = await beginner(5)
  const finger = game.client.service('taskGuide')
  // Resource is held from here to the end, so the last check relies on the client changing this
  // object in place. The number in coins stays as it was.
  const { Resource } = game.client.DATA.UserData
  const coins = Resource.Coin
  // The same guide is started twice. The first tap, on the sign, opens the price, and the second
  // start finds it open and goes straight to the button.
  for (const shown of ['sign', 'button']) {
    finger.StartSpecialGuide(AREA)
    await game.wait(2)
    expect(finger.Target?.name).toBe(shown)
    await tapHand(game)
  }
  expect(Resource.Coin).toBeLessThan(coins)
})

test('the way to a ruin on locked land begins at the price of new land', async () => {
  const game = await beginner(3)
  const finger = game.client.service('taskGuide')
  finger.StartSpecialGuide(startOfWay('repairLaboratory'))
  await game.wait(2)
  expect(finger.Target?.name).toBe('sign')
})

test('a way through a button that hasn’t opened yet begins with the level at which it does', async () => {
  // A player of level 4 is below both levels, so one game serves for both ways.
  const game = await beginner(4)
  const ways = { gather: 5, donate: 6 } as const
  for (const [deed, level] of Object.entries(ways)) {
    game.client.service('taskGuide').StartSpecialGuide(startOfWay(deed as keyof typeof ways))
    await game.wait(0.5)
    expect(game.screenTexts()).toContain(`Opens at level ${level}`)
  }
})

test('what isn’t sold or met before a level has no way until then: "Go" says the level', async () => {
  const game = await beginner(4)
  const finger = game.client.service('taskGuide')
  const opensAt = async (go: () => void) => {
    go()
    await game.wait(0.5)
    return [finger.Guiding, game.screenTexts().find(text => text.startsWith('Opens at'))]
  }
  // A condition_num above 8 puts the opening at level 8 or later, well beyond this player's 4. For
  // a condition_num of 9 the message names level 8.
  const rival = task.rows.find(row => row.guide_group === WAYS.beatLevel && row.condition_num > 8)!
  expect(await opensAt(() => finger.StartTaskGuide(rival.id))).toEqual([
    false,
    `Opens at level ${rival.condition_num - 1}`,
  ])
  // Lets the first message fade: opensAt takes the first text that fits, which could still be the
  // old one.
  await game.wait(5)
  expect(await opensAt(() => finger.StartSpecialGuide(BUILD, DEPOT))).toEqual([false, 'Opens at level 7'])
})

test('the search for a mine only marks it, and a tip says how to go on', async () => {
  const game = await play()
  await enterWorld(game)
  game.client.service('taskGuide').StartSpecialGuide(startOfWay('gather'))
  for (const _step of ['search', 'find']) {
    await game.wait(2)
    await tapHand(game)
  }
  expect(game.screenTexts()).toContain(game.client.service('local').getText('guide_mine'))
  // The guide itself doesn't tap the marked mine. This touch on the middle of the map does, and
  // the finger goes on in the popup that it opens.
  game.tap('WorldMap')
  await game.wait(2)
  expect(game.client.service('taskGuide').Target?.name).toBe('gather')
})

test('the hand leads on to the button of a factory that was selected before', async () => {
  const game = await play()
  const units = game.island.units.size
  // The first round leaves the factory selected, and the second must still lead from it to the
  // button. Each round trains one unit, hence the two more at the end.
  for (const _ of [1, 2]) {
    game.client.service('taskGuide').StartSpecialGuide(startOfWay('trainUnit'))
    for (const step of ['factory', 'button']) {
      await game.wait(2)
      // The arrow has landed on the button and left its ring.
      expect(game.sees('TaskGuide/ring')).toBe(step === 'button')
      await tapHand(game)
    }
  }
  expect(game.island.units.size).toBe(units + 2)
})
