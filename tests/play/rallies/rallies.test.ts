/*
 * Plays rallies from the call to their end, whether fought, called off or left without a target,
 * and checks what each player sees and gets. `company` settles who is allied with whom and returns
 * three games on one server; a test then acts in one game and reads the effect in another. Waiting
 * in one game lets the others go on as well. A game has to enter the world before it taps a tile,
 * and `sendArmy` finishes what the attack, join or assist button began.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { MailType } from '@/data/mail/MailType'
import { RequestId } from '@/net/ids'
import { visit } from '../alliancePerks/visit'
import { openDefence, skipReplay } from '../battle/fighting'
import { copyLink } from '../share/sharing'
import { enterWorld, sendArmy, tapTile } from '../world/travelling'

/**
 * Serves as the panel's name for opening and closing and as the start of a path to its buttons, so
 * the odd spelling must stay.
 */
const DETAIL = 'AllianceAssemlbyDetailPanel'

const userOf = (game: Game) => game.client.DATA.UserData
/**
 * Counts anew at each call, so a loop can wait on it: 0 is falsy and ends the waiting once the
 * armies are home.
 */
const marchesOf = (game: Game) => game.client.service('worldMarches').myMarchNum

/** Three rich players, of whom the first `allies` form one alliance. No neighbour is in any of their alliances. */
async function company(allies: number): Promise<[Game, Game, Game]> {
  const anna = await play({ player: 'rich' })
  const { ownAlliance, dissolveAlliance, joinAlliance, leaveAlliance } = anna.onServer
  const players = [anna.player, anna.server.player('rich:ben'), anna.server.player('rich:cleo')]
  // Anna's turn must come first: it sends everybody else out of her alliance, and would send out
  // Ben too if he had joined already. With `allies` 2, Ben gives up his own alliance for hers,
  // while Cleo at index 2 keeps his own, without neighbours.
  for (const [i, player] of players.entries()) {
    const own = ownAlliance(player)
    for (const other of own.players) if (other !== player) leaveAlliance(own, other)
    if (i === 0 || i >= allies) continue
    dissolveAlliance(own)
    joinAlliance(ownAlliance(anna.player), player)
    // Else the reward for a first alliance covers the main panel.
    anna.onServer.allianceOf(player).joinedBefore = true
  }
  // "rich:" has five characters, so "rich:ben" becomes "ben", the short form that goes to `join`
  // together with the kind of player.
  const [ben, cleo] = players
    .slice(1)
    .map(({ account }) => ({ player: 'rich', account: account.slice(5) }) as const)
  // Ben's and Cleo's games start only here, when the alliances are settled, so they begin with the
  // final state.
  return [anna, await anna.join(ben!), await anna.join(cleo!)]
}

