/*
 * Plays the contest for the throne and what a king may do afterwards: officials, gifts, buffs, the
 * kingdom's name and its notice. endThronePhase moves the server from peace to war and from war to
 * peace, so how often it has been called decides which buttons a tap on the throne offers. Other
 * tests skip the war and set the king or an official directly on the server's kingdom. The checks
 * read the screen, the client's data and the server's state, and several end by making sure that
 * no errors were recorded.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { FakeActivityId } from '@/core/const/activities'
import { ThroneTitle } from '@/core/const/world'
import { enterWorld, hurry, sendArmy, tapTile } from '../world/travelling'

const THRONE = { x: 256, y: 512 }
const LAND_POWER = 111101
const COINS = 109001

/**
 * Each text must stand on the screen as a whole, in any order; other texts may be there too.
 */
const shows = (game: Game, ...texts: string[]) =>
  expect(game.screenTexts()).toEqual(expect.arrayContaining(texts))
/**
 * A buff that the player does not have counts as 0, so differences can be taken without asking
 * first.
 */
const buffOf = ({ client }: Game, id: number) => client.DATA.UserData.Buff.getBuffDataById(id)?.Value ?? 0

test('the rich player wins the throne, names an official whose buff counts, and gives him a gift', async () => {
  const anna = await play({ player: 'rich' })
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  const { endThronePhase, mailsOf } = anna.onServer
  await enterWorld(anna)
  await tapTile(anna, THRONE)
  await anna.press('BtnManage/crown')
  shows(anna, 'Toyland')
  expect(anna.screenTexts()).not.toContain('Start')
  await anna.press('ThroneManagePopup/close')

  // The first call starts the war, which makes the attack on the throne possible.
  endThronePhase(anna.server)
  await tapTile(anna, anna.client.DATA.UserData.WorldCoord)
  await anna.press('BtnShield', 'UseItemCommonPanel/button')
  anna.client.service('ui').CloseUI('WorldUICity')
  await tapTile(anna, THRONE)
  await anna.press('BtnAttack/missile')
  await sendArmy(anna)
  const { UserData, ServerTime } = anna.client.DATA
  // The shield went up before the army left, and marching on the throne must not cost it.
  expect(UserData.ShieldTime).toBeGreaterThan(ServerTime)
  await hurry(anna)
  await tapTile(anna, THRONE)
  await anna.press('BtnReinforce/shield')
  shows(anna, 'Allied forces', 'Recall')
  await anna.press('WorldSiteDetailPanel/close')

  // The second call ends the war while Anna's army holds the throne, which makes her the king.
  endThronePhase(anna.server)
  anna.client.service('ui').CloseAllUI()
  await tapTile(anna, THRONE)
  await anna.press('BtnRank/podium')
  expect(anna.text('selfRank/name')).toBe(anna.client.DATA.UserData.Name)
  await anna.press('prizes')
  shows(anna, '4-10')
  await anna.press('ThroneRankPopup/close')
  await tapTile(anna, THRONE)
  await anna.press('BtnPastKings/order')
  shows(anna, anna.client.DATA.UserData.Name, '5', '4', '1')
  await anna.press('ThronePastKingsPopup/close')

  // Taken before the appointment, because the test looks at the change: +10% on the screen is 1000
  // in the data, and the dismissal must bring back exactly this value.
  const power = buffOf(ben, LAND_POWER)
  await tapTile(anna, ben.client.DATA.UserData.WorldCoord)
  await anna.press('BtnOfficial', 'title3')
  shows(anna, 'Land army power', '+10%')
  await anna.press('BtnAppoint', 'button_yes')
  expect(anna.isOpen('ThroneOfficialInfoPopup')).toBe(false)
  expect([ben.client.DATA.UserData.ThroneData.Title, buffOf(ben, LAND_POWER)]).toEqual([3, power + 1000])
  await anna.press('title3', 'Dismiss', 'button_yes', 'ThroneOfficialPopup/close')
  expect(buffOf(ben, LAND_POWER)).toBe(power)

  // The city's card may still be open from before. It is tapped only if not, as its button is
  // needed next.
  if (!anna.isOpen('WorldUICity')) await tapTile(anna, ben.client.DATA.UserData.WorldCoord)
  await anna.press('BtnGift')
  // The gift is given, but its answer is lost. After 15 seconds the count must read 4/5, so the
  // repeated request has not used up a second gift.
  anna.server.faults.loseAnswer('THRONE_GIVE_GIFT')
  await anna.press('gift1/BtnGive')
  await anna.wait(15)
  shows(anna, '4/5')
  // Another try on the same day is turned down and leaves the count at 4/5.
  await anna.press('gift1/BtnGive')
  shows(anna, '4/5', 'This player has had that gift today')
  await anna.press('gift1/record')
  shows(anna, ben.client.DATA.UserData.Name)
  const gifts = [...mailsOf(ben.player).values()].filter(({ title }) => title === 'Royal gifts')
  // The lists must be equally long to match, so this also proves that Ben got one mail, not one
  // per request.
  expect(gifts).toMatchObject([{ itemStr: [{ itemId: 850001, amount: 1 }] }])
  expect([...anna.errors, ...ben.errors]).toEqual([])
})

