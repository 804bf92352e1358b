import { Picture } from '#/assets/kit'
import { Standing, TILE_FIT } from '#/assets/kit/world/things'
import { Node, prefab } from '@/engine'

export default prefab(() => (
  <Node name="prefabWorldResource">
    <Standing name="MainPic" scale={TILE_FIT} />
    <Picture name="selfNode" of="world/gatherer_own" y={62} active={false} />
    <Picture name="friendNode" of="world/gatherer_friend" y={62} active={false} />
    <Picture name="enemyNode" of="world/gatherer_enemy" y={62} active={false} />
  </Node>
))
