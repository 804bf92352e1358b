import { type Described, describePanels, OpenAnime, panel, UIType } from '@/ui/panels'
import type { RestartGame } from './reset/RestartGame'

const panels = describePanels({
  RestartGame: panel<RestartGame>({ prefab: 'ui/RestartGame', uiType: UIType.TYPE_TIPS }),
  HotUpdatePanel: {
    prefab: '__subpack/HotUpdatePanel',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.GrowOnly,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
