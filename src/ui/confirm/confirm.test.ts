/*
 * Plays confirmation questions on a test canvas: each test opens them through `CONFIRM`, answers
 * by a tap or the back key, and compares the callbacks that ran and the texts left on the screen.
 * The callbacks append to one shared list, `answers`, which is renewed with the canvas before each
 * test. Within a test it keeps growing, so an expected list holds the earlier answers too.
 */
import { beforeEach, expect, test } from 'vitest'
import { Canvas } from '#/tests/canvas'
import { find, screenTexts, tap } from '#/tests/play/program/screen'
import { BACK_KEY, keys, Sprite } from '@/engine'
import { replaceService } from '@/framework/service'
import '../feature'
import { CONFIRM } from './Questions'

let canvas: Canvas
let answers: unknown[]
/**
 * Keeps whatever values the callbacks receive, so a test also sees the mark that is passed to
 * `sure`.
 */
const owner = {
  sure: (...values: unknown[]) => answers.push('sure', ...values),
  cancel: () => answers.push('cancel'),
}

beforeEach(() => {
  answers = []
  canvas = new Canvas()
  replaceService('platform', { isAndroid: () => true, isPad: () => false })
})

/** Opens a question, answers it, and tells what came of it. */
async function ask(question: () => void, by: string) {
  question()
  await canvas.wait(1)
  if (by === BACK_KEY) keys.press(by)
  else tap(`ConfirmPanel/${by}`)
  await canvas.wait(0.1)
  // This is the shared list itself, not just what this one answer added.
  return answers
}

const faceOfYes = () => find('button_yes')?.getComponent(Sprite)?.spriteFrame?.name

// The close button counts as a cancel, while the back key runs neither callback. `sure` receives
// false where the question had no check mark.
test.each([
  ['button_yes', ['sure', false]],
  ['button_no', ['cancel']],
  ['close', ['cancel']],
  [BACK_KEY, []],
])('a question is answered by %s, and gone', async (by, expected) => {
  const question = () =>
    CONFIRM.ask({
      content: 'Sell it?',
      delegate: owner,
      sureCallBack: owner.sure,
      cancelCallBack: owner.cancel,
    })
  expect(await ask(question, by)).toEqual(expected)
  expect(screenTexts()).toEqual([])
})

test('a question may have a check mark and a price, and lead to the next one', async () => {
  const next = () => CONFIRM.ShowView('Really?', '', owner, owner.sure)
  // Opens the next question from inside the callback of the first, which must not count as asking
  // while another one is open.
  const sure = (isMarked: boolean) => {
    answers.push(isMarked)
    next()
  }
  CONFIRM.ask({
    content: 'Buy it?',
    title: 'Shop',
    delegate: owner,
    sureCallBack: sure,
    btnSureString: 'Buy',
    showMark: true,
    gold: 150,
  })
  // Asked while 'Buy it?' is open, so it is discarded: after that one is answered, 'Really?' comes
  // up instead.
  CONFIRM.ShowView('Dropped?', '', owner, owner.sure)
  await canvas.wait(1)
  expect(screenTexts()).toEqual(['Buy it?', '102253', 'Buy', '150', 'Shop'])
  expect(faceOfYes()).toBe('button_yellow_l')
  tap('ConfirmPanel/checkbox')
  // The question is already open, so there is nothing to open here. The tapped check mark arrives
  // as true.
  expect(await ask(() => {}, 'button_yes')).toEqual([true])
  expect(screenTexts()).toEqual(['Really?', '102252', '100127'])
  expect(faceOfYes()).toBe('button_green_l')
})

test('a question is dropped while another one is open, and the back key closes one that has no close button', async () => {
  CONFIRM.ShowForceConfirm('Your city is gone.', '', owner, owner.sure)
  CONFIRM.ShowForceConfirm('Dropped', '', owner, owner.sure)
  await canvas.wait(1)
  expect(screenTexts()).toEqual(['Your city is gone.', '102252', '100127'])
  expect(await ask(() => {}, BACK_KEY)).toEqual([])
  await canvas.wait(1)
  expect(screenTexts()).toEqual([])
})

test('one that must be answered waits for its turn, and stays until it is', async () => {
  CONFIRM.ShowView('Sell it?', '', owner, owner.sure)
  // Unlike a second `ShowView`, this one is queued behind 'Sell it?' and appears once that is
  // answered.
  CONFIRM.insist({ content: 'You are out.', delegate: owner, sureCallBack: owner.sure, forceConfirm: true })
  expect(await ask(() => {}, 'button_yes')).toEqual(['sure', false])
  await canvas.wait(1)
  keys.press(BACK_KEY)
  await canvas.wait(1)
  // Neither the back key nor closing all of the UI gets rid of it: a second later its text is on
  // the screen.
  canvas.ui.CloseAllUI()
  await canvas.wait(1)
  expect(screenTexts()).toContain('You are out.')
  expect(await ask(() => {}, 'button_yes')).toEqual(['sure', false, 'sure', false])
  await canvas.wait(2)
  expect(screenTexts()).toEqual([])
})