test('the king buys a buff, renames the kingdom and writes a notice that no push overwrites', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  const kingdom = game.onServer.kingdomOf(game.server)
  kingdom.crown(game.player)
  await enterWorld(game)
  await tapTile(game, THRONE)
  await game.press('BtnManage/crown')
  const [gold, income] = [UserData.Resource.Gold, buffOf(game, COINS)]
  // Two taps follow each other at once. The buff must be paid for once, 500 gold, and not twice.
  game.tap('buff1/btnActivation')
  await game.press('buff1/btnActivation')
  expect([UserData.Resource.Gold, buffOf(game, COINS)]).toEqual([gold - 500, income + 1000])
  // Half an hour has just begun to run down, so both 00:30:00 and 00:29:58 are right.
  expect(game.screenTexts().join()).toMatch(/00:(29|30):\d\d/)

  // The first three names are turned down with a tip of their own: empty, with a space in it, and
  // unchanged. The last is accepted, and the text looked for is the new name itself.
  for (const [name, tip] of [
    ['', 'Enter a name'],
    ['Tin land', 'Some of this can’t be used. Try Latin letters and digits'],
    ['Toyland', 'That is its name already'],
    ['Tinland', 'Tinland'],
  ] as const) {
    await game.press('nameEditBtn')
    game.type('ChangeNamePanel/input', name)
    await game.press('ChangeNamePanel/sure')
    shows(game, tip)
    await game.wait(2)
  }

  await game.press('showNotice', 'noticeEditBtn', 'confirmNotice')
  shows(game, 'The notice is empty')
  game.type('noticeEditBox', 'Free cake')
  // The server sends the kingdom's state, with the old notice, while the new one is typed but not
  // confirmed. The typed text has to survive that and be the one that is saved.
  kingdom.tellAll()
  await game.wait(1)
  await game.press('confirmNotice')
  expect(UserData.ThroneData.Desc).toBe('Free cake')

  await game.press('noticeEditBtn')
  game.type('noticeEditBox', 'No cake')
  // War breaks out while the notice is being edited. The server then refuses the change, and the
  // field has to go back to the notice that still holds.
  game.onServer.endThronePhase(game.server)
  await game.press('confirmNotice')
  shows(game, 'Free cake', 'That must wait until the war is over')
  expect(game.screenTexts()).not.toContain('No cake')
  expect(game.errors).toEqual([])
})

