/*
 * Plays through the mailbox by touch and compares what the screen, the client's records and the
 * server say. Faults planned on the server refuse, delay or lose single answers, to show that a
 * reward counts once and that a late answer hits the right letter. The steps of a test build on
 * each other: what one deletes or saves decides which letter and page the next one finds. Amounts
 * are compared with those read at the beginning, and the ids of both sides must agree in the end.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { centreOf, FIRST_PROVINCE } from '#/server/world/cities/settling'
import { type Game, play } from '#/tests/play'
import { MailType } from '@/data/mail/MailType'

const { type_system, type_war, type_alliance, type_store, type_scout, type_collect } = MailType

/**
 * The titles stand in the order of the client's list, which the comparisons rely on.
 */
const titles = (game: Game, tab: MailType) =>
  game.client.DATA.UserData.MailList(tab).map(({ title }) => title)
/**
 * Both lists are sorted, so a difference means a letter that one side lacks, not another order.
 */
const idsOnBothSides = (game: Game) => [
  game.client.DATA.UserData.getAllMailArray()
    .map(({ mailId }) => mailId)
    .sort(),
  [...game.onServer.mailsOf(game.player).keys()].sort(),
]

test('letters are read, claimed once, saved and deleted; a place leads to the map by way of a first city', async () => {
  const game = await play()
  const user = game.client.DATA.UserData
  // Taken before anything is opened, since reading and claiming change all three.
  const [unread, gold, boxes] = [
    user.getMailUnReadNum,
    user.Resource.Gold,
    user.getItemAmount(ITEM.treasureBox),
  ]
  expect(game.text('mailBtn')).toContain(String(unread))
  await game.press('mailBtn', 'Harbour festival')
  expect(user.getMailUnReadNum).toBe(unread - 1)

  game.server.faults.refuse('MAIL_GETREWARD', '100080')
  await game.press('claim')
  // This answer has the s of a success, 0, but an empty d. Like the refusal before it, it may
  // neither add gold nor show "Claimed".
  game.server.faults.plan('MAIL_GETREWARD', (session, { c, o }) => session.send({ c, o, s: 0, d: '' }))
  await game.press('claim')
  expect([user.Resource.Gold, game.screenTexts().includes('Claimed')]).toEqual([gold, false])

  // Deleting offers to claim, and the answer to that is lost.
  game.server.faults.loseAnswer('MAIL_GETREWARD')
  await game.press('delete', 'button_yes', 'claim')
  await game.wait(20)
  // The claim has taken effect although its answer was lost. Exactly 200 gold and one box more
  // also show that the attempts before it have added nothing.
  expect([user.Resource.Gold, user.getItemAmount(ITEM.treasureBox)]).toEqual([gold + 200, boxes + 1])
  await game.press('Claim')
  expect(game.screenTexts()).toContain('Claimed')

  await game.press('delete')
  expect([game.text('subject'), game.text('page')]).toEqual(['The supply ship is in', '1/3'])
  // A late answer takes out its own mail, not the one that the player has paged to.
  await game.press('next')
  game.server.faults.delay('MAIL_FAVORITE', 3)
  // The letter kept is the second of three, and paging on leads to 3/3 before the answer is there.
  // When the answer takes the kept one out, the letter on the screen stays and becomes 2/2.
  await game.press('keep', 'next')
  await game.wait(2)
  expect([game.text('subject'), game.text('page')]).toEqual(['The harbour rests tonight', '2/2'])
  expect(titles(game, type_store)).toContain('Smoke on the horizon')
  // A login before the answer replaces the records.
  game.server.faults.loseAnswer('MAIL_FAVORITE')
  await game.press('keep')
  await game.wait(20)
  // Of the two letters left one is saved, so 1/1 shows that it has gone from this tab, though its
  // record is no longer the one that the request began with.
  expect(game.text('page')).toBe('1/1')

  await game.press('close', 'Saved', 'Smoke on the horizon', 'place')
  game.server.faults.refuse('CHOOSE_WORLD_AREA', '100080')
  await game.press('WorldUIChooseArea/go')
  // A refusal closes the choice of area too, and the letter beneath can be used to try again.
  expect(game.isOpen('WorldUIChooseArea')).toBe(false)
  await game.press('place', 'WorldUIChooseArea/go')
  await game.wait(4)
  const { x, y } = centreOf(FIRST_PROVINCE)
  expect(game.text('coordinate')).toBe(`X:${x + 4} Y:${y + 6}`)
  expect(game.errors).toEqual([])
})

