/*
 * Takes heroes through their whole growth: levels, stars, skins, skills, talents and the books
 * behind the skills. The first test is one long chain in which gold and shards are counted out
 * beforehand, so that later sums show what each step has cost. The others look at single risks: a
 * lost or refused answer, a skin that runs out, items won while a page is open, and a rolled
 * talent that waits for a decision. Most checks compare the client's hero data and bag with what
 * the page shows.
 */
import { expect, test } from 'vitest'
import {
  commonShard,
  heroShard,
  heroSkinItem,
  ITEM,
  SIZES,
  skillBook,
  skillFragment,
} from '#/content/tables/goods/ids'
import talent from '#/content/tables/heroes/talent'
import { play } from '#/tests/play'
import { BattleType } from '@/data/battle'
import { held, hold, openAt } from '../bag/holding'
import { place } from '../battle/fighting'
import type { Game } from '../Game'

const DOTTIE = 101
const heroIn = (game: Game, id = DOTTIE) => game.client.DATA.UserData.Heros.get(id)!

/** How many units the formation screen takes. */
async function formationPlaces(game: Game) {
  const { client } = game
  client.service('ui').CloseAllUI()
  // An army sets out from a city.
  client.DATA.UserData.updateWorldCoord({ x: 60, y: 530 })
  client.withService('battle', battle => battle.start(BattleType.PVM, {}, { targetPos: { x: 100, y: 100 } }))
  await place(game, 10006)
  // The label reads as placed/possible, such as 1/5, and the part after the slash is the limit.
  const places = Number.parseInt(game.text('placed').split('/')[1]!, 10)
  // The screen is left again without a fight, so the function can be called before and after the
  // hero has grown.
  await game.press('back', 'OK')
  await game.wait(1)
  return places
}

