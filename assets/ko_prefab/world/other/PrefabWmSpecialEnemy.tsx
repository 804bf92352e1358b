import { Picture } from '#/assets/kit'
import { Node, prefab } from '@/engine'

/** A free unit waits beside the player's city. */
export default prefab(() => (
  <Node name="PrefabWmSpecialEnemy">
    <Picture of="effect/glow" />
    <Picture of="tank" size={80} y={12} />
  </Node>
))
