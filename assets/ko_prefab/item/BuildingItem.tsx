/*
 * Builds the building item as a root with its component and a VirtualNode, and an empty child node
 * for the figure.
 */
import { VirtualNode } from '@/display/map'
import { Node, prefab, ref } from '@/engine'
import { BuildingItem } from '@/features/home/buildings/BuildingItem'

export default prefab(() => {
  const figure = ref(Node)
  return (
    <Node name="BuildingItem">
      <BuildingItem ItemNode={figure} />
      <VirtualNode />
      <Node ref={figure} name="ItemNode" />
    </Node>
  )
})
