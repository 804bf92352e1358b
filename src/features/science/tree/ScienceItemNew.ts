/*
 * Draws one cell of the tree and decides what a tap on it does. `UpdateItem` stores the row and
 * fills in what depends on it alone, then `Refresh` works out the state that changes with the
 * player. The result stays in `tip` and `isLocked`, so a tap acts on the state last drawn.
 */
import { EventId } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, Sprite } from '@/engine'
import { findService } from '@/framework/service'
import { UI } from '@/ui'
import { GuideLearnScience, ShowLearnGuidScience } from '../rules/prerequisites'
import { canAfford } from '../rules/price'
import { missingBefore } from '../rules/ScienceController'
import { UpdateScienceIcon } from '../rules/UpdateScienceIcon'
import { EventSign } from '../signs/EventSign'

type Science = RowOf<'science'>

const CHANGES = [EventId.Resource_Update, EventId.Item_Update]

/** A cell of the tree: the level of one group that comes next. Its node is named by the group, for the finger. */
export class ScienceItemNew extends EventSign {
  BaseNode!: Node
  LabName!: Label
  LabLevel!: Label
  Icon!: Sprite
  LineBlue!: Node
  LineBlack!: Node
  LockNode!: Node
  RedPoint!: Node

  protected readonly changes = CHANGES
  private row: Science | undefined
  private isLocked = true
  /** Shown by a tap in place of the research panel. */
  private tip = ''

  get ScienceData(): Science | undefined {
    return this.row
  }

  get ScienceLocked(): boolean {
    return this.isLocked
  }

  /** Without a row the cell is a gap in the grid. */
  UpdateItem(row: Science | undefined): void {
    this.row = row
    this.BaseNode.active = row !== undefined
    this.node.name = row ? String(row.group_id) : 'gap'
    if (!row) return
    this.LabName.text = LOCAL.getText(row.name)
    this.LabLevel.text = levelText(row.level)
    UpdateScienceIcon(row, this.Icon, undefined, GameTools.showSmallBuildingIcon)
    findService('taskGuide')?.AddGuideDelegate(this.node)
    this.Refresh()
  }

  Refresh(): void {
    const { row } = this
    if (!row) return
    const isComplete = DATA.UserData.getScienceByGroupId(row.group_id)?.ScienceId === row.id
    const barred = barredTip(row, isComplete)
    // A barred row needs no look at its prerequisites, because its own tip is shown anyway.
    const unmet = barred ? undefined : missingBefore(row)
    // Called for its return value alone, hence the empty callback. When no chain leads to the
    // missing row, a tap names that row and its level instead of starting the guide.
    const hasNoChain = unmet && !GuideLearnScience(row.group_id, () => {})
    this.tip = hasNoChain ? LOCAL.getText('100291', `${LOCAL.getText(unmet.name)}]${unmet.level}`) : barred
    // A complete row is barred too, which gives it a tip, but it must not look locked.
    this.isLocked = !isComplete && (barred !== '' || unmet !== undefined)
    this.Icon.gray = this.LockNode.active = this.isLocked
    this.RedPoint.active = !this.isLocked && !isComplete && canAfford(row)
  }

  HideLine(): void {
    this.LineBlue.active = this.LineBlack.active = false
  }

  UpdateLineState(isLight: boolean): void {
    this.LineBlue.active = isLight
    this.LineBlack.active = !isLight
  }

  /**
   * A tip wins. A locked cell without one has a prerequisite within reach and starts the guide to
   * it; an open cell opens the research panel.
   */
  OnItemClick(): void {
    if (!this.row) return
    if (this.tip) UI.ShowTips(this.tip)
    else if (this.isLocked) ShowLearnGuidScience(this.row.group_id)
    else UI.OpenUI('ScienceLearnPanel', this.row.id)
  }
}

/** Why no research can lead to this row; empty when one can. */
function barredTip({ is_open, unlock_level }: Science, isComplete: boolean): string {
  const { UserData } = DATA
  if (is_open === 0) return LOCAL.getText('100289')
  // With a maximum level of 30 and a player at 20, a row from level 35 ends here, one from 25 gets
  // the text with its level below, and one from 20 is not barred.
  if (isComplete || unlock_level > UserData.getMaxLevel()) return LOCAL.getText('100290')
  return UserData.Level < unlock_level ? LOCAL.getText('100090', unlock_level) : ''
}
