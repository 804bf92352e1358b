/*
 * Taps the game a fraction of a second apart and checks that quick taps count where a player means
 * them, and that a second tap is ignored where it would hit the next entry. `quickly` makes the
 * taps. The results are read from the screen or from `heard`, the names of requests that
 * `island()` hands out with its game. That list keeps growing, so a test that counts a second
 * stretch has to empty it first.
 */
import { expect, test } from 'vitest'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { GameDefine } from '@/core/const'
import { MailType } from '@/data/mail/MailType'
import type { Node } from '@/engine'
import { hold, openAt } from './bag/holding'
import { island, roofOf } from './island'
import { Pupil } from './tutorial/Pupil'

/** An area that is fought for. */
const GUARDED = 708

/** Taps one after another as fast as a practised player does. */
const quickly =
  (game: Game, seconds: number) => async (spots: readonly (Node | { x: number; y: number })[]) => {
    const { engine, reach } = game.client
    for (const spot of spots) {
      // A node's spot is looked up when its turn comes, so it is hit where it stands by then,
      // while a plain point stays put even if other things move under it. Each tap holds for 0.05
      // s and the rest of `seconds` follows: at 0.12 the next press comes 0.07 s after the lift.
      // `seconds` must not be less than 0.05.
      const finger = new engine.Finger(spot instanceof engine.Node ? reach.spotOf(spot).point : spot)
      await game.wait(0.05)
      finger.lift()
      await game.wait(seconds - 0.05)
    }
  }

test.each([0.12, 0.25])('a quick finger loses no tap, %s seconds apart', async seconds => {
  const { game, map, heard } = await island()
  const tap = quickly(game, seconds)
  // Empties `heard` while counting, so each check sees only the requests since the one before;
  // other names are thrown away too.
  const count = (name: string) => heard.splice(0).filter(one => one === name).length
  const onScreen = (item: Parameters<typeof roofOf>[0]) => map.convertContainerToWorldPos(roofOf(item))

  // The coins of neighbouring houses.
  const houses = map.BuildingItems.filter(({ ItemId }) => Math.floor(ItemId / 100) === 17)
  map.moveTo(houses[4]!.node.position, null, null, false)
  await game.wait(1)
  const near = houses.filter(one => {
    const { x, y } = onScreen(one)
    return one.isReady && x > 100 && x < 540 && y > 300 && y < 820
  })
  await tap(near.map(({ ProductComplete }) => ProductComplete!))
  // The first check is needed because with no house in view 0 taps and 0 requests would agree.
  expect([near.length > 2, count('GET_ORDER')]).toEqual([true, near.length])

  // Unit after unit.
  const barracks = map.BuildingItems.find(({ isArmyBuilding }) => isArmyBuilding)!
  map.moveTo(barracks.node.position, null, null, false)
  await game.wait(1)
  await tap([onScreen(barracks)])
  await tap(Array(4).fill(barracks.ProductingNode))
  expect(count('BUILD_ORDER')).toBe(4)

  // The next pile moves up under the finger.
  map.moveTo(map.AreaList.get(GUARDED)!.position, null, null, false)
  await tap([map.convertContainerToWorldPos(map.AreaList.get(GUARDED)!.position)])
  await game.wait(1)
  await game.press('Fight')
  await game.wait(2)
  const piles = () => game.client.screen.find('BattlePanel/content')!.children.map(({ name }) => name)
  const before = piles()
  const { point } = game.client.reach.spotOf(game.client.screen.find(before[0]!)!)
  // All five taps go to the point where the first pile stood, yet just two piles may go at either
  // speed: a, b, c, d has to end as c, d.
  await tap(Array(5).fill(point))
  expect(piles()).toEqual(before.slice(2))
})

test('who has opened a panel by mistake closes it at once', async () => {
  const { game } = await island()
  game.tap('mailBtn')
  // Looks every 0.05 s for at most 2 s, so that the tap on close follows soon after the panel
  // opens and not after a fixed long wait.
  for (let i = 0; i < 40 && !game.isOpen('MailPanel'); i++) await game.wait(0.05)
  await game.wait(0.2)
  game.tap('MailPanel/close')
  await game.wait(0.5)
  expect(game.isOpen('MailPanel')).toBe(false)
})

test('a reward that has been seen often is closed as soon as it shows', async () => {
  const { game } = await island({ player: 'rich' })
  await game.press('growRoadNode')
  game.tap('Claim all')
  for (let i = 0; i < 40 && !game.sees('prefabRewardPanel/ordinary'); i++) await game.wait(0.05)
  await game.wait(0.12)
  game.tap('prefabRewardPanel/ordinary')
  await game.wait(0.5)
  expect(game.isOpen('CommonRewardPanel')).toBe(false)
})

