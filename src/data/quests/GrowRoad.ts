import type { PushOf } from '#/protocol'
import type { GrowRoadRecord } from '#/protocol/growRoad'
import type { ScoredQuest } from '#/protocol/quests'
import { type LoginSteps, sameId } from '../store'

/** A road of rewards that the player's score opens, and the tasks that score. */
export class GrowRoad {
  /** The score, and the ids of the rewards taken on either side. */
  GrowRoad: GrowRoadRecord | null = null
  /** 1 when the paid side is open too. */
  GrowRoadSuperFlag: number | null = null
  GrowRoadTasks: ScoredQuest[] | null = null

  updateGrowRoad({ growRoad }: PushOf<'GROW_ROAD_INFO'>): void {
    if (!growRoad) return
    const { normalRewarded = [], superRewarded = [] } = growRoad
    this.GrowRoad = {
      ...growRoad,
      normalRewarded: normalRewarded.map(Number),
      superRewarded: superRewarded.map(Number),
    }
  }

  /** A push opens the paid side; only a login closes it. */
  updateGrowRoadSuperFlag({ growRoadSuperFlag }: PushOf<'GROW_ROAD_SUPER_FLAG'>): void {
    this.GrowRoadSuperFlag = growRoadSuperFlag || this.GrowRoadSuperFlag
  }

  updataAllGrowRoadTasks({ growRoadTasks }: PushOf<'GROW_ROAD_ALL_TASK_INFO'>): void {
    this.GrowRoadTasks = growRoadTasks || this.GrowRoadTasks
  }

  /** Replaces the tasks that are known. */
  updataGrowRoadTasks({ growRoadTasks }: PushOf<'GROW_ROAD_ALL_TASK_INFO'>): void {
    if (!growRoadTasks || !this.GrowRoadTasks) return
    this.GrowRoadTasks = this.GrowRoadTasks.map(
      known => growRoadTasks.find(task => sameId(task.id, known.id)) ?? known,
    )
  }

  static readonly login: LoginSteps = {
    growRoad: (user, _, reply) => user.updateGrowRoad(reply),
    growRoadSuperFlag: (user, flag) => {
      if ([0, 1].includes(Number(flag ?? Number.NaN))) user.GrowRoadSuperFlag = Number(flag)
    },
    growRoadTasks: (user, _, reply) => user.updataAllGrowRoadTasks(reply),
  }
}
