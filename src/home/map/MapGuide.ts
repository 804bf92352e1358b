import { EventId } from '@/core/const'
import type { Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { UI } from '@/ui'
import type { HomeMap } from './HomeMap'

/** How a dialog shows: by the doctor, in a bubble of the main screen, or else as a notice. */
const BY_DOCTOR = 1
const IN_BUBBLE = 2

/** What the tutorial plays on the map, and what it points at. */
export class MapGuide {
  /** The tutorial's first panel has closed before the map was there. */
  m_needPlayerGuideLeftThings = false

  needPlayerGuideLeftThings(): void {
    this.m_needPlayerGuideLeftThings = true
  }

  doPlayerGuideLeftThings(): void {}

  /** The next step of the opening scene. */
  doNextNewGuideStep(): void {}

  /** The worker joins the island, when the tutorial has come so far. */
  guideShowWorker(this: HomeMap): void {
    this.Worker?.guideShowWorker()
  }

  /** What a hint points at. */
  getGuideNode(_key: number | string, _move = true, _armyPos = 0): Node | null {
    return null
  }

  /** Shows a row of the table "dialog". */
  showAnyDialog(nextStep: unknown, row: { ui_style?: number }): void {
    if (row.ui_style === BY_DOCTOR) UI.OpenUI('NewGuideDoctorPanel', nextStep, row)
    else if (row.ui_style === IN_BUBBLE) EVENT.emit(EventId.NewGuideNoticeWithData, nextStep, row)
    else UI.OpenUI('NpcNoticePanel', row)
  }
}