test('rewards that move up under the finger are claimed one after the other', async () => {
  const { game, heard } = await island()
  const { tasks } = game.onServer.questsOf(game.player).chapter
  for (const task of tasks.values()) task.state = GameDefine.QuestState.CAN_REWARD
  await game.reload()
  await game.press('MainQuestNode/questDesc')
  const rows = game.client.screen.find('ChapterTaskPanel')!.getComponentsInChildren('ChapterTaskItem')
  const spots = rows.map(({ node }) => game.client.reach.spotOf(node.find('claim')!).point)
  // The largest y is the top row. All taps go to this one point, so the other tasks can be claimed
  // only if their rows have moved up to it by the next tap, 0.3 s later.
  const top = spots.sort((one, other) => other.y - one.y)[0]!
  await quickly(game, 0.3)(Array(tasks.size).fill(top))
  expect(heard.filter(name => name === 'CHAPTER_TASK_REWAR')).toHaveLength(tasks.size)
})

test('pages, cards and mails that only lead on hear each of several quick taps', async () => {
  const newcomer = await play({ player: 'new', tutorial: 'story' })
  const pupil = new Pupil(newcomer)
  await pupil.followUntil(() => newcomer.sees('NewGuideDoctorPanel'))
  const { tutorial } = pupil
  const scene = tutorial.getNewGuideSubStep()
  const page = newcomer.client.screen.find('NewGuideDoctorPanel/veil')!
  await quickly(newcomer, 0.25)(Array(2).fill(newcomer.client.reach.spotOf(page).point))
  expect(tutorial.getNewGuideSubStep()).toBe(scene + 2)

  const { game } = await island()
  const spot = (name: string) => game.client.reach.spotOf(game.client.screen.find(name)!).point
  const tap = quickly(game, 0.25)
  game.client.service('ui').OpenUI('TreasurePanel', ITEM.treasureBox, 3)
  await game.wait(2)
  const left = Number(game.text('cardsLeft'))
  await tap(Array(4).fill(spot('Next')))
  expect(game.text('cardsLeft')).toBe(String(left - 2))
  game.client.service('ui').CloseAllUI()

  // At least four mails are needed: one is opened, one tap leads to the next, and the two quick
  // taps pass two more.
  for (const reward of [1, 0, 1, 0])
    game.onServer.sendMail(game.player, MailType.type_system, {
      title: 'News',
      rewardStr: reward ? { resource: { gold: 7 } } : undefined,
    })
  await game.wait(0.5)
  await game.press('mailBtn', 'News', 'pager/next')
  // parseInt stops at the first character that is no digit, so a text like "2/4" gives 2.
  const number = () => Number.parseInt(game.text('pager/page'), 10)
  const before = number()
  await tap(Array(2).fill(spot('pager/next')))
  expect(number()).toBe(before + 2)
})

test.each<[string, string, (game: Game) => Promise<void>]>([
  [
    'ITEM_USE',
    'BagPanel/use',
    async game => {
      await hold(game, SIZES.coins, 1)
      await openAt(game, SIZES.coins)
    },
  ],
  [
    'SPEED_ARMY',
    'ArmySpeedPopup/finish',
    async game => {
      const { DATA, service } = game.client
      for (const size of [0, 1]) await hold(game, SIZES.trainingSpeedup + size, 0)
      DATA.UserData.silence('ConfirmCostGold')
      const barracks = service('ui').HomeMap!.BuildingItems.find(({ isArmyBuilding }) => isArmyBuilding)!
      // Several orders are needed, as the test finishes one and later another; with a single one
      // the last tap would have nothing to act on.
      for (let i = 0; i < 3; i++) {
        barracks.orderUnit(barracks.BuildingData!)
        await game.wait(0.5)
      }
      service('ui').OpenUI('ArmySpeedPopup', barracks.BuildingData!.CurProductIds[0]!)
    },
  ],
  [
    'MAIL_DROP',
    'MailSystemPanel/delete',
    async game => {
      const { ServerTime } = game.client.DATA
      // The index serves as age: "First" gets the server's time, "Second" one less and "Third" two
      // less, so no two mails share a time.
      for (const [age, title] of ['First', 'Second', 'Third'].entries())
        game.onServer.sendMail(game.player, MailType.type_system, { title, sendTime: ServerTime - age })
      await game.wait(0.5)
      await game.press('mailBtn', 'First')
    },
  ],
])(
  '%s: once an entry is done, the second tap on %s leaves the next one alone',
  async (request, button, open) => {
    const { game, heard } = await island({ player: 'rich' })
    await open(game)
    await game.wait(1)
    // Clears the shared array in place, so requests made while opening the panel don't count.
    heard.length = 0
    const { point } = game.client.reach.spotOf(game.client.screen.find(button)!)
    await quickly(game, 0.2)([point, point])
    expect(heard.filter(name => name === request)).toHaveLength(1)
    // The third press comes 0.9 s after the first. Its request shows that the next entry was there
    // all along and that the button works again after the pause.
    await game.wait(0.5)
    await quickly(game, 0.2)([point])
    expect(heard.filter(name => name === request)).toHaveLength(2)
  },
)
