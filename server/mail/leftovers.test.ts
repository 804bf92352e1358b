/*
 * Follows one player through three absences and checks that unclaimed card days and supplies reach
 * him by mail without being sent twice.
 */
import { expect, test } from 'vitest'
import { CARD } from '#/content/tables/shop/cards'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { takePayment } from '../offers/payments'
import { mailsOf } from './mails'

test('the days of a paid card and the supplies that had come are mailed to a player who was away, once', () => {
  const clock = newClock()
  const { ask, player, server } = rawLine('finished')
  takePayment(player, { transId: 'T1', goodsId: CARD.weekly, price: 30 })
  clock.advance(DAY)
  ask('GET_TIMECARD_REWARD', { cardId: CARD.weekly })
  server.sessionOf(player)!.close()
  // Gives one entry per mail with this title, 0 if it holds no gold, so the length of the list
  // also counts the mails.
  const goldIn = (title: string) =>
    [...mailsOf(player).values()].flatMap(mail =>
      mail.title === title ? (mail.rewardStr?.resource?.gold ?? 0) : [],
    )
  for (const days of [2, 30, 1]) {
    clock.advance(days * DAY)
    // A store may report its payment before he comes back.
    if (days === 30) takePayment(player, { transId: 'T2', goodsId: CARD.monthly, price: 68 })
    // The state is asked for twice in a row, which must not double a mail. The clock then moves 2
    // seconds, as leftovers go out 1 second later.
    for (const _ of [1, 2]) server.stateOf(player)
    clock.advance(2)
  }
  expect(goldIn('A week of gold')).toEqual([100, 400])
  expect(goldIn('Free supplies').length).toBe(4)
})
