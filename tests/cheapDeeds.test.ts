// What costs a player next to nothing must not make him rich, however often he repeats it.
import { beforeEach, expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { PRICE } from '#/content/tables/shop/prices'
import throne_gift from '#/content/tables/throne/throne_gift'
import { dropsOf } from '#/server/airDrops/Drops'
import { bagOf } from '#/server/bag/bag'
import { freeUnitsOf } from '#/server/battle/forces'
import { mailsOf } from '#/server/mail/mails'
import { meansOf } from '#/server/player/means'
import { kingdomOf } from '#/server/throne/Kingdom'
import { nearest } from '#/server/world/map/places'
import { worldOf } from '#/server/world/World'
import { HOUR } from '@/core/const/time'
import { MarchType } from '@/core/world'
import type { FakeHost } from '@/engine'
import { newClock, settledLine } from './rawLine'

/** The worth in gold of what a player earns in a day with all that he does. */
const A_DAY = 200
/** A lucky coin brings ten minutes of income. What tokens buy is limited. */
const WORTH: Record<number, number> = { ...PRICE, [ITEM.treeCoin]: 10, [ITEM.exchangeToken]: 1 }

/**
 * Made anew for each test; `sendSoldiers` moves this same clock on.
 */
let clock: FakeHost
beforeEach(() => void (clock = newClock()))

type Line = ReturnType<typeof settledLine>

/**
 * Gold counts as itself and goods by their worth, those without a price as nothing. With 50 gold
 * and 3 lucky coins a player has 50 + 3 × 10 = 80.
 */
function richesOf({ player }: Line): number {
  const goods = [...bagOf(player).items].map(([id, count]) => (WORTH[id] ?? 0) * count)
  return goods.reduce((sum, one) => sum + one, meansOf(player).resources.gold)
}

/**
 * Alliance presents are worth something only once they are received, so this runs before the first
 * count and again after deeds that may bring more.
 */
function takePresents({ ask }: Line) {
  for (const { id } of ask('Get_Alliance_Chat_Reward_List').list) ask('Receive_Alliance_Chat_Reward', { id })
}

/** For an hour, single soldiers march wherever `next` says, as many as may. */
function sendSoldiers({ ask, player }: Line, marchType: number, next: () => object | undefined) {
  for (let passed = 0; passed < HOUR; passed += 10) {
    // Sends one march after another until there is no place left or the server refuses, then lets
    // ten seconds pass and tries again.
    for (let place = next(); place; place = next()) {
      // Takes the first free unit, so the player must still have one at home whenever a place is
      // found.
      const armyList = [{ pos: 1, armyId: freeUnitsOf(player)[0]!.armyId, armyNum: 1 }]
      // A refusal comes as a string. Without the break, the same place could be tried for ever
      // while the clock stands still.
      if (typeof ask('MARCH_WORLD_POINT', { marchType, ...place, armyList }) === 'string') break
    }
    clock.advance(10)
  }
}

const DEEDS: Record<string, (line: Line) => void> = {
  'an hour in the mines': line =>
    sendSoldiers(line, MarchType.GATHER_RESOURCE, () => {
      // Searched afresh for each march, always for the same level and group.
      const search = { minLevel: 5, maxLevel: 5, groupType: 101, pointType: 2 }
      return line.ask('WORLD_SEARCH_MONSTER', search).point
    }),
  'an hour of air drops'(line) {
    const { server, home } = line
    const { marches } = worldOf(server)
    // A crate that a march is heading for drops out, so the list shrinks with each soldier sent
    // and the inner loop comes to an end.
    const free = () => [...dropsOf(server).crates].filter(one => marches.to(one).length === 0)
    sendSoldiers(line, MarchType.AIR_DROP, () => nearest(home, free()))
    takePresents(line)
  },
  'a day as the king’s friend'({ ask, player, server }) {
    // A second player on the same server, as the gifts have to reach someone other than the king.
    const king = settledLine('rich', server)
    for (let reign = 0; reign < 12; reign++) {
      // Crowned again in each of the twelve reigns, after which he tries to give every gift in the
      // table.
      kingdomOf(server).crown(king.player)
      for (const { id } of throne_gift.rows) king.ask('THRONE_GIVE_GIFT', { id, uid: player.uid })
    }
    // The gifts' rewards are collected from the mail first; only then are they in the bag to be
    // used up below.
    ask('MAIL_GETREWARD', { mailIds: [...mailsOf(player).keys()].map(Number) })
    for (const { item: itemid } of throne_gift.rows)
      ask('ITEM_USE', { itemid, amount: bagOf(player).items.get(itemid) })
  },
}

test.each(Object.entries(DEEDS))('%s pays less than a day of play', (_, doIt) => {
  const line = settledLine('rich')
  line.ask('GET_WORLD_INFO', { ...line.home, k: 1, width: 10, height: 14 })
  // Presents that were already waiting must not count as gain.
  takePresents(line)
  const before = richesOf(line)
  doIt(line)
  const gain = richesOf(line) - before
  // A deed that was refused throughout would gain nothing and pass the upper bound without testing
  // anything.
  expect(gain).toBeGreaterThan(0)
  expect(gain).toBeLessThan(A_DAY)
})
