/*
 * Connects the world boss to the game: marches get their errand, and the client gets answers about
 * the boss, its rankings and the day's attacks. Rankings are read from the visit that the request
 * names, which may be long over, and `standing` shapes them by type. Buying raises the same daily
 * count that the errand checks before a march.
 */
import type { BossStanding } from '#/protocol/worldBoss'
import { MarchType } from '@/core/world'
import { RankType } from '@/core/world/worldBoss'
import { allianceOf } from '../alliance/Alliance'
import { playerInfoOf } from '../alliance/info'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { pay } from '../player/purse'
import { attack, attacksOf, PRICES } from './attack'
import { Scores } from './Scores'
import { bossNow, visitsOf } from './visits'

const LEADERS = 3

/**
 * Whoever is missing from the ranking comes with index -1, which gives rank 0 and, as no element
 * is there, a power of 0.
 */
const placeIn = (ranking: { damage: number }[], index: number) => ({
  rank: index + 1,
  attackPower: ranking[index]?.damage ?? 0,
})

function standing(scores: Scores, type: RankType, asker: Player): BossStanding {
  if (type === RankType.Kill) return { attackCount: scores.of(asker)?.attacks ?? 0 }
  const { players, alliances } = scores
  if (type === RankType.Personal)
    return {
      firstThree: players
        .slice(0, LEADERS)
        .map(({ player, damage }) => ({ playerInfo: playerInfoOf(player), attackPower: damage })),
      self: placeIn(
        players,
        players.findIndex(({ player }) => player === asker),
      ),
    }
  // `self` goes by the asker's present alliance, the sums by each attacker's alliance at his last
  // attack.
  return {
    firstThree: alliances.slice(0, LEADERS).map(({ alliance, members, damage }) => ({
      name: alliance.basic.name,
      num: members.length,
      attackPower: damage,
    })),
    self: placeIn(
      alliances,
      alliances.findIndex(({ alliance }) => alliance === allianceOf(asker).alliance),
    ),
  }
}

export default {
  world: { errands: { [MarchType.ATTACK_WORLDBOSS]: attack } },
  answers: {
    // Asking can itself bring the boss onto the map, as `bossNow` creates the visit that is due.
    getBossInfo: ({ server }) => bossNow(server)?.info ?? {},

    GET_WORLD_BOSS_RANK({ player, params: { type, bossId }, server }) {
      // An unknown id gets an empty ranking, not a refusal.
      const visit = visitsOf(server).find(({ id }) => id === bossId)
      return standing(visit?.scores ?? new Scores(), type, player)
    },

    GET_BOSS_ATTACK_INFO({ player }) {
      const { fought, bought } = attacksOf(player)
      return { worldBossAttackCount: fought, worldBossBuyCount: bought }
    },

    BUY_WORLD_BOSS_ATTACK_COUNT({ player }) {
      const gold = PRICES[attacksOf(player).bought++]
      if (gold === undefined) throw new Refusal('boss_sold_out')
      pay(player, { gold })
      return {}
    },
  },
} satisfies Feature
