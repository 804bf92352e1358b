import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime } from '@/ui/panels'
import { addToMainScreen, isOpen, levelFromSetting, MainUiUnlockLv } from '@/ui/slots'
import { OnWorldClick } from './enterWorld'
import { AttackResultEffect } from './marches/AttackResultEffect'

addToCanvas(AttackResultEffect)

const panels = describePanels({
  FavoriteAddPopup: 'ui/FavoriteAddPopup',
  FavoriteListPopup: 'ui/FavoriteListPopup',
  WorldUIChooseArea: 'world/prefabWorldUIChooseArea',
  WorldUISearch: 'world/prefabWorldUISearch',
  WorldUIBattleResult: 'world/prefabWorldBattleResult',
  WorldUIMonsterSearch: 'world/prefabMonsterSearch',
  WorldFunctionTile: 'world/WorldFunctionTile',
  WorldMapScoutPanel: { prefab: 'world/WorldMapScoutPanel', openAnime: OpenAnime.None },
  WorldMinimap: { prefab: 'world/prefabMinimap', openAnime: OpenAnime.None, ignorePadAdaptor: true },
  WorldUIEnemy: { prefab: 'world/prefabWorldUIEnemy', openAnime: OpenAnime.GrowFast },
  WorldAssemblyEnemy: { prefab: 'world/prefabWorldUIAssemblyEnemy', openAnime: OpenAnime.GrowFast },
  WorldUICity: { prefab: 'world/prefabWorldCityPopup', openAnime: OpenAnime.GrowFast },
  WorldResourcePopup: { prefab: 'world/WorldResourcePopup', openAnime: OpenAnime.GrowFast },
  WorldUIMarchDetailInfo: 'world/march/prefabWorldMarchDetailInfo',
  WorldMarchSpeedUp: 'world/march/prefabWormdMarchSpeedUp',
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
