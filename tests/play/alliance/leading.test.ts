/*
 * Plays the alliance from the side of its leader: the star reward, texts and settings, the member
 * ranking, invitations to move, changes of rank, the king's favours and the guides of the star
 * tasks. Each test starts its own game, taps its way by node names, and then compares what the
 * screen shows with the client's user data. The simulated server is steered from the test to
 * refuse, replace or record requests. Where a second player takes part, he joins the first one's
 * game, so that what the leader does has to reach the other client before it is checked there.
 */
import { expect, test } from 'vitest'
import alliance_star_task, { RALLY_BOSS } from '#/content/tables/alliance/alliance_star_task'
import { type Game, play } from '#/tests/play'
import { MailType } from '@/data/mail/MailType'
import { RequestId } from '@/net/ids'
import { bringMember } from '../alliancePerks/visit'
import { enterWorld, tapTile } from '../world/travelling'

const YES = 'ConfirmPanel/button_yes'

/**
 * Starts from the main screen and ends with a member's manage popup open. It closes nothing
 * itself, so a test that calls it twice has to clear the panels in between.
 */
async function manage(game: Game) {
  await game.press('allianceBtn', 'btnMembers')
  // Folds the lowest group, so that the last button is in sight.
  game.client.EVENT.emit('AllianceMemberStatus', 2)
  await game.wait(0.5)
  await game.press('manage')
}

test('the leader claims the stars, and writes notice, introduction, details and a mail', async () => {
  // The back key is pressed further down, so the game is started with one.
  const game = (await play({ player: 'rich' })).withBackKey()
  const user = game.client.DATA.UserData
  const gold = user.Resource.Gold
  await game.press('allianceBtn', 'btnReward', 'Claim')
  await game.wait(2)
  expect(user.Resource.Gold).toBe(gold + 150)

  await game.press('btnShowNoticeEdit', 'edit')
  game.type('notice/input', '100377')
  // The notice consists of the same digits as the code of this refusal, so a text that looks like
  // a code must still be shown as it was typed. The refusal meets only the first save: the old
  // notice stays in the data, and the second save goes through.
  game.server.faults.refuse('ALLIANCE_REVISE_NOTICE', '100377')
  await game.press('save')
  expect(user.Alliance.Notice).toMatch('Donate daily')
  // The editor is hidden and shown again without typing, so the draft has to outlive both the
  // refusal and the folding.
  await game.press('btnHideNoticeEdit', 'btnShowNoticeEdit', 'save')
  expect(game.text('notice/page/text')).toBe('100377')

  await game.press('btnHideNoticeEdit', 'btnSettings', 'PublicMsg', 'edit')
  game.type('AllianceMainOtherPopup/input', 'Toys of tin')
  await game.press('save', 'AllianceMainOtherPopup/close', 'ChangeInfo', 'submit')
  expect(game.screenTexts()).toContain('Nothing has changed')
  await game.press('chooseProvince', 'WorldUIChooseArea/province', 'Shellcoast', 'WorldUIChooseArea/go')
  // The province applies only with its switch.
  await game.press('provinceToggle')
  await game.press('chooseBadge', 'random', 'confirm', 'chooseColour', 'ItemContent/7', 'confirm', 'submit')
  // The back key closes the alliance together with its settings.
  game.client.engine.keys.press(game.client.engine.BACK_KEY)
  await game.wait(0.5)
  expect(game.isOpen('AllianceMainPanel')).toBe(false)
  await game.press('allianceBtn', 'btnMail', 'send')
  expect(game.screenTexts()).toContain('Please fill in: Title')
  game.type('mailTitle', 'At dawn')
  game.type('mailContent', 'We march')
  // This answer takes the place of the server's own handling for one request. It returns the
  // request's c and o, but no mail is stored, and the client has to tell the player so.
  game.server.faults.plan('ALLIANCE_SEND_TO_ALL_MAIL', (session, { c, o }) =>
    session.send({ c, o, s: 0, d: '' }),
  )
  await game.press('send', YES)
  expect(game.screenTexts()).toContain('The mail was not sent')
  // Title and text are still in the panel after the failure, so a second send needs no typing.
  await game.press('send', YES)
  expect(user.MailList(MailType.type_alliance).map(({ title }) => title)).toContain('At dawn')

  // After a reload the values come from the server, which shows that the edits were stored there
  // and didn't just change the client's copy.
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
  await game.press('allianceBtn', '2/itemRight', 'Contribution', 'Total', 'Noor')
  expect(game.text('AllianceMemberManagePopup')).toContain('Noor')
  await game.press('kick', YES)
  expect(game.text('AllianceMemberRankPopup')).not.toContain('Noor')

  // The ranking by power keeps what it has received.
  const asked: string[] = []
  // Notes the name of each request while the tab changes. The hook is taken off right after, so
  // that the list covers this one tap alone.
  game.server.faults.onRequest = name => asked.push(name)
  await game.press('Players’ power')
  game.server.faults.onRequest = null
  expect(game.text('AllianceMemberRankPopup')).toContain('Pia')
  expect(asked).not.toContain('ALLIANCE_GET_MEMBER_RANK_LIST')

  const stranger = await game.join({ player: 'finished', account: 'ben' })
  await stranger.press('allianceBtn')
  stranger.type('searchBox', 'TinToys')
  await stranger.press('search', 'alliance/info', 'rankings')
  expect(stranger.text('AllianceMemberRankPopup')).toContain('[TIN]TinToys')
  // The ranking of a foreign alliance opens the same member popup, with its kick button. The tap
  // must end in a message about rank.
  await stranger.press('Boss damage', 'Hana', 'kick')
  expect(stranger.screenTexts()).toContain('Your rank doesn’t allow this')
})

