/*
 * Lets two pages of the game write to each other and waits until each message shows on the other
 * side. The first page begins before the test, the second springs from it, and both go through the
 * same arrival: home, into an alliance, then into the chat. Joining has to come before the
 * alliance tab is used. Page errors gather during the test and are checked at its end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Chatting } from './chatting'
import { GamePage } from './GamePage'
import { Islander } from './Islander'

declare const chatting: Chatting

/** Seconds for which the send button rests. */
const PAUSE = 5

let first: GamePage
beforeAll(async () => {
  first = await GamePage.begin()
})
// When the beginning failed, there is no page to end.
afterAll(() => first?.end())

async function arrive(game: GamePage) {
  const { page } = game
  const me = new Islander(game)
  await game.open()
  await me.comesHome()
  await page.addScriptTag({ type: 'module', url: '/tests/browser/chatting.ts' })
  // The calls below use the bare global, which exists only after the module's last statement has
  // run.
  await page.waitForFunction(() => 'chatting' in globalThis)
  await page.evaluate(() => chatting.joinAnchors())
  await game.until(() => page.evaluate(() => chatting.isInAlliance()), 'He never joined')
  await game.wait(1)
  await page.evaluate(() => chatting.closeAll())
  await me.press('chatStrip')
  const reads = (words: string) =>
    game.until(
      async () => (await page.evaluate(() => chatting.texts())).includes(words),
      `He never read "${words}"`,
    )
  return { game, page, reads, press: (target: string) => me.press(target) }
}

test('two pages talk in all three channels, also through an input method', async () => {
  const [ann, ben] = [await arrive(first), await arrive(await first.another())]
  const keys = await ann.page.context().newCDPSession(ann.page)
  const compose = (text: string) =>
    keys.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })

  // The Enter that chooses the characters sends nothing; the next one does.
  await ann.press('composer/input')
  await compose('nihao')
  await keys.send('Input.insertText', { text: '你好' })
  // Browsers give key code 229 to a key that the input method handles itself. If this Enter sent
  // the message, Ben would get 你好 without the exclamation mark, which is composed only afterwards.
  await keys.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', windowsVirtualKeyCode: 229 })
  await compose('!')
  await ann.page.keyboard.press('Enter')
  await ben.reads('你好!')

  // A phone's keyboard still composes the last word when the finger goes to the button.
  await Promise.all([ann.press('allianceTab'), ben.press('allianceTab')])
  // Ann has just sent a message, so her button still rests.
  await ann.game.wait(PAUSE)
  await ann.press('composer/input')
  await ann.page.keyboard.type('Rally at ')
  await compose('noon')
  // It has pushed the page up, and both come down when the field loses the focus.
  await ann.page.evaluate(() => {
    // The button is found at its raised place, and may slip down 280 pixels under the finger while
    // it is being tapped.
    document.body.style.translate = '0 -280px'
    addEventListener('focusout', () => (document.body.style.translate = ''))
  })
  await ann.press('composer/send')
  await ben.reads('Rally at noon')

  await ben.page.evaluate(() => chatting.closeAll())
  await ben.page.evaluate(uid => chatting.writeTo(uid), await ann.page.evaluate(() => chatting.uid()))
  await ben.press('ChatPrivatePanel/composer/input')
  // The line break is typed as Enter, which sends the message.
  await ben.page.keyboard.type('I will come\n')
  await ann.press('privateTab')
  await ann.reads('I will come')
  expect([...ann.game.errors, ...ben.game.errors]).toEqual([])
})
