import { expect, test } from 'vitest'
import alliance_star_task, { RALLY_BOSS } from '#/content/tables/alliance/alliance_star_task'
import { type Game, play } from '#/tests/play'
import { MailType } from '@/data/mail/MailType'
import { enterWorld, isOpen, taps, tapTile } from '../world/travelling'

const YES = 'ConfirmPanel/button_yes'

async function manage(game: Game) {
  await taps(game, 'allianceBtn', 'btnMembers')
  // Folds the lowest group, so that the last button is in sight.
  game.client.EVENT.emit('AllianceMemberStatus', 2)
  await game.wait(0.5)
  await taps(game, 'manage')
}

test('the leader claims the stars, and writes notice, introduction, details and a mail', async () => {
  const game = (await play({ player: 'rich' })).withBackKey()
  const user = game.client.DATA.UserData
  const gold = user.Resource.Gold
  await taps(game, 'allianceBtn', 'btnReward', 'Take it')
  await game.wait(2)
  expect(user.Resource.Gold).toBe(gold + 150)

  await taps(game, 'btnShowNoticeEdit', 'edit')
  game.type('notice/input', '100377')
  game.server.faults.refuse('ALLIANCE_REVISE_NOTICE', '100377')
  await taps(game, 'save')
  expect(user.Alliance.Notice).toMatch('Donate daily')
  await taps(game, 'btnHideNoticeEdit', 'btnShowNoticeEdit', 'save')
  expect(game.text('notice/page/text')).toBe('100377')

  await taps(game, 'btnHideNoticeEdit', 'btnSettings', 'PublicMsg', 'edit')
  game.type('AllianceMainOtherPopup/input', 'Toys of tin')
  await taps(game, 'save', 'AllianceMainOtherPopup/close', 'ChangeInfo', 'submit')
  expect(game.screenTexts()).toContain('Nothing has changed')
  await taps(game, 'chooseProvince', 'WorldUIChooseArea/province', 'Shellcoast', 'WorldUIChooseArea/go')
  // The province applies only with its switch.
  await taps(game, 'provinceToggle')
  await taps(game, 'chooseBadge', 'random', 'confirm', 'chooseColour', 'ItemContent/7', 'confirm', 'submit')
  // The back key closes the alliance together with its settings.
  game.client.engine.keys.press(game.client.engine.BACK_KEY)
  await game.wait(0.5)
  expect(isOpen(game, 'AllianceMainPanel')).toBe(false)
  await taps(game, 'allianceBtn', 'btnMail', 'send')
  expect(game.screenTexts()).toContain('Please fill in: Title')
  game.type('mailTitle', 'At dawn')
  game.type('mailContent', 'We march')
  await taps(game, 'send', YES)
  expect(user.MailList(MailType.type_alliance).map(({ title }) => title)).toContain('At dawn')

  await game.reload()
  expect(game.client.DATA.UserData.Alliance).toMatchObject({
    Notice: '100377',
    Manifesto: 'Toys of tin',
    SymbolTotem: 2,
    SymbolColor: 7,
    ProvinceLimit: 7,
  })
})

test('a row of the contributions manages a member, but nobody of another alliance can be expelled', async () => {
  const game = await play({ player: 'rich' })
  await taps(game, 'allianceBtn', '2/itemRight', 'Contribution', 'Total', 'Noor')
  expect(game.text('AllianceMemberManagePopup')).toContain('Noor')
  await taps(game, 'kick', YES)
  expect(game.text('AllianceMemberRankPopup')).not.toContain('Noor')

  // The ranking by power keeps what it has received.
  const asked: string[] = []
  game.server.faults.onRequest = name => asked.push(name)
  await taps(game, 'Players’ power')
  game.server.faults.onRequest = null
  expect(game.text('AllianceMemberRankPopup')).toContain('Pia')
  expect(asked).not.toContain('ALLIANCE_GET_MEMBER_RANK_LIST')

  const stranger = await game.join({ player: 'finished', account: 'ben' })
  await taps(stranger, 'allianceBtn')
  stranger.type('searchBox', 'TinToys')
  await taps(stranger, 'search', 'alliance/info', 'rankings')
  expect(stranger.text('AllianceMemberRankPopup')).toContain('[TIN]TinToys')
  await taps(stranger, 'Boss damage', 'Hana', 'kick')
  expect(stranger.screenTexts()).toContain('Your rank doesn’t allow this')
})

