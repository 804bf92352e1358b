import { type Described, describePanels, OpenAnime } from '@/ui/panels'

const panels = describePanels({
  vipGiftPop: { prefab: '__subpack/vipGiftPop', initType: 1 },
  VipMainPanel: {
    prefab: '__subpack/VipMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    ignorePadAdaptor: true,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
