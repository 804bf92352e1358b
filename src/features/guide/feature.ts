/*
 * Provides the state of the tutorial as the guideData service and describes the tutorial's panels,
 * among them the NPC dialogs. The panel classes are imported as types only, so this code doesn't
 * load them itself.
 */
import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIType } from '@/ui/panels'
import type { NpcNoticePanel } from './dialogs/NpcNoticePanel'
import type { NpcNoticeTalkPanel } from './dialogs/NpcNoticeTalkPanel'
import type { NpcPlayerGuidePanel } from './dialogs/NpcPlayerGuidePanel'
import { GuideData } from './GuideData'

provide('guideData', () => new GuideData())

/**
 * An entry is a bare prefab path, an object with options, or a call of panel. The type argument of
 * panel is either the panel's class or, as with NewGuideDoctorPanel, the list of its parameters.
 */
const panels = describePanels({
  NewGuideBlockPanel: { prefab: 'ui/NewGuideBlockPanel', uiType: UIType.TYPE_UI, openAnime: OpenAnime.None },
  NewGuideDoctorPanel: panel<[nextStep: unknown, row: object]>('ui/NewGuideDoctorPanel'),
  NewGuideNickPanel: 'ui/NewGuideNickPanel',
  NpcNoticeTalkPanel: panel<NpcNoticeTalkPanel>('ui/NpcNoticeTalkPanel'),
  NpcNoticePanel: panel<NpcNoticePanel>({ prefab: 'ui/NpcNoticePanel', openAnime: OpenAnime.GrowOnly }),
  NpcPlayerGuidePanel: panel<NpcPlayerGuidePanel>({
    prefab: 'ui/NpcPlayerGuidePanel',
    uiType: UIType.TYPE_TOP,
  }),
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
