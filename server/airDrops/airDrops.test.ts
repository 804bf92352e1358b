/*
 * Plays crate runs and robberies on a game server whose clock is moved by hand. `carrier` sets up
 * a player who can send armies by the same requests as a client, while crates, marches and loads
 * are read straight from the server's state. The order of requests and clock steps matters, since
 * a transport can be looked at or robbed only between loading its crate and coming home.
 */
import { expect, test } from 'vitest'
import { newClock, settledLine } from '#/tests/rawLine'
import { MarchType } from '@/core/world'
import { allianceOf } from '../alliance/Alliance'
import { dissolve, found, join } from '../alliance/membership'
import { freeUnitsOf } from '../battle/forces'
import { seconds } from '../core/time'
import { ALLIED } from '../world/cities/raid'
import { distance } from '../world/map/places'
import { worldOf } from '../world/World'
import { sitesOf } from '../worldSites/Sites'
import { dropsOf } from './Drops'
import { PERIOD, STOPS } from './flights'
import { loadsOf } from './transport'

function carrier(...start: Parameters<typeof settledLine>) {
  const line = settledLine(...start)
  const send = (name: 'MARCH_WORLD_POINT' | 'INTERCEPT_AIRDROP_MARCH', params: object) => {
    const armyList = [{ pos: 1, armyId: freeUnitsOf(line.player)[0]!.armyId, armyNum: 1 }]
    return line.ask(name, { marchType: MarchType.AIR_DROP, x: 0, y: 0, armyList, ...params })
  }
  // A neighbour sets out only for a crate that some player has in view, so each carrier asks for a
  // piece of the map.
  line.ask('GET_WORLD_INFO', { x: 57, y: 529, k: 1, width: 10, height: 14 })
  return { ...line, send }
}

test('crates are for alliances with a site, and a transport can be neither steered nor robbed by its own side', () => {
  const clock = newClock()
  const anna = carrier('rich')
  const loner = carrier('finished', anna.server)
  const { x, y } = [...dropsOf(anna.server).crates][0]!
  expect(loner.send('MARCH_WORLD_POINT', { x, y })).toBe('Join an alliance first')
  const { marchId } = anna.send('MARCH_WORLD_POINT', { x, y })
  // Sped up, the march reaches the crate within the next second and becomes a loaded transport,
  // which the requests below need.
  worldOf(anna.server).marches.of(anna.player)[0]!.speedUp(100)
  clock.advance(1)

  expect(anna.ask('RECALL_MARCH', { marchId })).toMatch(/can’t be recalled/)
  expect(anna.send('INTERCEPT_AIRDROP_MARCH', { marchId })).toBe('You can’t intercept this transport')
  // Looking needs no alliance. The site is checked when an army sets out, so the same player is
  // refused in the next step.
  expect(loner.ask('PRE_INTERCEPT_AIRDROP_MARCH', { marchId })).toMatchObject({ be_move: 1, rate: 50 })
  expect(loner.send('INTERCEPT_AIRDROP_MARCH', { marchId })).toBe('Join an alliance first')
  // For a loaded transport, `marchArrive` is the end of its way home. With two seconds left, no
  // army reaches the road in time, and the verdict drops from 1 to 0.
  clock.advance(worldOf(anna.server).marches.of(anna.player)[0]!.record.marchArrive - seconds() - 2)
  expect(loner.ask('PRE_INTERCEPT_AIRDROP_MARCH', { marchId }).be_move).toBe(0)
})

test('an army that set out to rob a transport spares it once both owners are allies', () => {
  const clock = newClock()
  const anna = carrier('rich')
  const robber = carrier('finished', anna.server)
  const { marches } = worldOf(anna.server)
  const { x, y } = [...dropsOf(anna.server).crates][0]!
  const { marchId } = anna.send('MARCH_WORLD_POINT', { x, y })
  marches.of(anna.player)[0]!.speedUp(100)
  clock.advance(1)

  // A robber needs an alliance with a site to set out, so he first gets one of his own. He changes
  // sides while his army is under way, which leaves it to `arrive` to notice.
  const own = found(anna.server, robber.player, {})
  sitesOf(anna.server).all[0]!.holder = own
  robber.send('INTERCEPT_AIRDROP_MARCH', { marchId })
  dissolve(own)
  join(allianceOf(anna.player).alliance!, robber.player)
  clock.advance(marches.of(robber.player)[0]!.record.marchArrive - seconds())
  expect(robber.frames.map(({ d }) => d)).toContain(ALLIED)
  expect([...loadsOf(anna.server).keys()]).toEqual(marches.of(anna.player))
})

test('each flight is announced and renews the crates, and a neighbour fetches one before the player’s eyes', () => {
  const clock = newClock()
  const { ask, told, server } = carrier('rich')
  const { airplane, infos } = ask('GET_AIRDROP_INFO')
  expect(infos).toHaveLength(2 * STOPS.length)
  let hauled = false
  // One period takes the plane past every stop once. A loaded transport needs at least 120 seconds
  // for its way home, so a look every ten seconds is enough to see it.
  for (let second = 0; second < PERIOD + 60; second += 10) {
    clock.advance(10)
    hauled ||= loadsOf(server).size > 0
  }
  expect(told('PUSH_AIRDROP_AIRPLANE')[0]).toMatchObject({ start: airplane.start + PERIOD })
  const crates = [...dropsOf(server).crates]
  // Crate ids count up from 1, so those up to `infos.length` belong to the first layout, of which
  // nothing may be left.
  expect(crates.filter(({ id }) => id <= infos.length)).toEqual([])
  expect([hauled, crates.every(crate => distance(crate, crate.stop) < 1500)]).toEqual([true, true])
})
