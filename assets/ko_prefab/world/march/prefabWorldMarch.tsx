import { Picture } from '#/assets/kit'
import { MarchColumn } from '#/assets/kit/world/MarchColumn'
import { Node, prefab } from '@/engine'

/** Lies over its frame, and leaves the frame's rim free. */
const head = prefab(() => (
  <Node name="header">
    <Picture width={35} height={35} y={-3} />
  </Node>
))

export default prefab(() => <MarchColumn name="prefabWorldMarch" look="army" head={head} />)
