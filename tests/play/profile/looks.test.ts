/*
 * Dresses players in castles, march skins, nameplates and frames, and checks the result in the
 * client's data, on the page and on a second player's screen. Looks arrive by three ways: as items
 * that `unpack` uses, as loans from `onServer.giveLook` that run out by server time, and as
 * patches or purchases made on the pages. Faults are set just before the request they are to hit.
 */
import { expect, test } from 'vitest'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import { type Game, play } from '#/tests/play'
import { RequestId } from '@/net/ids'
import { hold } from '../bag/holding'
import { openChat, say } from '../chat/talking'
import { enterWorld, tapTile } from '../world/travelling'
import { pictures, scrollDown, unpack } from './dressing'

const [CAROUSEL, SNOW_GLOBE, MUSIC_BOX] = [1710501, 1710502, 1710503]
const COINS = 109001

/**
 * Without such a buff the value counts as 0, so that tests can compare sums before, during and
 * after a look.
 */
const incomeBuff = ({ client }: Game) => client.DATA.UserData.Buff.getBuffDataById(COINS)?.Value ?? 0

test('a player dresses up, and a second one sees it on the map, on his card and in the chat', async () => {
  const anna = await play({ player: 'rich' })
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  const { UserData } = anna.client.DATA
  await enterWorld(ben)
  // Ben has the city in view before Anna changes anything. He doesn't open it again before the map
  // is checked, so her new name, castle and plate must reach a map already drawn.
  await tapTile(ben, UserData.WorldCoord)
  ben.client.service('ui').CloseAllUI()

  await unpack(anna, LOOK_ITEM.skin(SNOW_GLOBE))
  await unpack(anna, LOOK_ITEM.marchSkin(2))
  await anna.press('AuthorBtn', 'rename')
  anna.type('ChangeNamePanel/input', 'Anna')
  await anna.press('ChangeNamePanel/sure')
  await scrollDown(anna)
  await anna.press(`skinNode/${SNOW_GLOBE}`)
  expect(anna.text('skinNode/detail')).toMatch(/While in use.*Coin income.*\+2%.*While owned.*\+1%/)
  await anna.press('plates', 'nameNode/2')
  // The refusal hits one request. The first press leaves the plate off, and the same press
  // repeated puts it on.
  anna.server.faults.refuse('USE_CASTLE_NAMEPLATE', 'skin_not_owned')
  await anna.press('nameNode/use')
  expect(UserData.UsingCastleNameplate).toBe(0)
  await anna.press('nameNode/use', 'frames')
  expect([anna.text('headFrameNode/detail'), pictures(anna, 'detail/frame')]).toEqual(['No frame In use', ''])
  await anna.press('headFrameNode/1', 'headFrameNode/use')
  expect(anna.text('headFrameNode/actions')).toBe('In use')
  // The march skin was put on first. Castle, plate and frame have their own slots and must not
  // have pushed it out.
  expect(UserData.UsingArmyLineFace).toBe(2)

  expect(ben.screenTexts().join()).toContain('Anna')
  expect(pictures(ben)).toMatch(/castle_snow_globe.*nameplate_brass/)
  ben.client.service('ui').OpenUI('PlayerInfoPanel', UserData.StrUid)
  await ben.wait(1)
  expect(pictures(ben)).toContain('headframe_laurel')
  ben.client.service('ui').CloseAllUI()

  anna.client.service('ui').CloseAllUI()
  await anna.wait(1)
  await openChat(anna, 'worldTab')
  await say(anna, 'Look!')
  await openChat(ben, 'worldTab')
  // Splitting gives one piece more than there are frames, so more than one piece means that at
  // least one message shows the laurel.
  expect(pictures(ben, 'messages').split('headframe_laurel').length).toBeGreaterThan(1)
})

test('a lent skin counts down and ends with its buffs; a late list undoes no use, and selects the skin in use', async () => {
  const game = await play()
  const { DATA } = game.client
  const income = incomeBuff(game)
  game.onServer.giveLook(game.player, 'castle', MUSIC_BOX, DATA.ServerTime + 20)
  // The list of owned castles comes 5 seconds late, after the lent skin has been put on and
  // another one selected. When it arrives it must not take the skin off, and it moves the
  // selection from the snow globe back to the music box.
  game.server.faults.delay('GET_MY_CASTLE_FACE', 5)
  await game.press('AuthorBtn')
  await scrollDown(game)
  await game.press(`skinNode/${MUSIC_BOX}`, 'skinNode/use', `skinNode/${SNOW_GLOBE}`)
  await game.wait(2)
  expect([DATA.UserData.UsingCastleFace, game.text('curName')]).toEqual([MUSIC_BOX, 'Music box castle'])
  // Of the 20 seconds lent, between 10 and 19 must be left here. The buff adds 300 while the skin
  // is worn.
  expect([game.text('leftTime'), incomeBuff(game)]).toEqual([
    expect.stringMatching(/00:00:1\d/),
    income + 300,
  ])

  // These 13 seconds carry the game past the 20 of the loan. The income must return to its exact
  // starting value, with no part of the buff left behind.
  await game.wait(13)
  expect([DATA.UserData.UsingCastleFace, incomeBuff(game)]).toEqual([0, income])
  expect(game.text('skinNode/actions')).toBe('Buy for gold')
  await game.press('plates', 'nameNode/1')
  expect(game.text('nameNode/actions')).toBe('Comes with level 20')
  // Each page remembers its own selection while another one is shown.
  await game.press('castles')
  expect(game.text('curName')).toBe('Music box castle')
  await game.press('plates')
  expect(game.text('nameNode/actions')).toBe('Comes with level 20')
})

