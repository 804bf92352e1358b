import { extendWorldMap, type TilePanel } from '@/features/world'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  WorldUIRefugeeCamp: panel<TilePanel>({
    prefab: 'world/prefabWorldUIRefugeeCamp',
    openAnime: OpenAnime.GrowFast,
  }),
  RefugeePosPopup: '__subpack/RefugeePosPopup',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
