/*
 * Builds the popup for rallying against a monster from the shared MonsterPopup layout.
 */
import { MonsterPopup, monsterParts } from '#/assets/kit/world/monsterPopup'
import { prefab } from '@/engine'
import { WorldMapAssemblyEnemyComponent } from '@/features/world/popups/WorldMapAssemblyEnemyComponent'

export default prefab(() => {
  // Call this once per popup: the script and the layout must get the same refs.
  const parts = monsterParts()
  const popup = <WorldMapAssemblyEnemyComponent {...parts} />
  return (
    <MonsterPopup
      name="WorldAssemblyEnemy"
      action="102722"
      dropsCaption="102700"
      popup={popup}
      parts={parts}
    />
  )
})
