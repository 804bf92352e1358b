/*
 * When imported, registers the refugee popup as a panel and gives the world map a loader for its
 * extension.
 */
import { extendWorldMap } from '@/features/world'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { RefugeePosPopup } from './RefugeePosPopup'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  RefugeePosPopup: panel<RefugeePosPopup>('__subpack/RefugeePosPopup'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
