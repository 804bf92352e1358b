import { EventId, GameDefine } from '@/core/const'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { EVENT, type Hears, hearing } from '@/framework/events'
import { UI } from '@/ui'
import type { HomeMap } from './HomeMap'

declare module '@/framework/events' {
  interface EventValues {
    /** A row of the table "dialog" for the speech bubble, and what follows it. */
    NewGuideNoticeWithData: [nextStep: unknown, row: { ui_style?: number }]
  }
}

/** How a dialog shows: by the doctor, in a bubble of the main screen, or else as a notice. */
const BY_DOCTOR = 1
const IN_BUBBLE = 2
const HERO_LEVEL = 24_001

/** What the tutorial plays on the map, and what it points at. */
export class MapGuide {
  static readonly hears: Hears = hearing<HomeMap>({ [EventId.PlayerLevelUp]: 'onPlayerLevelUp' })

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

  /** At a certain level a hero comes to the island. The old level is still stored. */
  onPlayerLevelUp(): void {
    const { UserData } = DATA
    const level = Number(GameTools.getDataConfigData(HERO_LEVEL))
    if (UserData.Level + 1 === level && UserData.FunctionOn(GameDefine.FunctionKey.Hero_Guide))
      this.onCreateOneHeroNpcItem()
  }

  onCreateOneHeroNpcItem(): void {}

  /** What a hint points at. */
  getGuideNode(_key: number | string, _move = true, _armyPos = 0): Node | null {
    return null
  }

  /** Shows a row of the table "dialog". */
  showAnyDialog(nextStep: unknown, row: RowOf<'dialog'>): void {
    if (row.ui_style === BY_DOCTOR) UI.OpenUI('NewGuideDoctorPanel', nextStep, row)
    else if (row.ui_style === IN_BUBBLE) EVENT.emit(EventId.NewGuideNoticeWithData, nextStep, row)
    else UI.OpenUI('NpcNoticePanel', row)
  }
}
