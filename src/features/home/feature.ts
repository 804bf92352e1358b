/*
 * Registers the home feature by side effect: it exports nothing, so importing it is what provides
 * the services, describes the panels and adds the main screen entries. The panel classes are
 * imported as types only, which leaves the prefab paths as the run-time link to them.
 */
import { SceneName } from '@/boot/scenes'
import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIType } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import type { PveVsPanel } from './areas/PveVsPanel'
import type { ShougejiShowPanel } from './areas/ShougejiShowPanel'
import type { BuildingListPanel } from './buildingList/BuildingListPanel'
import { buildButton } from './buildingList/buildButton'
import { buildingList } from './buildingList/buildingList'
import { HomeTodo } from './HomeTodo'
import type { UnLockPanelComponent } from './newLevel/UnLockPanelComponent'

// This factory returns the one imported object, whereas the next constructs a HomeTodo when it is
// run.
provide('buildingList', () => buildingList)
provide('homeTodo', () => new HomeTodo())

const panels = describePanels({
  BuildingListPanel: panel<BuildingListPanel>({
    prefab: 'ui/BuildingListPanel',
    openAnime: OpenAnime.Own,
    initType: 1,
  }),
  UnLockPanelComponent: panel<UnLockPanelComponent>({
    prefab: 'ui/unlock/prefabUnLockPanel',
    uiType: UIType.TYPE_RELATIVELY,
  }),
  PveVsPanel: panel<PveVsPanel>({ prefab: 'battle/PveVsPanel', openAnime: OpenAnime.None }),
  ShougejiShowPanel: panel<ShougejiShowPanel>({
    prefab: 'battle/ShougejiShowPanel',
    openAnime: OpenAnime.None,
  }),
})

/**
 * Derives the panel names and types from the object above, so a new entry there needs no second
 * declaration.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

// The `on` of sciencePoint repeats the key BtnBuild, so the two must be renamed together.
addToMainScreen({
  BtnBuild: buildButton,
  sciencePoint: { on: 'BtnBuild', prefab: 'hud/SciencePoint' },
  'ExtraArmyReward-ati': {
    slot: 'lowerRight',
    order: 80,
    prefab: 'hud/ExtraArmyReward',
    scene: SceneName.HOME,
  },
  workStop: { slot: 'lowerRight', order: 90, prefab: 'hud/WorkStop' },
})
