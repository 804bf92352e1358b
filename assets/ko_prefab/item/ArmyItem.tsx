/*
 * Builds the army item as a root with its component and an empty figure node; the healing effect
 * is passed as a prefab, not as a finished node.
 */
import healed from '#/assets/effect/prefab/ArmyRecoverEffect'
import { VirtualNode } from '@/display/map'
import { Node, prefab, ref } from '@/engine'
import { ArmyItem } from '@/features/home/units/ArmyItem'

export default prefab(() => {
  const figure = ref(Node)
  return (
    <Node name="ArmyItem">
      <ArmyItem ItemNode={figure} ArmyRecoverEffect={healed} />
      <VirtualNode />
      <Node ref={figure} name="ItemNode" />
    </Node>
  )
})
