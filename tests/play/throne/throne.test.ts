import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { FakeActivityId } from '@/core/const/activities'
import { enterWorld, hurry, isOpen, sendArmy, taps, tapTile } from '../world/travelling'

const THRONE = { x: 256, y: 512 }
const LAND_POWER = 111101
const COINS = 109001

const shows = (game: Game, ...texts: string[]) =>
  expect(game.screenTexts()).toEqual(expect.arrayContaining(texts))
const buffOf = ({ client }: Game, id: number) => client.DATA.UserData.Buff.getBuffDataById(id)?.Value ?? 0

test('the rich player wins the throne, names an official whose buff counts, and gives him a gift', async () => {
  const anna = await play({ player: 'rich' })
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  const { endThronePhase, mailsOf } = anna.onServer
  await enterWorld(anna)
  await tapTile(anna, THRONE)
  await taps(anna, 'BtnManage/crown')
  shows(anna, 'Toyland')
  expect(anna.screenTexts()).not.toContain('Start')
  await taps(anna, 'ThroneManagePopup/close')

  endThronePhase(anna.server)
  await tapTile(anna, anna.client.DATA.UserData.WorldCoord)
  await taps(anna, 'BtnShield', 'UseItemCommonPanel/button')
  anna.client.service('ui').CloseUI('WorldUICity')
  await tapTile(anna, THRONE)
  await taps(anna, 'BtnAttack/missile')
  await sendArmy(anna)
  const { UserData, ServerTime } = anna.client.DATA
  expect(UserData.ShieldTime).toBeGreaterThan(ServerTime)
  await hurry(anna)
  await tapTile(anna, THRONE)
  await taps(anna, 'BtnReinforce/shield')
  shows(anna, 'Garrison', 'Recall')
  await taps(anna, 'WorldSiteDetailPanel/close')

  endThronePhase(anna.server)
  anna.client.service('ui').CloseAllUI()
  await tapTile(anna, THRONE)
  await taps(anna, 'BtnRank/podium')
  expect(anna.text('selfRank/name')).toBe(anna.client.DATA.UserData.Name)
  await taps(anna, 'prizes')
  shows(anna, '4-10')
  await taps(anna, 'ThroneRankPopup/close')
  await tapTile(anna, THRONE)
  await taps(anna, 'BtnPastKings/order')
  shows(anna, anna.client.DATA.UserData.Name, '5', '4', '1')
  await taps(anna, 'ThronePastKingsPopup/close')

  const power = buffOf(ben, LAND_POWER)
  await tapTile(anna, ben.client.DATA.UserData.WorldCoord)
  await taps(anna, 'BtnOfficial', 'title3')
  shows(anna, 'Land army power', '+10%')
  await taps(anna, 'BtnAppoint', 'button_yes')
  expect(isOpen(anna, 'ThroneOfficialInfoPopup')).toBe(false)
  expect([ben.client.DATA.UserData.ThroneData.Title, buffOf(ben, LAND_POWER)]).toEqual([3, power + 1000])
  await taps(anna, 'title3', 'Dismiss', 'button_yes', 'ThroneOfficialPopup/close')
  expect(buffOf(ben, LAND_POWER)).toBe(power)

  if (!isOpen(anna, 'WorldUICity')) await tapTile(anna, ben.client.DATA.UserData.WorldCoord)
  await taps(anna, 'BtnGift')
  anna.server.faults.loseAnswer('THRONE_GIVE_GIFT')
  await taps(anna, 'gift1/BtnGive')
  await anna.wait(15)
  shows(anna, '4/5')
  await taps(anna, 'gift1/BtnGive')
  shows(anna, '4/5', 'This player has had that gift already')
  await taps(anna, 'gift1/record')
  shows(anna, ben.client.DATA.UserData.Name)
  const gifts = [...mailsOf(ben.player).values()].filter(({ title }) => title === 'Royal gifts')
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
  await taps(game, 'BtnManage/crown')
  const [gold, income] = [UserData.Resource.Gold, buffOf(game, COINS)]
  game.tap('buff1/btnActivation')
  await taps(game, 'buff1/btnActivation')
  expect([UserData.Resource.Gold, buffOf(game, COINS)]).toEqual([gold - 500, income + 1000])
  expect(game.screenTexts().join()).toMatch(/00:(29|30):\d\d/)

  for (const [name, tip] of [
    ['', 'Enter a name'],
    ['Tin land', 'Some of this can’t be used. Try Latin letters and digits'],
    ['Toyland', 'That is its name already'],
    ['Tinland', 'Tinland'],
  ] as const) {
    await taps(game, 'nameEditBtn')
    game.type('ChangeNamePanel/input', name)
    await taps(game, 'ChangeNamePanel/sure')
    shows(game, tip)
    await game.wait(2)
  }

  await taps(game, 'showNotice', 'noticeEditBtn', 'confirmNotice')
  shows(game, 'The notice is empty')
  game.type('noticeEditBox', 'Free cake')
  kingdom.tellAll()
  await game.wait(1)
  await taps(game, 'confirmNotice')
  expect(UserData.ThroneData.Desc).toBe('Free cake')

  await taps(game, 'noticeEditBtn')
  game.type('noticeEditBox', 'No cake')
  game.onServer.endThronePhase(game.server)
  await taps(game, 'confirmNotice')
  shows(game, 'Free cake', 'That must wait until the war is over')
  expect(game.screenTexts()).not.toContain('No cake')
  expect(game.errors).toEqual([])
})

test('in war the throne is scouted and a rally is called against it; the minimap only leads there', async () => {
  const game = await play({ player: 'rich' })
  game.onServer.endThronePhase(game.server)
  await enterWorld(game)
  await tapTile(game, THRONE)
  await taps(game, 'BtnScout/binoculars')
  await game.wait(4)
  expect(isOpen(game, 'NBattleReportMail')).toBe(true)
  game.client.service('ui').CloseAllUI()

  game.client.service('ui').OpenUI('WorldMinimap')
  await game.wait(2)
  await taps(game, 'throne')
  expect(game.screenTexts()).not.toContain('Rally')
  await taps(game, 'BtnJump')
  await game.wait(2)
  expect(isOpen(game, 'WorldMinimap')).toBe(false)

  await tapTile(game, THRONE)
  await taps(game, 'BtnAssembly/flag')
  await sendArmy(game)
  expect(game.client.DATA.UserData.AllianceAssemlbyDatas.length).toBeGreaterThan(0)
  expect(game.onServer.worldOf(game.server).marches.of(game.player)).toMatchObject([{ to: THRONE }])
  expect(game.errors).toEqual([])
})

test('an open popup shows the war that begins; the hub’s card shows its end after a lost line', async () => {
  const game = await play({ player: 'rich' })
  const turn = () => game.onServer.endThronePhase(game.server)
  await enterWorld(game)
  await tapTile(game, THRONE)
  shows(game, 'Officials')
  turn()
  await game.wait(1)
  shows(game, 'Contested', 'Attack')

  game.client.service('ui').OpenUI('ActivityPanel', { activityId: FakeActivityId.ThroneBattle })
  await game.wait(2)
  shows(game, 'War ends in')
  game.online = false
  turn()
  await game.wait(1)
  game.online = true
  await game.wait(20)
  shows(game, 'War begins in', 'King')
  expect(game.errors).toEqual([])
})
