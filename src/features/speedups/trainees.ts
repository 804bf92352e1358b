import type { Id } from '#/protocol/core'
import { BuildingType } from '@/core/const/buildings'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'

/** A unit in a building's queue. Its figures follow the store. */
export class Trainee {
  constructor(
    readonly building: BuildingData,
    readonly armyId: Id,
  ) {}

  /** The building's first unit is in production; the others wait. */
  get isFirst(): boolean {
    return String(this.building.CurProductId) === String(this.armyId)
  }

  get secondsLeft(): number {
    const { ProductTime, TotalTime } = this.building
    return this.isFirst ? Math.max(0, ProductTime - DATA.ServerTime) : Math.ceil(TotalTime)
  }

  /** 0 to 1. */
  get progress(): number {
    return Math.max(0, 1 - this.secondsLeft / Math.max(1, this.building.TotalTime))
  }

  get gold(): number {
    return GameTools.GetCDGold(this.secondsLeft)
  }
}

/** All units in training, in the order of the store. The server may still have to hand over one whose time is up. */
export const allTrainees = (): Trainee[] =>
  DATA.UserData.Buildings.filter(({ Data }) => Data.type === BuildingType.Barracks).flatMap(building =>
    building.CurProductIds.map(id => new Trainee(building, id)),
  )

/** Those with training time left. */
export const trainees = (): Trainee[] => allTrainees().filter(({ secondsLeft }) => secondsLeft > 0)

export const findTrainee = (armyId: Id | undefined): Trainee | undefined =>
  trainees().find(one => String(one.armyId) === String(armyId))

/** Each unit is priced alone. */
export const goldFor = (units: Trainee[]): number => units.reduce((sum, { gold }) => sum + gold, 0)
