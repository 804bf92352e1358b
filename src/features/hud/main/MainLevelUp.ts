import { UI } from '@/ui'
import { levelRow } from '../openings/nextOpening'
import type { MainUI } from './MainUI'

/** Updates the main screen after a level-up. */
export class MainLevelUp {
  playerLevelUpUpdateView(this: MainUI): void {
    this.slots.refresh()
    this.openLevelUpPanel()
  }

  /** Not every level opens something. */
  hasLevelUpPanel(): boolean {
    return Boolean(levelRow()?.levelup_show)
  }

  openLevelUpPanel(this: MainUI): void {
    if (!this.hasLevelUpPanel()) return this.LevelUpUpdateEnergy()
    UI.OpenUI('LevelUpPopUpPanel')
  }
}
