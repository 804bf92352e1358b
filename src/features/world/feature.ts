/*
 * Registers the world map with the rest of the game: its services, what it renews after a login,
 * its map extensions, its panels and its entries on the main screen. All of this happens as the
 * module is evaluated. The panel classes are imported as types only, so that these imports don't
 * pull in their code; what must run from here, such as the tap handlers, is imported as a value.
 */
import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { provide, provideLazily } from '@/framework/service'
import { callAfterLogin } from '@/net'
import { addToCanvas, UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen, isOpen, levelFromSetting, MainUiUnlockLv } from '@/ui/slots'
import type { WorldMapChooseAreaComponent } from './areas/WorldMapChooseAreaComponent'
import { worldAreas } from './areas/worldAreas'
import { OnWorldClick } from './enterWorld'
import { extendWorldMap } from './extensions'
import type { FavoriteAddPopup } from './favorites/FavoriteAddPopup'
import type { FavoriteListPopup } from './favorites/FavoriteListPopup'
import { AttackResultEffect } from './marches/AttackResultEffect'
import { MARCHES } from './marches/Marches'
import type { WorldMarchDetailInfoComponent } from './marches/panels/WorldMarchDetailInfoComponent'
import type { WorldMarchSpeedUp } from './marches/panels/WorldMarchSpeedUp'
import type { WorldMinimap } from './minimap/WorldMinimap'
import type { WorldMapCityComponent } from './popups/city/WorldMapCityComponent'
import type { WorldResourcePopup } from './popups/resource/WorldResourcePopup'
import type { WorldMapAssemblyEnemyComponent } from './popups/WorldMapAssemblyEnemyComponent'
import type { WorldMapBattleResultComponent } from './popups/WorldMapBattleResultComponent'
import type { WorldMapEnemyComponent } from './popups/WorldMapEnemyComponent'
import type { WorldUIRefugeeCamp } from './popups/WorldUIRefugeeCamp'
import type { WorldMapScoutPanel } from './scouting/WorldMapScoutPanel'
import type { WorldMapMonsterSearchComponent } from './search/WorldMapMonsterSearchComponent'
import type { WorldMapSearchComponent } from './search/WorldMapSearchComponent'
import { goHome, WMC } from './WorldMapController'
import { WorldMapTodoController } from './WorldMapTodoController'
import { worldPushes } from './worldPushes'

// The keys have to match those declared in `contract.ts`.
provide('worldTodo', () => new WorldMapTodoController())
provide('worldAreas', () => worldAreas)
provide('worldPushes', () => worldPushes)
// The last function picks the service out of the loaded module.
provideLazily(
  'marchToAllianceBuilding',
  () => import('./marches/marchToAllianceBuilding'),
  code => code.marchToAllianceBuilding,
)

// Marches and view are renewed separately, and both are told `ended`.
callAfterLogin(ended => MARCHES.renew(ended))
callAfterLogin(ended => WMC.renewView(ended))

addToCanvas(AttackResultEffect)
// This only stores the function; the import runs when `ExtensionsLoader` loads. The extensions
// keep the order of these calls, so the popups stand before the armies, whichever arrives first.
// If one import fails, the whole loading step fails.
extendWorldMap(() => import('./popups/onMap'))
extendWorldMap(() => import('./armies/onMap'))

/**
 * Each key is the name by which `UI` opens and closes the panel, as `FavoriteListCell` does with
 * 'FavoriteListPopup'. Renaming one means changing those strings too. A bare path is enough where
 * a panel needs no options. The type argument ties the name to the panel's class without loading
 * it.
 */
