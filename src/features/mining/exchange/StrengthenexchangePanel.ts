import type { MineRecipe } from '#/protocol/mining'
import { TABLE } from '@/core/table'
import { ORE_EXCHANGE } from '@/data/alliance'
import { SwapPanel } from '@/ui/items/SwapPanel'

/** The `type` of ores in the table "item". */
const ORE = 39

/** Offers the alliance one ore for another. */
export class StrengthenexchangePanel extends SwapPanel {
  override onShow([recipe]: [recipe?: MineRecipe]): void {
    const rows = recipe?.needItems?.length ? Object.values(TABLE.getTableGroup('item') ?? {}) : []
    this.offer(
      rows.filter(({ type }) => type === ORE).map(({ id }) => id),
      ORE_EXCHANGE,
    )
  }
}
