import { Picture } from '#/assets/kit'
import { BlockInput, Node, prefab } from '@/engine'

/** A building on its way into the box. */
export default prefab(() => (
  <Node name="ResFlyExp" width={120} height={120}>
    <BlockInput />
    <Picture name="picture" width={120} height={120} />
  </Node>
))
