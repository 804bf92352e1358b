import { VirtualNode } from '@/display/map'
import { Node, prefab, ref } from '@/engine'
import { ArmyItem } from '@/home/items/ArmyItem'

export default prefab(() => {
  const figure = ref(Node)
  return (
    <Node name="ArmyItem">
      <ArmyItem ItemNode={figure} />
      <VirtualNode />
      <Node ref={figure} name="ItemNode" />
    </Node>
  )
})
