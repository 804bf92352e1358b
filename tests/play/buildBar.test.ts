/*
 * Plays the build bar of the home island in a running client: its cards are tapped, dragged onto
 * the map, scrolled to by a quest's finger and asked for research. Each test starts from bar(),
 * which taps free grass and then the build button. It hands out getters rather than nodes, because
 * the panel can close and open again during a test. Expectations rely on the waits, which let the
 * client act on a tap or a message.
 */
import { expect, test } from 'vitest'
import task from '#/content/tables/quests/task'
import type { ScienceRecord } from '#/protocol/science'
import type { BuildingCardBacks } from '@/features/home/buildingList/BuildingCardBacks'
import type { BuildingListItem } from '@/features/home/buildingList/BuildingListItem'
import type { BuildingListPanel } from '@/features/home/buildingList/BuildingListPanel'
import { island } from './island'

/** Free grass in the lived-in town. */
const GRASS = 12024
/** Research offers this one. */
const HOUSES = '1700'
const HOUSE = 1707
/** The way of the quests for a new building. */
const TO_BUILD = 12
const LABORATORY = 1901

/** A player before the free grass, with the build bar open. */
async function bar(start?: Parameters<typeof island>[0]) {
  const play = await island(start)
  const { game, client, press } = play
  press(GRASS).lift()
  game.tap('BtnBuild')
  await game.wait(1)
  const { UserData: user } = client.DATA
  // Looks the panel up on each call: it is null once the bar has closed, and cards() would then
  // throw.
  const panel = () => client.service('ui').getUIByName('BuildingListPanel')
  const owned = () => user.getBuildingArrayByBuildingId(HOUSE).length
  const cards = () => panel()!.getComponent('BuildingListPanel') as BuildingListPanel
  return { ...play, user, panel, owned, cards }
}

test('a tap on a card offers the building on the island, a second one builds it', async () => {
  const { game, map, user, owned } = await bar()
  const [before, coins] = [owned(), user.Resource.Coin]
  game.tap(HOUSES)
  await game.wait(0.1)
  // The first tap only hangs the house on the map as AddingItem; the number owned must not have
  // changed yet.
  expect([map.AddingItem?.ItemId, owned()]).toEqual([HOUSE, before])
  // A double tap would build what he hasn't seen yet.
  await game.wait(0.5)
  game.tap(HOUSES)
  await game.wait(0.5)
  expect([owned(), user.Resource.Coin < coins]).toEqual([before + 1, true])
})

test('a finger drags a building out of the bar and puts it down', async () => {
  const { game, client, map, pointOf, panel, owned } = await bar()
  const tutorial = client.service('tutorial')
  const before = owned()
  // It is his first since the tutorial, which has led him here.
  tutorial.UIGuideStep = 1
  const { engine } = client
  const finger = engine.press(panel()!.getComponentsInChildren('BuildingListItem')[1]!.node)
  // The moves are relative, ten of 30 making 300 in all, so the pull grows in steps as under a
  // real finger.
  for (let i = 0; i < 10; i++) finger.move(0, 30)
  await game.wait(0.1)
  const item = map.AddingItem!
  // During the drag the panel is invisible but still there; it is gone only after the finger has
  // lifted.
  expect([item.ItemId, panel()!.opacity]).toEqual([HOUSE, 0])
  // Both places go from the map's container to world coordinates, so that their difference is the
  // way the finger has to go from the house to the grass.
  const [from, to] = [item.node.position, pointOf(GRASS)].map(place => map.convertContainerToWorldPos(place))
  finger.move(to!.x - from!.x, to!.y - from!.y)
  await game.wait(0.1)
  finger.lift()
  await game.wait(0.5)
  expect([map.getBuildItemByPosIdx(GRASS)?.ItemId, owned(), panel()]).toEqual([HOUSE, before + 1, null])
  expect(tutorial.UIGuideStep).toBe(0)
})

