import { Button, Node, on, type Prefab, prefab } from '@/engine'
import { NBattlePreArmy } from '@/features/battle/display/NBattlePreArmy'
import { Figure } from './fighter'

const CLASSES = { bubing: 'land_1', tanke: 'land_6', hangmu: 'sea_1', zhanji: 'air_1' }

/** The pale figures that stand in a slot while its model loads, in the order of the factory's `preArmyPrefabs`. */
export const PRE_ARMYS: Prefab[] = Object.entries(CLASSES).flatMap(([name, look]) =>
  ['up', 'down'].map(side =>
    prefab(() => (
      <Node name={`army_${name}_pre_${side}`} opacity={140}>
        <NBattlePreArmy />
        {name === 'zhanji' && <Figure name="shadow" of={`army/army_${look}_${side}_shadow`} />}
        <Figure name="figure" of={`army/army_${look}_${side}`}>
          <Button clickEvents={[on(NBattlePreArmy, 'onClick')]} />
        </Figure>
      </Node>
    )),
  ),
)
