import type { PointRecord } from './PointData'

/** Another player's home as the server tells it. */
export interface VisitedHome {
  data: PointRecord[]
  areas: number[]
}

/** The state of a visit to another player's island. */
export class Visit {
  VisitData?: VisitedHome
  /** The scene and panel from which the visit started. */
  VisitClientData?: { fromScene: string; fromPanel?: string }

  UpdateVisitData(home?: VisitedHome): void {
    this.VisitData = home
  }

  endVisit(): void {
    this.VisitData = this.VisitClientData = undefined
  }
}
