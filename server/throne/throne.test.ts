/*
 * Plays the throne through the requests of test players, under a clock that moves only when a test
 * advances it. The tests cover the rights of the rulers, bought buffs and gifts, the king's
 * greeting, a whole war with its prizes, and a rally. Players of one test share the server of its
 * first player. The helpers march and occupy send a real army, which a building accepts only
 * during a war, so tests change the phase before they use them to take one.
 */
import { beforeEach, expect, test } from 'vitest'
import player_level from '#/content/tables/player/player_level'
import { bestArmy } from '#/tests/bestArmy'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { MarchState, MarchType } from '@/core/world'
import type { FakeHost } from '@/engine'
import { type RequestName, ResponseId } from '@/net/ids'
import { allianceOf } from '../alliance/Alliance'
import { dissolve } from '../alliance/membership'
import { mailsOf } from '../mail/mails'
import { buffsOf } from '../player/buffs'
import { gainExperience, progressOf } from '../player/progress'
import { worldOf } from '../world/World'
import { fitUnits } from '../worldSites/Stronghold'
import { kingdomOf } from './Kingdom'
import { BUFF_TIME } from './ruling'
import { type ThroneBuilding, throneBuildingsOf } from './ThroneBuilding'
import { endThronePhase, THRONE_PHASES } from './war'

let clock: FakeHost
beforeEach(() => void (clock = newClock()))

type Line = ReturnType<typeof rawLine>
const march = ({ ask, player }: Line, { x, y }: ThroneBuilding) =>
  ask('MARCH_WORLD_POINT', { marchType: MarchType.THRONE, x, y, ...bestArmy(player) })

function occupy(line: Line, building: ThroneBuilding) {
  march(line, building)
  // Takes the newest march of the player, so the request above must have succeeded; a refused one
  // would leave an older march or none.
  const sent = worldOf(line.server).marches.of(line.player).at(-1)!
  // Shortens the journey so much that the tenth of a second below is enough to arrive.
  sent.speedUp(100)
  clock.advance(0.1)
  return sent
}

test('only the king and, for some actions, the chancellor may rule; nobody may during the war', () => {
  const king = rawLine('rich')
  const { server } = king
  const [chancellor, marshal, nobody] = [1, 2, 3].map(() => rawLine('rich', server)) as [Line, Line, Line]
  const kingdom = kingdomOf(server)
  kingdom.crown(king.player)
  kingdom.appoint(2, chancellor.player)
  kingdom.appoint(3, marshal.player)
  // All gifts and titles in the loop go to this one player, who holds no title at first.
  const uid = rawLine('finished', server).player.uid
  /** Who may, and the parameters for each of the players in turn. */
  const actions: [RequestName, 'king' | 'both', (turn: number) => object][] = [
    ['THRONE_CHANGE_SERVER_NAME', 'king', () => ({ name: 'Tinland' })],
    ['THRONE_CHANGE_NOTICE', 'king', () => ({ desc: 'Hear ye' })],
    ['THRONE_BUY_BUFF', 'both', turn => ({ id: turn + 1 })],
    ['THRONE_GIVE_GIFT', 'both', turn => ({ id: Math.max(turn, 1), uid })],
    ['THRONE_CHANGE_PLAYER_OFFICIAL', 'both', () => ({ id: 7, uid })],
    ['THRONE_CHANGE_PLAYER_OFFICIAL', 'king', () => ({ id: 2, uid })],
  ]
  // The players ask in order of rising rights, and their position is the turn. The chancellor thus
  // buys buff 3 and gives gift 2, the king buys buff 4 and gives gift 3. With different ids, an
  // earlier success can't cause a later refusal.
  for (const [name, who, params] of actions) {
    const allowed = [nobody, marshal, chancellor, king].map(
      ({ ask }, i) => typeof ask(name, params(i)) === 'object',
    )
    expect([name, ...allowed]).toEqual([name, false, false, who === 'both', true])
  }
  // The letter about a title lists its effects, and this one has a negative value that must keep
  // its minus sign.
  expect([...mailsOf(server.playerOf(uid)!).values()].map(({ content }) => content).join()).toContain('-5%')
  // A new title replaces the old one.
  expect([...kingdom.officials.keys()].sort()).toEqual([1, 2, 3])
  // In turn: the title of king, the king as bearer, an unknown title and an unknown player.
  for (const params of [
    { id: 1, uid },
    { id: 4, uid: king.player.uid },
    { id: 99, uid },
    { id: 4, uid: 5 },
  ])
    expect(king.ask('THRONE_CHANGE_PLAYER_OFFICIAL', params)).toBeTypeOf('string')
  // A row that isn't for sale fails the plain check, which has no text of its own and answers 1.
  expect(king.ask('THRONE_BUY_BUFF', { id: 5 })).toBe('1')
  // The king bought this one in the loop above.
  expect(king.ask('THRONE_BUY_BUFF', { id: 4 })).toBe('That boost is running already')
  // Turns the peace into war. Buff 1 isn't running, so only the war can be the reason for the
  // refusal.
  endThronePhase(server)
  expect(king.ask('THRONE_BUY_BUFF', { id: 1 })).toBe('That must wait until the war is over')
})

