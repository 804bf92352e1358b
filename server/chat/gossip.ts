// What the neighbours say day by day. Nothing is stored: the day and what has happened choose speakers and words.
import type { Text } from '#/content/texts'
import type { RoomMessage } from '#/protocol/roomChat'
import { DAY } from '@/core/const/time'
import { dayOf } from '@/engine'
import { activitiesOf, roundOf } from '../activities/rounds'
import { type Alliance, allianceOf, allianceSlice } from '../alliance/Alliance'
import { deedTimesOf } from '../alliance/deeds'
import { nameOf } from '../alliance/info'
import { neighboursIn } from '../alliance/readyMade'
import { Dice } from '../core/Dice'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { midnightOf, seconds, today } from '../core/time'
import { lifeOf } from '../world/age'
import { progressIn } from '../world/neighbours/growth'
import { levelAt } from '../world/neighbours/life'
import { neighboursOf } from '../world/neighbours/neighbours'
import { type Remark, wordedFor } from './remarks'
import { roomOf, worldRoomOf } from './rooms/history'
import { ALLIANCE, NEWS, WORLD } from './sayings'

/** Lines a day in the world's room and in an alliance's. */
const [IN_WORLD, IN_ALLIANCE] = [4, 2]
/** Seconds until a member speaks of what has happened. */
const REACTION = 30

/** What has been said about newcomers, to everybody. */
export const remarksIn = sharedSlice((): Remark[] => [])

/** Who has joined last. */
export const newcomerOf = allianceSlice(() => ({ time: 0, player: null as Player | null }))

/** The lines of yesterday and today in a room that the reader may be in, in his language. */
export function gossipFor(reader: Player, roomId: string): RoomMessage[] {
  const { alliance } = allianceOf(reader)
  const days = [today() - 1, today()].filter(day => day > dayOf(1000 * lifeOf(reader.server).began))
  const remarks =
    roomId === worldRoomOf(reader.server)
      ? days
          .flatMap(day => [
            ...chatOf(day, neighboursOf(reader.server), WORLD, IN_WORLD),
            ...worldNews(reader, day),
          ])
          .concat(remarksIn(reader.server))
      : alliance && roomId === roomOf(alliance)
        ? [
            ...days.flatMap(day => chatOf(day, neighboursIn(alliance), ALLIANCE, IN_ALLIANCE)),
            ...allianceNews(alliance),
          ]
        : []
  return remarks.flatMap(remark => (remark.time <= seconds() ? wordedFor(reader, roomId, remark) : []))
}

/** A room's lines of a day. None comes again before all others have been said. */
function chatOf(day: number, speakers: readonly Player[], lines: readonly Text[], daily: number): Remark[] {
  const roll = new Dice(day)
  return Array.from({ length: daily }, (_, nth) => ({
    time: midnightOf(day) + Math.floor(((nth + roll.next()) * DAY) / daily),
    speaker: roll.pick(speakers),
    words: lines[(day * daily + nth) % lines.length],
  }))
}

function worldNews(reader: Player, day: number): Remark[] {
  const { server } = reader
  const roll = new Dice(-day)
  const [begin, time] = [midnightOf(day), midnightOf(day) + roll.below(DAY)]
  const people = neighboursOf(server)
  const levelOf = (one: Player, second: number) =>
    progressIn(levelAt(server, people.indexOf(one), second)).level
  const risen = roll.pick(people.filter(one => levelOf(one, time) > levelOf(one, begin - DAY / 2)))
  const festival = activitiesOf(reader).find(({ record }) => record?.festivalEntrance)
  const round = festival && roundOf(server, festival)
  const isFirst = round?.begintime === begin
  const isLast = round?.endtime === midnightOf(day + 1)
  return [
    { time, speaker: risen, words: roll.pick(NEWS.level), value: risen && levelOf(risen, time) },
    { time: begin, speaker: roll.pick(people), words: isFirst ? NEWS.festivalBegins[0] : undefined },
    { time: begin, speaker: roll.pick(people), words: isLast ? NEWS.festivalEnds[0] : undefined },
  ]
}

/** The last victory, fortress and newcomer, if they are of yesterday or today. */
function allianceNews(alliance: Alliance): Remark[] {
  const { rallyBoss, fortress } = deedTimesOf(alliance)
  const newcomer = newcomerOf(alliance)
  const events: [time: number, words: readonly Text[], about?: Player | null][] = [
    [rallyBoss, NEWS.rallyBoss],
    [fortress, NEWS.fortress],
    [newcomer.time, NEWS.newcomer, newcomer.player],
  ]
  return events
    .filter(([time]) => time >= midnightOf(today() - 1))
    .map(([time, words, about]) => {
      const roll = new Dice(time)
      const speaker = roll.pick(neighboursIn(alliance).filter(one => one !== about))
      return { time: time + REACTION, speaker, words: roll.pick(words), value: about ? nameOf(about) : '' }
    })
}
