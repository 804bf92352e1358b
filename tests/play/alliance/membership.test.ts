/*
 * Follows membership in an alliance from the search to the end: applying, founding, accepting,
 * changing ranks, expelling, handing over, leaving and dissolving. Up to three clients share one
 * simulated server, and the result of a tap by one player is often read from the data and the open
 * panels of another. The longer tests are chains in which each step needs the rank or the open
 * panel that the step before has left. Faults on single requests check that marks, gold and panels
 * end up right when an answer is refused, slow or lost.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import type { AllianceJoinCell } from '@/features/alliance/joining/AllianceJoinCell'
import { bringMember } from '../alliancePerks/visit'
import type { Game } from '../Game'

const YES = 'ConfirmPanel/button_yes'
const allianceOf = (game: Game) => game.client.DATA.UserData.Alliance

/**
 * Expects the main screen. It doesn't wait for a match, as it is also used with a tag that is too
 * short to be searched for.
 */
async function findByTag(game: Game, tag: string) {
  await game.press('allianceBtn')
  game.type('searchBox', tag)
  await game.press('search')
}

test('only a search says that it has found no alliance, not a list without recommendations', async () => {
  const game = await play({ player: 'finished' })
  game.server.answers.set('ALLIANCE_GET_RECOMMEND_LIST', () => ({ list: [] }))
  await game.press('allianceBtn')
  const seen = [game.text('AllianceJoinPopup')]
  for (const words of ['Nowhere', '', 'Nowhere', '']) {
    // The list of texts already holds one entry before the loop, so its length is 4 in the last
    // round, when the words are empty again. The recommendations fail to load there, and even then
    // the list mustn't claim that a search found nothing.
    if (seen.length === 4) game.server.faults.fail('ALLIANCE_GET_RECOMMEND_LIST')
    game.type('searchBox', words)
    await game.press('search')
    seen.push(game.text('AllianceJoinPopup'))
  }
  expect(seen.map(text => text.includes('No alliance found'))).toEqual([false, true, false, true, false])
})

test('an application that is on its way isn’t called refused when the player taps "Join" on the card, too', async () => {
  const game = await play()
  await game.press('allianceBtn')
  // The cells are looked up anew at each use, so that the test doesn't hold on to one that the
  // list has replaced. The index of the chosen row is what stays the same.
  const cells = () =>
    game.client
      .service('ui')
      .getUIByUIData('AllianceJoinPopup')!
      .getComponentsInChildren<AllianceJoinCell>('AllianceJoinCell')
  const place = cells().findIndex(cell => cell.applyBtn.activeInHierarchy)
  // Six seconds outlast the two waits of one second below, so "Join" on the card is tapped while
  // the first application is still without an answer.
  game.server.faults.slow('ALLIANCE_APPLY', 6)
  cells()[place]!.onApplyBtnClick()
  await game.wait(1)
  cells()[place]!.onInfoBtnClick()
  await game.wait(1)
  await game.press('Join')
  expect(cells()[place]!.hasApplyBtn.active).toBe(true)
})

test('three players found, apply, accept, promote, expel, hand over and dissolve', async () => {
  const ada = await play({ player: 'finished' })
  const ben = await ada.join({ player: 'finished', account: 'ben' })
  const cy = await ada.join({ player: 'finished', account: 'cy' })
  const gold = ada.client.DATA.UserData.Resource.Gold
  // A mark whose node doesn't exist counts as not shown.
  const hasGiftMark = () =>
    ada.client.service('mainUI').findEntry('allianceFirstJoinNode')?.activeInHierarchy ?? false
  expect([hasGiftMark(), ada.text('allianceBtn')]).toEqual([true, '1 Alliance'])

  await ada.press('allianceBtn', 'createTab', 'joinType')
  ada.type('nameBox', 'Lanterns')
  ada.type('tagBox', 'LAN')
  // Only players of level 12 may apply, which keeps most neighbours away.
  for (let level = 0; level < 12; level++) ada.tap('stepper/plus')
  await ada.press('submit', 'thanks')
  expect(hasGiftMark()).toBe(false)
  // The twelve taps on the stepper give a limit of 12, so it starts from 0 and each tap adds one
  // level.
  expect(allianceOf(ada)).toMatchObject({ Name: 'Lanterns', Rank: 5, JoinType: 1, LevelLimit: 12 })
  // The price and the gift for a first alliance are equal.
  expect([ada.client.DATA.UserData.Resource.Gold, ada.isOpen('AllianceJoinPopup')]).toEqual([gold, false])
  expect(ada.text('DismissNode')).toContain('Dissolves in')

  // Three neighbours apply first; the leader declines them.
  await ada.wait(15)
  await ada.press('4/itemRight', 'refuse', 'refuse', 'refuse')
  for (const applicant of [ben, cy]) {
    await findByTag(applicant, 'LAN')
    await applicant.press('apply')
    expect(applicant.text('AllianceJoinPopup')).toContain('Applied')
    // The leader's list stays open, and "agree" takes whoever waits there. Each applicant is
    // accepted before the next one applies, so it is clear whom the tap concerns.
    await ada.press('agree')
    expect([applicant.isOpen('AllianceJoinPopup'), allianceOf(applicant).Rank]).toEqual([false, 1])
    await applicant.press('thanks')
  }
  expect(ada.text('AllianceApplyPopup')).toContain('Nobody is waiting')
  await ada.press('AllianceApplyPopup/close')
  expect(ada.text('alliance_msg_bg')).toContain('3/30')

  await ben.press('btnMembers', 'manage', 'kick')
  expect(ben.screenTexts()).toContain('Your rank doesn’t allow this')
  await ben.press('AllianceMemberManagePopup/close', 'AllianceMemberPopup/close')

  await ada.press('btnMembers', 'manage', 'changeRank', 'rank4', 'confirm')
  // The test doesn't rely on the order in which the list shows the two. It reads from the ranks
  // who has been promoted and names them accordingly.
  const [officer, recruit] = allianceOf(ben).Rank === 4 ? [ben, cy] : [cy, ben]
  expect([allianceOf(officer).Rank, allianceOf(recruit).Rank]).toEqual([4, 1])
  await ada.press('AllianceMemberManagePopup/close')
  // The officer's group is folded, so that the recruit has the last button.
  ada.client.EVENT.emit('AllianceMemberStatus', 4)
  await ada.press('manage', 'kick', YES)
  expect([allianceOf(recruit).isInAlliance(), recruit.isOpen('AllianceMainPanel')]).toEqual([false, false])

  await ada.press('AllianceMemberPopup/close', 'btnSettings', 'GiveUpLeader', 'handOver', YES, YES, YES)
  // The old leader isn't put back to the lowest rank: he goes from 5 to 4 while the officer goes
  // from 4 to 5.
  expect([allianceOf(ada).Rank, allianceOf(officer).Rank]).toEqual([4, 5])
  expect([ada.isOpen('AllianceMemberPopup'), allianceOf(ada).LeaderUid]).toEqual([false, officer.player.uid])

  await officer.press('btnSettings', 'Dissolution', YES, YES)
  for (const one of [ada, officer])
    expect([allianceOf(one).isInAlliance(), one.isOpen('AllianceMainPanel')]).toEqual([false, false])
})

