import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, UIType } from '@/ui/panels'
import { ResFly } from './fly'

provide('resFly', () => ResFly)

const panels = describePanels({
  MainUI: { prefab: 'ui/MainUI', uiType: UIType.TYPE_UI, openAnime: OpenAnime.None },
  LevelUpPopUpPanel: { prefab: 'ui/levelUpPopup', openAnime: OpenAnime.None },
  LevelPanel: { prefab: 'LevelPanel', openAnime: OpenAnime.None },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
