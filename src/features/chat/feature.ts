import { type Described, describePanels, OpenAnime, UIDataFrameType } from '@/ui/panels'

const panels = describePanels({
  ChatPrivatePanel: { prefab: 'ui/chatPrivatePanel', openAnime: OpenAnime.None },
  ChatMainPanel: {
    prefab: 'ui/NchatMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102419' },
    ignorePadAdaptor: true,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