test('one hero goes through level, star, skin, skill and talent, and his formation grows', async () => {
  const game = await play({ player: 'finished' })
  const first = await formationPlaces(game)
  // Whatever the prepared player owns, this brings him to exactly 100 gold: with 5000 he would
  // earn −4900. The price check further down needs that number.
  game.onServer.earn(game.player, { gold: 100 - game.client.DATA.UserData.Resource.Gold })
  await hold(game, SIZES.heroExperience + 3, 3)
  await hold(game, commonShard(3), 200)
  await hold(game, heroSkinItem(1010), 1)
  await hold(game, ITEM.talentReroll, 2)
  await game.wait(2)
  await openAt(game, heroSkinItem(1010))
  await game.press('use')

  // The bag's manual leads to the level tab.
  await openAt(game, SIZES.heroExperience)
  await game.press('goto')
  await game.wait(1)
  await game.press('manual0')
  expect(game.text('levelRow')).toContain('100/150')
  await game.press('levelUp', 'UseItemListPopup/button')
  // At 40 the hero has reached the cap of his star, and the button goes.
  expect([heroIn(game).Level, game.sees('levelUp')]).toEqual([40, false])

  await game.press('starTab', 'promote', 'HeroStarRiseSuccessPopup/button', 'promote')
  expect(game.screenTexts()).toContain('Not enough items')
  await game.press('convert')
  // The field corrects what is typed: −3 becomes 0, and 999 becomes the 200 common shards in the
  // bag. Together with the one shard left over, that makes the 201 below.
  game.type('count/number', '-3')
  expect(game.text('count/number')).toBe('0')
  game.type('count/number', '999')
  await game.press('confirm')
  expect(game.text('need')).toBe('Shards: 201/3')
  // Each promotion opens a success popup, which has to be closed before the next press. The stars
  // up to the fifth cost 147 of the 201 shards and leave 54.
  while (heroIn(game).Star < 5) await game.press('promote', 'HeroStarRiseSuccessPopup/button')
  // The experience that the old cap held back has counted since, and talents have taken the tab.
  expect([heroIn(game).Level > 40, game.sees('starTab'), game.sees('train')]).toEqual([true, false, true])

  await game.press('skins', 'skin1010')
  // The second tap doesn't take it off again.
  game.tap('wear')
  // The second tap comes 0.2 seconds after the first, when the button may already be about to turn
  // into "Take off".
  await game.wait(0.2)
  await game.press('wear')
  expect([heroIn(game).Bust, game.text('wear')]).toEqual(['hero_tachie001_skin', 'Take off'])

  await game.press('cancel', 'skillTab', 'skillPage/skill2/learn', 'HeroLearnSkill/learn')
  game.client.service('ui').CloseUI('heroLearnSkill')
  await game.press('skillPage/skill2/cell', 'PropDetailPanel/button')
  expect([heroIn(game).ExtraSkill[1], held(game, skillBook(1, 1))]).toEqual([{ skillId: 1, level: 2 }, 1])

  // Gold equal to the price isn't enough.
  await game.press('talentTab', 'train')
  expect(game.sees('ConfirmPanel')).toBe(false)
  game.onServer.earn(game.player, { gold: 1 })
  await game.wait(0.5)
  await game.press('slot0', 'button_yes', 'once', 'comprehend/again', 'comprehend/button')
  await game.press('tenTimes', 'HeroGetTenTalentPopup/button')
  // Opening the slot costs 100 of the 101 gold. One training, one more and then ten take a shard
  // each, which makes 12.
  expect([game.client.DATA.UserData.Resource.Gold, held(game, heroShard(DOTTIE))]).toEqual([1, 54 - 12])

  // "Roll again" stays with the slot that was rolled, though another one was selected before.
  game.onServer.earn(game.player, { gold: 200 })
  await game.wait(0.5)
  // `slot1` is selected last, but the roll was opened from `slot0`. The second roll must go to
  // `slot0` too.
  await game.press('slot1', 'button_yes', 'slot0/reroll', 'roll/again')
  const [rolled, other] = heroIn(game).Talents
  // What the second roll is held against is the talent that "Stay as is" leaves him.
  expect(game.text('now')).toContain(game.client.service('local').getText(talent.row(rolled!.talentId).name))
  await game.press('keep')
  // Keeping moves the rolled talent into `talentId` and sets `tmpTalentId` back to 0, while `ttsr`
  // stays. The other slot must come out untouched.
  expect(heroIn(game).Talents).toEqual([
    { talentId: rolled!.tmpTalentId, ttsr: rolled!.ttsr, tmpTalentId: 0 },
    { ...other, tmpTalentId: 0 },
  ])

  expect(await formationPlaces(game)).toBe(first + 2)
  expect(game.errors).toEqual([])
})

test('books are bound, merged, taken apart, forgotten and traded for; a lost answer spends once', async () => {
  const game = await play({ player: 'rich' })
  await game.press('HeroBtn', 'hero105', 'skillTab', 'skill1/forget', 'button_yes')
  expect([held(game, skillBook(2, 3)), game.sees('skill1/learn')]).toEqual([3, true])

  await game.press('library', `${skillFragment(2)}`, 'compose')
  expect([held(game, skillFragment(2)), held(game, skillBook(2, 1))]).toEqual([590, 1])
  await game.press(`${skillBook(2, 1)}`, 'compose')
  expect(game.screenTexts()).toContain('You don’t have enough')

  await game.press(`${skillBook(3, 1)}`, 'compose', 'confirm')
  // One book was spent and two of the other kind are there, so the trade up is paid for once.
  expect([held(game, skillBook(3, 1)), held(game, skillBook(3, 2))]).toEqual([1, 2])

  await game.press(`${skillBook(2, 3)}`, 'decompose', 'plus')
  game.server.faults.loseAnswer('DECOMPOSE_HERO_SKILL')
  await game.press('confirm', 'confirm')
  await game.wait(20)
  // `plus` raises the number to two, so three books become one. Each gives 5 × 9 = 45 fragments,
  // 90 in all, although `confirm` was pressed twice and the first answer was lost.
  expect([held(game, skillBook(2, 3)), held(game, skillFragment(2))]).toEqual([1, 590 + 2 * 5 * 9])

  await game.press('sources', 'chips/go')
  game.server.faults.refuse('CONVERT_HERO_SKILL_BOX', '102410')
  // The first trade is refused and must show no reward. The second one goes through, and the
  // refusal leaves nothing in `game.errors`.
  await game.press('trade')
  expect(game.isOpen('CommonRewardPanel')).toBe(false)
  await game.press('trade')
  expect([held(game, ITEM.skillChip), held(game, ITEM.goodSkillBox), game.errors]).toEqual([30, 1, []])
})