test('a building on the finger stays there when a research ends or a level comes', async () => {
  const { game, client, map, panel } = await bar()
  const { UserData } = client.DATA
  const finger = client.engine.press(panel()!.getComponentsInChildren('BuildingListItem')[1]!.node)
  for (let i = 0; i < 10; i++) finger.move(0, 30)
  await game.wait(0.1)
  const { scienceId, group } = (game.server.stateOf(game.player).sciences as ScienceRecord[])[0]!
  UserData.UpdateScience({ group, scienceId }, false)
  game.push('PUSH_EXP', { level: UserData.Level + 1, exp: 0 })
  await game.wait(0.5)
  // Read after both events: if either had taken the house off the finger, AddingItem would be gone
  // or x would stay the same after the move.
  const { x } = map.AddingItem!.node
  finger.move(100, 0)
  await game.wait(0.1)
  expect(map.AddingItem!.node.x).not.toBe(x)
  finger.lift()
})

test('whoever closes the bar and wants it again gets it', async () => {
  const { game, client, panel, press } = await bar()
  const { ShowView, CloseView } = client.service('buildingList')
  press(GRASS).lift()
  // Only a twentieth of a second lies between the tap that closes the bar and the calls that want
  // it back, and the second call mustn't disturb the first.
  await game.wait(0.05)
  ShowView()
  ShowView()
  await game.wait(1)
  expect(panel()!.getComponentsInChildren('BuildingListItem').length).toBeGreaterThan(10)
  expect(panel()!.find('bottomNode')!.y).toBe(0)
  CloseView()
  await game.wait(0.5)
  expect(panel()).toBeNull()
  ShowView()
  await game.wait(0.5)
  expect(panel()).not.toBeNull()
})

test('the open bar scrolls to the card that a quest’s finger wants, and doesn’t rise anew', async () => {
  const { game, client, panel, cards } = await bar({ player: 'rich' })
  const { ScrollList } = cards()
  const finger = client.service('taskGuide')
  // Gathers the bar's height over forty samples; a bar seen rising again would add a second value
  // beside 0.
  const heights = new Set<number>()
  // Group 1400 needs the list scrolled to the right; 1700 after it needs the list back at its
  // start.
  for (const [group, isFarRight] of [
    [1400, true],
    [1700, false],
  ]) {
    finger.ResetGuide()
    finger.StartTaskGuide(
      task.rows.find(row => row.guide_group === TO_BUILD && row.condition_id === group)!.id,
    )
    for (let i = 0; i < 20; i++) {
      await game.wait(0.1)
      heights.add(panel()!.find('bottomNode')!.y)
    }
    expect([finger.Target?.name, ScrollList.offset.x > 0]).toEqual([String(group), isFarRight])
  }
  expect([...heights]).toEqual([0])
})

test('cells of an older list never come', async () => {
  const { client, game, cards } = await bar()
  const count = cards().Content.childCount
  // Three updates come without a wait between them. If an earlier filling went on beside the
  // latest, the list would end with more cards than before.
  for (let i = 0; i < 3; i++) client.EVENT.emit('Science_Update')
  await game.wait(1)
  expect(cards().Content.childCount).toBe(count)
})

test.each([
  { open: true, shown: [true, false] },
  { open: false, shown: [false, true] },
])('a card leads to the research screen only while research is on ($open)', async ({ open, shown }) => {
  const { client, game, user, cards } = await bar()
  const card = cards().Content.find(HOUSES)!.getComponent('BuildingListItem') as BuildingListItem
  user.UpdateSwitchs([{ key: 'science', open }])
  // Too low for the card's research, so the button leads to the tree.
  user.Level = 1
  card.backs.OnScienceLevelUpClick()
  await game.wait(1)
  expect([
    Boolean(client.service('ui').getUIByName('SciencePanel')),
    game.screenTexts().includes('Not open yet'),
  ]).toEqual(shown)
})

test('a card offers research only while the laboratory stands', async () => {
  const { game, panel } = await bar()
  const offers = () =>
    panel()!
      .getComponentsInChildren<BuildingCardBacks>('BuildingCardBacks')
      .filter(({ ScienceMark }) => ScienceMark.activeInHierarchy).length
  const laboratory = [...game.island.buildings.values()].find(({ buildingId }) => buildingId === LABORATORY)!
  const before = offers()
  expect(before).toBeGreaterThan(0)
  for (const broken of [1, 0]) {
    // Changes the server's own record and sends that same object, so both sides agree on whether
    // the laboratory is broken.
    game.push('PUSH_BUILDING', Object.assign(laboratory, { broken }))
    await game.wait(0.2)
    expect(offers()).toBe(broken ? 0 : before)
  }
})
