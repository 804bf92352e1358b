import type { RowOf } from '@/core/table'
import { type Described, describePanels, panel } from '@/ui/panels'

/** What the player chooses a quantity of. */
interface QuantityChoice {
  isShopBuy: boolean
  shopConfig: RowOf<'shop'> | null | undefined
  /** How much one purchase brings. */
  shopItemNums: number
  minCounts: number
  maxCounts: number
  defaultCounts: number
}

const panels = describePanels({
  ItemNumSelectPanel: panel<[choice: QuantityChoice]>('ui/prefabItemNumSelect'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
