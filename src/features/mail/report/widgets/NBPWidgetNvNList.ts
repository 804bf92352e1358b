/*
 * Compares the two sides of a battle by their totals. setMailData finds the left and right side,
 * builds one row for each entry of ROWS from their standings, and writes the power each side lost
 * below its own heading. The rows are made anew for each report.
 */
import type { Mail } from '#/protocol/mail'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { getForcePowerOffset, getSideByLeftRight } from '../NBattleReportBiz'
import type { ReportDetail, ReportWidget } from '../NBattleReportCommon'

/**
 * Pairs the text key of a row's title with the field of allStandings that it shows. The const
 * assertion keeps the field names as literals, so that they can index the standings.
 */
const ROWS = [
  ['mbp_d_008', 'total'],
  ['mbp_d_009', 'dead'],
  ['mbp_d_010', 'wounded'],
  ['mbp_d_011', 'survival'],
] as const

export class NBPWidgetNvNCell extends ComponentBase {
  title!: Label
  left!: Label
  right!: Label
}

/** The totals of both sides, the player's on the left. No layout of the report panel uses it. */
export class NBPWidgetNvNList extends ComponentBase implements ReportWidget {
  itemsNode!: Node
  rowPrefab!: Prefab
  leftVal!: Label
  rightVal!: Label

  setMailData(_mail: Mail, detail: ReportDetail): void {
    const [left, right] = [true, false].map(isLeft => getSideByLeftRight(detail, isLeft))
    // Without this, the rows of the former report would stay above the new ones.
    this.itemsNode.destroyChildren()
    for (const [title, total] of ROWS)
      this.createItem(LOCAL.getText(title), left?.allStandings?.[total], right?.allStandings?.[total])
    this.leftVal.text = `-${GameTools.GetLargeNumberShow(getForcePowerOffset(left))}`
    this.rightVal.text = `-${GameTools.GetLargeNumberShow(getForcePowerOffset(right))}`
  }

  /**
   * A side or standings that are missing arrive as undefined and show as 0.
   */
  private createItem(title: string, left = 0, right = 0) {
    const node = instantiate(this.rowPrefab)
    const row = node.getComponent(NBPWidgetNvNCell)!
    row.title.text = title
    row.left.text = String(left)
    row.right.text = String(right)
    this.itemsNode.addChild(node)
  }
}