test('a rally of three beats a rally boss, and all get the report', async () => {
  const [anna, ben, cleo] = await company(3)
  const { findBoss, worldOf } = anna.onServer
  const boss = findBoss(worldOf(anna.server), anna.player, 20)!
  await enterWorld(anna)
  await tapTile(anna, boss)
  expect(anna.text('WorldAssemblyEnemy')).toMatch(/Mighty Tin.*Level.*29/)
  await anna.press('WorldAssemblyEnemy/attack')
  await anna.wait(1)
  expect(anna.text('gatherTime')).toBe('5m')
  await anna.press('shorter', 'shorter')
  // Two presses go from 5m to 1m, the shortest time, where the button disappears.
  expect([anna.text('gatherTime'), anna.client.screen.find('shorter')]).toEqual(['1m', undefined])
  await sendArmy(anna)

  // Ben follows the notice, and his answer is lost; Cleo comes by the list.
  await ben.press('rallyToast')
  expect(ben.text(DETAIL)).toContain('Boss rewards left today: 5')
  await ben.press('Join rally')
  // Reads the limit behind the slash, so " 0/500" gives 500. It matches only while the number
  // before the slash is 0, so it has to be read before Ben sends his army.
  const roomForBen = () => Number(/ 0\/(\d+)/.exec(ben.text('prefabWorldBattleMainJoinPVPAssembly'))![1])
  const room = roomForBen()
  await visit(cleo, 'War')
  await cleo.press('details', 'Join rally')
  await sendArmy(cleo)
  // Ben's panel was open before Cleo joined, so the smaller limit shows that it follows the rally
  // while he looks at it.
  expect(roomForBen()).toBeLessThan(room)
  ben.server.faults.loseAnswer('ALLIANCE_Assembly_Join')
  await sendArmy(ben)
  // Anna, Cleo and Ben make three: Ben's joining counted although the answer to it was lost.
  expect(cleo.text(DETAIL)).toMatch(/Members: 3\/5.*Recall troops/)
  await cleo.press('expand')
  expect(cleo.text('units')).toMatch(/Lv\.\d+.*x\d/)

  const [lead] = worldOf(anna.server).marches.of(anna.player)
  // `lead` is the server's own march, whose state changes during the waiting. Recalling is refused
  // only after it has set out, so pressing earlier would test something else.
  while (!lead!.hasSetOut) await anna.wait(1)
  anna.client.service('ui').OpenUI('WorldUIMarchDetailInfo', String(lead!.id))
  await anna.wait(1)
  await anna.press('Recall')
  expect(anna.screenTexts()).toContain('The rally is under way and can’t turn back')
  while ([anna, ben, cleo].some(marchesOf)) await anna.wait(1)
  for (const game of [anna, ben, cleo]) {
    const mails = [...game.onServer.mailsOf(game.player).values()]
    const reports = mails.filter(({ mailType }) => mailType === MailType.type_AssemblyBoss)
    // An array of one also demands that there is exactly one report, so a player who got it twice
    // would fail here.
    expect(reports).toMatchObject([{ content: '{"result":1}', itemStr: [{ amount: 1 }] }])
    // The server files the report under its own type, but the client lists it among the war mails,
    // so the two are matched by mail id.
    expect(
      userOf(game)
        .MailList(MailType.type_war)
        .map(({ mailId }) => mailId),
    ).toContain(reports[0]!.mailId)
    expect([marchesOf(game), userOf(game).AllianceAssemlbyDatas, game.errors]).toEqual([0, [], []])
  }
  expect([cleo.isOpen(DETAIL), worldOf(anna.server).tiles.has(boss)]).toEqual([false, false])
  await cleo.press('Battle log')
  expect(cleo.text('AssemblyBattleRecordPanel')).toMatch(/Mighty Tin.*Victory.*\ds ago/)

  // A member's report names his leader too, and replays.
  await ben.press('mailBtn', 'Battles', 'Attack on Mighty Tin')
  for (const game of [anna, ben]) expect(ben.screenTexts()).toContain(userOf(game).Name)
  await ben.press('replay')
  await skipReplay(ben)
  expect([ben.isOpen('BattleWinPanel'), ben.errors]).toEqual([true, []])
})

test('a rally on a city is seen by its defenders, who reinforce it; the host sends the troops back', async () => {
  // Only Anna and Ben are allies, so Cleo can attack her and Ben can defend her.
  const [anna, ben, cleo] = await company(2)
  await enterWorld(cleo)
  await tapTile(cleo, userOf(anna).WorldCoord)
  await cleo.press('BtnAssembly')
  await cleo.press('longer', 'longer')
  await sendArmy(cleo)

  expect(anna.text('rallyToast')).toContain('is rallying against you!')
  await anna.press('rallyToast')
  // The target may look at the rally but gets no button to act on it.
  expect([anna.isOpen(DETAIL), anna.client.screen.find('action')]).toEqual([true, undefined])

  await visit(ben, 'War')
  expect(ben.text('rally')).toContain('Defence')
  await ben.press('assist')
  await ben.wait(1)
  expect(ben.text('prefabWorldBattleAllianceAssistance')).toMatch(/^Target .* To X:\d+ Y:\d+$/)
  await sendArmy(ben)

  // Cleo calls it off from her list of marches.
  await cleo.press('Recall', 'button_yes')
  // Calling it off in Cleo's game has to close the detail that Anna still has open.
  expect([marchesOf(cleo), anna.isOpen(DETAIL)]).toEqual([0, false])
  expect(ben.text('AllianceAssemlbyPanel')).toContain('No rally right now')

  await openDefence(anna)
  await anna.press('superNode')
  // Ben's army is still on its way, even though the rally it was sent against is over. It arrives
  // during the next 15 s, and the panel shows it without being opened again.
  expect(anna.screenTexts()).toContain('No allies are stationed here')
  await anna.wait(15)
  expect(anna.text('guest')).toContain(userOf(ben).Name)
  await anna.press('history')
  expect(anna.text('AllianceAssistanceRecordPanel')).toContain(userOf(ben).Name)
  await anna.press('AllianceAssistanceRecordPanel/close', 'guest/sendBack')
  expect(anna.screenTexts()).toContain('No allies are stationed here')
  await anna.wait(15)
  expect([marchesOf(ben), anna.errors, ben.errors, cleo.errors]).toEqual([0, [], [], []])
})

