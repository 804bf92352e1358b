// What the ready-made neighbours have said before the world's first player came.
import type { Alliance } from '../alliance/Alliance'
import { allAlliances, neighboursIn } from '../alliance/readyMade'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { lifeOf } from '../world/age'
import { cityOf } from '../world/cities/City'
import { neighboursOf } from '../world/neighbours/neighbours'
import {
  allianceLinesOf,
  keep,
  roomOf,
  senderInfoOf,
  storePrivate,
  worldLinesOf,
  worldRoomOf,
} from './rooms/history'

/** Milliseconds between two lines. */
const PAUSE = 170_000

/** Indexed by the speaker's place among the neighbours. Without words he names where he lives. */
const WORLD: [speaker: number, words?: string][] = [
  [9, 'Good morning, all! BrassAnchors has room for a few more.'],
  [10, '今日もよろしく！'],
  [4, 'Somebody scouted me three times today. I see you.'],
  [12, 'Tip: merge your tanks before a hunt. One big one beats two small ones.'],
  [3, 'Всем привет!'],
  [7, '有人一起打怪吗？'],
  [2, 'Plenty of mines around my place:'],
  [2],
  [0, 'Who has spare steel? My pier needs one more load.'],
  [1, 'I do. Sending it with the next ship!'],
  [6, 'See you at the pier!'],
]
const ALLIANCE = [
  'Donated to the research. Who is next?',
  'Thanks for the help, my barracks are done!',
  'Keep a march free, we rally tonight.',
  'Count me in!',
]
const LETTERS = ['Hello, neighbour! Nice island.', 'If the monsters give you trouble, just write.']

function say(lines: ReturnType<typeof worldLinesOf>, roomId: string, said: [Player, string][]) {
  for (const [i, [player, msg]] of said.entries()) {
    const serverTime = 1000 * lifeOf(player.server).began - (said.length - i) * PAUSE
    keep(lines, { roomId, msg, serverTime, senderInfo: senderInfoOf(player) })
  }
}

/** Fills the world room, once. */
export const chatterIn = sharedSlice(server => {
  // The speakers wear their alliances' tags.
  allAlliances(server)
  const said = WORLD.map(([place, words]): [Player, string] => {
    const speaker = neighboursOf(server)[place]!
    const { x, y } = cityOf(speaker).place!
    return [speaker, words ?? `${x},${y}`]
  })
  say(worldLinesOf(server), worldRoomOf(server), said)
  return true
})

/** Fills a ready-made alliance's room. A player who leads it also finds a private letter. */
export function chatterAmong(alliance: Alliance): void {
  const members = neighboursIn(alliance)
  const said = members.slice(0, ALLIANCE.length).map((member, i): [Player, string] => [member, ALLIANCE[i]!])
  say(allianceLinesOf(alliance), roomOf(alliance), said)
  const { leader, server } = alliance
  if (members.includes(leader) || !members[0]) return
  for (const words of LETTERS) storePrivate(members[0], leader, words, server.now() - 4 * PAUSE)
}