test('a member who is invited beside the fortress moves there, once', async () => {
  const leader = await play({ player: 'rich' })
  const ben = await leader.join({ player: 'finished', account: 'ben' })
  await enterWorld(ben)
  await ben.press('allianceBtn')
  ben.type('searchBox', 'TinToys')
  await ben.press('search', 'apply')
  await leader.press('allianceBtn', '4/itemRight', 'agree')
  await leader.press('AllianceApplyPopup/close', 'AllianceMainPanel/close')
  await ben.press('thanks', 'AllianceMainPanel/close')

  await enterWorld(leader)
  const fortress = leader.client.DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(1)!
  await tapTile(leader, fortress.WorldMapPos)
  await leader.press('invite')
  // A recruit enters with rank 1. Folding the groups 4, 3 and 2 leaves his row among those in
  // sight, where the last invite button is his.
  for (const rank of [4, 3, 2]) leader.client.EVENT.emit('AllianceMemberStatus', rank)
  await leader.wait(0.5)
  // The newest recruit has the last row.
  await leader.press('AllianceMemberPopup/invite')
  expect(leader.screenTexts()).toContain('Invitation sent')

  const { UserData: user } = ben.client.DATA
  await ben.press('AllianceInvitePanel/use', 'UseItemCommonPanel/button')
  const [city, { x, y }] = [user.WorldCoord, fortress.WorldMapPos]
  // The distance is measured in a straight line and the bound is strict: a city 3 to the side and
  // 3 up is about 4.2 away and passes, while 3 and 4 give exactly 5 and fail.
  expect(Math.hypot(city.x - x, city.y - y)).toBeLessThan(5)
  expect(user.MoveInviteData.Uid).toBe(0)

  // Invited once more, he would pay for nothing.
  const gold = user.Resource.Gold
  // The second invitation is sent as a bare request with the same member and building, so the
  // leader needn't go through his panels again. City and gold were noted before it, and neither
  // may change when the invitation is used.
  leader.client.NET.send(RequestId.ALLIANCE_MOVE_INVITE, { uid: ben.player.uid, buildId: fortress.Uid })
  await leader.wait(1)
  await ben.press('AllianceInvitePanel/use', 'UseItemCommonPanel/button')
  expect(ben.screenTexts()).toContain('Your city is already beside it')
  expect([user.WorldCoord, user.Resource.Gold]).toEqual([city, gold])
})

