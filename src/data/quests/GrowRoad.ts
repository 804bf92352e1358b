import type { GrowRoadRecord } from '#/protocol/growRoad'
import { type LoginSteps, sameId } from '../store'

type Data = Record<string, any>

/** A road of rewards that the player's score opens, and the tasks that score. */
export class GrowRoad {
  /** The score, and the ids of the rewards taken on either side. */
  GrowRoad: GrowRoadRecord | null = null
  /** 1 when the paid side is open too. */
  GrowRoadSuperFlag: number | null = null
  GrowRoadTasks: Data[] | null = null

  updateGrowRoad({ growRoad }: Data): void {
    this.GrowRoad = growRoad || this.GrowRoad
  }

  /** A push opens the paid side; only a login closes it. */
  updateGrowRoadSuperFlag({ growRoadSuperFlag }: Data): void {
    this.GrowRoadSuperFlag = growRoadSuperFlag || this.GrowRoadSuperFlag
  }

  updataAllGrowRoadTasks({ growRoadTasks }: Data): void {
    this.GrowRoadTasks = growRoadTasks || this.GrowRoadTasks
  }

  /** Replaces the tasks that are known. */
  updataGrowRoadTasks({ growRoadTasks }: Data): void {
    if (!growRoadTasks || !this.GrowRoadTasks) return
    this.GrowRoadTasks = this.GrowRoadTasks.map(
      known => growRoadTasks.find((task: Data) => sameId(task.id, known.id)) ?? known,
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