test('in war the throne is scouted and a rally is called against it; the minimap only leads there', async () => {
  const game = await play({ player: 'rich' })
  game.onServer.endThronePhase(game.server)
  await enterWorld(game)
  await tapTile(game, THRONE)
  await game.press('BtnScout/binoculars')
  await game.wait(4)
  expect(game.isOpen('NBattleReportMail')).toBe(true)
  game.client.service('ui').CloseAllUI()

  game.client.service('ui').OpenUI('WorldMinimap')
  await game.wait(2)
  await game.press('throne')
  // The minimap's card offers the way to the throne but no attack; Rally appears only on the map
  // itself.
  expect(game.screenTexts()).not.toContain('Rally')
  await game.press('BtnJump')
  await game.wait(2)
  expect(game.isOpen('WorldMinimap')).toBe(false)

  await tapTile(game, THRONE)
  await game.press('BtnAssembly/flag')
  await sendArmy(game)
  expect(game.client.DATA.UserData.AllianceAssemlbyDatas.length).toBeGreaterThan(0)
  // The server must know exactly one march of this player, and it must lead to the throne.
  expect(game.onServer.worldOf(game.server).marches.of(game.player)).toMatchObject([{ to: THRONE }])
  expect(game.errors).toEqual([])
})

test('an open popup shows the war that begins; the hub’s card shows its end after a lost line', async () => {
  const game = await play({ player: 'rich' })
  const turn = () => game.onServer.endThronePhase(game.server)
  await enterWorld(game)
  await tapTile(game, THRONE)
  shows(game, 'Officials')
  // The bar of the next shot is there, and stays empty.
  expect(game.text('WorldThronePopup/progress')).toBe('')
  // The popup stays open meanwhile, so it has to change by itself from peace to war.
  turn()
  await game.wait(1)
  shows(game, 'Contested', 'Attack')

  game.client.service('ui').OpenUI('ActivityPanel', { activityId: FakeActivityId.ThroneBattle })
  await game.wait(2)
  shows(game, 'War ends in')
  // The war ends while the line is down, so the card misses the push. It must show the peace once
  // the connection is back, without being opened again.
  game.online = false
  turn()
  await game.wait(1)
  game.online = true
  await game.wait(20)
  shows(game, 'War begins in', 'King')
  expect(game.errors).toEqual([])
})

test('a chancellor who is dismissed can’t dismiss others any more', async () => {
  const game = await play({ player: 'rich' })
  const kingdom = game.onServer.kingdomOf(game.server)
  // The king is another player, so whatever the tested player may do comes from the title of
  // chancellor alone.
  const [king, official] = ['rich:ben', 'rich:cleo'].map(account => game.server.player(account))
  kingdom.crown(king!)
  kingdom.appoint(ThroneTitle.Chancellor, game.player)
  kingdom.appoint(3, official)
  game.client.service('ui').OpenUI('ThroneOfficialPopup')
  await game.wait(1)
  await game.press('title3')
  shows(game, 'Dismiss')
  // Without a player the call leaves the title empty. The popup is still open, and its button has
  // to go at once, not only at the next opening.
  kingdom.appoint(ThroneTitle.Chancellor)
  await game.wait(1)
  expect(game.screenTexts()).not.toContain('Dismiss')
})

test('the events name the king to a newcomer who has never seen the world map; a throne without one shows nobody', async () => {
  const game = await play({ player: 'new' })
  const openCard = async () => {
    game.client.service('ui').OpenUI('ActivityPanel', { activityId: FakeActivityId.ThroneBattle })
    await game.wait(2)
    // The name of the picture tells whose face is shown, which no text on the card would reveal.
    return game.client.screen.find('nodePeace')!.getComponentInChildren<any>('Avatar').sprite.spriteFrame.name
  }
  const kingdom = game.onServer.kingdomOf(game.server)
  const { nickname, avatarurl } = JSON.parse(kingdom.reigns[0]!.playerInfo)
  expect(await openCard()).toContain(avatarurl)
  expect(game.text('nodePeace')).toBe(`King ${nickname}`)
  game.client.service('ui').CloseAllUI()
  // Empties the throne and then tells the client. The card was closed before, so it is built anew
  // from the data without a king and must not keep the old face.
  kingdom.appoint(ThroneTitle.King)
  kingdom.tellAll()
  expect(await openCard()).toContain('player_default')
})
