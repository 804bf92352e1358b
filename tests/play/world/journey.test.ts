/*
 * Plays one long visit to the world map: a first place, a hunt, a mine, a neighbour scouted and
 * attacked, and a move of the city. The steps share one game, so an army that was sent must be
 * home before the next step begins. A second player watches the hunt, and the errors of both are
 * checked at the end.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { MarchState, MarchType } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import { enemyCity, enterWorld, search, sendArmy, tapTile } from './travelling'

async function until(game: Game, holds: () => boolean) {
  // Looks once a second and gives up after 120. The check below then fails here, and not at some
  // later step that relied on it.
  for (let waited = 0; waited < 120 && !holds(); waited++) await game.wait(1)
  expect(holds()).toBe(true)
}

test('a day on the world map, from the choice of a province to the way home', async () => {
  const game = await play()
  const { service, DATA } = game.client
  const user = DATA.UserData
  const marches = service('worldMarches')
  const allHome = () => until(game, () => marches.myMarchNum === 0)
  const reports = () => user.MailList(MailType.type_war).length

  await game.press('BtnWorld', 'WorldUIChooseArea/go')
  await game.wait(4)
  // A copy, since the city moves at the end and the steps before that need the place where it
  // began.
  const home = { ...user.WorldCoord }
  expect(game.text('coordinate')).toBe(`X:${home.x} Y:${home.y}`)

  // A monster, while a second player watches.
  const ben = await game.join({ account: 'ben' })
  await enterWorld(ben)
  // Ben looks at the same part of the map, where he should see the hunt set out.
  ben.client.service('worldMap').showTile(home)
  await search(game, 'monsters')
  await game.press('WorldUIEnemy/attack')
  await sendArmy(game)
  // Read while the hunt is the only march, so the first entry must be it.
  const [hunt] = marches.ownMarches
  expect(ben.client.service('worldMarches').march.get(hunt!.marchId)?.marchType).toBe(
    MarchType.ATTACK_MONSTER,
  )
  await ben.press('btn_Home')
  await until(game, () => game.screenTexts().includes('Victory'))
  await allHome()
  expect(user.getLocalData('SearchMonsterLevelWin', null)).toMatchObject({ myLevel: user.Level })

  // A mine, and the recall from its popup.
  await search(game, 'mines')
  await game.press('gather')
  await sendArmy(game)
  const gathering = marches.ownMarches[0]!
  await until(game, () => gathering.marchState === MarchState.GATHERING)
  await tapTile(game, { x: gathering.target_tx, y: gathering.target_ty })
  expect(game.text('WorldResourcePopup')).toMatch(/Gathered: .+\/.+/)
  await game.wait(4)
  expect(game.text('WorldResourcePopup')).toContain('Time left: ')
  await game.press('WorldResourcePopup/recall')
  await allHome()

  // A neighbour is scouted, then attacked.
  service('worldMap').showTile(home)
  await game.wait(2)
  const neighbour = enemyCity(game)
  await tapTile(game, neighbour)
  game.tap('BtnScout')
  await game.wait(3.5)
  expect(game.screenTexts()).toContain('The scouts are back')
  expect(game.text('PrefabNBattleMail')).toContain(`X:${neighbour.x} Y:${neighbour.y}`)
  service('ui').CloseAllUI()
  // Counted after the scouting, so that a report of the scouts can't be taken for the one of the
  // attack.
  const before = reports()
  await tapTile(game, neighbour)
  await game.press('BtnAttack')
  await sendArmy(game)
  await allHome()
  expect(reports()).toBe(before + 1)

  // The city moves.
  const model = service('worldMapModel')
  service('worldMap').showTile(home)
  await game.wait(2)
  // Tries both sides of the city along its row, the nearer tiles first. If none of the four is
  // plain, there is no place to tap and the test fails.
  const free = [2, -2, 4, -4]
    .map(step => ({ x: home.x + step, y: home.y }))
    .find(({ x, y }) => model.checkIsPlainTile(x, y))!
  await tapTile(game, free)
  await game.press('btn1', 'UseItemCommonPanel/button')
  expect(user.WorldCoord).toMatchObject(free)
  expect(game.screenTexts()).toContain('My city')

  game.tap('btn_Home')
  await game.wait(4)
  // Leaving the map and coming back shows that it now opens at the new place.
  await enterWorld(game)
  expect(game.text('coordinate')).toBe(`X:${free.x} Y:${free.y}`)
  expect([...game.errors, ...ben.errors]).toEqual([])
})
