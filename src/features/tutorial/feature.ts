/*
 * Loading this module registers the tutorial's service, its entry on the main screen and the
 * descriptions of its panels. The panel classes are imported as types only, so these imports don't
 * load their code, and each description names a prefab path instead. GuideData is a real import,
 * because the service's factory constructs it and the main screen's entry asks it whether to show.
 */
import { GameDefine } from '@/core/const'
import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIType } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import type { NpcNoticePanel } from './dialogs/NpcNoticePanel'
import type { NpcNoticeTalkPanel } from './dialogs/NpcNoticeTalkPanel'
import type { NpcPlayerGuidePanel } from './dialogs/NpcPlayerGuidePanel'
import { GuideData } from './progress/GuideData'
import type { NewGuideBlockPanel } from './story/NewGuideBlockPanel'
import type { NewGuideDoctorPanel } from './story/NewGuideDoctorPanel'
import type { NewGuideEffectBoomPanel } from './story/NewGuideEffectBoomPanel'
import type { NewGuideNickPanel } from './story/NewGuideNickPanel'
import type { NewguideCity } from './story/NewguideCity'

provide('tutorial', () => new GuideData())

addToMainScreen({
  npcTipNode: {
    slot: 'lowerRight',
    order: 0,
    prefab: 'item/NpcTipItem',
    switch: GameDefine.FunctionKey.NpcTip,
    hiddenInTutorial: true,
    // Wrapped in a function, so GuideData is asked when the condition is evaluated, not while this
    // module loads.
    when: () => GuideData.getInst().getsAdvice(),
  },
})

const panels = describePanels({
  NewGuideBlockPanel: panel<NewGuideBlockPanel>({
    prefab: 'ui/NewGuideBlockPanel',
    uiType: UIType.TYPE_UI,
    openAnime: OpenAnime.None,
  }),
  NewGuideDoctorPanel: panel<NewGuideDoctorPanel>('ui/NewGuideDoctorPanel'),
  NewGuideNickPanel: panel<NewGuideNickPanel>('ui/NewGuideNickPanel'),
  NpcNoticeTalkPanel: panel<NpcNoticeTalkPanel>('ui/NpcNoticeTalkPanel'),
  NpcNoticePanel: panel<NpcNoticePanel>({ prefab: 'ui/NpcNoticePanel', openAnime: OpenAnime.GrowOnly }),
  NpcPlayerGuidePanel: panel<NpcPlayerGuidePanel>({
    prefab: 'ui/NpcPlayerGuidePanel',
    uiType: UIType.TYPE_TOP,
  }),
  NewGuideEffectBoomPanel: panel<NewGuideEffectBoomPanel>({
    prefab: 'ui/NewGuideEffectBoomPanel',
    uiType: UIType.TYPE_BELOW_UI,
    openAnime: OpenAnime.None,
  }),
  NewguideCity: panel<NewguideCity>({
    prefab: 'ui/NewguideCity',
    uiType: UIType.TYPE_BELOW_UI,
    openAnime: OpenAnime.None,
  }),
})

/**
 * Declaration merging adds the type derived from `panels` to the shared interface, so a panel
 * added above needs no second entry here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
