import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime } from '@/ui/panels'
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
