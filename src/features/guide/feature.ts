import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, UIType } from '@/ui/panels'
import { GuideData } from './GuideData'

provide('guideData', () => new GuideData())

const panels = describePanels({
  NewGuideBlockPanel: { prefab: 'ui/NewGuideBlockPanel', uiType: UIType.TYPE_UI, openAnime: OpenAnime.None },
  NewGuideDoctorPanel: 'ui/NewGuideDoctorPanel',
  NewGuideNickPanel: 'ui/NewGuideNickPanel',
  NpcNoticeTalkPanel: 'ui/NpcNoticeTalkPanel',
  NpcNoticePanel: { prefab: 'ui/NpcNoticePanel', openAnime: OpenAnime.GrowOnly },
  PveVsPanel: { prefab: 'battle/PveVsPanel', openAnime: OpenAnime.None },
  ShougejiShowPanel: { prefab: 'battle/ShougejiShowPanel', openAnime: OpenAnime.None },
  NpcPlayerGuidePanel: { prefab: 'ui/NpcPlayerGuidePanel', uiType: UIType.TYPE_TOP },
  NewGuideEffectBoomPanel: {
    prefab: 'ui/NewGuideEffectBoomPanel',
    uiType: UIType.TYPE_BELOW_UI,
    openAnime: OpenAnime.None,
  },
  NewguideCity: { prefab: 'ui/NewguideCity', uiType: UIType.TYPE_BELOW_UI, openAnime: OpenAnime.None },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