// The amounts add up over the tabs: 30 gold from the alliance, then 220 from the system letters,
// which makes the 250 expected there.
test('the buttons of a tab cover every reward, and delete only what was asked about', async () => {
  const game = await play({ player: 'rich' })
  const user = game.client.DATA.UserData
  const gold = user.Resource.Gold
  // Has to be set before the claims and deletions, because a reward meant for another platform
  // keeps its letter in the list.
  Object.defineProperty(game.client.service('platform'), 'platformSID', { value: 'wx' })
  await game.press('mailBtn', 'Alliance', 'readAll', 'Claim')
  expect([user.Resource.Gold, user.MailList(type_alliance).map(({ status }) => status)]).toEqual([
    gold + 30,
    [1, 1],
  ])
  await game.press('Your share of the spoils', 'MailSystemPanel/close')

  await game.press('System', 'deleteAll', 'button_yes', 'Claim')
  expect([user.Resource.Gold, titles(game, type_system).length]).toEqual([gold + 250, 5])
  await game.wait(3)
  // The delay leaves a gap between the player's yes and the server's answer. The letter sent in
  // that gap wasn't part of the question and has to survive.
  game.server.faults.delay('MAIL_DROP', 2)
  await game.press('deleteAll', 'button_yes')
  game.onServer.sendMail(game.player, type_system, { title: 'Just in', content: 'Ahoy, all!' })
  await game.press('Battles', 'System')
  // The reward for another platform can be neither claimed nor deleted.
  expect(titles(game, type_system)).toEqual(['Just in', 'Thank you, Captain'])
  // The row shows just the beginning of the content: "Ahoy, all!" becomes "Aho...".
  expect(game.text('MailPanel')).toContain('Just in Aho...')

  // An object where the type wants a string, hence the cast. The row must still show its title,
  // followed by a digit.
  const content = { result: 1 } as unknown as string
  game.onServer.sendMail(game.player, MailType.type_new_battle_report, { title: 'A raid', content })
  await game.press('Battles')
  expect(game.text('MailPanel')).toMatch(/A raid \d/)
  await game.press('deleteAll', 'button_yes')
  expect([titles(game, type_war), game.screenTexts().includes('No mail here yet')]).toEqual([[], true])

  // The full stop keeps "Raid 1." from being found in "Raid 10.", "Raid 11." or "Raid 12.".
  for (let i = 1; i <= 12; i++) game.onServer.sendMail(game.player, type_war, { title: `Raid ${i}.` })
  await game.wait(1)
  game.drag('Raid 6.', 0, 400)
  await game.wait(1)
  expect(game.text('MailPanel')).not.toContain('Raid 1.')
  await game.press('readAll')
  expect(game.text('MailPanel')).toContain('Raid 1.')
  // After all the claims and deletions, neither side may hold a letter that the other has dropped.
  const [here, there] = idsOnBothSides(game)
  expect(here).toEqual(there)
})

test('gathering and scout mails fold into rows; one scout report deletes only itself', async () => {
  const game = await play()
  const user = game.client.DATA.UserData
  await game.press('mailBtn', 'Battles', 'Gathering reports')
  // Opening the row marks all three gathering mails, without opening them one by one.
  expect(user.MailList(type_collect).map(({ status }) => status)).toEqual([1, 1, 1])
  await game.press('goto', 'WorldUIChooseArea/go')
  await game.wait(4)
  expect(game.text('coordinate')).toMatch(/X:\d+/)
  await game.press('mailBtn', 'Battles', 'Gathering reports')
  await game.press('delete')
  // One press of delete empties the whole gathering tab, and the next steps go on from
  // MailScoutPanel.
  expect([titles(game, type_collect), game.isOpen('MailScoutPanel')]).toEqual([[], true])

  await game.press('Scout report')
  expect(game.text('report')).toMatch(/Redbeard.*To plunder.*21\.0K.*Defender/)
  expect(game.screenTexts()).not.toContain('Replay')
  // The next report belongs to the list, so the way there leads through it.
  await game.press('next')
  expect([game.isOpen('NBattleReportMail'), game.isOpen('MailScoutPanel')]).toEqual([false, true])
  await game.press('Scout report', 'delete')
  // Only the opened report has gone; the other one is still in the list.
  expect([user.MailList(type_scout).length, game.isOpen('MailScoutPanel')]).toEqual([1, true])
  expect(game.text('MailScoutPanel')).toContain('Redbeard has scouted your troops')
  const [here, there] = idsOnBothSides(game)
  expect([here, game.errors]).toEqual([there, []])
})
