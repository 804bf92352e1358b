/*
 * Merges two ships into the first unit of a new level and follows the offer of a second one.
 * firstOfItsKind does the merge, and each test then disturbs the offer in its own way: by
 * refusals, delays, a lost connection, a restart or another new level. Two values tell how it
 * went: inBag, the units received, and chance, the offer still open. Taking the unit must raise
 * the first to 1 and clear the second.
 */
import { expect, test } from 'vitest'
import { island } from './island'

/** Two equal ships of the lived-in town; no better ones are there. */
const SHIPS = [14016, 10018] as const
const BETTER = 20005

/** The player has merged them, and is shown what came of it. */
async function firstOfItsKind() {
  const play = await island()
  play.game.withBackKey()
  const { answers } = play.game.server
  // The usual answer is kept and called inside the new one, so the merge really happens and only
  // the type of armyId changes.
  const merge = answers.get('ARMY_BATCH_MERGE')!
  // Some servers write ids as texts.
  answers.set('ARMY_BATCH_MERGE', call => ({ ...(merge(call) as object), armyId: String(BETTER) }))
  await play.drop(...SHIPS)
  await play.game.wait(3)
  const { UserData: user } = play.client.DATA
  const inBag = () => user.ArmyBoxs.find(({ ItemId }) => ItemId === BETTER)?.Amount ?? 0
  // The id of the unit on offer, and whether a time is set for it. [0, false] means that nothing
  // is open.
  const chance = () => [
    user.getLocalData('ExtraArmyRewardId', 0),
    user.getLocalData('ExtraArmyRewardTime', 0) > 0,
  ]
  return { ...play, inBag, chance }
}

test('the first unit of a new level brings another one', async () => {
  const { game, heard, inBag, chance } = await firstOfItsKind()
  // The texts are looked for after the 3 seconds above, when the panel stands open; the tests
  // below tap into it.
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['New unit!', '(Lv.5)']))
  expect(heard).toContain('SetMaxItem')
  game.tap('Take one more')
  await game.wait(1)
  expect(game.screenTexts().join()).toContain('In your bag now: level 5')
  await game.wait(1)
  expect([inBag(), chance()]).toEqual([1, [0, false]])
  expect(game.screenTexts()).not.toContain('New unit!')
})

test.each(['a refusal', 'the back key', 'a change of scene'])(
  'after %s the player can come back for it',
  async what => {
    const { game, client, inBag, chance } = await firstOfItsKind()
    if (what === 'a refusal') {
      // Refuses the first request only; the same button works later in this test.
      game.server.faults.refuse('ShareDoubleArmy', '100474')
      game.tap('Take one more')
    } else if (what === 'the back key') client.engine.keys.press(client.engine.BACK_KEY)
    else client.service('ui').CloseAllUI()
    await game.wait(2)
    // Nothing was received, and the offer keeps the id as a number although the answer had it as a
    // text.
    expect([inBag(), chance()]).toEqual([0, [BETTER, true]])
    // The chance lasts 4 hours, of which a few seconds are gone.
    expect(game.text('ExtraArmyReward-ati')).toMatch(/^03:59:5/)
    game.tap('ExtraArmyReward-ati/gift')
    await game.wait(1)
    game.tap('Take one more')
    await game.wait(2)
    expect([inBag(), chance()]).toEqual([1, [0, false]])
  },
)

test('a unit that comes late closes the panel in which the player would take it again', async () => {
  const { game, inBag, chance } = await firstOfItsKind()
  // The button is pressed without a connection, so the unit is still on its way when the gift
  // opens the panel a second time.
  game.online = false
  await game.press('Take one more')
  await game.wait(4)
  await game.press('ExtraArmyReward-ati/gift')
  expect(game.sees('Take one more')).toBe(true)
  game.online = true
  await game.wait(12)
  // One unit, not two: the late one settles the offer and takes the button away.
  expect([inBag(), chance(), game.sees('Take one more')]).toEqual([1, [0, false], false])
})

test('a unit that comes late leaves the player his chance of a newer one', async () => {
  const { game, client, chance } = await firstOfItsKind()
  const newer = 10007
  // Seven seconds are longer than the wait before the newer unit and shorter than the whole test,
  // so the answer for the old unit arrives when the chance already belongs to the newer.
  game.server.faults.delay('ShareDoubleArmy', 7)
  await game.press('Take one more')
  await game.wait(4)
  game.push('PUSH_MAX_ITEM', { shareTips: { buildingTips: '', armyTips: String(newer) } })
  await game.wait(0.1)
  const merged = { data: { res: 'suc', armyId: newer, targetId: '' } } as never
  // Stands for the answer to a second merge, without two more ships to drop.
  client.service('itemMerge').mergeArmyCallback(merged)
  await game.wait(4)
  expect([chance(), game.sees('Take one more')]).toEqual([[newer, true], true])
})

test('a gift that is long in coming keeps nobody waiting, and comes once', async () => {
  const { game, inBag, chance } = await firstOfItsKind()
  // Nine seconds outlast the panel, so that the player can ask again before the first answer is
  // there. Both requests together must bring one unit.
  game.server.faults.slow('ShareDoubleArmy', 9)
  game.tap('Take one more')
  await game.wait(5)
  expect(game.screenTexts()).not.toContain('New unit!')
  await game.press('ExtraArmyReward-ati/gift', 'Take one more')
  expect(game.screenTexts()).not.toContain('New unit!')
  await game.wait(3)
  expect([inBag(), chance()]).toEqual([1, [0, false]])
})

test('who starts the game anew before the answer, and uses the unit, can’t take it again', async () => {
  const { game } = await firstOfItsKind()
  game.server.faults.delay('ShareDoubleArmy', 9)
  await game.press('Take one more')
  await game.reload()
  // Uses up the unit before the repeated request. An empty bag must not be taken as a sign that it
  // never came.
  game.client.service('ui').HomeMap!.PutRewardArmyDown(BETTER)
  await game.wait(5)
  await game.press('ExtraArmyReward-ati/gift', 'Take one more')
  expect(game.screenTexts().join()).not.toContain('In your bag now')
  const inBag = game.client.DATA.UserData.ArmyBoxs.some(({ ItemId }) => ItemId === BETTER)
  expect([inBag, game.sees('ExtraArmyReward-ati/gift')]).toEqual([false, false])
})

test('one new level is announced at a time; another one stays due', async () => {
  const { game, client } = await firstOfItsKind()
  const other = 10007
  game.push('PUSH_MAX_ITEM', { shareTips: { buildingTips: '', armyTips: String(other) } })
  const merged = { data: { res: 'suc', armyId: other, targetId: '' } } as never
  const open = () => client.service('ui').isAsked('UnLockPanelComponent')
  // Comes while the first panel is open. No second one may follow when that closes, but the same
  // callback opens it afterwards, so the level was not marked as announced.
  client.service('itemMerge').mergeArmyCallback(merged)
  await game.wait(1)
  game.tap('Take one more')
  await game.wait(2)
  expect(open()).toBe(false)
  client.service('itemMerge').mergeArmyCallback(merged)
  await game.wait(1)
  expect(open()).toBe(true)
})
