/*
 * Drives the player's profile and the panels it opens: name, gender, picture, province, boosts and
 * alliance. Most checks pair what the panel shows with the gold, so that a change is neither
 * charged twice nor paid for when refused. Faults delay, refuse or lose an answer, and the next
 * attempt must then work from the state the server has reached.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { RequestId } from '@/net/ids'
import { enterWorld, tapTile } from '../world/travelling'

const goldOf = ({ client }: Game) => client.DATA.UserData.Resource.Gold

async function rename(game: Game, name: string) {
  // The panel stays open after a name was turned down, and then there is no need to open it again.
  if (!game.isOpen('ChangeNamePanel')) await game.press('rename')
  game.type('ChangeNamePanel/input', name)
  await game.press('ChangeNamePanel/sure')
}

test('the first name is free however often it is confirmed; the next costs once, also over a lost line', async () => {
  const game = await play()
  const gold = goldOf(game)
  const { engine, screen } = game.client
  // The touch goes to the level sign by its place on the screen, not to the button by name: the
  // profile must open from there too.
  const sign = engine.screenBox(screen.find('AuthorBtn/level')!)
  // Hangs out of the avatar's frame.
  new engine.Finger({ x: sign.x + sign.width / 2, y: sign.y + sign.height / 4 }).lift()
  await game.wait(1)
  await rename(game, '   ')
  expect(game.screenTexts()).toContain('Enter a name')

  // The answer takes 2 seconds, so `Other` is confirmed while the first name is still on its way
  // and must have no effect. The name that counts loses all its spaces: ` Tin  Anna ` becomes
  // `TinAnna`.
  game.server.faults.delay('CHANGE_NICK_NAME', 2)
  await rename(game, ' Tin  Anna ')
  await rename(game, 'Other')
  await game.wait(1)
  expect([game.text('card/name'), goldOf(game)]).toEqual(['TinAnna', gold])

  // A refused name costs nothing, though the free one is used up and the panel now asks for 100.
  await rename(game, 'otto')
  expect(game.screenTexts()).toContain('That name is taken')
  expect([game.text('ChangeNamePanel/cost'), goldOf(game)]).toEqual([expect.stringContaining('100'), gold])

  // The server has changed the name and taken the gold, but the client hears nothing. Confirming
  // the same name again must leave the sum at 100 less, not 200.
  game.server.faults.loseAnswer('CHANGE_NICK_NAME')
  await rename(game, 'Anna')
  await game.wait(15)
  await rename(game, 'Anna')
  expect([game.text('card/name'), goldOf(game)]).toEqual(['Anna', gold - 100])
})

test('gender, picture and province change once the server accepts, and outlast a change of language', async () => {
  const game = await play({ player: 'rich' })
  // Reads through `game.client` at each call, because the change of language further down starts
  // the client anew. Buildings are counted, not kept as a list, so `before` can't change along
  // with the game.
  const shown = () => {
    const { Gender, ICONURL, WorldId, ProviceTimes, Buildings } = game.client.DATA.UserData
    return { Gender, ICONURL, WorldId, ProviceTimes, buildings: Buildings.length, gold: goldOf(game) }
  }
  const before = shown()
  await game.press('AuthorBtn', 'changeGender', 'ChangeGenderPanel/sure')
  // Nothing has been picked yet, so confirming leaves the panel open.
  expect(game.isOpen('ChangeGenderPanel')).toBe(true)
  await game.press('mal', 'ChangeGenderPanel/sure', 'changeGender', 'femal', 'ChangeGenderPanel/sure')
  expect(game.text('card/gender')).toContain('Female')

  // Refuses one attempt. The picture must not change on the client ahead of the server, and the
  // same steps then succeed.
  game.server.faults.refuse('CHANGE_AVATAR', '100080')
  await game.press('avatar', 'heads/2', 'ChooseHeadIconPanel/sure')
  expect(shown().ICONURL).toBe(before.ICONURL)
  await game.press('avatar', 'heads/2', 'ChooseHeadIconPanel/sure', 'changeCity')
  await game.press('WorldUIChooseArea/province', 'Honeydale', 'WorldUIChooseArea/go')
  expect(game.screenTexts()).toContain(
    'Change your province? The first time is free. Your city stays where it is.',
  )
  await game.press('button_yes')
  const changed = {
    // A man's picture leaves a woman a woman.
    Gender: 2,
    ICONURL: 'icon_man01_1',
    WorldId: 3,
    ProviceTimes: 1,
    gold: before.gold - 100,
  }
  // `changed` comes last and overrides. What remains from `before` is the number of buildings,
  // which the move to another province must not touch.
  expect(shown()).toEqual({ ...before, ...changed })

  await game.press('copy', 'friends')
  expect(game.isOpen('FriendsPanel')).toBe(true)
  game.client.service('ui').OpenUI('ChooseLanguagePanel')
  await game.wait(1)
  await game.press('languages/ru', 'ChooseLanguagePanel/sure')
  await game.wait(10)
  await game.press('AuthorBtn')
  expect(game.screenTexts()).toContain('Информация')
  expect(shown()).toEqual({ ...before, ...changed })
})

test('the boosts count a tonic down, and the shield raised there turns an attacker away', async () => {
  const anna = await play({ player: 'rich' })
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  const { NET, DATA } = anna.client
  NET.send(RequestId.ITEM_USE, { itemid: ITEM.powerTonic, amount: 1 })
  await anna.press('AuthorBtn', 'card/buffs')
  expect(anna.text('CityBuffPanel')).toMatch(
    /Closed.*Economy.*Coin income.*\d\.\d%.*Army.*（Time left: \d\d:/,
  )

  await anna.press('shield/open', 'UseItemCommonPanel/button')
  expect(anna.screenTexts()).toContain('Your city is protected')
  await anna.wait(1)
  // The shield lasts 8 hours, and less than ten seconds of them may have gone.
  expect(anna.text('shield')).toMatch(/07:59:5\d/)
  await anna.press('shield/open')
  expect(anna.text('ConfirmPanel')).toContain('Open a new one?')

  await enterWorld(ben)
  await tapTile(ben, DATA.UserData.WorldCoord)
  await ben.press('BtnAttack')
  expect(ben.screenTexts().join()).toMatch(/shield|umbrella/i)
  // The attack has to stop before a battle is set up; a missing value and null both count as none.
  expect(ben.client.DATA.CurBattleData ?? null).toBe(null)
})

test('who has no city may look at the umbrellas, and is refused one before he pays', async () => {
  const game = await play()
  game.client.service('ui').OpenUI('CityBuffPanel')
  const gold = goldOf(game)
  await game.wait(1)
  await game.press('shield/open', 'UseItemCommonPanel/button')
  expect(game.screenTexts()).toContain('You have no city yet. Choose a province on the world map first')
  // The refusal comes before the purchase, so no gold goes into an umbrella that can't be used.
  expect(goldOf(game)).toBe(gold)
})

test('the open profile follows the player’s power, and his alliance when he is expelled', async () => {
  const game = await play({ player: 'rich' })
  await game.press('AuthorBtn')
  const profile = () => game.text('UserInfoMainPanel')
  expect(profile()).toContain('TinToys')
  // The profile stays open during both pushes, so its text must be redrawn in place: 4,320,000
  // shows as 4.32M, and the alliance's name goes.
  game.push('PUSH_STAR', { power: 4_320_000 })
  game.push('PUSH_ALLIANCE_KICKED', {})
  await game.wait(1)
  expect(profile()).toContain('4.32M')
  expect(profile()).not.toContain('TinToys')
})
