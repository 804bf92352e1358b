import { extendWorldMap } from '@/features/world'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import type { RefugeePosPopup } from './RefugeePosPopup'
import type { WorldUIRefugeeCamp } from './WorldUIRefugeeCamp'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  WorldUIRefugeeCamp: panel<WorldUIRefugeeCamp>({
    prefab: 'world/prefabWorldUIRefugeeCamp',
    openAnime: OpenAnime.GrowFast,
  }),
  RefugeePosPopup: panel<RefugeePosPopup>('__subpack/RefugeePosPopup'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
