import { expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { allAlliances } from '../alliance/readyMade'
import { allianceSciencesOf } from '../allianceScience/sciences'
import { GameServer } from '../core/GameServer'
import { keptDays, remember } from './feature'

/** What the tables no longer have, or what no longer fits on its ground, would be missing or throw. */
test.each(Object.entries(keptDays))('the player of %s owns all that was written down', (day, kept) => {
  const server = new GameServer()
  const player = server.player(`${day}:ann`)
  // The seconds since he began, and the numbers of his mails, are new.
  const { progress: _, mails, ...owned } = JSON.parse(JSON.stringify(remember(player)))
  expect({ ...kept, ...owned }).toEqual(kept)
  expect(mails).toHaveLength((kept.mails as unknown[]).length)
  // What greets a newcomer is long behind him.
  const { signs, isJoinedBefore } = server.stateOf(player)
  expect([Object.values(signs), isJoinedBefore]).toEqual([Array(7).fill(2), true])
})

test('his allies have lived as long as he, also where somebody else has played before', () => {
  newClock()
  const levelsOn = (server: GameServer) => {
    server.player('day60:ann')
    return allAlliances(server).map(alliance =>
      [...allianceSciencesOf(alliance).values()].reduce((sum, { lv }) => sum + lv, 0),
    )
  }
  expect(levelsOn(rawLine('new').server)).toEqual(levelsOn(new GameServer()))
})
