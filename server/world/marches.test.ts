/*
 * Sends armies over the map on a fake clock and checks what each march costs, brings home and
 * tells both sides. `general` wraps a client with a city; a second one that is given the first
 * one's server shares its world, so the two can meet. Marches move only when the clock does, so
 * what happens between sending and `arrive` decides what an army finds.
 */
import { beforeEach, expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { bestArmy } from '#/tests/bestArmy'
import { newClock, rawLine, settledLine } from '#/tests/rawLine'
import { GameDefine } from '@/core/const'
import { DAY } from '@/core/const/time'
import { MarchState, MarchType, WorldMapEntityType } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import type { FakeHost } from '@/engine'
import { stockOf } from '../bag/stock'
import { freeUnitsOf } from '../battle/forces'
import { mailsOf } from '../mail/mails'
import { meansOf } from '../player/means'
import { progressOf } from '../player/progress'
import { questsOf } from '../quests/quests'
import { cityOf } from './cities/City'
import type { Tile } from './map/Tiles'
import { neighboursOf } from './neighbours/neighbours'
import { worldOf } from './World'
import { findMine, findMonster, unclaimedNear } from './wilds/finding'
import type { Mine } from './wilds/Mine'
import { Monster } from './wilds/Monster'
import { COMES_BACK } from './wilds/Wilds'

const { QuestState } = GameDefine
const { ATTACK_MONSTER, ATTACK_PLAYER, GATHER_RESOURCE } = MarchType
const SOIL = 7

let clock: FakeHost
beforeEach(() => void (clock = newClock()))
const wait = (seconds: number) => clock.advance(seconds)

/** A player who sends his best free units. */
function general(...start: Parameters<typeof settledLine>) {
  // The arguments go through unchanged: the kind of player and, to join another's world, that
  // player's server.
  const line = settledLine(...start)
  const { ask, player, server } = line
  const world = worldOf(server)
  const send = (marchType: number, { x, y }: Pick<Tile, 'x' | 'y'>, count = 5) =>
    ask('MARCH_WORLD_POINT', { marchType, x, y, ...bestArmy(player, count) })
  return {
    ...line,
    world,
    send,
    city: cityOf(player),
    means: meansOf(player),
    // The place is read anew at each call, since a city can move.
    look: () => ask('GET_WORLD_INFO', { ...cityOf(player).place, k: 1, width: 15, height: 30 }),
    marches: () => world.marches.of(player).map(march => march.record),
    mails: () => [...mailsOf(player).values()].map(mail => mail.mailType),
    /** Waits until his first march has reached its target. */
    arrive: () => wait(world.marches.of(player)[0]!.record.marchArrive - clock.now() / 1000),
  }
}

test('a hunt goes on while the player is away; a beaten monster pays, and its patch gets another', () => {
  const anna = general('rich')
  const monster = findMonster(anna.world, anna.player, 1, 31)!
  const { coin } = anna.means.resources
  anna.send(ATTACK_MONSTER, monster, 1)
  expect(anna.means.energies[0]!.point).toBe(95)
  // With her line closed, the march can go on only by the server's clock.
  anna.server.sessionOf(anna.player)!.close()
  anna.arrive()
  expect(anna.marches()).toMatchObject([{ state: MarchState.RETURNING }])
  wait(60)
  expect([anna.marches(), anna.mails()]).toEqual([[], [MailType.type_attack_monster]])
  // She has lost: the monster still stands and no coin has come in. The single mail is the report
  // of the defeat.
  expect([anna.world.tiles.has(monster), anna.means.resources.coin]).toEqual([true, coin])

  const ben = general('finished', anna.server)
  // Counts whatever stands in the box, not monsters alone; only the difference before and after
  // the fight matters.
  const monsters = () => ben.world.tiles.within({ ...ben.city, width: 40, height: 40 }).length
  // Unfolding comes before the count, so that land which is filled later can't hide the loss of
  // one tile.
  ben.world.unfold({ ...ben.city, width: 40, height: 40 })
  // A monster's level depends on who looks, so it is asked for Ben.
  const weak = unclaimedNear(ben.world, ben.player).find(
    tile => tile instanceof Monster && tile.levelFor(ben.player) === 12,
  ) as Monster
  const before = { count: monsters(), coin: ben.means.resources.coin }
  ben.send(ATTACK_MONSTER, weak)
  ben.arrive()
  // The id joins group and level: a monster of group 1 at level 12 gives 1012.
  expect(ben.told('MARCH_ATTACKMONSTER_FINISH')).toEqual([{ result: 1, pveId: 1000 * weak.group + 12 }])
  expect(ben.means.resources.coin).toBeGreaterThan(before.coin)
  expect(monsters()).toBe(before.count - 1)
  wait(COMES_BACK)
  expect(monsters()).toBe(before.count)

  // His chapter asks for a monster of level 6 or higher.
  const { tasks } = questsOf(ben.player).chapter
  expect([...tasks.values()]).toContainEqual({ num: 6, state: QuestState.CAN_REWARD })
})

test('a monster that is beaten safely pays most of what an equal one does', () => {
  const anna = general('finished')
  const { level } = progressOf(anna.player)
  // The hunts run one after the other, and each wait of 600 seconds brings the army home before
  // the coins are counted.
  const [equal, safe] = [level, level - 2].map(one => {
    const before = anna.means.resources.coin
    anna.send(ATTACK_MONSTER, findMonster(anna.world, anna.player, 1, one)!)
    wait(600)
    return anna.means.resources.coin - before
  })
  expect(safe! / equal!).toBeCloseTo(0.81)
})

test('a refused march costs nothing and leaves all units at home', () => {
  const anna = general()
  const ben = general('finished', anna.server)
  const [monster, mine] = [
    findMonster(anna.world, anna.player, 1, 6)!,
    findMine(anna.world, anna.player, SOIL, 1)!,
  ]
  const free = freeUnitsOf(anna.player).length
  ben.ask('PeaceShieldHandler', { itemId: ITEM.peaceShield, amount: 1, isPurchase: 0 })
  // Each of the four fails for a reason of its own: nothing there, the wrong kind of tile, her own
  // city, and a shielded one.
  expect([
    anna.send(ATTACK_MONSTER, { x: 0, y: 0 }),
    anna.send(GATHER_RESOURCE, monster),
    anna.send(ATTACK_PLAYER, anna.city),
    anna.send(ATTACK_PLAYER, ben.city),
  ]).toEqual([
    'The target is gone',
    'That has just changed. Take another look.',
    'They are on your side',
    'That city is under an umbrella',
  ])
  // Energy and units are compared only after all four, so a single refusal that kept either would
  // show.
  expect([freeUnitsOf(anna.player).length, anna.means.energies[0]!.point]).toEqual([free, 100])

  const { marchId } = anna.send(GATHER_RESOURCE, mine, 1)
  expect(anna.send(GATHER_RESOURCE, mine, 1)).toBe('You have already sent an army there')
  // Unlike a mine, a monster takes several marches of one player. With the gatherers these two
  // fill the three slots.
  for (const _ of [2, 3]) anna.send(ATTACK_MONSTER, monster, 1)
  expect(anna.send(ATTACK_MONSTER, monster, 1)).toBe('All marches are out')
  // Ben doesn't own this march. The login after it still counts three, so his request has turned
  // nobody back.
  expect(ben.ask('RECALL_MARCH', { marchId })).toBe('That army is already heading home')
  expect(anna.ask('LOGIN', { token: anna.player.account }).marchNum).toBe(3)
})

test('a recall walks back as long as it has walked, and a speed-up halves the rest without a jump', () => {
  const anna = general()
  const far = { x: 200, y: 300, width: 8, height: 8 }
  // Nobody has looked at this far corner, so it has to be unfolded before a monster can be found
  // there.
  anna.world.unfold(far)
  const monster = anna.world.tiles.within(far).find(tile => tile.type === WorldMapEntityType.Monster)!
  const { marchId } = anna.send(ATTACK_MONSTER, monster)
  const now = () => clock.now() / 1000
  // The part of the way that is behind the army, from 0 to 1, which is what places it on the map.
  const share = () => {
    const { marchStartTime, marchArrive } = anna.marches()[0]!
    return (now() - marchStartTime) / (marchArrive - marchStartTime)
  }
  wait(40)
  const before = { share: share(), left: anna.marches()[0]!.marchArrive - now() }
  anna.ask('MARCH_SPEED_UP', { marchId, itemId: ITEM.marchSpeedup })
  // A precision of -0.5 allows a difference of about 1.6 seconds, which leaves room for times in
  // whole seconds.
  expect(anna.marches()[0]!.marchArrive - now()).toBeCloseTo(before.left / 2, -0.5)
  // Start and arrival must both shift. With 40 of 200 seconds walked the share is 0.2; when the
  // other 160 become 80, the start has to lie 20 seconds back, or the army would jump.
  expect(share()).toBeCloseTo(before.share, 2)
  expect(stockOf(anna.player, 'items', ITEM.marchSpeedup)).toBe(4)

  anna.ask('RECALL_MARCH', { marchId })
  // The speed-up has halved the time already walked as well, so the 40 seconds count as 20: still
  // out after 19, home after 21.
  wait(19)
  expect(anna.marches()).toHaveLength(1)
  wait(2)
  expect([anna.marches(), anna.mails()]).toEqual([[], []])
})

test('a mine gives what was gathered: a part to whoever is driven off, a full load to who stays', () => {
  const anna = general()
  const ben = general('rich', anna.server)
  const mine = findMine(anna.world, anna.player, SOIL, 1)!
  const soil = [anna, ben].map(({ means }) => means.resources.soil)
  anna.send(GATHER_RESOURCE, mine)
  anna.arrive()
  const { gatherStartTime } = anna.marches()[0]!
  expect(mine.describe(anna.player).r!.ownerId).toBe(String(anna.player.uid))

  ben.send(GATHER_RESOURCE, mine)
  ben.arrive()
  // From here on the mine works for Ben; this second is also where Anna's gathering ends.
  const { armyLoad, gatherStartTime: takenAt } = ben.marches()[0]!
  // One unit is gathered each second, so the load takes `armyLoad` seconds, and the other 100 are
  // for the way home.
  wait(armyLoad! + 100)
  // Anna gets one soil for each second between her start and Ben's arrival, Ben all that his army
  // can carry.
  expect([anna, ben].map(({ means }, i) => means.resources.soil - soil[i]!)).toEqual([
    takenAt! - gatherStartTime!,
    armyLoad,
  ])
  expect(anna.mails()).toEqual([MailType.type_war, MailType.type_collect])
  expect(anna.world.tiles.has(mine)).toBe(false)
})

test('an attack warns its victim and drops the own shield; three defeats destroy a city', () => {
  const anna = general('rich')
  const ben = general('finished', anna.server)
  const shield = { itemId: ITEM.peaceShield, amount: 1, isPurchase: 0 }
  // Kept now, because the city will stand elsewhere once its loss is confirmed.
  const home = ben.city.place
  const { coin } = ben.means.resources
  anna.ask('PeaceShieldHandler', shield)
  ben.look()
  anna.send(ATTACK_PLAYER, ben.city)
  expect(ben.told('PUSH_ATTACK_ARMIES')).toEqual([{ uid: anna.player.uid, attackState: 1 }])
  expect(ben.told('MARCH_INFO')).toMatchObject([{ uid: anna.player.uid, state: MarchState.MARCHING }])
  // Sending the attack has ended her shield, and while that march is under way a new one is
  // refused with status 4.
  expect([anna.city.isShielded, anna.ask('PeaceShieldHandler', shield)]).toEqual([false, '4'])
  anna.arrive()
  expect(ben.told('PUSH_ATTACK_ARMIES').at(-1).attackState).toBe(0)
  // The first raid takes a tenth of the coins, since the army can carry that much.
  expect([ben.means.resources.coin, ben.city.describe().p.fireState]).toEqual([coin * 0.9, 2])

  for (const _ of [2, 3]) {
    // Gives the army time to get home, so that its units are free for the next attack.
    wait(60)
    // A tenth of this would leave 0.9e12. More than 0.99e12 remains, so it is the army's load that
    // sets the limit here.
    ben.means.resources.coin = 1e12
    anna.send(ATTACK_PLAYER, ben.city)
    anna.arrive()
    // More than they can carry stays.
    expect(ben.means.resources.coin).toBeGreaterThan(0.99e12)
  }
  expect(ben.told('PUSH_WORLD_DESTORYED')).toHaveLength(1)
  // The login repeats the news as long as the loss is unread. `told` has been emptied before, so
  // the length counts this login's push alone.
  const toldAtLogin = () => {
    ben.ask('LOGIN', { token: ben.player.account })
    return ben.told('PUSH_WORLD_DESTORYED').length
  }
  expect(toldAtLogin()).toBe(1)
  expect(ben.ask('WORLD_DESSTORYED_CONFIRM').point).not.toEqual(home)
  expect(toldAtLogin()).toBe(0)
  expect(anna.world.tiles.at(home!)).toBeUndefined()
})

test('an army meets what its owner saw: no grown monster, and no fight for a mine that was free', () => {
  const anna = general()
  const ben = general('rich', anna.server)
  const mine = findMine(anna.world, anna.player, SOIL, 1) as Mine
  const monster = findMonster(anna.world, anna.player, 1, 6)!
  anna.send(GATHER_RESOURCE, mine, 1)
  anna.send(ATTACK_MONSTER, monster, 1)
  // Her monsters grow with her level. The report still says 1006, group 1 at level 6, so the level
  // was fixed when the army left.
  progressOf(anna.player).level += 5
  ben.send(GATHER_RESOURCE, mine)
  // Brings Ben to the mine first, although he set out later.
  ben.world.marches.of(ben.player)[0]!.speedUp(100)
  wait(60)
  expect(anna.told('MARCH_ATTACKMONSTER_FINISH')).toMatchObject([{ pveId: 1006 }])
  expect(anna.frames.map(({ d }) => d)).toContain('march_mine_taken')
  // The mine was free when she sent her army, so it turns back without a fight: no mail of war,
  // and Ben keeps gathering.
  expect([anna.mails(), mine.gatherer?.owner]).toEqual([[MailType.type_attack_monster], ben.player])
})

test('attacks that come to nothing give back their energy and, with the last of them, the shield', () => {
  const anna = general('rich')
  const [ben, carl] = [general('finished', anna.server), general('finished', anna.server)]
  const shield = { itemId: ITEM.peaceShield, amount: 1, isPurchase: 0 }
  const state = () => [anna.city.shieldTime > 0, anna.means.energies[0]!.point]
  const recall = () => anna.ask('RECALL_MARCH', { marchId: anna.marches()[0]!.marchId })

  const { shieldTime } = anna.ask('PeaceShieldHandler', shield)
  // Three attacks at 5 energy each leave 85 of 100.
  for (const { city } of [ben, ben, carl]) anna.send(ATTACK_PLAYER, city, 2)
  recall()
  // The recall gives 5 back, but two attacks are still under way, so the shield stays down.
  expect(state()).toEqual([false, 90])
  // Shields raised before the armies arrive make both remaining attacks come to nothing.
  for (const { ask } of [ben, carl]) ask('PeaceShieldHandler', shield)
  wait(60)
  // The shield returns with its old end, not a new one: the time that it lay folded is lost.
  expect([anna.city.shieldTime, anna.marches(), ...state()]).toEqual([shieldTime, [], true, 100])

  for (const { city } of [ben, carl]) city.shieldTime = 0
  anna.send(ATTACK_PLAYER, ben.city)
  anna.arrive()
  anna.send(ATTACK_PLAYER, carl.city)
  // The first march is still on its way back from Ben, so the one to Carl is the second.
  anna.ask('RECALL_MARCH', { marchId: anna.marches()[1]!.marchId })
  // Only the recalled attack repays its 5. The fight with Ben has used up the folded shield, so
  // the recall finds none to reopen.
  expect(state()).toEqual([false, 95])
})

test('without a city no shield is spent', () => {
  const shield = { itemId: ITEM.peaceShield, amount: 1, isPurchase: 0 }
  // `rawLine` leaves this player without a city, where `settledLine` would have given him one.
  const { ask, player } = rawLine('finished')
  const held = stockOf(player, 'items', ITEM.peaceShield)
  const words = 'You have no city yet. Choose a province on the world map first'
  // Both ways of using the item must ask for a city before they take it from the bag.
  expect([
    ask('PeaceShieldHandler', shield),
    ask('ITEM_USE', { itemid: ITEM.peaceShield, amount: 1 }),
  ]).toEqual([words, words])
  expect(stockOf(player, 'items', ITEM.peaceShield)).toBe(held)
})

test('a shield raised in time turns an attack away, and only an advanced scout sees through it', () => {
  const anna = general()
  const ben = general('finished', anna.server)
  const scout = (name: 'WORLDMAP_SCOUT' | 'WORLDMAP_SUPER_SCOUT') => anna.ask(name, ben.city.place!)
  scout('WORLDMAP_SCOUT')
  const report = JSON.parse(anna.told('PUSH_SINGLE_MAIL')[0].content)
  expect(report).toMatchObject({ point: ben.city.place, battle: { defender: { uid: ben.player.uid } } })

  anna.send(ATTACK_PLAYER, ben.city)
  // Bought with gold while Anna's army is already on its way; an amount of 0 goes with a purchase.
  const { shieldTime } = ben.ask('PeaceShieldHandler', { itemId: ITEM.peaceShield, amount: 0, isPurchase: 1 })
  anna.arrive()
  // The scout's mail is his only one, so no battle took place.
  expect(ben.mails()).toEqual([MailType.type_scout])
  expect(scout('WORLDMAP_SCOUT')).toBe('That city is under an umbrella')
  scout('WORLDMAP_SUPER_SCOUT')
  // The first report was read before, so index 0 is now the advanced scout's.
  expect(JSON.parse(anna.told('PUSH_SINGLE_MAIL')[0].content).shieldTime).toBe(shieldTime)
})

test('neighbours march while somebody looks, and rest when nobody does', () => {
  const anna = general()
  // Anna has sent nobody: the look itself sets neighbours marching before it lists the marches.
  expect(anna.look().marchList.length).toBeGreaterThan(1)
  wait(600)
  const moving = () => anna.world.marches.all.filter(march => march.isMoving)
  expect(moving().length).toBeGreaterThan(0)
  anna.ask('LEAVE_WORLDMAP')
  wait(DAY)
  // Asks for all their marches and not just the moving ones, so an army left standing at a mine
  // would show as well.
  expect(neighboursOf(anna.server).flatMap(one => anna.world.marches.of(one))).toEqual([])
})