test('the join list checks limits and searches, takes a refused mark back, and survives a lost answer', async () => {
  const game = await play({ player: 'finished' })
  await findByTag(game, 'CO')
  expect(game.screenTexts()).toContain('Write at least 3 characters')
  game.type('searchBox', 'COG')
  await game.press('search', 'apply')
  expect(game.screenTexts()).toContain('Your level is too low to apply')
  game.type('searchBox', 'kites')
  await game.press('search')
  expect(game.text('AllianceJoinPopup')).toContain('ClockworkCrew')

  await game.press('search')
  // The mark must vanish again after this refusal. The same button is then pressed a second time,
  // and that application goes through.
  game.server.faults.refuse('ALLIANCE_APPLY', '100398')
  await game.press('apply')
  expect(game.text('AllianceJoinPopup')).not.toContain('Applied')

  // The neighbour who leads there accepts by himself.
  await game.press('apply')
  await game.wait(5)
  await game.press('thanks')
  expect(game.text('allianceName')).toBe('PaperKites')
  // For a plain member the mail button opens no panel, unlike for the leader.
  await game.press('btnMail')
  expect(game.isOpen('MailAllianceSendToAllPanel')).toBe(false)
  await game.press('btnSettings', 'Leave', YES, YES, YES)

  await game.press('allianceBtn', 'createTab')
  game.type('nameBox', 'PaperKites')
  game.type('tagBox', 'LAN')
  // The space is dropped: "LA N" counts as a free tag, and the alliance that is founded below
  // carries the tag "LAN".
  game.type('tagBox', 'LA N')
  await game.wait(1)
  expect(['nameCantUse', 'tagCanUse'].map(name => game.sees(name))).toEqual([true, true])
  // The answer about the long name must not mark the short one.
  game.type('nameBox', 'Lanterns')
  game.type('nameBox', 'La')
  await game.wait(1)
  expect(game.sees('nameCanUse')).toBe(false)

  const { Resource } = game.client.DATA.UserData
  const gold = Resource.Gold
  game.type('nameBox', 'Lanterns')
  game.server.faults.loseAnswer('ALLIANCE_CREATE')
  await game.press('submit', 'submit')
  await game.wait(20)
  // Submit is tapped twice and the first answer is lost, yet the price of 100 is paid once. No
  // gift makes up for it here, because PaperKites was already his first alliance.
  expect([allianceOf(game).Tag, Resource.Gold]).toEqual(['LAN', gold - 100])
})

test('an expelled player is led out of all that only members use, also when he was offline', async () => {
  const leader = await play({ player: 'rich' })
  const member = await bringMember(leader)
  const alliance = leader.onServer.ownAlliance(leader.player)
  const ui = () => member.client.service('ui')
  const panels = () => ui().popLayer.children.map(({ name }) => name)

  await member.press('allianceBtn', '2/itemLeft', 'development/science1')
  for (const panel of ['AllianceShopPanel', 'AllianceTerritoryMainPanel', 'AllianceAssemlbyPanel'] as const)
    ui().OpenUI(panel)
  await member.wait(1)
  // The six are the main panel, the science panel with its popup, and the three that were opened
  // directly.
  expect(panels()).toHaveLength(6)
  // This changes the alliance on the server only. The member's client learns of it from the push
  // on the next line.
  leader.onServer.leaveAlliance(alliance, member.player)
  member.push('PUSH_ALLIANCE_KICKED', {})
  await member.wait(1)
  expect([panels(), member.isOpen('ConfirmPanel')]).toEqual([['AllianceSciencePopup'], true])

  leader.onServer.joinAlliance(alliance, member.player)
  await member.reload()
  await member.press('allianceBtn', '1/itemRight')
  // The line is cut before he is expelled, and no push is sent by the test this time. The client
  // has to find out after it is connected again, and then close the panels by itself.
  member.online = false
  leader.onServer.leaveAlliance(alliance, member.player)
  await member.wait(5)
  member.online = true
  await member.wait(30)
  expect([allianceOf(member).isInAlliance(), panels()]).toEqual([false, []])
  expect(member.errors).toEqual([])
})
