/*
 * Checks the gossip that is worked out anew at each reading, by moving the clock or the world's
 * beginning and asking again.
 */
import { expect, test } from 'vitest'
import { PLAYER_LEVELS } from '#/content/tables/curves'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { ownAlliance } from '../alliance/rights'
import { beganBy } from '../world/age'
import { gossipFor } from './gossip'
import { roomOf, worldRoomOf } from './rooms/history'

test('each day the neighbours say something else, to everybody in his language', () => {
  const clock = newClock()
  const { player, server } = rawLine('rich')
  const rooms = [worldRoomOf(server), roomOf(ownAlliance(player))]
  const hear = (language: string) => {
    player.language = language
    return rooms.map(room =>
      gossipFor(player, room).filter(({ serverTime }) => serverTime > clock.now() - 1000 * DAY),
    )
  }
  let yesterday: string[] = []
  // The day on which the world began has no gossip, so the world must age before the first check.
  clock.workOn(DAY)
  for (let day = 1; day <= 5; day++) {
    clock.workOn(DAY)
    const said = hear('en').map(lines => lines.map(({ msg }) => msg))
    for (const lines of said) expect(lines.length).toBeGreaterThan(1)
    // Compares with the day before only; lines may return later, once the others have been said.
    expect(said.flat().filter(line => yesterday.includes(line))).toEqual([])
    yesterday = said.flat()
  }
  // Japanese is recognised by hiragana, since Chinese characters alone would fit both languages.
  const scripts = { ru: /[а-яё]/i, ja: /[ぁ-ん]/, zh_cn: /[一-龥]/ }
  for (const [language, script] of Object.entries(scripts))
    for (const { msg } of hear(language).flat()) expect(msg).toMatch(script)
  expect(
    hear('en')
      .flat()
      .filter(({ serverTime }) => serverTime > clock.now()),
  ).toEqual([])
})

test('in an old world nobody tells of a level above the highest', () => {
  const clock = newClock()
  const { player, server } = rawLine('rich')
  const levels = Array.from({ length: 60 }, (_, i) => {
    // Moves the beginning back, so the world is 60 to 119 days old.
    beganBy(server, clock.now() / 1000 - (60 + i) * DAY)
    // A line without digits counts as 0, because Number(null) is 0, and so can't disturb the
    // maximum.
    return gossipFor(player, worldRoomOf(server)).map(({ msg }) => Number(/\d+/.exec(msg)))
  }).flat()
  // Equality also proves that the highest level is reached, not just never passed.
  expect(Math.max(...levels)).toBe(PLAYER_LEVELS)
})