test('a promotion gives the member his new buttons at once, and a demotion takes them', async () => {
  const leader = await play({ player: 'rich' })
  const ben = await bringMember(leader)
  await ben.press('allianceBtn', 'btnSettings')
  // The settings panel stays open through both changes of rank. The button therefore has to come
  // and go in a panel that is already on the screen, not when it is opened the next time.
  const hasDetails = () => ben.sees('ChangeInfo')
  const seen = [hasDetails()]
  for (const rank of [4, 2]) {
    const member = { targetUid: ben.player.uid, rank }
    leader.client.NET.send(RequestId.ALLIANCE_CHANGE_MEMBER_RANK, member)
    await leader.wait(0.5)
    seen.push(hasDetails())
  }
  expect(seen).toEqual([false, true, false])
})

test('the king appoints a member and gives him a gift from the member list, except during the war', async () => {
  const game = await play({ player: 'rich' })
  game.onServer.kingdomOf(game.server).crown(game.player)
  await manage(game)
  // For the king, appointing and giving stand in this popup while the private chat is missing.
  // After the phase has ended it is the other way round.
  expect(game.text('AllianceMemberManagePopup')).not.toContain('Private chat')
  const name = game.text('AllianceMemberManagePopup/header')

  await game.press('appoint', 'title3', 'BtnAppoint', YES)
  expect(game.text('title3')).toContain(name)
  await game.press('ThroneOfficialPopup/close', 'gift', 'gift1/BtnGive', 'gift1/record')
  expect(game.text('ThroneGiftRecordPopup')).toContain(name)

  game.client.service('ui').CloseAllUI()
  game.onServer.endThronePhase(game.server)
  await manage(game)
  expect(game.text('AllianceMemberManagePopup')).toContain('Private chat')
  // A tap on a node that can't be found throws, which serves here as proof that the button is
  // gone.
  expect(() => game.tap('appoint')).toThrow()
})

test('the star task of a rally leads to a boss, or says that a city comes first', async () => {
  const game = await play({ player: 'finished' })
  await game.press('allianceBtn')
  game.type('searchBox', 'ANC')
  await game.press('search', 'alliance/join', 'thanks', 'btnReward', 'Claim', 'btnJumpTo')
  expect(game.screenTexts()).toContain('Found your city on the world map first')

  await game.press('AllianceMainPanel/close')
  await enterWorld(game)
  // Entering the world has given the player his city. He goes home again, so that the jump to the
  // boss has to lead from the island to the map.
  await game.press('Home')
  await game.wait(4)
  await game.press('allianceBtn', 'btnJumpTo')
  await game.wait(5)
  expect(game.isOpen('AllianceMainPanel')).toBe(false)
  // The pin stands on the boss.
  expect(game.text('prefabWorldTilePopup')).toMatch(/X:\d+/)
  await game.press('WorldMap')
  expect(game.isOpen('WorldAssemblyEnemy')).toBe(true)
})

test('the other star tasks point at their buttons', async () => {
  const game = await play({ player: 'rich' })
  const { reach, engine, service } = game.client
  const opened = []
  // The rally is left out because its guide leads to a boss on the map, which the test above
  // covers. The panels expected below stand in the order of the table's rows.
  for (const { guide_id } of alliance_star_task.rows.filter(row => row.guide_id !== RALLY_BOSS)) {
    await game.press('allianceBtn')
    service('taskGuide').StartSpecialGuide(guide_id)
    await game.wait(1)
    // The finger touches the spot that the guide points at, not a button found by name, so a guide
    // that points at the wrong place opens the wrong panel and fails the test.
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
