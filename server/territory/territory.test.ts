/*
 * Plays the territory feature through real requests on a fake clock: refusals first, then a
 * building site with its garrison, and finally the boss. `scene` prepares the players, `send`
 * starts a march and `arrive` moves the clock to its end. The steps within a test build on each
 * other, so the expected numbers depend on their order.
 */
import { beforeEach, expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { newClock, settledLine } from '#/tests/rawLine'
import { GameDefine } from '@/core/const'
import { DAY } from '@/core/const/time'
import { footprint, MarchState, MarchType } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import type { FakeHost } from '@/engine'
import { dissolve, join, leave } from '../alliance/membership'
import { ownAlliance } from '../alliance/rights'
import { scoresOf } from '../alliance/scores'
import { stockOf, store } from '../bag/stock'
import { freeUnitsOf } from '../battle/forces'
import { mailsOf } from '../mail/mails'
import { gainEnergy } from '../player/energy'
import { meansOf } from '../player/means'
import { firstAround } from '../world/map/places'
import { worldOf } from '../world/World'
import { bossOf } from './AllianceBoss'
import { fortressesOf, landlordOf } from './land'

const { ALLIANCE_BUILDING, ALLIANCE_BOSS } = MarchType
type Line = ReturnType<typeof settledLine>

let clock: FakeHost
// Each test gets its own clock, so time that one has passed doesn't reach the next.
beforeEach(() => void (clock = newClock()))

/** A rich leader, a member of rank 3 and a stranger; the alliance has a finished fortress and a building site. */
function scene() {
  const leader = settledLine('rich')
  const { server } = leader
  const [member, stranger] = [settledLine('finished', server), settledLine('finished', server)]
  const alliance = ownAlliance(leader.player)
  const world = worldOf(server)
  join(alliance, member.player, 3)
  world.unfold({ ...leader.home, width: 40, height: 40 })
  // Searched anew at each call, because a fortress placed in between claims land.
  const freePlace = () =>
    firstAround(
      leader.home,
      at => world.tiles.isFree(at, 4) && !footprint(at, 4).some(tile => landlordOf(server, tile)),
    )
  expect(leader.ask('ALLIANCE_CREATE_TERRITORY', { ...freePlace(), buildId: 2 })).toEqual({})
  // The list runs from the oldest, so the ready-made fortress comes first and the site just placed
  // second.
  const [fortress, site] = fortressesOf(alliance)
  // `marchArrive` is in seconds and `clock.now()` in milliseconds, hence the division. It takes
  // the player's first march, so he should have no other under way.
  const arrive = ({ player }: Line) =>
    clock.advance(world.marches.of(player)[0]!.record.marchArrive - clock.now() / 1000)
  return { leader, member, stranger, alliance, world, freePlace, arrive, fortress: fortress!, site: site! }
}

const placeOf = ({ x, y }: { x: number; y: number }) => ({ x, y })

function send({ ask, player }: Line, marchType: number, target: { x: number; y: number }) {
  // Prefers the unit whose `armyId` has the highest last two digits: an id ending in 07 comes
  // before one ending in 03.
  const [best] = freeUnitsOf(player).sort((a, b) => (b.armyId % 100) - (a.armyId % 100))
  const armyList = [{ pos: 1, armyId: best!.armyId, armyNum: 1 }]
  return ask('MARCH_WORLD_POINT', { marchType, ...placeOf(target), armyList, heroList: [] })
}

test('each action is refused to a low rank, to a stranger, and where it makes no sense', () => {
  const { leader, member, stranger, alliance, fortress, site, freePlace, world } = scene()
  // A leader with an alliance of his own: he passes the membership check, and then the id isn't
  // found among his fortresses.
  const rival = settledLine('rich', leader.server)
  // These two texts serve as expected values in the table, so they are fetched first and checked
  // on their own below.
  const [NONE, RANK] = [
    stranger.ask('ALLIANCE_GET_TERRITORY'),
    member.ask('ALLIANCE_REMOVE_A_BUILDING', { id: site.id }),
  ]
  const GONE = 'That building is gone'
  // The nearest free spot to the fortress, and so within its land: free of other things, yet
  // claimed.
  const inside = firstAround(fortress, at => world.tiles.isFree(at, 4))
  // Each case holds who asks, the request, its parameters and the expected answer.
  const cases: [Line, Parameters<Line['ask']>[0], object, unknown][] = [
    [member, 'ALLIANCE_CREATE_TERRITORY', { ...freePlace(), buildId: 3 }, RANK],
    [stranger, 'ALLIANCE_CREATE_TERRITORY', { ...freePlace(), buildId: 1 }, NONE],
    [leader, 'ALLIANCE_CREATE_TERRITORY', { ...freePlace(), buildId: 2 }, 'This fortress stands already'],
    [
      leader,
      'ALLIANCE_CREATE_TERRITORY',
      { ...freePlace(), buildId: 3 },
      'The alliance hasn’t unlocked it yet',
    ],
    [stranger, 'ALLIANCE_REMOVE_A_BUILDING', { id: site.id }, NONE],
    [rival, 'ALLIANCE_REMOVE_A_BUILDING', { id: site.id }, GONE],
    [rival, 'ALLIANCE_GET_A_BUILDING_INFO', { id: site.id }, GONE],
    [rival, 'ALLIANCE_BUILDING_DONATE', { id: site.id, type: 2 }, GONE],
    [member, 'ALLIANCE_BUILDING_DONATE', { id: fortress.id, type: 1 }, 'The fortress is finished already'],
    [stranger, 'ALLIANCE_BOSS_DONATE', {}, NONE],
    [stranger, 'ALLIANCE_BOSS_SET', placeOf(fortress), NONE],
    [member, 'ALLIANCE_BOSS_SET', placeOf(fortress), 'Only rank 4 and up may summon the boss'],
    [leader, 'ALLIANCE_BOSS_SET', placeOf(site), 'That needs a finished fortress'],
    [
      stranger,
      'MOVE_CITY_POSITION',
      { ...inside, itemId: ITEM.cityMove, amount: 1, isPurchase: 0 },
      expect.stringContaining('belongs to another'),
    ],
  ]
  expect([NONE, RANK]).toEqual([expect.any(String), expect.stringMatching(/rank/)])
  expect(cases.map(([line, name, params]) => line.ask(name, params))).toEqual(cases.map(one => one[3]))
  expect(send(stranger, ALLIANCE_BUILDING, site)).toBe('That is another alliance’s fortress')

  // One below the lowest level at which a boss may be summoned.
  bossOf(alliance).level = 9
  expect(leader.ask('ALLIANCE_BOSS_SET', placeOf(fortress))).toBe('The boss can be summoned from level 10')
  // Without this, building 2 would be refused as standing already, and the test of the place would
  // never be reached.
  leader.ask('ALLIANCE_REMOVE_A_BUILDING', { id: site.id })
  for (const place of [inside, leader.home, { x: 101, y: 200 }])
    expect(leader.ask('ALLIANCE_CREATE_TERRITORY', { ...place, buildId: 2 })).toBe('It doesn’t fit here')
})

test('a site grows by donations and while an army builds; the army then stays as its garrison', () => {
  const { leader, member, alliance, site, world, arrive } = scene()
  // The simple request looks among the fortresses of all alliances, so the member can still ask
  // after he has left his.
  const value = () => member.ask('ALLIANCE_GET_A_BUILDING_INFO_SIMPLE', { id: site.id }).cur_def
  // `resources` is the live object, while `coin` and `honor` are copies from before the donations.
  const { resources } = meansOf(member.player)
  const { coin, honor } = resources
  // Leaves allowance for one donation of coins: the first is accepted, the second refused.
  gainEnergy(member.player, -19, GameDefine.EnergyType.ALLIANCE_BUILDING_DONATE_NUM)
  expect(member.ask('ALLIANCE_BUILDING_DONATE', { id: site.id, type: 1 })).toEqual({})
  expect(member.ask('ALLIANCE_BUILDING_DONATE', { id: site.id, type: 1 })).toEqual(expect.any(String))
  expect([value(), resources.coin < coin, resources.honor - honor]).toEqual([10, true, 5])

  send(member, ALLIANCE_BUILDING, site)
  expect(send(member, ALLIANCE_BUILDING, site)).toBe('You already have an army there')
  arrive(member)
  clock.advance(90)
  leave(alliance, member.player)
  clock.advance(300)
  // 10 points from the donation and 90 from 90 seconds of work. The 300 seconds after the member
  // left add nothing, and his army is home by then.
  expect([value(), world.marches.of(member.player)]).toEqual([100, []])

  send(leader, ALLIANCE_BUILDING, site)
  arrive(leader)
  // The site stands at 100, so 900 seconds of one army bring it to exactly 1000.
  clock.advance(900)
  expect(leader.told('PUSH_ALLIANCE_BUILDING_CHANGE').at(-1)).toMatchObject({
    st: 3,
    info: { cur_def: 1000 },
  })
  expect(world.marches.of(leader.player)[0]!.state).toBe(MarchState.GARRISON)

  // Dissolving sends even a settled garrison home and frees the land at once.
  dissolve(alliance)
  expect(world.marches.of(leader.player)[0]!.state).toBe(MarchState.RETURNING)
  expect([world.tiles.has(site), landlordOf(leader.server, site)]).toEqual([false, undefined])
})

test('donations raise the boss; summoned, it keeps its wounds and rewards all who have fought it', () => {
  const { leader, member, stranger, alliance, fortress, arrive } = scene()
  const boss = () => leader.ask('ALLIANCE_BOSS_GET_INFO').allianceBoss
  const horns = () => stockOf(member.player, 'items', ITEM.bossDonation)
  bossOf(alliance).exp = 63
  // Brings the stock to exactly one, whatever the player began with; a negative amount takes away.
  store(member.player, 'items', ITEM.bossDonation, 1 - horns())
  const donations = [1, 2, 3].map(() => member.ask('ALLIANCE_BOSS_DONATE'))
  expect([donations[2], horns(), boss()]).toMatchObject(['Not enough', 0, { level: 11, exp: 0, state: 0 }])

  leader.ask('ALLIANCE_BOSS_SET', placeOf(fortress))
  // The answer from before the first battle, kept to measure the damage against.
  const full = boss()
  expect(send(stranger, ALLIANCE_BOSS, full)).toBe('That is another alliance’s boss')
  send(member, ALLIANCE_BOSS, full)
  arrive(member)
  const damage = scoresOf(alliance, 'bossDamage', 'total').get(member.player)!
  expect([damage > 0, boss().hp]).toEqual([true, full.hp - damage])
  // The member's first army has already fought, so it is the cooldown that refuses him here.
  expect(send(member, ALLIANCE_BOSS, full)).toBe('Your troops are still resting')
  expect(member.ask('ALLIANCE_BOSS_CD').time).toBeGreaterThan(clock.now() / 1000)

  send(leader, ALLIANCE_BOSS, full)
  arrive(leader)
  expect(boss().state).toBe(0)
  // The leader struck the last blow and the member fought earlier, yet both end with a battle
  // report followed by the reward letter.
  for (const { player } of [leader, member])
    expect([...mailsOf(player).values()].slice(-2)).toMatchObject([
      { mailType: MailType.type_boss },
      { rewardId: 6011 },
    ])
  expect(leader.ask('ALLIANCE_BOSS_SET', placeOf(fortress))).toBe('The boss has been summoned today already')

  clock.advance(DAY)
  expect(leader.ask('ALLIANCE_BOSS_SET', placeOf(fortress))).toEqual({})
  // Nobody attacks this second boss: an hour is enough for it to be gone by itself.
  clock.advance(3600)
  expect(boss().state).toBe(0)
})