test('a bought buff counts for everybody until it ends; gifts run out, and a new reign renews them', () => {
  const { ask, player, server } = rawLine('rich')
  const kingdom = kingdomOf(server)
  kingdom.crown(player)
  const others = Array.from({ length: 6 }, () => rawLine('finished', server))
  const give = ({ player: { uid } }: Line) => ask('THRONE_GIVE_GIFT', { id: 1, uid })
  // Only the last of the six is looked at: by then the stock of gift 1 has run out.
  expect(others.map(give).at(-1)).toBe('No such gift is left')
  // Crowning the same player again starts a new reign, which empties the lists of receivers. The
  // sixth player, who got nothing before, is now the only one on the list.
  kingdom.crown(player)
  const subject = others[5]!
  expect(give(subject).players).toHaveLength(1)

  const before = buffsOf(subject.player)
  ask('THRONE_BUY_BUFF', { id: 3 })
  // Exactly one entry is expected, so the push carries the changed value and not all buffs.
  expect(subject.told('PUSH_BUFF')).toEqual([{ id: 135001, val: 1000 }])
  clock.advance(BUFF_TIME)
  // The end is told as a value of 0, since a missing entry wouldn't tell the client that anything
  // had changed.
  expect(subject.told('PUSH_BUFF').at(-1)).toEqual({ id: 135001, val: 0 })
  expect(buffsOf(subject.player)).toEqual(before)
})

test('the king greets newcomers, once a day, with the unit that his card shows', () => {
  const { player, server } = rawLine('rich')
  kingdomOf(server).crown(player)
  const subject = rawLine('new', server)
  // Reads the latest push only; an isGet of 0 means that the gift is still waiting.
  const isOffered = () => subject.told('PUSH_THRONE_KING_GIFT').at(-1).isGet === 0
  // Adds just the experience that is missing. The row below a level holds what is needed to reach
  // it, so rise(4) reads row 3.
  const rise = (level: number) =>
    gainExperience(subject.player, player_level.row(level - 1).exp - progressOf(subject.player).exp)
  rise(4)
  expect(isOffered()).toBe(true)
  expect(subject.ask('THRONE_KING_GIFT').reward).toMatchObject({
    resource: { gold: 5 },
    armys: [{ itemId: 10004, itemCount: 1 }],
  })
  expect([isOffered(), subject.ask('THRONE_KING_GIFT')]).toEqual([false, 'No such gift is left'])
  // A new reign renews the gifts of the throne but not this greeting, which returns only with the
  // next day.
  kingdomOf(server).crown(player)
  kingdomOf(server).tellAll()
  expect(isOffered()).toBe(false)
  clock.advance(DAY)
  expect(isOffered()).toBe(true)
  // The greeting is for newcomers, so at level 11 it is gone although a new day had just opened
  // it.
  rise(11)
  expect([isOffered(), subject.ask('THRONE_KING_GIFT')]).toEqual([false, 'No such gift is left'])
})

test('a tower wears the throne’s garrison down; the war ends by itself with a king, points and prizes', () => {
  const anna = rawLine('rich')
  const { server } = anna
  const ben = rawLine('rich', server)
  // Counts on the table listing the throne first and a tower second.
  const [seat, tower] = throneBuildingsOf(server) as [ThroneBuilding, ThroneBuilding]
  const kingdom = kingdomOf(server)
  expect(march(anna, seat)).toBe('There is peace. Attacks must wait for the war.')
  // The phases began when the first player arrived, so waiting out the peace lets the timer start
  // the war.
  clock.advance(THRONE_PHASES.peace)
  const garrison = occupy(anna, seat)
  occupy(ben, tower)
  expect(march(anna, seat)).toBe('You have sent a march there already')
  const fit = fitUnits(garrison.force).length
  clock.advance(60)
  // One minute brings one shot. It costs a single unit only because the army has at most ten fit
  // ones; with eleven the shot would wound two.
  expect(fitUnits(garrison.force)).toHaveLength(fit - 1)
  // One unit falls each minute, so after these shots nobody is fit and the march turns back.
  clock.advance(60 * (fit - 1))
  expect(garrison.state).toBe(MarchState.RETURNING)

  // The kingdom counts in seconds and the clock in milliseconds.
  clock.advance(kingdom.nextTime - clock.now() / 1000)
  const heard = [anna, ben].map(({ frames }) => frames.filter(({ c }) => c === ResponseId.PUSH_STRTIPS))
  // Anna's army had left before the end, so she hears only of the shots; Ben's still stood in the
  // tower when the war ended.
  expect(heard).toMatchObject([[{ d: 'kingdom_shot_down' }], [{ d: 'kingdom_war_over' }]])
  // Anna becomes king although her garrison is gone, because a throne that was shot empty keeps
  // its occupier. The one official is the king himself.
  expect([kingdom.king, kingdom.officials.size, tower.occupier]).toEqual([anna.player, 1, undefined])
  expect(ben.ask('THRONE_POWER_RANK', { start: 0, end: 29 })).toMatchObject({ rank: 0, list: { length: 2 } })
  expect([...mailsOf(anna.player).values()].at(-1)).toMatchObject({ rewardId: 7002 })
  // Without its alliance the throne can't stay occupied, even in peace.
  dissolve(allianceOf(anna.player).alliance!)
  expect(seat.occupier).toBeUndefined()
})

test('a rally takes the throne, and all its marches stay', () => {
  const { ask, player, server } = rawLine('rich')
  const [seat] = throneBuildingsOf(server) as [ThroneBuilding]
  // Starts the war at once instead of waiting for the peace to pass.
  endThronePhase(server)
  const order = { marchType: MarchType.ALLIANCE_RALLY_BATTLE, time: 60, x: seat.x, y: seat.y }
  expect(ask('ALLIANCE_Assembly_Create', { ...order, ...bestArmy(player) })).toBeTypeOf('object')
  // Stops ten seconds before the end, as the end of the war would send the armies home and empty
  // the garrison.
  clock.advance(THRONE_PHASES.war - 10)
  expect(seat.occupier?.lord).toBe(player)
  expect(seat.garrison.length).toBeGreaterThan(1)
})
