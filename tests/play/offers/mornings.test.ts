/*
 * Plays a new player through several starts and days, and compares the panel that opens by itself,
 * and the offer buttons in sight, with what is due. Both tests start from the same prepared
 * newcomer and ask for the opening panel explicitly. The day's gift has to be claimed before
 * offers can appear, so claiming sits between the checks.
 */
import { expect, test } from 'vitest'
import player_level from '#/content/tables/player/player_level'
import { type Game, play } from '#/tests/play'
import { enterWorld } from '../world/travelling'

const [GIFT, FIRST_PACK, HERO, SHOP, MONTHLY_CARD] = [
  'prefabActivity',
  'UIFrameDialog',
  'HeroGiftSSRPanel',
  'GiftShopPanel',
  'MonthlyCardPanel',
]
const BUTTONS = ['firstChargeNode', 'monthlyCardNode2']
const buttons = (game: Game) => BUTTONS.filter(name => game.sees(name))

/** What opens by itself when the game starts. Play tests are spared it, so it is asked for here. */
async function welcome(game: Game): Promise<string | undefined> {
  const { service } = game.client
  // Both flags are reset on each call, because a test asks for the welcome several times.
  Object.assign(service('global'), { skipsWelcome: false, WelcomeUIShowed: false })
  service('welcomePopups').PopupWelcomeUI()
  await game.wait(1)
  // Gives undefined when nothing has opened.
  return service('ui').popLayer.children[0]?.name
}

const claimGift = (game: Game) => game.press('views/claim', 'prefabRewardPanel/close', 'prefabActivity/close')

/** Far enough for all that opens by itself, and settled in the world. */
async function newcomer(): Promise<Game> {
  const game = await play({ player: 'new' })
  game.onServer.gainExperience(game.player, player_level.row(8).exp)
  await game.wait(2)
  game.client.service('ui').CloseAllUI()
  await enterWorld(game)
  await game.reload()
  return game
}

test('a day begins with its gift; then each offer has its turn', async () => {
  const game = await newcomer()
  const starts: (string | undefined)[][] = []
  // Days since the round before, so the rounds fall on days 0, 1, 3 and 4; the 0 stays on the
  // newcomer's first day.
  for (const days of [0, 1, 2, 1]) {
    if (days > 0) await game.comeBackAfter(days)
    const first = await welcome(game)
    await claimGift(game)
    const later = []
    for (const _ of [2, 3]) {
      await game.reload()
      later.push(await welcome(game))
    }
    starts.push([first, ...later])
  }
  expect(starts).toEqual([
    [GIFT, FIRST_PACK, FIRST_PACK],
    [GIFT, FIRST_PACK, FIRST_PACK],
    [GIFT, HERO, SHOP],
    [GIFT, HERO, MONTHLY_CARD],
  ])
})

test('offers wait for the gift, and come behind the events; no lost line and no midnight takes them away', async () => {
  const game = await newcomer()
  expect(buttons(game)).toEqual([])
  game.loseLine()
  await game.wait(5)
  expect([buttons(game), await welcome(game)]).toEqual([[], GIFT])
  await claimGift(game)
  expect(buttons(game)).toEqual(BUTTONS)
  await game.stayInBackground(24)
  await game.wait(5)
  // A new gift is waiting by now, yet the buttons shown since yesterday's claim stay.
  expect([game.client.DATA.UserData.CheckHaveSevenDayReward(), buttons(game)]).toEqual([true, BUTTONS])
})
