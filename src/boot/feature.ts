import { type Described, describePanels, OpenAnime, UIType } from '@/ui/panels'

const panels = describePanels({
  RestartGame: { prefab: 'ui/RestartGame', uiType: UIType.TYPE_TIPS },
  HotUpdatePanel: {
    prefab: '__subpack/HotUpdatePanel',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.GrowOnly,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
