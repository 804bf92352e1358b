import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { provide, provideLazily } from '@/framework/service'
import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen, isOpen, levelFromSetting, MainUiUnlockLv } from '@/ui/slots'
import type { WorldMapChooseAreaComponent } from './areas/WorldMapChooseAreaComponent'
import { worldAreas } from './areas/worldAreas'
import { OnWorldClick } from './enterWorld'
import { extendWorldMap, type TilePanel } from './extensions'
import { AttackResultEffect } from './marches/AttackResultEffect'
import type { WorldMarchDetailInfoComponent } from './marches/panels/WorldMarchDetailInfoComponent'
import type { WorldMarchSpeedUp } from './marches/panels/WorldMarchSpeedUp'
import { goHome } from './WorldMapController'
import { type SearchWish, WorldMapTodoController } from './WorldMapTodoController'
import { worldPushes } from './worldPushes'

provide('worldTodo', () => new WorldMapTodoController())
provide('worldAreas', () => worldAreas)
provide('worldPushes', () => worldPushes)
provideLazily(
  'marchToAllianceBuilding',
  () => import('./marches/marchToAllianceBuilding'),
  code => code.marchToAllianceBuilding,
)

addToCanvas(AttackResultEffect)
extendWorldMap(() => import('./popups/onMap'))
extendWorldMap(() => import('./marches/views/onMap'))

const panels = describePanels({
  FavoriteAddPopup: 'ui/FavoriteAddPopup',
  FavoriteListPopup: 'ui/FavoriteListPopup',
  WorldUIChooseArea: panel<WorldMapChooseAreaComponent>('world/prefabWorldUIChooseArea'),
  WorldUISearch: 'world/prefabWorldUISearch',
  WorldUIBattleResult: 'world/prefabWorldBattleResult',
  WorldUIMonsterSearch: panel<[wish?: SearchWish]>('world/prefabMonsterSearch'),
  WorldFunctionTile: panel<TilePanel>('world/WorldFunctionTile'),
  WorldMapScoutPanel: { prefab: 'world/WorldMapScoutPanel', openAnime: OpenAnime.None },
  WorldMinimap: { prefab: 'world/prefabMinimap', openAnime: OpenAnime.None, ignorePadAdaptor: true },
  WorldUIEnemy: panel<TilePanel>({ prefab: 'world/prefabWorldUIEnemy', openAnime: OpenAnime.GrowFast }),
  WorldAssemblyEnemy: panel<TilePanel>({
    prefab: 'world/prefabWorldUIAssemblyEnemy',
    openAnime: OpenAnime.GrowFast,
  }),
  WorldUICity: panel<TilePanel>({ prefab: 'world/prefabWorldCityPopup', openAnime: OpenAnime.GrowFast }),
  WorldResourcePopup: panel<TilePanel>({ prefab: 'world/WorldResourcePopup', openAnime: OpenAnime.GrowFast }),
  WorldUIMarchDetailInfo: panel<WorldMarchDetailInfoComponent>('world/march/prefabWorldMarchDetailInfo'),
  WorldMarchSpeedUp: panel<WorldMarchSpeedUp>('world/march/prefabWormdMarchSpeedUp'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  BtnWorld: {
    slot: 'foot',
    order: 5,
    icon: 'icon/globe',
    text: 'main_world',
    scene: SceneName.HOME,
    level: MainUiUnlockLv.worldBtn,
    hiddenInTutorial: true,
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
  countryBtn: {
    slot: 'lowerRight',
    order: 30,
    icon: 'icon/flag',
    text: 'main_country',
    scene: SceneName.WORLD,
    switch: GameDefine.FunctionKey.battle_rank,
    when: () => DATA.UserData.WorldId > 0,
    redPoint: () =>
      isOpen({ level: levelFromSetting(5058) }) && (DATA.UserData.MilitaryChallengeNum ?? 0) > 0,
  },
})