const panels = describePanels({
  FavoriteAddPopup: panel<FavoriteAddPopup>('ui/FavoriteAddPopup'),
  FavoriteListPopup: panel<FavoriteListPopup>('ui/FavoriteListPopup'),
  WorldUIChooseArea: panel<WorldMapChooseAreaComponent>('world/prefabWorldUIChooseArea'),
  WorldUISearch: panel<WorldMapSearchComponent>('world/prefabWorldUISearch'),
  WorldUIBattleResult: panel<WorldMapBattleResultComponent>('world/prefabWorldBattleResult'),
  WorldUIMonsterSearch: panel<WorldMapMonsterSearchComponent>('world/prefabMonsterSearch'),
  WorldMapScoutPanel: panel<WorldMapScoutPanel>({
    prefab: 'world/WorldMapScoutPanel',
    openAnime: OpenAnime.None,
  }),
  WorldMinimap: panel<WorldMinimap>({
    prefab: 'world/prefabMinimap',
    openAnime: OpenAnime.None,
    ignorePadAdaptor: true,
  }),
  WorldUIEnemy: panel<WorldMapEnemyComponent>({
    prefab: 'world/prefabWorldUIEnemy',
    openAnime: OpenAnime.GrowFast,
  }),
  WorldAssemblyEnemy: panel<WorldMapAssemblyEnemyComponent>({
    prefab: 'world/prefabWorldUIAssemblyEnemy',
    openAnime: OpenAnime.GrowFast,
  }),
  WorldUIRefugeeCamp: panel<WorldUIRefugeeCamp>({
    prefab: 'world/prefabWorldUIRefugeeCamp',
    openAnime: OpenAnime.GrowFast,
  }),
  WorldUICity: panel<WorldMapCityComponent>({
    prefab: 'world/prefabWorldCityPopup',
    openAnime: OpenAnime.GrowFast,
  }),
  WorldResourcePopup: panel<WorldResourcePopup>({
    prefab: 'world/WorldResourcePopup',
    openAnime: OpenAnime.GrowFast,
  }),
  WorldUIMarchDetailInfo: panel<WorldMarchDetailInfoComponent>('world/march/prefabWorldMarchDetailInfo'),
  WorldMarchSpeedUp: panel<WorldMarchSpeedUp>('world/march/prefabWormdMarchSpeedUp'),
})

/**
 * Derives the panel types from the table above, so that a new entry there needs no second
 * declaration here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

// `BtnWorld` and `btn_Home` share the slot and the order 5, but belong to different scenes, so
// that one stands where the other did when the player changes between island and map.
addToMainScreen({
  BtnWorld: {
    slot: 'foot',
    order: 5,
    icon: 'icon/globe',
    text: 'main_world',
    scene: SceneName.HOME,
    level: MainUiUnlockLv.worldBtn,
    clearedInTutorial: true,
    onTap: OnWorldClick,
  },
  btn_Home: {
    slot: 'foot',
    order: 5,
    icon: 'icon/home',
    text: '112117',
    scene: SceneName.WORLD,
    onTap: goHome,
  },
  myMarches: {
    slot: 'screen',
    order: 0,
    prefab: 'world/march/prefabWorldMapUIMyMarch',
    scene: SceneName.WORLD,
  },
  WorldMapUI: { slot: 'screen', order: -10, prefab: 'world/WorldMapUI', scene: SceneName.WORLD },
  btn_Fight: {
    slot: 'foot',
    order: 0,
    icon: 'icon/search',
    text: '102119',
    scene: SceneName.WORLD,
    // The name is a key of the panel table above.
    onTap: () => UI.OpenUI('WorldUIMonsterSearch'),
  },
  countryBtn: {
    slot: 'lowerRight',
    order: 30,
    icon: 'icon/flag',
    text: 'main_country',
    scene: SceneName.WORLD,
    switch: GameDefine.FunctionKey.battle_rank,
    // The button needs a positive `WorldId`, besides its function switch.
    when: () => DATA.UserData.WorldId > 0,
    // The level is checked first, so a player below it gets no dot even with challenges left. A
    // missing count is taken as 0, which shows none either.
    redPoint: () =>
      isOpen({ level: levelFromSetting(5058) }) && (DATA.UserData.MilitaryChallengeNum ?? 0) > 0,
  },
})
