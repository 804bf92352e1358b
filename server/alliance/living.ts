// The alliances' time. Nothing ticks for their ready-made members: they catch up when a player logs in.
import { DAY, HOUR } from '@/core/const/time'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { beganBy, lifeOf } from '../world/age'
import * as neighbours from '../world/neighbours/life'
import { isNeighbour } from '../world/neighbours/neighbours'
import { type Alliance, allianceSlice } from './Alliance'
import { registerOf } from './membership'
import { partsOf } from './parts'

const livedOf = allianceSlice(() => ({ until: seconds() }))

/** Lets the members of all alliances catch up with the time, at most once an hour. */
export function liveOn(server: GameServer): void {
  for (const alliance of registerOf(server).byId.values()) {
    const { until } = livedOf(alliance)
    if (seconds() >= until + HOUR) catchUp(alliance, until)
  }
}

/** Makes up for what the members would have done between these seconds, day by day: one thing leads to the next. */
export function catchUp(alliance: Alliance, since: number, end = seconds()): void {
  livedOf(alliance).until = seconds()
  const parts = partsOf(alliance)
  for (let from = since; from < end; from += DAY) {
    const until = Math.min(from + DAY, end)
    for (const part of parts) part.lived?.(alliance, from, until)
  }
}

/** Makes the world, with its ready-made people and alliances, at least as old as somebody who has played since that second. */
export function livesSince(server: GameServer, second: number): void {
  const { began } = lifeOf(server)
  if (second >= began) return
  beganBy(server, second)
  neighbours.liveOn(server)
  for (const alliance of registerOf(server).byId.values())
    if (isNeighbour(alliance.leader)) catchUp(alliance, second, began)
}

/** How often a member has done between two seconds what he does so often a day. No part of a deed gets lost. */
export function timesBetween({ uid }: Player, aDay: number, since: number, until: number): number {
  const doneBy = (second: number) => Math.floor((second / DAY) * aDay + uid / 7)
  return doneBy(until) - doneBy(since)
}
