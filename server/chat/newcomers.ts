// In his first hours the neighbours take notice of a player: each step is talked about once, and he hears it at once.
import { nameOf } from '../alliance/info'
import { Dice } from '../core/Dice'
import { PLAYED_ON, type Player, slice } from '../core/Player'
import { at, seconds } from '../core/time'
import { neighboursOf } from '../world/neighbours/neighbours'
import { remarksIn } from './gossip'
import { keep } from './rooms/history'
import { RoomSession } from './rooms/RoomSession'
import { NEWCOMER } from './sayings'

/** Seconds until a neighbour speaks, and at least so many after the last one. */
const [REACTION, PAUSE] = [12, 30]
/** The levels at which he is talked about. */
const AT_LEVEL: Record<number, keyof typeof NEWCOMER> = {
  3: 'welcome',
  4: 'hero',
  6: 'island',
  8: 'progress',
  10: 'party',
}

const talkOf = slice(() => ({ last: 0, heard: new Set<string>() }))

export function talkAbout(player: Player, step: keyof typeof NEWCOMER): void {
  const talk = talkOf(player)
  if (player.kind !== 'new' || PLAYED_ON.test(player.account) || talk.heard.has(step)) return
  talk.heard.add(step)
  talk.last = Math.max(seconds() + REACTION, talk.last + PAUSE)
  const roll = new Dice(player.uid + talk.heard.size)
  const remark = {
    time: talk.last,
    speaker: roll.pick(neighboursOf(player.server)),
    words: NEWCOMER[step],
    value: nameOf(player),
  }
  at(talk.last, () => {
    keep(remarksIn(player.server), remark)
    RoomSession.tellWorld(player.server, remark)
  })
}

export function talkAtLevel(player: Player, level: number): void {
  const step = AT_LEVEL[level]
  if (step) talkAbout(player, step)
}
