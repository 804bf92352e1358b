/*
 * Registers the `resFly` service, the level-up popup and two entries of the main screen, so that
 * other features reach them by name.
 */
import { provide, service } from '@/framework/service'
import { PlatformCommon } from '@/platform'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import { ResFly } from './fly'
import type { LevelUpPopUpPanel } from './levelup/LevelUpPopUpPanel'
import { nextOpeningButton } from './openings/nextOpening'

provide('resFly', () => ResFly)

const panels = describePanels({
  LevelUpPopUpPanel: panel<LevelUpPopUpPanel>({ prefab: 'ui/levelUpPopup', openAnime: OpenAnime.None }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  levelUpPopUpBtnNode: nextOpeningButton,
  recordNode: {
    slot: 'lowerRight',
    order: 80,
    prefab: 'hud/RecordButton',
    // The flag is tested first, because not every edition provides the `recorder` service.
    when: () => Boolean(PlatformCommon.enabledUseRecordShare && service('recorder').InitRecordMgSuccess),
  },
})
