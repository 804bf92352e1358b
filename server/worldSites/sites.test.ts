/*
 * Plays the world sites through from the client's side: players send requests, a fake clock moves
 * their marches along, and the tests look at replies, pushes, mails and the state of the site.
 * `start` yields a player whose alliance already holds a site, `send` orders an army there and
 * `arrive` brings it in. A site is either contested or at peace, and what is allowed depends on
 * that, so tests call `endPhase` where they need the other phase.
 */
import { beforeEach, expect, test } from 'vitest'
import hero_skill from '#/content/tables/heroes/hero_skill'
import type { HeroRecord } from '#/protocol/heroes'
import { bestArmy } from '#/tests/bestArmy'
import { newClock, rawLine, settledLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { districtOf, MarchState, MarchType, pointIdOf } from '@/core/world'
import type { FakeHost } from '@/engine'
import { allianceOf } from '../alliance/Alliance'
import { dissolve, join, leave } from '../alliance/membership'
import { seconds } from '../core/time'
import { heroesOf } from '../heroes/heroes'
import { mailsOf, wordsFor } from '../mail/mails'
import { meansOf } from '../player/means'
import { cityOf } from '../world/cities/City'
import { startGathering } from './gathering'
import type { Site } from './Site'
import { sitesOf } from './Sites'

let clock: FakeHost
beforeEach(() => void (clock = newClock()))

type Line = ReturnType<typeof rawLine>
const send = ({ ask, player }: Line, { x, y }: Site) =>
  ask('MARCH_WORLD_POINT', { marchType: MarchType.WORLD_SITE, x, y, ...bestArmy(player) })

/**
 * Takes the last march in the list for this site, so call it right after the `send` it belongs to.
 * The small step of the clock lets the sped-up march get there.
 */
function arrive(site: Site) {
  const march = site.world.marches.to(site).at(-1)!
  march.speedUp(100)
  clock.advance(0.1)
  return march
}

function start() {
  const anna = rawLine('rich')
  const sites = sitesOf(anna.server)
  const alliance = allianceOf(anna.player).alliance!
  return { anna, sites, alliance, home: sites.heldBy(alliance)[0]! }
}

test('every site stands in its own district', () => {
  const { all } = start().sites
  expect(all.map(districtOf)).toEqual(all.map(({ row }) => row.id))
})

test('an alliance keeps a first site of level 1, then only neighbours, up to its limit', () => {
  const { anna, sites, alliance, home } = start()
  // The alliance starts out with this site, which has to go before the rule about the first site
  // can apply.
  home.abandon()
  const at = (place: number) => sites.all.find(({ row }) => row.display_id === place)!
  // The site is handed over while contested, and the check waits for the end of that phase. Both
  // the holder and the occupier must then be the alliance.
  const keeps = (site: Site) => {
    if (!site.isContested) sites.endPhase()
    site.handTo({ lord: anna.player, alliance })
    sites.endPhase()
    return site.holder === alliance && site.isOccupiedBy(alliance)
  }
  for (const place of [1, 2, 3, 10]) at(place).abandon()
  if (!at(10).isContested) sites.endPhase()
  expect(send(anna, at(10))).toBe('Your alliance needs a site of level 1 first')
  // Site 10 fails without a first site, 1 is kept, 3 isn't a neighbour yet, 2 is one, and 3 then
  // fails on the limit.
  expect([10, 1, 3, 2, 3].map(place => keeps(at(place)))).toEqual([false, true, false, true, false])
})

test('an army on its way to the allies in a site turns back when they have lost it', () => {
  const { anna, sites, home } = start()
  const carl = rawLine('rich', anna.server)
  if (!home.isContested) sites.endPhase()
  send(anna, home)
  // The site changes hands while Anna's army is still under way, so the march has to find this out
  // when it arrives.
  home.handTo({ lord: carl.player, alliance: allianceOf(carl.player).alliance! })
  const march = arrive(home)
  expect(anna.frames.map(({ d }) => d)).toContain('site_lost')
  // Carl's empty mailbox shows that he got no letter about the army that turned back.
  expect([march.state, mailsOf(carl.player).size]).toEqual([MarchState.RETURNING, 0])
})

test('strangers are refused; a fight ends the shield; a full load comes home as coins', () => {
  const { anna, sites, alliance, home } = start()
  const ben = settledLine('finished', anna.server)
  const carl = rawLine('rich', anna.server)
  // The refusal that Carl gets below depends on the site being at peace.
  if (home.isContested) sites.endPhase()
  expect(send(ben, home)).toBe('Join an alliance first')
  expect(send(carl, home)).toBe('The site is at peace and can’t be attacked')
  expect(carl.ask('WORLD_SITE_GIVEUP', { pointId: pointIdOf(home) })).toMatch('doesn’t occupy')

  join(alliance, ben.player)
  // Membership isn't enough: giving up a site takes an officer's rank, so Ben gets the text of a
  // refusal instead of a reply object.
  expect(ben.ask('WORLD_SITE_GIVEUP', { pointId: pointIdOf(home) })).toBeTypeOf('string')
  cityOf(ben.player).shieldTime = seconds() + DAY
  send(ben, home)
  const march = arrive(home)
  const garrison = ({ ask }: Line) =>
    ask('GET_WORLD_POINT_MARCH', { pointId: pointIdOf(home) }).defenseMarchList
  // Anna sees Ben's march as that of an ally, while Carl asks about the same point and sees none.
  // Moving in at peace leaves Ben's shield up.
  expect([garrison(anna).length, garrison(carl).length, cityOf(ben.player).isShielded]).toEqual([1, 0, true])
  const [{ coin }, load] = [{ ...meansOf(ben.player).resources }, march.record.armyLoad!]
  // The bound of 500 steps ends the loop even if the march never gets home; the next check then
  // fails.
  for (let i = 0; i < 500 && march.state !== MarchState.ARRIVED_HOME; i++) clock.advance(300)
  expect(meansOf(ben.player).resources.coin).toBe(coin + load)

  // The shield is set afresh because the loop has moved the clock on.
  cityOf(ben.player).shieldTime = seconds() + DAY
  if (!home.isContested) sites.endPhase()
  send(ben, home)
  expect(cityOf(ben.player).isShielded).toBe(false)
})

test('a hero’s skill in gathering coins counts at a site', () => {
  const { anna, home } = start()
  send(anna, home)
  const march = arrive(home)
  const speedWith = (heroes: HeroRecord[]) => {
    march.force.heroes = heroes
    startGathering(march, 10_000)
    return march.extras.gatherspeed
  }
  const [hero] = heroesOf(anna.player).heroes.values()
  const { id: skillId } = hero_skill.rows.find(({ effect }) => effect === '143001')!
  // The talents are emptied so that this one skill accounts for the gain over a march without
  // heroes.
  const gatherer = { ...hero!, talents: [], skills: [{ skillId, level: 1 }] }
  expect(speedWith([gatherer])).toBeGreaterThan(speedWith([])!)
})

test('a member who leaves takes his march home and leaves the site to his alliance, which loses it when it ends', () => {
  const { anna, alliance, home } = start()
  const ben = settledLine('finished', anna.server)
  join(alliance, ben.player)
  // Ben is made the lord on purpose: when he leaves, the place has to pass to another member, here
  // Anna.
  home.handTo({ lord: ben.player, alliance })
  send(ben, home)
  const march = arrive(home)
  leave(alliance, ben.player)
  expect([march.state, home.occupier?.lord]).toEqual([MarchState.RETURNING, anna.player])
  dissolve(alliance)
  // Dissolving can announce the site more than once, so the last push counts: it must match the
  // site's record and name no owner.
  expect(anna.told('WORLD_SITE_PUSH').at(-1)).toEqual({ ...home.record, owner: undefined, activityAid: 0 })
})

test.each([
  [
    'is given up',
    ({ ask }: Line, home: Site) => ask('WORLD_SITE_GIVEUP', { pointId: pointIdOf(home) }),
    'site_given_up',
  ],
  ['loses its alliance', ({ player }: Line) => dissolve(allianceOf(player).alliance!), 'march_alliance_over'],
])('the garrison of a site that %s hears why it comes home', (_, end, reason) => {
  const { anna, alliance, home } = start()
  const [ben, carl] = [settledLine('finished', anna.server), settledLine('finished', anna.server)]
  for (const { player } of [ben, carl]) join(alliance, player)
  for (const line of [ben, carl]) {
    send(line, home)
    arrive(home)
  }
  // Carl goes offline and has to learn the reason by mail, while Ben, still connected, gets it as
  // a push.
  carl.server.sessionOf(carl.player)!.close()
  // Drops the earlier frames, so that a reason found below must come from `end`.
  ben.frames.length = 0
  end(anna, home)
  expect(ben.frames.map(({ d }) => d)).toContain(reason)
  const letters = [...mailsOf(carl.player).values()].map(({ content }) => content)
  expect(letters).toContain(wordsFor(carl.player, reason))
})
