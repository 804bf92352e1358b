/*
 * Draws a table of ranks against rights from the `league_rank` table. The popup picks the rows
 * marked to be shown, and each row ticks the ranks that hold its right.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { LEADER_RANK, rankHolds } from '@/data/alliance'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'

/** Which rank may do what. */
export class AlliancePermissionPopup extends BaseUI {
  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    const rights = Object.values(TABLE.getTableGroup('league_rank') ?? {}).filter(row => row.is_show === 1)
    this.list.show(rights, PermissionRow, (row, right) => row.show(right))
  }
}

export class PermissionRow extends ComponentBase {
  desc!: Label
  /** One for each rank, the leader's first. */
  marks!: Node[]

  show(right: RowOf<'league_rank'>): void {
    this.desc.text = LOCAL.getText(right.name)
    // Marks run from the leader downwards: index 0 tests `LEADER_RANK`, index 1 tests `LEADER_RANK
    // - 1`, and so on. Reordering the nodes would tick the wrong ranks.
    for (const [i, mark] of this.marks.entries()) mark.active = rankHolds(right, LEADER_RANK - i)
  }
}
