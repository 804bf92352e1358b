/*
 * Sets up an airdrop plane whose model node starts empty and switched off, in the hands of
 * WorldAirDropPlaneNode.
 */
import { Node, prefab, ref } from '@/engine'
import { WorldAirDropPlaneNode } from '@/features/airDrops/map/WorldAirDropPlaneNode'

export default prefab(() => {
  const model = ref(Node)
  return (
    <Node name="AirDropPlane">
      <WorldAirDropPlaneNode ModelNode={model} />
      <Node ref={model} name="planeModel" active={false} />
    </Node>
  )
})
