/*
 * Follows battle reports from the notice or the mailbox to the replay and back, and checks the
 * notices of rallies. The report is read as one text, so a pattern also proves the order of its
 * parts. Faults and pushes set the timing: an answer arrives after the player has paged on, or a
 * rally ends while its notice still waits. Where a test waits, the wait has to outlast the delay
 * or the notice that it is about.
 */
import { expect, test } from 'vitest'
import type { Rally } from '#/protocol/rallies'
import { play } from '#/tests/play'
import { MailType } from '@/data/mail/MailType'
import { leaveResult, skipReplay } from '../battle/fighting'
import { enterWorld, search, sendArmy } from '../world/travelling'

test('a monster is attacked; its report is read and replayed', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  await search(game, 'monsters')
  await game.press('WorldUIEnemy/attack')
  await sendArmy(game)
  const hasNotice = () => game.sees('battleToast')
  // Looks once a second and stops as soon as the notice is there. After 60 seconds it gives up,
  // and the expectation below fails instead of the loop running on.
  for (let waited = 0; waited < 60 && !hasNotice(); waited++) await game.wait(1)
  await game.wait(1)
  expect(game.text('battleToast')).toBe('Victory Attack on Rust raiders')

  await game.press('battleToast')
  await game.wait(1)
  expect(game.text('report')).toMatch(/Victory.*Rust raiders.*Rewards.*Attacker.*Defender/)
  await game.press('replay')
  expect(game.text('BattleingPanel')).toContain('Rust raiders')
  await skipReplay(game)
  await leaveResult(game)
  await game.wait(1)
  await game.press('PrefabNBattleMail/close')
  // The report was opened from the notice, so closing it leads to no mailbox, and the notice has
  // been used up.
  expect([game.isOpen('MailPanel'), hasNotice()]).toEqual([false, false])

  // Opened from the mailbox, the same report leads back to it, to the first tab with unread mail.
  await game.press('mailBtn', 'Battles', 'Redbeard attacked you', 'PrefabNBattleMail/close')
  expect(game.text('MailPanel')).toContain('Harbour festival')
  expect(game.errors).toEqual([])
})

test('paging keeps nothing of the report before, nor shows a late one', async () => {
  const game = await play()
  await game.press('mailBtn', 'Battles', 'Redbeard attacked you')
  // The whole text is kept, to be compared after paging away and back.
  const raid = game.text('report')
  expect(raid).toMatch(/Defeat.*Plundered.*Attacker Redbeard/)

  await game.press('previous')
  // The view has just shown Redbeard and his plunder, and none of it may remain in a report that
  // lacks them.
  expect(game.text('report')).not.toMatch(/Redbeard|Plundered/)
  await game.press('next')
  // The answer for the previous report takes 3 seconds. Until then the report is empty rather than
  // showing the old text. The player pages back meanwhile, and the wait of 4 seconds lets the late
  // answer arrive while the raid is on the screen.
  game.server.faults.delay('MAIL_GETREPORT', 3)
  await game.press('previous')
  expect(game.text('report')).toBe('')
  await game.press('next')
  await game.wait(4)
  expect(game.text('report')).toBe(raid)

  // A report with version 0 has to end in a message and still offer its buttons.
  game.onServer.sendMail(game.player, MailType.type_scout, { content: '{"battle":{"ver":0}}' })
  await game.press('PrefabNBattleMail/close', 'Battles', 'Scout reports')
  game.client
    .service('ui')
    .OpenUI('NBattleReportMail', game.client.DATA.UserData.MailList(MailType.type_scout)[0])
  await game.wait(1)
  expect(game.text('PrefabNBattleMail')).toMatch(/too old to be shown Save Remove/)
})

test('rally notices show one after another, without those that have ended meanwhile', async () => {
  const game = await play({ player: 'rich' })
  const { UID, Alliance } = game.client.DATA.UserData
  // Either the player's own alliance leads the rally, or a foreign one leads it against his.
  const [ours, theirs] = [{ leaderAid: Alliance.Aid }, { leaderAid: 7, targetAid: Alliance.Aid }]
  // The cast allows a push with just some of a rally's fields.
  const tell = (push: 'PUSH_ALLIANCE_Assembly_Created' | 'PUSH_ALLIANCE_Assemblyed', rally: Partial<Rally>) =>
    game.push(push, rally as Rally)
  tell('PUSH_ALLIANCE_Assembly_Created', { teamId: 1, leaderName: 'Ada', targetName: 'Bo', ...ours })
  tell('PUSH_ALLIANCE_Assembly_Created', { teamId: 2, leaderName: 'Cy', targetName: 'Bo', ...ours })
  tell('PUSH_ALLIANCE_Assembly_Created', { teamId: 3, leaderName: 'Gus', targetUid: String(UID), ...theirs })
  // The store doesn't hold this one.
  tell('PUSH_ALLIANCE_Assemblyed', { teamId: 4, leaderName: 'Hal', targetName: 'Zoe', ...theirs })
  await game.wait(1)
  expect(game.text('rallyToast')).toMatch(/Ada is rallying against Bo.*Join/)
  // Cy's rally ends while its notice waits behind Ada's, so Gus comes next.
  game.push('PUSH_ALLIANCE_Assembly_DEL', { teamId: 2 })
  await game.wait(4)
  // The target is the player himself, so the notice says "you" and offers to view, not to join.
  expect(game.text('rallyToast')).toMatch(/Gus is rallying against you!.*View/)
  await game.wait(4)
  expect(game.text('rallyToast')).toMatch(/Hal .*Zoe/)
  await game.wait(4)
  expect(game.client.screen.find('rallyToast')).toBeUndefined()
})

test('the report of the world boss shows him, and his ranking tells of the same damage', async () => {
  const game = await play({ player: 'rich' })
  await game.press('mailBtn', 'Battles', 'Boss report')
  expect(game.text('report')).toContain('Rust ogre')
  expect(game.text('report')).not.toContain('Guards')
  // Takes what follows "Damage dealt: " up to the next space, as it is written on the screen.
  // Without a match the line throws, so the ranking is never compared with nothing.
  const [damage] = /(?<=Damage dealt: )\S+/.exec(game.text('report'))!
  game.drag('report', 0, 500)
  await game.wait(1)
  await game.press('report/ranking')
  expect(game.text('WorldBossRankPanel/own')).toContain(`Your damage: ${damage}`)
})