test('who is expelled sees neither his invitation nor rallies any more, and finds the way to other alliances', async () => {
  const [anna, ben, cleo] = await company(2)
  // Gives one list per game, in the order Anna, Ben, Cleo, with the alliance that each known rally
  // is aimed at.
  const shown = () =>
    [anna, ben, cleo].map(game => userOf(game).AllianceAssemlbyDatas.map(one => one.targetAid))
  await enterWorld(cleo)
  await tapTile(cleo, userOf(ben).WorldCoord)
  await cleo.press('BtnAssembly', 'longer', 'longer')
  await sendArmy(cleo)
  const { Aid } = userOf(anna).Alliance
  expect(shown()).toEqual([[Aid], [Aid], [Aid]])
  const [fortress] = anna.onServer.fortressesOf(anna.onServer.ownAlliance(anna.player))
  anna.client.NET.send(RequestId.ALLIANCE_MOVE_INVITE, { uid: ben.player.uid, buildId: fortress!.id })
  await anna.wait(1)
  // A rally shows as he was told of it, also one that his alliance doesn't list.
  const ui = ben.client.service('ui')
  ui.OpenUI(DETAIL, { ...userOf(ben).AllianceAssemlbyDatas[0]!, teamId: -1 })
  await ben.wait(1)
  expect([ben.isOpen(DETAIL), ben.isOpen('AllianceInvitePanel')]).toEqual([true, true])
  anna.client.NET.send(RequestId.ALLIANCE_KICK_MEMBER, { targetUid: ben.player.uid })
  await anna.wait(1)
  // Cleo's rally against Ben goes on, but its target has no alliance now, hence the 0. Anna no
  // longer sees it because Ben is not her ally any more, and Ben because he has left the alliance
  // it was shown to.
  expect([shown(), ben.isOpen('AllianceInvitePanel')]).toEqual([[[], [], [0]], false])
  expect(ben.isOpen(DETAIL)).toBe(true)
  ui.CloseUI(DETAIL)
  await ben.wait(0.5)
  await ben.press('OK', 'allianceBtn')
  expect(ben.isOpen('AllianceJoinPopup')).toBe(true)
  // After a fresh start the lists must be the same as those reached by the live messages.
  await ben.reload()
  expect([shown(), ben.errors]).toEqual([[[], [], [0]], []])
})

test('all members read why their rally is over: the leader’s city has fallen, or its target is gone', async () => {
  const [anna, ben] = await company(2)
  const { cityOf, damage, findBoss, worldOf } = anna.onServer
  const world = worldOf(anna.server)
  // Leaves both armies in one rally against a boss and returns the boss, so that the caller can
  // take it away. Both must be at home before it is called again.
  const gather = async () => {
    const boss = findBoss(world, anna.player, 20)!
    await tapTile(anna, boss)
    await anna.press('WorldAssemblyEnemy/attack', 'shorter', 'shorter')
    await sendArmy(anna)
    await ben.press('rallyToast', 'Join rally')
    await sendArmy(ben)
    return boss
  }
  // The text is looked for after half a second, before it can fade. The 60 s after it bring both
  // armies home, which the next `gather` needs.
  const read = async (text: string) => {
    await anna.wait(0.5)
    for (const game of [anna, ben]) expect(game.screenTexts()).toContain(text)
    await anna.wait(60)
    expect([marchesOf(anna), marchesOf(ben), userOf(ben).AllianceAssemlbyDatas]).toEqual([0, 0, []])
  }
  await enterWorld(anna)
  const boss = await gather()
  await anna.wait(40)
  world.tiles.remove(boss)
  // The rally need not end the moment the tile goes, so this waits until Ben's list is empty
  // before the message is looked for.
  while (userOf(ben).AllianceAssemlbyDatas.length > 0) await anna.wait(0.5)
  await read('The target is gone. Your army turns back.')

  await gather()
  const { x } = cityOf(anna.player)
  // Strikes until the city stands at another x, the sign that it has fallen and been moved. It is
  // looked up anew each time, as one blow may not be enough.
  while (cityOf(anna.player).x === x) damage(world, cityOf(anna.player))
  await read('The city was destroyed. Your army turns back.')
  expect([anna.errors, ben.errors]).toEqual([[], []])
})