test('a member who is invited beside the fortress moves there, once', async () => {
  const leader = await play({ player: 'rich' })
  const ben = await leader.join({ player: 'finished', account: 'ben' })
  await enterWorld(ben)
  await taps(ben, 'allianceBtn')
  ben.type('searchBox', 'TinToys')
  await taps(ben, 'search', 'apply')
  await taps(leader, 'allianceBtn', '4/itemRight', 'agree')
  await taps(leader, 'AllianceApplyPopup/close', 'AllianceMainPanel/close')
  await taps(ben, 'thanks', 'AllianceMainPanel/close')

  await enterWorld(leader)
  const fortress = leader.client.DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(1)!
  await tapTile(leader, fortress.WorldMapPos)
  await taps(leader, 'invite')
  for (const rank of [4, 3, 2]) leader.client.EVENT.emit('AllianceMemberStatus', rank)
  await leader.wait(0.5)
  // The newest recruit has the last row.
  await taps(leader, 'AllianceMemberPopup/invite')
  expect(leader.screenTexts()).toContain('Invitation sent')

  const { UserData: user } = ben.client.DATA
  await taps(ben, 'AllianceInvitePanel/use', 'UseItemCommonPanel/button')
  const [city, { x, y }] = [user.WorldCoord, fortress.WorldMapPos]
  expect(Math.hypot(city.x - x, city.y - y)).toBeLessThan(5)
  expect(user.MoveInviteData.Uid).toBe(0)
})

test('the king appoints a member and gives him a gift from the member list, except during the war', async () => {
  const game = await play({ player: 'rich' })
  game.onServer.kingdomOf(game.server).crown(game.player)
  await manage(game)
  expect(game.text('AllianceMemberManagePopup')).not.toContain('Private chat')
  const name = game.text('AllianceMemberManagePopup/header')

  await taps(game, 'appoint', 'title3', 'BtnAppoint', YES)
  expect(game.text('title3')).toContain(name)
  await taps(game, 'ThroneOfficialPopup/close', 'gift', 'gift1/BtnGive', 'gift1/record')
  expect(game.text('ThroneGiftRecordPopup')).toContain(name)

  game.client.service('ui').CloseAllUI()
  game.onServer.endThronePhase(game.server)
  await manage(game)
  expect(game.text('AllianceMemberManagePopup')).toContain('Private chat')
  expect(() => game.tap('appoint')).toThrow()
})

test('the star task of a rally leads to a boss, or says that a city comes first', async () => {
  const game = await play({ player: 'finished' })
  await taps(game, 'allianceBtn')
  game.type('searchBox', 'ANC')
  await taps(game, 'search', 'alliance/join', 'thanks', 'btnReward', 'Take it', 'btnJumpTo')
  expect(game.screenTexts()).toContain('Found your city on the world map first')

  await taps(game, 'AllianceMainPanel/close')
  await enterWorld(game)
  await taps(game, 'Home')
  await game.wait(4)
  await taps(game, 'allianceBtn', 'btnJumpTo')
  await game.wait(5)
  expect(isOpen(game, 'AllianceMainPanel')).toBe(false)
  // The pin stands on the boss.
  expect(game.text('prefabWorldTilePopup')).toMatch(/X:\d+/)
  await taps(game, 'WorldMap')
  expect(isOpen(game, 'WorldAssemblyEnemy')).toBe(true)
})

test('the other star tasks point at their buttons', async () => {
  const game = await play({ player: 'rich' })
  const { reach, engine, service } = game.client
  const opened = []
  for (const { guide_id } of alliance_star_task.rows.filter(row => row.guide_id !== RALLY_BOSS)) {
    await taps(game, 'allianceBtn')
    service('taskGuide').StartSpecialGuide(guide_id)
    await game.wait(1)
    new engine.Finger(reach.spotOf(service('taskGuide').Target!).point).lift()
    await game.wait(1)
    opened.push(service('ui').popLayer.children.at(-1)!.name)
    service('ui').CloseAllUI()
  }
  expect(opened).toEqual([
    'AllianceApplyPopup',
    'AllianceSciencePanel',
    'AllianceHelpPanel',
    'AllianceTerritoryMainPanel',
  ])
})
