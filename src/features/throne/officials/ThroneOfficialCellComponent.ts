/*
 * Remembers its title and the candidate, so that `UpdateItem` can redraw the holder without
 * arguments and a tap can pass both on to the details.
 */
import { UI } from '@/ui'
import type { Candidate } from './appointing'
import { OfficialFace } from './OfficialFace'

/** One title of the overview. A tap opens its details. */
export class ThroneOfficialCellComponent extends OfficialFace {
  private titleId = 0
  private candidate: Candidate = []

  refresh(titleId: number, ...candidate: Candidate): void {
    this.titleId = titleId
    this.candidate = candidate
    this.UpdateItem()
  }

  UpdateItem(): void {
    this.show(this.titleId)
  }

  onClick(): void {
    UI.OpenUI('ThroneOfficialInfoPopup', this.titleId, ...this.candidate)
  }
}
