import type { PointRecord } from './PointData'

/** Another player's home as the server tells it. */
export interface VisitedHome {
  data: PointRecord[]
  areas: number[]
}

/** The visit that the player is on, if he is. */
export class Visit {
  VisitData?: VisitedHome
  /** Where it began. */
  VisitClientData?: { fromScene: string; fromPanel?: string }

  UpdateVisitData(home?: VisitedHome): void {
    this.VisitData = home
  }
}
