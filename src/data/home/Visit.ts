import type { VisitedHome } from '#/protocol/home'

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