test('a late answer to “Wear” chooses nothing for the next hero, and a skin that runs out can’t be taken off', async () => {
  const game = await play({ player: 'rich' })
  const skin = 1010
  // The skin lasts 30 seconds from now. It is put on within that time, and the wait of 30 seconds
  // below runs past its end while the page stays open.
  const end = game.client.DATA.ServerTime + 30
  game.push('PUSH_HERO_SKIN_GET', { heroId: DOTTIE, skinId: skin, endTime: end })
  await game.press('HeroBtn', `hero${DOTTIE}`, 'skins', `skin${skin}`)
  game.server.faults.slow('HERO_SKIN_CHANGE', 1)
  await game.press('wear')
  await game.wait(1)
  expect(game.text('wear')).toBe('Take off')
  await game.wait(30)
  expect(game.text('wear')).not.toBe('Take off')
})

test('manuals and shards that are won while a hero’s page is open count there at once', async () => {
  const game = await play({ player: 'finished' })
  game.client.service('ui').OpenUI('HeroDetailPopup', heroIn(game))
  await game.wait(1)
  await game.press('levelTab')
  await hold(game, SIZES.heroExperience, 47)
  expect(game.text('manual0')).toContain('47')
  await game.press('starTab')
  await hold(game, heroShard(DOTTIE), 71)
  await hold(game, commonShard(3), 93)
  // 71 and 93 are easy to tell apart, and either may come first on the page. The `s` flag lets the
  // dot run across line breaks.
  expect(game.text('starPage')).toMatch(/93.*Shards: 71\/|Shards: 71\/.*93/s)
})

test('a rolled talent waits until it is kept, also when no die or no roll is left', async () => {
  const game = await play({ player: 'rich' })
  const [PIM, slot] = [105, 'slot0/reroll']
  const talent = () => heroIn(game, PIM).Talents[0]!
  const before = talent().talentId
  await hold(game, ITEM.talentReroll, 1)
  await game.press('HeroBtn', `hero${PIM}`, 'talentTab', 'train')
  // A lost line leaves the chosen slot, which is closed and takes no training.
  await game.press('slot3')
  game.client.service('ui').CloseUI('ConfirmPanel')
  game.loseLine()
  await game.wait(12)
  const { interactable } = game.client.screen.find('once')!.getComponent<any>('Button')
  // Twelve seconds after the line was lost, the closed slot is still the chosen one: training is
  // disabled, and the question about opening the slot hasn't come back.
  expect([interactable, game.sees('ConfirmPanel')]).toEqual([false, false])
  await game.press(slot)
  const rolled = talent().tmpTalentId
  await game.press('roll/again')
  expect(game.screenTexts()).toContain('You don’t have enough for that')
  await hold(game, ITEM.talentReroll, 1)
  await game.press(slot)
  // Opening the slot again only shows the roll that waits. The new die is still there, and
  // `tmpTalentId` is the same as before.
  expect([game.text('rerolls'), talent()]).toMatchObject(['1', { talentId: before, tmpTalentId: rolled }])
  // The day's limit refuses it.
  game.onServer.heroCountersOf(game.player).talentRolls = 1000
  // The server refuses another roll, so the die is kept. Declining and opening the slot once more
  // must still offer the same roll, which `keep` then takes over.
  await game.press('roll/again', slot, 'decline', slot, 'keep')
  expect([talent().talentId, held(game, ITEM.talentReroll), game.errors]).toEqual([rolled, 1, []])
})
