/*
 * Builds the popup for attacking a monster, using one set of refs for both the script and the
 * shared MonsterPopup layout.
 */
import { MonsterPopup, monsterParts } from '#/assets/kit/world/monsterPopup'
import { prefab } from '@/engine'
import { WorldMapEnemyComponent } from '@/features/world/popups/WorldMapEnemyComponent'

export default prefab(() => {
  const parts = monsterParts()
  const popup = <WorldMapEnemyComponent {...parts} />
  return <MonsterPopup name="WorldUIEnemy" action="102535" popup={popup} parts={parts} />
})
