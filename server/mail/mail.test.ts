/*
 * Checks who may read a mail and its report, that a reward is paid once, and which old reports are
 * cleared away. Players on the same server send requests as clients do, and the mailboxes are then
 * compared with what should be left.
 */
import { beforeEach, expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { MailType } from '@/data/mail/MailType'
import { join } from '../alliance/membership'
import { ownAlliance } from '../alliance/rights'
import { meansOf } from '../player/means'
import { mailsOf, sendMail } from './mails'
import { shareMail } from './sharing'

beforeEach(() => void newClock())

test('a mail and its report go to the owner, and to the alliance that it was shared with', () => {
  const owner = rawLine('rich')
  const { server } = owner
  const [ally, stranger] = [rawLine('finished', server), rawLine('finished', server)]
  join(ownAlliance(owner.player), ally.player)
  // The first list request fills the mailbox; without it there would be no mail with a report to
  // find.
  owner.ask('MAIL_GET_LIST', { mailType: MailType.type_war })
  const { mailId, reportId } = [...mailsOf(owner.player).values()].find(mail => mail.reportId)!
  // A refused request gives a text, which has neither field, so it counts as false.
  const mayRead = () =>
    [owner, ally, stranger].map(({ ask }) => [
      !!ask('MAIL_QUERY', { uid: owner.player.uid, mailId }).mail,
      !!ask('MAIL_GETREPORT', { reportId }).reportStr,
    ])
  const [yes, no] = [
    [true, true],
    [false, false],
  ]
  expect(mayRead()).toEqual([yes, no, no])
  shareMail(server, owner.player, mailId)
  expect(mayRead()).toEqual([yes, yes, no])
  // The ally has no such mail in his own mailbox, so his request drops nothing and the owner's
  // mail stays readable for both.
  ally.ask('MAIL_DROP', { mailIds: [mailId] })
  expect(mayRead()).toEqual([yes, yes, no])
  owner.ask('MAIL_DROP', { mailIds: [mailId] })
  expect(mayRead()).toEqual([no, no, no])
})

test('a reward is paid once, to its owner, and its mail is kept until then', () => {
  const { ask, player, server } = rawLine('finished')
  const { mailId } = sendMail(player, MailType.type_alliance, { rewardStr: { resource: { gold: 7 } } })
  const plain = sendMail(player, MailType.type_system, {}).mailId
  const { gold } = meansOf(player).resources
  rawLine('finished', server).ask('MAIL_GETREWARD', { mailIds: [mailId] })
  // The plain mail is named first and deleted before the other one is refused. Both must still be
  // there, so a refusal has to take back the whole request.
  ask('MAIL_DROP', { mailIds: [plain, mailId] })
  expect(mailsOf(player).size).toBe(2)
  // The id is doubled within the request and the request is sent twice, yet the gold may grow by 7
  // only once.
  for (const _ of [1, 2]) ask('MAIL_GETREWARD', { mailIds: [mailId, mailId] })
  ask('MAIL_DROP', { mailIds: [plain, mailId] })
  expect([meansOf(player).resources.gold, mailsOf(player).size]).toEqual([gold + 7, 0])
})

test('of many reports that were read the oldest go, but none that is marked or unread', () => {
  // A new player who has mail already gets no ready-made letters, so the list holds just the 105
  // reports sent here.
  const { ask, player } = rawLine('new')
  const { type_attack_monster: mailType } = MailType
  const reports = Array.from({ length: 105 }, (_, i) => sendMail(player, mailType, { reportId: `r${i}` }))
  const list = () => ask('MAIL_GET_LIST', { mailType }).mails!.length
  const [marked, unread, ...read] = reports.map(({ mailId }) => Number(mailId)) as [
    number,
    number,
    ...number[],
  ]
  ask('MAIL_FAVORITE', { mailIds: [marked] })
  ask('MAIL_READ', { mailIds: [marked] })
  expect(list()).toBe(105)
  ask('MAIL_READ', { mailIds: read })
  // Of the 105, one is marked and one unread. The other 103 are read, and the 3 oldest of them go:
  // 100 read ones and the two exceptions remain, 102 in all.
  expect(list()).toBe(102)
  expect([marked, unread, ...read.slice(0, 4)].map(id => mailsOf(player).has(String(id)))).toEqual([
    true,
    true,
    false,
    false,
    false,
    true,
  ])
})
