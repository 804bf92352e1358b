import { BoundHeroCard } from '#/assets/kit/heroItem'
import { prefab } from '@/engine'

/** As high as an army cell, and with the same place in their grid. */
export default prefab(() => {
  const card = <BoundHeroCard name="PrefabNBattleMailHeroCell" width={78} />
  card.setSize(99, 99)
  return card
})