test('who still thinks about joining reads that the rally was called off meanwhile', async () => {
  const [anna, ben] = await company(2)
  // With a count of 0, joining stops at the question "Join anyway?", and while it is open Anna can
  // call the rally off.
  ben.server.answers.set('ACTIVITY_WATHAMMER_COUNT', () => ({ count: 0 }))
  await enterWorld(anna)
  await tapTile(anna, anna.onServer.findBoss(anna.onServer.worldOf(anna.server), anna.player, 20)!)
  await anna.press('WorldAssemblyEnemy/attack')
  await sendArmy(anna)
  await ben.press('rallyToast', 'Join rally')
  expect(ben.text('ConfirmPanel')).toContain('Join anyway?')
  await anna.press('Recall', 'button_yes')
  expect(ben.isOpen(DETAIL)).toBe(false)
  await ben.press('ConfirmPanel/button_yes')
  expect(ben.screenTexts()).toContain('The rally has left or was called off')
})

test('a leader hurries a neighbour, sends him back and cancels the rally', async () => {
  const game = await play({ player: 'rich' })
  const { findBoss, worldOf } = game.onServer
  await enterWorld(game)
  await tapTile(game, findBoss(worldOf(game.server), game.player)!)
  await game.press('WorldAssemblyEnemy/attack')
  await sendArmy(game)
  await visit(game, 'War')
  await game.press('details')
  await game.wait(3)
  // The second member is the neighbour who has joined Anna-less, behind the leader at index 0. He
  // is read anew at each call, while `uid` and `arriveTime` below keep the first values for
  // comparison.
  const joiner = () => userOf(game).AllianceAssemlbyDatas[0]!.members[1]!
  const { uid, arriveTime } = joiner()
  await game.press('speedUp', 'WorldMarchSpeedUp/use')
  expect(joiner().arriveTime).toBeLessThan(arriveTime!)
  game.client.service('ui').CloseUI('WorldMarchSpeedUp')
  await game.wait(0.5)
  await game.press('sendBack', 'button_yes')
  await game.wait(20)
  expect(userOf(game).AllianceAssemlbyDatas[0]!.members.map(one => one.uid)).not.toContain(uid)

  // The refusal holds for one request only: the first try shows the message and leaves the detail
  // open, and the same presses then cancel the rally.
  game.server.faults.refuse('ALLIANCE_Assembly_Cancel', 'rally_gone')
  await game.press('action', 'button_yes')
  expect(game.screenTexts()).toContain('The rally has left or was called off')
  await game.press('action', 'button_yes')
  expect([game.isOpen(DETAIL), marchesOf(game), game.errors]).toEqual([false, 0, []])
})

test('a rally is shared from the list, and its link opens the detail', async () => {
  const game = await play({ player: 'rich', edition: 'mini' })
  const { findBoss, worldOf } = game.onServer
  await enterWorld(game)
  // The platform first asks for his name and picture.
  await game.press('Allow')
  await game.wait(4)
  await tapTile(game, findBoss(worldOf(game.server), game.player)!)
  await game.press('WorldAssemblyEnemy/attack')
  await sendArmy(game)
  await visit(game, 'War')
  await game.press('rally/share')
  const link = await copyLink(game)
  game.mini!.show(link)
  await game.wait(3)
  expect(game.isOpen(DETAIL)).toBe(true)
  await game.press(`${DETAIL}/action`, 'button_yes')
  await game.wait(3)
  // The same link again, now that the rally is cancelled, has to say so.
  game.mini!.show(link)
  await game.wait(0.5)
  expect([game.screenTexts(), game.errors]).toEqual([expect.arrayContaining(['This rally is over']), []])
})
