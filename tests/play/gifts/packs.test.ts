/*
 * Buys gift packs in the shop's tabs and in the popups, and checks what arrives, what vanishes
 * from the screen and what takes its place. Purchases are measured as a difference in the client's
 * bag, because the prepared player may own some of the item already. Within a test the order
 * matters, since a sold pack makes way for the next one under the same button.
 */
import { expect, test } from 'vitest'
import { heroShard, heroSkinItem, ITEM } from '#/content/tables/goods/ids'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import player_level from '#/content/tables/player/player_level'
import { type Game, play } from '#/tests/play'
import { hold } from '../bag/holding'
import { buy, openShop } from '../offers/buying'

const EVENT_BOX = 860001

/** Buys, closes the reward panel, and returns how many of the item have arrived. */
async function gainOf(game: Game, button: string, itemId: number) {
  const held = () => game.client.DATA.UserData.getItemAmount(itemId)
  const before = held()
  await buy(game, button)
  // The reward panel is closed here so that the next press of the caller meets the shop or popup
  // again.
  game.client.service('ui').CloseUI('CommonRewardPanel')
  await game.wait(1)
  return held() - before
}

const closeShop = (game: Game) => game.press('GiftShopPanel/close')

test('the hero tab sells his pack and then his shards; skin and event packs arrive once', async () => {
  const game = await play({ player: 'rich' })
  await openShop(game, 'HERO_GIFT')
  expect(game.screenTexts()).toEqual(
    expect.arrayContaining(['Marshal Spring', 'Star hero', 'The hero’s own skill']),
  )
  await game.press('heroSkill')
  expect(game.isOpen('DetailDesPanel')).toBe(true)
  game.client.service('ui').CloseUI('DetailDesPanel')
  await game.wait(1)
  expect(await gainOf(game, 'HERO_GIFT/buy', heroShard(104))).toBe(50)
  expect(game.screenTexts()).toEqual(
    expect.arrayContaining(['Shard pack', expect.stringMatching(/^Time left: \d\d:/)]),
  )
  expect(game.screenTexts()).not.toContain('The hero’s own skill')
  // The same button now sells the follow-up pack: the first purchase brought 50 shards, this one
  // brings 20, and then the tab has no shard pack left.
  expect(await gainOf(game, 'HERO_GIFT/buy', heroShard(104))).toBe(20)
  expect(game.screenTexts()).not.toContain('Shard pack')
  await closeShop(game)

  game.client.service('exchange').tryShowByGiftId(20001)
  await game.wait(1)
  expect(await gainOf(game, 'HEROSKIN_GIFT/buy', heroSkinItem(1040))).toBe(1)
  await closeShop(game)

  await openShop(game, 'ACTIVITY_GIFT')
  const packs = () => game.screenTexts().filter(text => text.startsWith('Box ×'))
  expect(packs()).toEqual(['Box ×1', 'Box ×6', 'Box ×15'])
  expect(await gainOf(game, 'pack2/buy', EVENT_BOX)).toBe(6)
  expect(packs()).toEqual(['Box ×1', 'Box ×15'])
  // The button's name goes by position. Once the pack of 6 is sold, the pack of 15 moves up to
  // second place, so `pack2/buy` brings 15 this time.
  expect(await gainOf(game, 'pack2/buy', EVENT_BOX)).toBe(15)
})

test('a special offer leaves a present for the alliance; a daily pack is back the next day', async () => {
  const game = await play({ player: 'rich' })
  await openShop(game, 'PREFERENTIAL_GIFT')
  expect(game.screenTexts()).toEqual(
    expect.arrayContaining(['Workshop crate', '-80%', 'New recruits', '-50%']),
  )
  const presents = () =>
    game.onServer.presentAnswers.Get_Alliance_Chat_Reward_List({ player: game.player } as never).list
  const before = presents().length
  await buy(game, '$0.99')
  await game.press('Claim')
  expect(game.screenTexts()).not.toContain('Workshop crate')
  // Only presents added since `before` are compared, and the match also fixes their number: the
  // purchase leaves exactly one.
  expect(presents().slice(before)).toMatchObject([{ reward: 9100001 }])
  await closeShop(game)

  await openShop(game, 'DAILY_BAG')
  expect(await gainOf(game, '$4.99', ITEM.recruit)).toBe(10)
  expect(game.screenTexts()).not.toContain('Roll call')
  await game.comeBackAfter(1)
  await openShop(game, 'DAILY_BAG')
  expect(game.screenTexts()).toContain('Roll call')
})

test('the popups sell their packs and close', async () => {
  const game = await play({ player: 'rich' })
  await game.press('limitedTimeNode')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Promotion pack', '-75%', '$19.99', '300']))
  expect(await gainOf(game, 'limitedTimePanel/buy', ITEM.recruitElite)).toBe(3)
  expect(game.isOpen('LimitTimePanel')).toBe(false)

  await game.press('herogiftNode')
  await game.wait(6)
  // Both purchases go through the same open popup, which moves on from the 50 shards to the 20 and
  // closes after the second.
  for (const shards of [50, 20])
    expect(await gainOf(game, 'HeroGiftSSRPanel/buy', heroShard(104))).toBe(shards)
  expect(game.isOpen('HeroGiftSSRPanel')).toBe(false)

  await hold(game, LOOK_ITEM.patch(1710501), 0)
  game.client.service('ui').OpenUI('SkinGiftPanel', 17101)
  await game.wait(1)
  expect(await gainOf(game, 'SkinGiftPanel/buy', LOOK_ITEM.patch(1710501))).toBe(30)
  expect(game.isOpen('SkinGiftPanel')).toBe(false)

  game.client.service('ui').OpenUI('SkinGiftPanel', 17101)
  // The empty list takes the offer away while its popup is being opened, so the button is still
  // there to press but has nothing to sell.
  game.push('PUSH_EXCHANGE', { exchange: [] })
  await game.wait(1)
  await game.press('SkinGiftPanel/buy')
  expect(game.screenTexts()).toContain('This offer is not on sale now')
})

test('the time-limited pack opens by itself at a fifth level, after the level’s news, and not when it is gone', async () => {
  const game = await play({ player: 'finished' })
  const { DATA, service } = game.client
  service('ui').OpenUI('LimitTimePanel')
  await game.wait(1)
  expect(game.isOpen('LimitTimePanel')).toBe(false)

  service('global').skipsWelcome = false
  // This is the next multiple of five above the present level, and at least 10. Level 7 gives 5 ×
  // floor(2.4) = 10, level 10 gives 15, and level 2 would give 5, which is raised to 10.
  const level = Math.max(10, 5 * Math.floor(DATA.UserData.Level / 5 + 1))
  // Experience is a running total, and the row of the level before holds the total at which
  // `level` begins. The player gains just the difference to what he has.
  game.onServer.gainExperience(game.player, player_level.row(level - 1).exp - DATA.UserData.Exp!)
  await game.wait(2)
  const open = () => [game.isOpen('LevelUpPopUpPanel'), game.isOpen('LimitTimePanel')]
  // The two popups come one after the other: the offer waits until the level's news has been
  // closed.
  expect([DATA.UserData.Level, ...open()]).toEqual([level, true, false])
  service('ui').CloseUI('LevelUpPopUpPanel')
  await game.wait(2)
  expect(open()).toEqual([false, true])
})
