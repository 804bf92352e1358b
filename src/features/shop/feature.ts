/*
 * Registers the shop controller as the `shop` service and adds the quantity dialog with its prefab
 * to the panels known by name.
 */
import { provide } from '@/framework/service'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { ItemNumSelectComponent } from './ItemNumSelectComponent'
import { ShopController } from './ShopController'

provide('shop', () => new ShopController())

const panels = describePanels({
  ItemNumSelectPanel: panel<ItemNumSelectComponent>('ui/prefabItemNumSelect'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
