/*
 * Plays the game in one browser page that the tests share: first the title and the way to the
 * island, then a day of play, then the browser's way back. They run in this order, and the last
 * one ends on a blank page, so a test added after it would have to open the game again. What the
 * player owns is read before and after deeds and a fresh start, to show that it was kept.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { comparePicture } from './comparePicture'
import { GamePage, SERVER_LIST } from './GamePage'
import { Islander } from './Islander'

const HIGHER_THAN_THE_BAR = { x: 0, y: 0, width: 320, height: 440 }

let game: GamePage
beforeAll(async () => {
  game = await GamePage.begin()
})
afterAll(() => game?.end())

test('npm start: the printed address shows the title, then the island, without an error', async () => {
  const { page } = game
  await page.addInitScript(() => localStorage.setItem('vorq_loadingBgType', '1'))
  // The login waits until the picture has been taken.
  let isAsked = false
  // The promise below replaces this at once, since its executor runs while it is being made;
  // `letIn` then releases the held request.
  let letIn = () => {}
  const looked = new Promise<void>(resolve => (letIn = resolve))
  await page.route(SERVER_LIST, async route => {
    isAsked = true
    await looked
    await route.continue()
  })
  await game.open()
  // Once the request is held, the game can't get past the title while its picture is taken.
  await game.until(() => isAsked, 'The game never asked for its server')
  await game.wait(0.5)
  await game.draw()
  const title = await page.screenshot({ clip: HIGHER_THAN_THE_BAR })
  letIn()
  await comparePicture('title', title)
  await game.reachHome()
  await game.wait(2)
  await game.draw()
  expect(game.errors).toEqual([])
})

// In the lived-in town.
const [HOUSE, TWIN] = [10026, 14026]
const [TANK, NEXT] = [19031, 18030]
const [GRASS, ROCK, READY] = [12024, 12028, 24012]
/** In the middle of the woods beside it. */
const WOODS = 28035

test('a day on the island, and all is as the player has left it', async () => {
  const me = new Islander(game)
  await me.comesHome()
  const before = await me.owns()

  await me.tap(ROCK)
  await me.tap(READY)
  await me.sees(({ coins }) => coins > before.coins, 'harvested')
  await me.drag(HOUSE, TWIN)
  // A merged thing is one number higher than the one that lay on that place.
  await me.sees(({ things }) => things[TWIN] === before.things[TWIN]! + 1, 'merged two')
  await me.drag(TANK, NEXT)
  await me.sees(({ things }) => things[NEXT] === before.things[NEXT]! + 1, 'merged a row')
  // The rock was tapped first but is looked for only now, after the harvest and the merges. A
  // cleared place has no entry at all, hence `in`.
  await me.sees(({ things }) => !(ROCK in things), 'cleared an obstacle')

  await me.build('1700', GRASS)
  await me.sees(({ things }) => GRASS in things, 'built')
  // One is enough.
  await me.press('BtnCancle')
  await me.tap(WOODS)
  await me.press('Unlock')
  await me.press('Fight')
  // Read anew, because the harvest has changed the coins since `before`.
  const { coins } = await me.owns()
  for (const button of ['pile10008', 'pile10008', 'fight', 'Skip', 'btn_back']) await me.press(button)
  await me.sees(now => now.coins > coins, 'won the first level of an area')

  const left = await me.owns()
  await me.visitFriend()
  await game.open()
  await me.comesHome()
  // The page has been opened afresh in between, so this compares what was kept and not what the
  // old page still remembered.
  expect(await me.owns()).toEqual(left)
  expect(game.errors).toEqual([])
})

test('the way back of a phone’s browser closes a panel, then asks, and only then leads out', async () => {
  const { page } = game
  const me = new Islander(game)
  const back = async () => {
    await page.goBack()
    await game.wait(1)
  }
  const touches = async () => {
    await me.comesHome()
    await me.press('bagNode')
    return page.evaluate(() => history.length)
  }
  const entries = await touches()
  await page.reload()
  // Equal lengths mean that the game added no further entries to the history on its second start.
  expect(await touches(), 'A reload must not make the way out longer').toBe(entries)
  // A page can't tell this from a tab that the browser has dropped and restored.
  await page.goto(`${game.address}package.json`)
  await page.goBack()
  expect(await touches(), 'Nor may a restored tab').toBe(entries)
  await me.press('BagPanel')
  await back()
  expect(await me.finds('BagPanel')).toBe(false)
  await back()
  await me.press('Cancel')
  // After a refusal, the next step back must ask again, or there would be no OK to press.
  await back()
  // The page is gone before the tap is over.
  await Promise.all([page.waitForURL('about:blank'), me.press('OK').catch(() => {})])
})
