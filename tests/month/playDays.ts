import { play } from '#/tests/play'
import { callUnits, fightForArea, heal, mergeUnits, train } from './army'
import { claimAll, claimQuests } from './claims'
import { Diary } from './diary'
import { equip } from './equipment'
import { clearGround, garden } from './gardening'
import { careForHeroes } from './heroes'
import {
  buildFactory,
  buildFeature,
  buildHouse,
  collect,
  construct,
  openArea,
  repair,
  research,
} from './island'
import { craft, hasten, spendHonour, visitEvents } from './pastimes'
import { Regular } from './Regular'
import { comeOut, donate, gather, hunt, mine, rally } from './world'

const DAY = 86_400
/** Seconds that he plays each time, once he has seen to what was waiting. */
const SITTING = 900
/** Seconds between two looks at what waits to be claimed. */
const ROUND = 120

/** What he would like to do, the most important first. Each does one thing, or finds that it can't. */
const WISHES = [
  heal,
  repair,
  construct,
  fightForArea,
  openArea,
  buildFeature,
  research,
  buildFactory,
  clearGround,
  rally,
]
/** What could fill all his time. He does these in turns. */
const ROUTINE = [hunt, buildHouse, train, hasten, buildHouse, mergeUnits, buildHouse]

/**
 * Plays so many days, `sittings` times a day, and tells of each. A player who is half as fast comes half as often: 1.5
 * times a day. `keep` gets what he owns when he comes back after each day.
 */
export async function playDays(
  days: number,
  sittings: number,
  tell: (line: string) => void,
  keep: (day: number, owned: object) => void = () => {},
): Promise<void> {
  const game = await play({ player: 'new', account: 'month' })
  const me = new Regular(game)
  const diary = new Diary(me)
  const start = me.now
  let day = 1
  tell(Diary.HEAD)
  for (let sitting = 0; day <= days; sitting++) {
    await sit(me)
    const next = start + ((sitting + 1) * DAY) / sittings
    if (next >= start + day * DAY) {
      tell(diary.line(day++))
      await game.comeBackAfter((next - me.now) / DAY)
      keep(day - 1, game.onServer.remember(game.player))
    } else await me.pass(next - me.now)
  }
}

async function sit(me: Regular) {
  await begin(me)
  const end = me.now + SITTING
  for (let looked = 0; me.now < end; ) {
    if (me.now - looked > ROUND) {
      await collect(me)
      await claimQuests(me)
      looked = me.now
    }
    if (!(await actOnce(me))) await me.pass(10)
  }
  await heal(me)
  while (await gather(me));
}

/** What waits for him, and what he cares for. */
async function begin(me: Regular) {
  await collect(me)
  await claimAll(me)
  await comeOut(me)
  await callUnits(me)
  await mine(me)
  await donate(me)
  await craft(me)
  await spendHonour(me)
  await visitEvents(me)
  await careForHeroes(me)
  await equip(me)
  await garden(me)
}

async function actOnce(me: Regular): Promise<boolean> {
  for (const wish of WISHES) if (await wish(me)) return true
  for (let tried = 0; tried < ROUTINE.length; tried++)
    if (await ROUTINE[me.turn++ % ROUTINE.length]!(me)) return true
  return false
}
