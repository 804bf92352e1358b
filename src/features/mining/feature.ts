import type { BuildingData } from '@/data/home'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'

const panels = describePanels({
  strengthenPanel: panel<[building: BuildingData | null]>({
    prefab: '__subpack/StrengthenPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '106947' },
  }),
  StrengthenminingPanel: {
    prefab: '__subpack/StrengthenminingPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'mining008' },
  },
  StrengthenexchangePanel: {
    prefab: '__subpack/StrengthenexchangePanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'mining009', height: 530 },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
