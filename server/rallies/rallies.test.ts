/*
 * Plays rallies, reinforcements and bouts through the requests that a client sends, on a clock
 * that starts anew for each test and moves only when a test waits. One helper wraps a settled
 * player who sends his best units, and another builds on it two allies and a stranger. The tests
 * then compare marches, mails, energy and coins before and after, so most of them depend on the
 * exact order of requests and waits.
 */
import { beforeEach, expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { newClock, settledLine } from '#/tests/rawLine'
import { GameDefine } from '@/core/const'
import { MarchState, MarchType } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import type { FakeHost } from '@/engine'
import { allianceOf } from '../alliance/Alliance'
import { nameOf } from '../alliance/info'
import { dissolve, join, leave } from '../alliance/membership'
import { store } from '../bag/stock'
import { freeUnitsOf } from '../battle/forces'
import { mailsOf } from '../mail/mails'
import { reportsOf } from '../mail/reports'
import { energyNow } from '../player/energy'
import { meansOf } from '../player/means'
import { campsOf } from '../refugees/summoned'
import { cityOf } from '../world/cities/City'
import { setShield } from '../world/cities/shield'
import { worldOf } from '../world/World'
import { battlesOf } from './battles'
import { findBoss } from './bosses'
import { ralliesOf } from './Rally'
import { guestsOf } from './reinforcements'

const { EnergyType } = GameDefine

let clock: FakeHost
// The void keeps the hook from returning the clock, since vitest treats a function returned here
// as a teardown.
beforeEach(() => void (clock = newClock()))
const wait = (seconds: number) => clock.advance(seconds)

/** A player who sends his best free units. */
function general(...start: Parameters<typeof settledLine>) {
  const line = settledLine(...start)
  const { player, server } = line
  const world = worldOf(server)
  // Adds an army of up to `count` free units to each request, highest armyId % 100 first. The
  // given params come last, so they can replace the march type or the army.
  const ask = (name: Parameters<typeof line.ask>[0], params: object, count = 3) => {
    const best = freeUnitsOf(player).sort((a, b) => (b.armyId % 100) - (a.armyId % 100))
    const armyList = best.slice(0, count).map(({ armyId }, i) => ({ pos: i + 1, armyId, armyNum: 1 }))
    return line.ask(name, { marchType: 0, armyList, ...params })
  }
  return {
    player,
    server,
    world,
    ask,
    place: cityOf(player).place!,
    // An empty list means that no march of his is left.
    states: () => world.marches.of(player).map(({ state }) => state),
    mails: () => [...mailsOf(player).values()].map(({ mailType }) => mailType),
  }
}

/** Anna and Ben are the only members of one alliance; Carl is in another. */
function three() {
  const anna = general('rich')
  const [ben, carl] = [general('rich', anna.server), general('rich', anna.server)]
  const alliance = allianceOf(anna.player).alliance!
  // With the other members gone, nobody but Ben can fill Anna's rallies.
  for (const one of alliance.players) if (one !== anna.player) leave(alliance, one)
  // Ben starts out in an alliance of his own, which has to go before he joins Anna's.
  dissolve(allianceOf(ben.player).alliance!)
  join(alliance, ben.player)
  // Gathers for 120 seconds, on which the waits in the tests are based. The newest rally is the
  // last one in the set.
  const open = ({ x, y }: { x: number; y: number }) => {
    anna.ask('ALLIANCE_Assembly_Create', { x, y, time: 120 })
    return [...ralliesOf(anna.server)].at(-1)!
  }
  return { anna, ben, carl, alliance, open }
}

test('a rally plunders a city together, and both alliances keep the record', () => {
  const { anna, ben, carl, alliance, open } = three()
  const coins = () => [anna, ben, carl].map(({ player }) => meansOf(player).resources.coin)
  const before = coins()
  const rally = open(carl.place)
  // Ben's umbrella would last 999 seconds more, so only his joining can have ended it.
  setShield(ben.world, ben.player, clock.now() / 1000 + 999)
  ben.ask('ALLIANCE_Assembly_Join', { teamId: rally.id })
  expect(cityOf(ben.player).isShielded).toBe(false)
  // Marks all but one of Carl's free units as away, which leaves his city hardly any defence.
  for (const unit of freeUnitsOf(carl.player).slice(1)) unit.march = 1
  // One second after the 120 of gathering, the leader's march is moving and Ben's has merged into
  // it.
  wait(121)
  expect([anna.states(), ben.states()]).toEqual([[MarchState.MARCHING], [MarchState.RALLY_ASSEMBLED]])
  // A member can't recall his troops once the rally is under way, so the follower stays.
  ben.ask('RECALL_MARCH', { marchId: rally.followers[0]!.id })
  expect(rally.followers).toHaveLength(1)
  wait(100)
  // The three changes add up to 0: coins only move from Carl to the attackers, and none are made
  // or lost.
  const [first, second, lost] = coins().map((now, i) => now - before[i]!)
  expect([first! > 0, second! > 0, first! + second! + lost!]).toEqual([true, true, 0])
  for (const one of [anna, ben, carl]) expect(one.mails()).toContain(MailType.type_war)
  expect([anna.states(), ben.states(), ralliesOf(anna.server).size]).toEqual([[], [], 0])
  for (const side of [alliance, allianceOf(carl.player).alliance!])
    expect(battlesOf(side)[0]).toMatchObject({ sourceAid: alliance.id, result: 1 })
})

test('strangers, members and single marches are refused what is not theirs to do', () => {
  const { anna, ben, carl, open } = three()
  const { x, y } = findBoss(anna.world, anna.player)!
  const rally = open({ x, y })
  const teamId = rally.id
  // Ben joins before the snapshot below, so his second attempt among the cases is a repeated one.
  ben.ask('ALLIANCE_Assembly_Join', { teamId }, 1)
  const marchId = rally.followers[0]!.id
  const marches = () => anna.world.marches.all.map(({ record }) => record)
  const before = marches()
  // Carl is a stranger, Ben a member and Anna the leader. The cases try another's rally or march,
  // a march id that is no follower's, an ally's city as a target, too short a gathering, help for
  // a stranger or for oneself, and rally or reinforcement marches started as plain ones.
  const cases = [
    [carl, 'ALLIANCE_Assembly_Join', { teamId }],
    [ben, 'ALLIANCE_Assembly_Join', { teamId }],
    [ben, 'ALLIANCE_Assembly_Cancel', { teamId }],
    [carl, 'ALLIANCE_Assembly_Cancel', { teamId }],
    [ben, 'ALLIANCE_Assembly_Repatriation', { teamId, marchId }],
    [anna, 'ALLIANCE_Assembly_Repatriation', { teamId, marchId: teamId }],
    [anna, 'RECALL_MARCH', { marchId }],
    [anna, 'ALLIANCE_Assembly_Create', { ...ben.place, time: 60 }],
    [anna, 'ALLIANCE_Assembly_Create', { x, y, time: 1 }],
    [carl, 'ALLIANCE_Defend', anna.place],
    [anna, 'ALLIANCE_Defend', anna.place],
    [carl, 'MARCH_WORLD_POINT', { x, y, marchType: MarchType.RALLY_BOSS }],
    [carl, 'MARCH_WORLD_POINT', { x, y, marchType: MarchType.ALLIANCE_RALLY_BATTLE }],
    [carl, 'MARCH_WORLD_POINT', { ...anna.place, marchType: MarchType.ALLIANCE_REINFORCE }],
  ] as const
  for (const [who, name, params] of cases) {
    who.ask(name, params, 1)
    // The request's name is the message, so a failure shows which case changed the marches.
    expect(marches(), name).toEqual(before)
  }
})

test('no rally gathers for a camp that is gone before it could arrive', () => {
  const { anna } = three()
  store(anna.player, 'items', ITEM.helpLetter, 1)
  anna.ask('ITEM_USE', { itemid: ITEM.helpLetter, amount: 1 })
  const [camp] = campsOf(anna.player)
  // Of one hour 304 seconds are left. Gathering for 300 would leave 4 for the way, while gathering
  // for 120 leaves 184.
  wait(3600 - 304)
  const open = (time: number) => anna.ask('ALLIANCE_Assembly_Create', { ...camp, time })
  // The refused request comes first, since the accepted one opens a rally.
  expect([open(300), open(120)]).toEqual([expect.stringMatching('shorter wait'), {}])
})

test.each(['is late', 'leaves the alliance', 'loses his target'])('a member who %s comes home', how => {
  const { anna, ben, alliance, open } = three()
  const boss = findBoss(anna.world, anna.player)!
  // Counted before he joins, so the check at the end shows that each unit came back.
  const units = freeUnitsOf(ben.player).length
  const rally = open(boss)
  // At 118 seconds only 2 of the gathering are left, too few for Ben's way to Anna.
  wait(how === 'is late' ? 118 : 1)
  ben.ask('ALLIANCE_Assembly_Join', { teamId: rally.id })
  expect(rally.followers).toHaveLength(1)
  if (how === 'leaves the alliance') leave(alliance, ben.player)
  // The boss vanishes while the rally still gathers, so there is nothing left to strike.
  if (how === 'loses his target') anna.world.tiles.remove(boss)
  wait(how === 'is late' ? 60 : 200)
  expect([ben.states(), freeUnitsOf(ben.player).length, ralliesOf(anna.server).size]).toEqual([[], units, 0])
  // Without this mail he had no part in a fight.
  expect(ben.mails()).not.toContain(MailType.type_AssemblyBoss)
})

// Each row changes the victim's standing, or calls off the rally, after Ben has joined and before
// the 120 seconds are over.
test.each<[string, (side: ReturnType<typeof three>, teamId: number) => unknown]>([
  ['an ally by then', ({ alliance, carl }) => join(alliance, carl.player)],
  ['under an umbrella', ({ carl }) => setShield(carl.world, carl.player, clock.now() / 1000 + 999)],
  ['spared by its leader', ({ anna }, teamId) => anna.ask('ALLIANCE_Assembly_Cancel', { teamId })],
])(
  'a rally whose victim is %s takes nothing, and all get back their energy and their umbrellas',
  (_, happens) => {
    const all = three()
    const { anna, ben, carl, open } = all
    const energy = () => [anna, ben].map(({ player }) => energyNow(player, EnergyType.Action).point)
    // Carl must be without an alliance for the case in which he joins Anna's.
    dissolve(allianceOf(carl.player).alliance!)
    const before = { energy: energy(), coin: meansOf(carl.player).resources.coin }
    // Both get umbrellas that outlast the test, so that a lost one can be given back.
    for (const { world, player } of [anna, ben]) setShield(world, player, clock.now() / 1000 + 999)
    const { id } = open(carl.place)
    ben.ask('ALLIANCE_Assembly_Join', { teamId: id })
    const shielded = () => [anna, ben].map(({ player }) => cityOf(player).isShielded)
    // Umbrellas and energy must be gone first, or the comparison at the end would prove nothing.
    expect(shielded()).toEqual([false, false])
    expect(energy().every((now, i) => now < before.energy[i]!)).toBe(true)
    happens(all, id)
    // Covers the gathering and the ways of both marches.
    wait(250)
    expect({ energy: energy(), coin: meansOf(carl.player).resources.coin }).toEqual(before)
    expect([anna.states(), ben.states(), shielded()]).toEqual([[], [], [true, true]])
  },
)

test('a reinforcement fights for its host, and goes home when the two part', () => {
  const { anna, ben, carl, alliance } = three()
  ben.ask('ALLIANCE_Defend', anna.place)
  // Ben's troops have to be in the city before Carl attacks it.
  wait(30)
  carl.ask('MARCH_WORLD_POINT', { ...anna.place, marchType: MarchType.ATTACK_PLAYER })
  wait(30)
  const { defender } = JSON.parse([...reportsOf(ben.player).values()].at(-1)!).battle
  // The host stands first among the defenders, and the guest after him.
  expect(defender.players).toMatchObject([{ uid: anna.player.uid }, { uid: ben.player.uid }])
  // The gap skips Ben, whose name is in neither title.
  const [host, , attacker] = [anna, ben, carl].map(({ player }) => nameOf(player))
  const titles = [anna, ben].map(({ player }) => [...mailsOf(player).values()].at(-1)!.title)
  // The same attack is worded from each reader's side: the guest reads whose city was attacked.
  expect(titles).toEqual([`${attacker} attacked you`, `${attacker} attacked ${host}`])
  // Leaving the alliance turns back the troops that Ben had stationed with Anna.
  leave(alliance, ben.player)
  expect(ben.states()).toEqual([MarchState.RETURNING])
})

test('neighbours fill a rally, later open one of their own, and lend a guard', () => {
  // Uses a single player, because the other set-up removes the ready-made neighbours that this
  // test needs.
  const { ask, world, player, server, mails } = general('rich')
  const { x, y } = findBoss(world, player)!
  ask('ALLIANCE_Assemblys', {})
  ask('ALLIANCE_Assembly_Create', { x, y, time: 600 })
  const [own] = ralliesOf(server)
  wait(140)
  // The boss has been fought long before the 600 seconds are over, so a full rally doesn't wait
  // for its time.
  expect([own!.marches.length, mails()]).toEqual([5, expect.arrayContaining([MailType.type_AssemblyBoss])])
  wait(120)
  const [theirs] = ralliesOf(server)
  // After 260 seconds the rally opened by a neighbour at 150 has four marches. The fifth place is
  // kept for the player, who is online.
  expect([theirs!.leader === player, theirs!.marches.length]).toEqual([false, 4])
  expect(guestsOf(world, player)).toHaveLength(1)
  // That rally gathers for 300 seconds, until 450. The clock now reaches 560, which leaves 110 for
  // the way and the fight.
  wait(300)
  expect(theirs!.lead.hasWon).toBe(true)
})

test('a bout against an ally names both sides and its winner, and wounds nobody', () => {
  const { anna, ben } = three()
  const units = () => [anna, ben].map(({ player }) => freeUnitsOf(player).length)
  const before = units()
  // Of the places 1 and 2 one is her own; there are no others.
  const bouts = [0, 1, 2, 3].flatMap(rank => anna.ask('ALLIANCE_PVP', { rank }).fightProcessJson ?? [])
  // Three is the number of units that a request sends by default.
  const attacker = { playerUid: anna.player.uid, unitArray: { length: 3 } }
  const battle = { attacker, defender: { playerUid: ben.player.uid } }
  // Exactly one of the four ranks leads to a bout: 0 and 3 name nobody, and Anna's own place is
  // refused.
  expect(bouts).toMatchObject([{ battle, vicUid: ben.player.uid }])
  expect(units()).toEqual(before)
})
