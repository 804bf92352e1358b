/*
 * Checks how mails are sorted into tabs, counted as unread, replaced and protected from deletion.
 * Each test starts from the same list, loaded through a push whose events are checked during the
 * setup.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import { replaceService } from '@/framework/service'

const mail = (mailId: number, mailType: number | string, sendTime: number, more = {}) => ({
  mailId,
  mailType,
  sendTime,
  status: 0,
  isFavorites: 0,
  xmlId: 1,
  rewardStatus: 0,
  ...more,
})
const tab = (type: MailType) => DATA.UserData.MailList(type).map(({ mailId }) => mailId)
const { type_system, type_war, type_store, type_scout, type_plat_pay_reward } = MailType

beforeEach(() => {
  startAnew()
  // The platform is fixed because the deletion test depends on it.
  replaceService('platform', { platformSID: 'web' })
  const mails = [
    mail(1, type_system, 100),
    mail(2, String(type_scout), 200, { status: 1 }),
    mail(3, type_war, 150, { isFavorites: 1 }),
    mail(4, type_plat_pay_reward, 300, { xmlId: 14001 }),
    mail(5, type_plat_pay_reward, 50, { xmlId: 14001, rewardStatus: 1 }),
    null,
  ]
  expect(pushed('MAIL_GET_LIST', { mails })).toEqual(['UpdateMailList', 'UpdateUnReadMailNum'])
})

test('mails lie in their tabs, the newest first', () => {
  // Scout mail 2 shows under both war and scout, while favourite mail 3 lies only in the store
  // tab. Reward mails join the system tab, where times 300, 100 and 50 give 4, 1, 5.
  expect([type_system, type_war, type_scout, type_store].map(tab)).toEqual([[4, 1, 5], [2], [2], [3]])
  // Mails 1, 3, 4 and 5 have status 0; mail 2 has status 1 and does not count.
  expect(DATA.UserData.getMailUnReadNum).toBe(4)
  expect(pushed('MAIL_GET_LIST', { mails: [] })).toEqual(['UpdateUnReadMailNum'])
  expect(pushed('MAIL_UNREAD', {})).toEqual(['UpdateUnReadMailNum {}'])
})

test('a mail that comes takes the place of the same one; battles are told at once', () => {
  const told = ['UpdateSingleMail', 'UpdateUnReadMailNum']
  expect(pushed('PUSH_SINGLE_MAIL', mail(1, type_system, 400, { status: 1 }))).toEqual(told)
  expect(pushed('PUSH_SINGLE_MAIL', mail(6, type_war, 1))).toContain('MVC_SHOW_ATTACK_MONSTER_MAIL_TIPS 6')
  // Mail 1 moves to the front with time 400 and now counts as read, while mail 6 is new and
  // unread, so the count stays 4.
  expect([tab(type_system), DATA.UserData.getMailUnReadNum]).toEqual([[1, 4, 5], 4])
})

test('a reward that only another platform gives keeps its mail', () => {
  const user = DATA.UserData
  // The order is 4, 1, 5. Mail 4 still has its reward and is kept; mail 5 has the same `xmlId` but
  // `rewardStatus` 1, so it can go.
  expect(user.MailList(type_system).map(mail => user.canDelete(mail))).toEqual([false, true, true])
})
