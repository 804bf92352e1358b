import { type Described, describeRequests, id, int, type Position, request } from './core'

/** The world boss that stands on the map. */
export interface BossInfo extends Position {
  /** A row of "boss". */
  bossId: number
  /** The id of this visit: the key of its rankings. */
  id: number
  /** When it leaves, in milliseconds. */
  finishTime: number
}

/** A leading player has `playerInfo`; a leading alliance has `name`, and `num` members who took part. */
export interface BossLeader {
  playerInfo?: string
  name?: string
  num?: number
  /** The damage dealt. */
  attackPower: number
}

export interface BossStanding {
  firstThree?: BossLeader[]
  /** `rank` is 0 before the first attack. */
  self?: { rank: number; attackPower: number }
  /** The only key in the reply for type 2. */
  attackCount?: number
}

export const requests = describeRequests({
  /** The reply is empty while no boss is on the map. */
  getBossInfo: request().reply<BossInfo | { [Key in keyof BossInfo]?: undefined }>(),
  /** `type` is a `RankType`; `bossId` is the `id` of the visit. */
  GET_WORLD_BOSS_RANK: request({ type: int.min(1).max(3), bossId: id }).reply<BossStanding>(),
  /** Today's attacks, and the extra ones bought. */
  GET_BOSS_ATTACK_INFO: request().reply<{ worldBossAttackCount: number; worldBossBuyCount: number }>(),
  BUY_WORLD_BOSS_ATTACK_COUNT: request(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
