import { expect, test } from 'vitest'
import player_level from '#/content/tables/player/player_level'
import task from '#/content/tables/quests/task'
import { startOfWay, WAYS } from '#/content/tables/quests/ways'
import { type Game, play } from '#/tests/play'
import { isOpen } from '../world/travelling'

const ACADEMY = 2600
const BUILD = 801
const AREA = 2002

/** A beginner who has just reached the level, with coins to build. */
async function beginner(level: number) {
  const game = await play({ player: 'new' })
  game.onServer.earn(game.player, { coin: 100_000 })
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
  new engine.Finger(reach.spotOf(handOf(game)!).point).lift()
  await game.wait(1)
}

test('the hand stays with a new building, from its card until the worker has raised it', async () => {
  const game = await beginner(5)
  const { service } = game.client
  const finger = service('taskGuide')
  finger.StartSpecialGuide(BUILD, ACADEMY)
  await game.wait(2)
  await tapHand(game)
  await game.wait(1)
  await tapHand(game)
  // Whoever thinks it over, or closes the bar, is still shown the confirm button.
  await game.wait(12)
  game.tap('BuildingListPanel/close')
  await game.wait(12)
  expect([finger.Target?.name, handOf(game) !== undefined]).toEqual(['BtnSure', true])
  await tapHand(game)

  const site = service('ui').HomeMap!.getBuildingItemByBuildingGroup(ACADEMY)!
  for (const step of [1, 2, 3]) {
    for (let waited = 0; !handOf(game) && waited < 10; waited++) await game.wait(0.5)
    await tapHand(game)
    // There is nothing to tap while the worker comes and builds.
    expect(handOf(game)).toBeUndefined()
    for (let waited = 0; site.BuildingData!.State < step && waited < 20; waited++) await game.wait(0.5)
  }
  await game.wait(2)
  expect([site.BuildingData!.State, finger.Guiding, handOf(game)]).toEqual([3, false, undefined])
  expect(game.errors).toEqual([])
})

test('a ruin in sight asks for the hand, but not while a quest leads the player', async () => {
  const game = await beginner(5)
  game.island.unlock(705)
  await game.reload()
  const { service } = game.client
  const [finger, map] = [service('taskGuide'), service('ui').HomeMap!]
  const ruin = map.getBuildingItemByBuildingGroup(1800)!
  const showsHand = async () => {
    for (let waited = 0; waited < 6; waited++) {
      await game.wait(1)
      if (game.client.screen.find('TipsGuide/Hand')) return true
    }
    return false
  }
  map.moveTo(ruin.node.position, null, null, false)
  expect(await showsHand()).toBe(true)
  finger.StartTaskGuide(task.rows.find(({ guide_group }) => guide_group === WAYS.claimDaily)!.id)
  await game.wait(7)
  expect([finger.Target?.name, game.client.screen.find('TaskGuide/tip') !== undefined]).toEqual([
    'dailyQuests',
    true,
  ])
  finger.ResetGuide()
  map.camera!.zoomRatio = map.MAX_SCALE
  map.moveTo({ x: ruin.node.x, y: ruin.node.y - 1000 }, null, null, false)
  await game.wait(6)
  expect(await showsHand()).toBe(false)
})

test('news doesn’t end the way that the finger shows, and offers wait for its end', async () => {
  const game = await beginner(9)
  const { service } = game.client
  const finger = service('taskGuide')
  service('global').skipsWelcome = false
  service('ui').OpenUI('ChapterTaskPanel')
  await game.wait(1)
  game.push('LIMIT_GIFT_POP', {})
  game.onServer.gainExperience(game.player, player_level.row(9).exp - player_level.row(8).exp)
  await game.wait(2)
  finger.StartSpecialGuide(BUILD, ACADEMY)
  game.client.service('ui').CloseUI('ChapterTaskPanel')
  await game.wait(2)
  expect([isOpen(game, 'LevelUpPopUpPanel'), handOf(game)]).toEqual([true, undefined])
  game.tap('levelUpPopup/close')
  await game.wait(2)
  expect([finger.Target?.name, handOf(game) !== undefined, isOpen(game, 'LimitTimePanel')]).toEqual([
    'BtnBuild',
    true,
    false,
  ])
  finger.ResetGuide()
  await game.wait(2)
  expect(isOpen(game, 'LimitTimePanel')).toBe(true)
})

test('whoever asks again beside an area’s open price is shown the button that buys it', async () => {
  const game = await beginner(5)
  const finger = game.client.service('taskGuide')
  const { Resource } = game.client.DATA.UserData
  const coins = Resource.Coin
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
