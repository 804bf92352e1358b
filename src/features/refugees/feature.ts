import { type Described, describePanels, OpenAnime } from '@/ui/panels'

const panels = describePanels({
  WorldUIRefugeeCamp: { prefab: 'world/prefabWorldUIRefugeeCamp', openAnime: OpenAnime.GrowFast },
  RefugeePosPopup: '__subpack/RefugeePosPopup',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
