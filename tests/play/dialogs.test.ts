/*
 * Checks when characters speak, which lines they say, and what follows once the player taps them
 * away. The tests bring a game to the moment in question, partly by writing into the island and
 * reloading, partly by calling the map or tutorial directly. Then `read` tells which of the
 * expected texts are on the screen, and `listen` taps the speaker away so that the next line can
 * come.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import * as GameDefine from '@/core/const/GameDefine'
import type { UnLockTile } from '@/features/home/areas/UnLockTile'
import type { GuideData } from '@/features/tutorial/progress/GuideData'
import { fightWith, leaveResult } from './battle/fighting'

const mapOf = ({ client }: Game) => client.service('ui').HomeMap!
const tileOf = (game: Game, area: number) =>
  mapOf(game).AreaList.get(area)!.getComponent('UnLockTile') as UnLockTile
/**
 * Keeps the order of the arguments and drops what isn't shown: an empty list means that none of
 * the texts is there, a full one that all are.
 */
const read = (game: Game, ...texts: string[]) => texts.filter(text => game.screenTexts().includes(text))
/** The player reads what somebody says, and taps. */
const listen = async (game: Game) => {
  // A tap that comes too early doesn't dismiss the speaker, as the test of the adviser shows, so
  // the line gets two seconds first.
  await game.wait(2)
  game.tap('NpcNoticePanel/veil')
  await game.wait(0.1)
}

test('the adviser helps a new player out with coins, once, also when the line breaks', async () => {
  const game = await play({ player: 'new' })
  const offer = 'Short of coins? I’ve some in my piggy bank.'
  const { UserData: user } = game.client.DATA
  const coins = user.Resource.Coin
  // `coins` was read before this push, and the sum after the gift is reckoned from it, not from 0.
  game.push('PUSH_RESOURCE', { coin: 0 })
  game.tap('BtnBuild')
  await game.wait(1)
  game.tap('1700')
  await game.wait(0.5)
  // She is still coming.
  game.tap('NpcNoticePanel/veil')
  await game.wait(0.5)
  expect(read(game, 'Tilly', offer)).toHaveLength(2)
  // The gift must arrive exactly once although its answer is lost: `coins + 500`, neither nothing
  // nor 1000.
  game.server.faults.loseAnswer('GET_NPC_COIN')
  await listen(game)
  await game.wait(15)
  expect([read(game, offer), user.Resource.Coin]).toEqual([[], coins + 500])
  // Her offer shares its id with a line of the opening story, which must not begin again.
  const { screen, service } = game.client
  expect([service('tutorial').getNewGuideSubStep(), screen.find('NewguideCity')]).toEqual([0, undefined])
  game.tap('npcCoinClickNode')
  expect(screen.find('GuideNpcNode')).toBeUndefined()
  await game.reload()
  expect(game.client.DATA.UserData.npcCoin).toBe(500)
})

test('units of the second enemy join the player after he has heard of it', async () => {
  const game = await play({ player: 'new' })
  game.island.wars.set(705, { unlock: 2, won: 0 })
  await game.reload()
  // The length of this one array is taken before and after the fight, so the map has to add the
  // new units to it; a fresh array would leave the difference at 0.
  const { ArmyItems } = mapOf(game)
  const before = ArmyItems.length
  tileOf(game, 705).war.OnClickOpenPVE()
  // Two dialogs in a row have a button of this name, and each needs a second to come up.
  for (const _ of ['what it is for', 'the fight']) {
    await game.wait(1)
    game.tap('Fight')
  }
  await fightWith(game, 10001, 10001, 10001, 10001)
  await leaveResult(game)
  await game.wait(4)
  const lines = ['This land is ours too!', 'Some soldiers would like to stay and help.']
  // One reading before the first tap and one after each tap give three for two lines: the first
  // alone, the second alone, then nothing.
  const heard = [read(game, ...lines)]
  for (const _ of lines) {
    await listen(game)
    heard.push(read(game, ...lines))
  }
  expect(heard).toEqual([[lines[0]], [lines[1]], []])
  await game.wait(1)
  expect(ArmyItems.length - before).toBe(2)
})

test('the tutorial speaks when the enemy comes, when he wins, and when the worker is free', async () => {
  const game = await play({ player: 'new' })
  Object.assign(game.island, { areas: [706, 806], unlocks: 0 })
  await game.reload()
  const { DATA, service } = game.client
  const map = mapOf(game)
  const tutorial = service('tutorial') as GuideData
  // Puts the tutorial at the enemy's step directly, without playing up to it. This has to happen
  // before the tile is asked to show its guide.
  Object.assign(tutorial, { _step: GameDefine.GuideState.Enemy })
  tileOf(game, 805).onShowGuide()
  await game.wait(4)
  const heard = [read(game, 'Baron Rust', 'Halt! This land belongs to me and my rust!')]
  await listen(game)
  DATA.CurBattleData = { Type: 2, CurBattleWin: false } as typeof DATA.CurBattleData
  map.updateUnlockAreaAfterBattle()
  await game.wait(0.5)
  heard.push(read(game, 'Tilly', 'Never mind! Merge stronger soldiers and try again.'))
  await listen(game)
  map.Worker!.StartAnimeFinishCall()
  await game.wait(0.5)
  heard.push(read(game, 'Tilly', 'The worker is ready. Tap a ruin and he’ll mend it.'))
  // Each reading asked for the speaker's name and the line, so a length of 2 means that both were
  // shown.
  expect(heard.map(texts => texts.length)).toEqual([2, 2, 2])
})

test('who closes advice at once gets less of it, who knows the game much less', async () => {
  const game = await play()
  const ui = game.client.service('ui')
  const tutorial = game.client.service('tutorial') as GuideData
  const pauses = [tutorial.NpcSpaceTime]
  for (const seconds of [1, 3]) {
    ui.OpenUI('NpcNoticeTalkPanel')
    await game.wait(seconds)
    game.tap('NpcNoticeTalkPanel/back')
    await game.wait(0.5)
    pauses.push(tutorial.NpcSpaceTime)
  }
  // The pause is 13 at first, 35 once advice was closed after one second, and 55 after another was
  // closed after three.
  expect(pauses).toEqual([13, 35, 55])
})

test('the news wait until they have been read', async () => {
  const game = await play()
  const ui = game.client.service('ui')
  ui.OpenUI('NpcPlayerGuidePanel')
  const seen: boolean[] = []
  // The looks fall at 1, 5 and 9 seconds. The tap at 1 comes too soon and must leave the panel
  // open; the one at 5 closes it.
  for (const seconds of [1, 4, 4]) {
    await game.wait(seconds)
    seen.push(ui.getUIByName('NpcPlayerGuidePanel') !== null)
    if (seen.at(-1)) game.tap('NpcPlayerGuidePanel/veil')
  }
  expect(seen).toEqual([true, true, false])
})
