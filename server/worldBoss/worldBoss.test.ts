/*
 * Plays the world boss through on a test clock: its hours, its prizes and rankings, its strength
 * after the neighbours' strikes, and the refund of unused attacks. Requests go through `ask`,
 * while some counts and hit points are set directly to reach a limit quickly. One test needs no
 * server and only weighs the reward tables against the prices.
 */
import { expect, test } from 'vitest'
import reward from '#/content/tables/goods/reward'
import { PRICE } from '#/content/tables/shop/prices'
import boss_reward from '#/content/tables/world/boss_reward'
import { newClock, rawLine, settledLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { MarchType } from '@/core/world'
import { livesSince } from '../alliance/living'
import { freeUnitsOf } from '../battle/forces'
import { seconds } from '../core/time'
import { mailsOf } from '../mail/mails'
import { rewardOfRow } from '../player/rewards'
import { attacksOf, PRICES } from './attack'
import { bossNow } from './visits'
import { LEAST_HP } from './WorldBoss'

test('the boss stays twenty minutes of each half hour, pays when it leaves, and a fallen one stays away', () => {
  const clock = newClock()
  // Moves to the start of a half hour, when a visit begins; on an exact boundary this skips a full
  // 1800 seconds.
  clock.advance(1800 - (seconds() % 1800))
  const { ask, server, player } = settledLine('rich')
  const { id, x, y, finishTime } = ask('getBossInfo')
  expect(finishTime).toBe(1000 * (seconds() + 1200))
  const attack = (at = { x, y }) => {
    const armyList = [{ pos: 1, armyId: freeUnitsOf(player)[0]!.armyId, armyNum: 1 }]
    return ask('MARCH_WORLD_POINT', { marchType: MarchType.ATTACK_WORLDBOSS, ...at, armyList })
  }
  // Leaves one free attack. The second march is refused while the first is still under way,
  // because marches to the boss count along with the attacks already fought.
  attacksOf(player).fought = 4
  attack()
  expect(attack()).toBe('No attacks left today')
  const bought = [1, 2, 3, 4].map(() => ask('BUY_WORLD_BOSS_ATTACK_COUNT'))
  expect(bought).toEqual([{}, {}, {}, 'No more attacks for sale today'])

  const prizes = () => [...mailsOf(player).values()].filter(({ title }) => title === 'Boss prizes').length
  clock.advance(1199)
  // One second before the end the boss is still there and nothing has been paid.
  expect([ask('getBossInfo').id, prizes()]).toEqual([id, 0])
  clock.advance(1)
  expect([ask('getBossInfo'), prizes() >= 2]).toEqual([{}, true])
  expect(ask('GET_WORLD_BOSS_RANK', { type: 2, bossId: id })).toEqual({ attackCount: 1 })

  clock.advance(600)
  const next = bossNow(server)!
  // With one point left, only a won battle can fell it, since a boss that holds out keeps its last
  // point.
  next.hp = 1
  attack({ x: next.x, y: next.y })
  clock.advance(120)
  expect([next.id, next.hp, ask('getBossInfo')]).toEqual([id + 1, 0, {}])
})

test('no further attack brings more than it costs', () => {
  // Values a reward in gold. A row without a gold amount, or an item without a price, makes the
  // sum NaN or throws, so the test fails instead of passing unnoticed.
  const worth = ({ reward: id }: { reward: number }) => {
    const { resource, items = [] } = rewardOfRow(reward.row(id))
    return items.reduce((sum, { itemId, itemCount }) => sum + PRICE[itemId]! * itemCount, resource!.gold!)
  }
  const best = [1, 2, 3].map(type =>
    Math.max(...boss_reward.rows.filter(row => row.type === type).map(worth)),
  )
  expect(best.reduce((sum, one) => sum + one)).toBeLessThanOrEqual(Math.min(...PRICES))
})

test('the boss grows with the neighbours who strike it first, so after months it still waits for the players', () => {
  const clock = newClock()
  const { server } = rawLine('finished')
  livesSince(server, seconds() - 60 * DAY)
  clock.advance(1800 - (seconds() % 1800))
  const { power, initPower } = bossNow(server)!.describe().wb
  expect(initPower).toBeGreaterThan(LEAST_HP)
  // The neighbours have struck before `bossNow` returns, so `power` already lacks their damage.
  expect(power / initPower).toBeGreaterThan(0.5)
})

test('the gold for attacks that a player has bought and not made comes back when the day ends', () => {
  const clock = newClock()
  const { ask, player, server } = rawLine('rich')
  for (const _ of [1, 2, 3]) ask('BUY_WORLD_BOSS_ATTACK_COUNT')
  // With five free attacks, six fought use up one of the three bought. The other two cost 100 and
  // 200, and the second day must not refund them again.
  attacksOf(player).fought = 6
  for (const _ of [1, 2]) {
    clock.advance(DAY)
    server.stateOf(player)
    clock.advance(2)
  }
  const refunds = [...mailsOf(player).values()].filter(({ title }) => title === 'World boss')
  expect(refunds.map(({ rewardStr }) => rewardStr?.resource)).toEqual([{ gold: 100 + 200 }])
})
