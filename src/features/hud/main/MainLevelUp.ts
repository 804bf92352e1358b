import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { type Label, type Node, Sprite } from '@/engine'
import { UI } from '@/ui'
import { readOpenings, showPreview } from '../levelup/previews'
import type { MainUI } from './MainUI'

/** What a new level brings, and what the next ones will. */
export class MainLevelUp {
  /** Shows what a coming level opens. */
  levelUpPopUpBtnNode!: Node
  lblUnlock!: Label

  playerLevelUpUpdateView(this: MainUI): void {
    this.updateGiftShopNodeShow()
    this.BuildingUpdate()
    this.setDailyQuest()
    this.refreshLeveUpBtnIcon()
    this.openLevelUpPanel()
  }

  /** Not every level opens something. */
  hasLevelUpPanel(): boolean {
    return Boolean(rowNow()?.levelup_show)
  }

  openLevelUpPanel(this: MainUI): void {
    if (this.hasLevelUpPanel()) UI.OpenUI('LevelUpPopUpPanel')
    else this.LevelUpUpdateEnergy()
  }

  refreshLeveUpBtnIcon(): void {
    const next = nextOpening()
    this.levelUpPopUpBtnNode.active = next !== null
    if (!next) return
    this.lblUnlock.text = LOCAL.getText('unlock_level', next.level)
    showPreview(next.type, next.id, this.levelUpPopUpBtnNode.find('icon')?.getComponentInChildren(Sprite))
  }

  showLevelUpPanelToast(): void {
    const next = nextOpening()
    if (next) UI.ShowTips(LOCAL.getText(next.title) + LOCAL.getText('100451') + next.level)
  }
}

const rowNow = () => TABLE.getTableDataById('player_level', DATA.UserData.Level)
const nextOpening = () => readOpenings(rowNow()?.unlock_show)[0] ?? null
