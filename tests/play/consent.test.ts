/*
 * Leads the consent gate through seven endings, forced and unforced, within one game. The
 * platform's button is made by the test, and the set `buttons` keeps the tap handlers of those not
 * yet destroyed, so its size must be 1 while the gate is open and 0 after each ending.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'

test('the consent gate runs an action as the player answers, and takes the platform’s button away', async () => {
  const game = (await play()).withBackKey()
  const { service, DATA } = game.client
  const buttons = new Set<(result: object) => void>()
  const createUserInfoButton = () => {
    let tap: (result: object) => void
    return {
      onTap: (handler: typeof tap) => buttons.add((tap = handler)),
      show() {},
      hide() {},
      destroy: () => buttons.delete(tap),
    }
  }
  Object.assign(game.client.PlatformCommon, { needUserAuthor: () => true, createUserInfoButton })
  vi.spyOn(DATA.UserData.PlayerInfoData, 'authorized', 'get').mockReturnValue(false)
  // The handler is looked up when `end` runs; while the table is built, the set is still empty.
  const answer = (result: object) => () => [...buttons][0]!(result)

  // Unforced, the action runs even when the player declines. Forced, it runs only for an answer
  // with `userInfo`; an empty answer counts as a refusal.
  for (const [isForced, end, runs] of [
    [false, () => game.tap('later'), true],
    [true, () => game.tap('later'), false],
    [false, () => game.client.engine.keys.press('Back'), true],
    [true, () => game.client.engine.keys.press('Back'), false],
    [true, answer({}), false],
    [true, () => service('ui').CloseAllUI(), false],
    [true, answer({ userInfo: { nickName: 'Vera' } }), true],
  ] as const) {
    const action = vi.fn()
    service('userAuthor').CheckAuthor(action, isForced)
    await game.wait(1)
    expect(buttons.size).toBe(1)
    end()
    await game.wait(0.5)
    expect([action.mock.calls.length, buttons.size]).toEqual([Number(runs), 0])
  }
})
