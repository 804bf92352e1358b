import type { AirDropPoint } from '@/core/world'
import { extendWorldMap, type TileEntity } from '@/features/world'
import { type Described, describePanels, panel } from '@/ui/panels'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  AirDropPanel: panel<[tile: TileEntity, drop: AirDropPoint]>('__subpack/AirDropPanel'),
  AirDropExchangePanel: '__subpack/AirDropExchangePanel',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
