/*
 * Sends profile requests over a test line and checks their effect on gold and on the stored
 * profile: what a series of new names costs, that refusals are free, and which fields an upload
 * can change.
 */
import { expect, test } from 'vitest'
import { rawLine } from '#/tests/rawLine'
import { meansOf } from '../player/means'
import { profileOf } from '../profile/feature'

test('a name costs nothing, then 100 five times, then 200; a refused one costs nothing', () => {
  const { ask, player } = rawLine()
  const { resources } = meansOf(player)
  const priceOf = (username: string) => {
    const before = resources.gold
    ask('CHANGE_NICK_NAME', { username })
    return before - resources.gold
  }
  // Each letter is a new name, so the count of earlier changes runs from 0 to 6 and picks the
  // price.
  expect([...'abcdefg'].map(priceOf)).toEqual([0, 100, 100, 100, 100, 100, 200])
  // The player is called "g" by now, so repeating it skips the payment. The other five fail in
  // `checkName`, which runs before `pay`.
  expect(['g', '', '<b>x', 'a b', 'a\u202eb', 'x'.repeat(13)].map(priceOf)).toEqual([0, 0, 0, 0, 0, 0])
  expect(profileOf(player).username).toBe('g')
})

test('an uploaded profile changes only what the platform knows', () => {
  const { ask, player } = rawLine()
  // A copy, because the upload changes the profile object in place.
  const before = { ...profileOf(player) }
  const forged = { username: 'Free', usergender: 2, avatarurl: 'x', headFrame: 2, headimgurl: 'javascript:1' }
  ask('UpdatePlayerInfo', { playerInfo: JSON.stringify({ ...forged, nickname: 'Anna', gender: 1 }) })
  expect(profileOf(player)).toEqual({ ...before, nickname: 'Anna', gender: 1 })
  expect(ask('UpdatePlayerInfo', { playerInfo: '{' })).toBe('1')
})
