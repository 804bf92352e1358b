/*
 * Makes this feature's two panels known by name and puts the button that opens the ranking on the
 * main screen.
 */
import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { UI } from '@/ui'
import { type Described, describePanels, panel } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import { withProfile } from '@/ui/withProfile'
import type { PlayerInfoPanel } from './card/PlayerInfoPanel'
import type { PowerRankComponent } from './ranks/PowerRankComponent'

const panels = describePanels({
  PlayerInfoPanel: panel<PlayerInfoPanel>('ui/prefabPlayerInfoPanel'),
  PowerRankPanel: panel<PowerRankComponent>({ prefab: 'ui/prefabPowerRank', initType: 1, isSnapshot: true }),
})

/**
 * Merges the panels' types into the shared interface. It has no effect at run time; the names must
 * come from `panels` above.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  btnPowerRank: {
    slot: 'lowerRight',
    order: 20,
    icon: 'icon/podium',
    text: 'main_ranking',
    scene: SceneName.WORLD,
    switch: GameDefine.FunctionKey.Share,
    hiddenInTutorial: true,
    // The ranking opens inside the callback, so `withProfile` decides when it runs.
    onTap: () => withProfile(() => UI.OpenUI('PowerRankPanel')),
  },
})