test('after a lent skin the city wears the bought one from before; a new frame shows on the card beside it', async () => {
  const game = await play({ player: 'rich' })
  const { DATA } = game.client
  // This one is owned for good, so there is something to fall back on. Without it the end of the
  // loan would leave 0, as in the test above.
  await unpack(game, LOOK_ITEM.skin(SNOW_GLOBE))
  game.onServer.giveLook(game.player, 'castle', MUSIC_BOX, DATA.ServerTime + 20)
  await game.press('AuthorBtn')
  await scrollDown(game)
  await game.press(`skinNode/${MUSIC_BOX}`, 'skinNode/use')
  expect(DATA.UserData.UsingCastleFace).toBe(MUSIC_BOX)
  await game.wait(20)
  expect(DATA.UserData.UsingCastleFace).toBe(SNOW_GLOBE)

  // Some servers tell of a frame in their reply only.
  const { push } = game.player
  // Drops the one push about frames and passes the rest to the original, which was taken out first
  // so that the wrapper doesn't call itself. The card then has to follow the reply.
  game.player.push = (name, data) => name !== 'PUSH_HEADFRAMES_CHANGE' && push(name, data)
  await game.press('frames', 'headFrameNode/1', 'headFrameNode/use')
  expect(pictures(game, 'UserInfoMainPanel/card')).toContain('headframe_laurel')
})

test('the city’s popup: the strip follows a drag, and a skin is bought for three days and put on', async () => {
  const game = await play()
  const { UserData } = game.client.DATA
  const gold = UserData.Resource.Gold
  // Thirty patches are the price of the carousel, so its button in the popup makes the castle at
  // once.
  await hold(game, LOOK_ITEM.patch(CAROUSEL), 30)
  await enterWorld(game)
  await game.press('WorldMap', 'BtnSkin')
  // Each drag starts where the last one ended. The order is My castle, Lighthouse, Carousel, Snow
  // globe, Music box: 40 pixels move on by one, 30 back aren't enough to leave, and 270 from the
  // first reach the fourth.
  for (const [pixels, name] of [
    [-40, 'Lighthouse castle'],
    [30, 'Lighthouse castle'],
    [250, 'My castle'],
    [-270, 'Snow globe castle'],
    [70, 'Carousel castle'],
    [-270, 'Music box castle'],
  ] as const) {
    game.drag('strip', pixels, 0)
    await game.wait(0.5)
    expect(game.text('curName')).toBe(name)
    // What the shop doesn't sell says where it comes from.
    if (name === 'Snow globe castle') expect(game.text('wayBtn')).toBe('To the event')
    if (name !== 'Carousel castle') continue
    await game.press('wayBtn')
    expect(game.text('CastleFacePopup')).toContain('This look is yours for good')
  }
  const row = `CastleFacePopup/${LOOK_ITEM.trial(MUSIC_BOX)}`
  await game.press(`${row}/buyBtn`)
  game.client.service('ui').CloseUI('CommonRewardPanel')
  await game.wait(1)
  await game.press(`${row}/useBtn`)
  // The trial costs 60. Since `gold` was read at the start, this also shows that making the
  // carousel from patches took none.
  expect([UserData.UsingCastleFace, UserData.Resource.Gold]).toEqual([MUSIC_BOX, gold - 60])
  expect(game.isOpen('CastleFacePopup')).toBe(false)
})

test('the city’s popup leads to the monthly card, or says that none is on sale while the day’s gift waits', async () => {
  const game = await play({ player: 'finished' })
  await enterWorld(game)
  // A day later the gift of day 2 waits, and as long as it does, the card isn't offered.
  await game.comeBackAfter(1)
  await enterWorld(game)
  await game.press('WorldMap', 'BtnSkin')
  game.drag('strip', -40, 0)
  await game.wait(0.5)
  await game.press('monthCard')
  expect(game.screenTexts()).toContain('This offer is not on sale now')
  const { NET } = game.client
  // Takes the waiting gift by a bare request, without its panel. The same button then opens the
  // card.
  NET.send(RequestId.GetSignReward, { day: 2 })
  await game.wait(1)
  await game.press('monthCard')
  expect(game.isOpen('MonthlyCardPanel')).toBe(true)
})

test('patches make a castle and its march; one short, the page offers to buy them', async () => {
  const game = await play()
  const patch = LOOK_ITEM.patch(CAROUSEL)
  game.onServer.store(game.player, 'items', patch, 29)
  await game.press('AuthorBtn', `skinNode/${CAROUSEL}`)
  expect(game.text('skinNode/actions')).toBe('29 /30 Buy')
  // Adds to the 29 already there, which makes the 30 needed.
  game.onServer.store(game.player, 'items', patch, 1)
  await game.wait(1)
  // The server has made the castle, but the client isn't told and must find out within the next 15
  // seconds.
  game.server.faults.loseAnswer('PatchSynthesisSkin')
  await game.press('skinNode/get')
  await game.wait(15)
  // This speaks of the castle worn until now, to which the page has returned. The carousel,
  // selected again below, still offers to be used.
  expect(game.text('skinNode/actions')).toBe('In use')
  await game.press(`skinNode/${CAROUSEL}`)
  expect(game.text('skinNode/actions')).toBe('Use now')
  // No `get` is needed here: the march skin came with the castle.
  await game.press('marches', 'armyLineSkinNode/1', 'armyLineSkinNode/use')
  expect(game.client.DATA.UserData.UsingArmyLineFace).toBe(1)
})
