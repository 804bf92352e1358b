/*
 * Research is driven here from each place that can lead to it: the tree, a guided chain, the house
 * offer and a merge on the map. Most tests first remove a science, put its research item in the
 * bag, and then check that learning happens once despite refusals or lost answers. The science id
 * is the measure of progress, as it grows by one per level within its group. Client and server
 * each hold a copy of the sciences, so both have to forget one before it can be learned again.
 */
import { expect, test } from 'vitest'
import { researchItem } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import type { Game } from '#/tests/play/Game'
import { BuildingGroup } from '@/core/const/buildings'
import { held, hold } from '../bag/holding'
import { island } from '../island'

const [HOUSES, LAND, SEA, HOUSE_OFFERS] = [310000, 320000, 321000, 300000]

/**
 * Undefined means that the client knows no science of this group, which is how a forgotten one
 * shows in the expectations.
 */
const learned = (game: Game, group: number) => game.client.DATA.UserData.getScienceByGroupId(group)?.ScienceId

async function forget(game: Game, ...groups: number[]) {
  for (const group of groups) game.onServer.sciencesOf(game.player).delete(group)
  // The deletion touches the server only; the reload makes the client take its list from there
  // again.
  await game.reload()
}

test('a research from the tree: refused, then paid once over a lost line, then with gold', async () => {
  const game = await play({ player: 'rich' })
  await forget(game, HOUSES)
  await hold(game, researchItem(HOUSES), 1)
  game.client.service('ui').OpenUI('SciencePanel')
  await game.wait(1)
  await game.press(`${LAND}/ItemBtn`)
  expect(game.isOpen('ScienceLearnPanel')).toBe(false)

  // A refusal leaves the panel open with nothing learned, so the taps that follow need not open it
  // again.
  game.server.faults.refuse('Science_LevelUp', '102410')
  await game.press(`${HOUSES}/ItemBtn`, 'BtnLearn')
  expect([learned(game, HOUSES), game.isOpen('ScienceLearnPanel')]).toEqual([undefined, true])

  game.server.faults.loseAnswer('Science_LevelUp')
  // Two taps go out while the first answer is lost. With a single research item in the bag, the
  // result must be one level gain and an empty stock.
  game.tap('BtnLearn')
  await game.press('BtnLearn')
  await game.wait(20)
  expect([learned(game, HOUSES), held(game, researchItem(HOUSES)), game.isOpen('ScienceLearnPanel')]).toEqual(
    [HOUSES + 6, 0, false],
  )
  // The id offset is one below the level shown: 310000 + 6 reads as Lv.7.
  expect(game.text(String(HOUSES))).toContain('Lv.7')

  const { UserData } = game.client.DATA
  const gold = UserData.Resource.Gold
  // Researching at once costs 10 gold here and moves the id from 310006 to 310007. The checkbox is
  // ticked before the confirmation, which is what silences the question afterwards.
  await game.press(`${HOUSES}/ItemBtn`, 'BtnResearchNow', 'ConfirmPanel/checkbox', 'button_yes')
  expect([learned(game, HOUSES), UserData.Resource.Gold]).toEqual([HOUSES + 7, gold - 10])

  // The box is ticked until the client starts anew: then gold is spent only after a question again.
  const isSilenced = () => game.client.DATA.UserData.isSilenced('ConfirmCostGold')
  expect(isSilenced()).toBe(true)
  await game.reload()
  expect(isSilenced()).toBe(false)
})

test('a chain leads through its prerequisite, and tells its caller once how it ended', async () => {
  const game = await play({ player: 'rich' })
  await forget(game, LAND, SEA)
  for (const group of [LAND, SEA]) await hold(game, researchItem(group), 1)
  // Collects every call of the callback, so a second report for the same chain would show up as an
  // extra entry.
  const heard: boolean[] = []
  const lead = async () => {
    game.client.service('scienceGuide').ShowLearnGuidScience(SEA, isLearned => heard.push(isLearned))
    await game.wait(1)
  }
  await lead()
  expect(game.text('prerequisite')).toContain('Land army merging')
  // Closing the panel ends the first chain with false. The second chain starts anew and ends with
  // true, which gives [false, true].
  await game.press('ScienceLearnPanel/close')
  await lead()
  await game.press('BtnPrecondition', 'BtnLearn')
  // The experience gained flies off from the button first.
  await game.wait(1)
  await game.press('BtnLearn')
  expect([learned(game, LAND), learned(game, SEA), heard]).toEqual([LAND + 6, SEA + 6, [false, true]])
})

test('a chain goes on after a line that was lost on the way, and ends if its last step was learned meanwhile', async () => {
  const game = await play({ player: 'rich' })
  await forget(game, LAND, SEA)
  for (const group of [LAND, SEA]) await hold(game, researchItem(group), 1)
  const heard: boolean[] = []
  game.client.service('scienceGuide').ShowLearnGuidScience(SEA, isLearned => heard.push(isLearned))
  await game.wait(1)
  await game.press('BtnPrecondition')
  // The prerequisite comes first, as the panel was switched to it above. At the start of each pass
  // the panel is open and the caller has heard nothing: after LAND is learned, the chain moves on
  // to SEA by itself.
  for (const group of [LAND, SEA]) {
    expect([learned(game, group), game.isOpen('ScienceLearnPanel'), heard]).toEqual([undefined, true, []])
    game.server.faults.loseAnswer('Science_LevelUp')
    game.tap('BtnLearn')
    await game.wait(15)
    expect(learned(game, group)).toBe(group + 6)
  }
  expect([game.isOpen('ScienceLearnPanel'), heard]).toEqual([false, [true]])
})

test('the research of the next house grows dearer before the player’s eyes when one is built meanwhile', async () => {
  const game = await play({ player: 'rich' })
  const { DATA, service } = game.client
  // Reads the price from the open panel after a second, so a change is seen only if the panel
  // refreshes itself; it isn't opened again in between.
  const price = async () => {
    await game.wait(1)
    return game.text('ScienceLearnPanel/coins')
  }
  service('ui').OpenUI('ScienceLearnPanel', service('science').GetNextScienceDataByGroupId(HOUSE_OFFERS)!.id)
  const before = await price()
  const { id } = DATA.UserData.getBuildBuildingWithScience(BuildingGroup.HOUSE)!
  game.push('PUSH_BUILDING', game.island.build({ id, x: 12, y: 24 }))
  expect(await price()).not.toBe(before)
})

test('a merge beyond the research leads to it, and goes through afterwards', async () => {
  const { game, client, map, drop } = await island()
  const [HOUSE, TWIN] = [10026, 14026]
  // No reload follows here, so the science is removed on the server and in the client's list
  // separately.
  game.onServer.sciencesOf(game.player).delete(HOUSES)
  const { ScienceList } = client.DATA.UserData
  // The group must be in the list at this point: findIndex would otherwise give -1, and splice
  // would cut the last entry.
  ScienceList.splice(
    ScienceList.findIndex(one => one.GroupId === HOUSES),
    1,
  )
  await hold(game, researchItem(HOUSES), 1)
  // The first drop is stopped by the missing research. After learning, the merge completes without
  // a second drop, and the merged building stands at the target.
  await drop(HOUSE, TWIN)
  await game.wait(1)
  await game.press('BtnLearn')
  await game.wait(2)
  expect(map.getBuildItemByPosIdx(TWIN)?.ItemId).toBe(1706)
})
