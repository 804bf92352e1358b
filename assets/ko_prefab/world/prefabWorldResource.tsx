/*
 * Builds a resource tile with its picture and three gatherer markers, one for each relation. The
 * markers share one place and start hidden, and TILE_FIT scales just the picture, so they keep
 * their own size.
 */
import { Picture } from '#/assets/kit'
import { Standing, TILE_FIT } from '#/assets/kit/world/things'
import { Node, prefab, ref } from '@/engine'
import { WorldObjBase } from '@/ui/labels/WorldObjBase'

export default prefab(() => {
  const display = ref(Node)
  return (
    <Node name="prefabWorldResource">
      <WorldObjBase display={display} />
      <Standing name="MainPic" ref={display} scale={TILE_FIT} />
      <Picture name="selfNode" of="world/gatherer_own" y={62} active={false} />
      <Picture name="friendNode" of="world/gatherer_friend" y={62} active={false} />
      <Picture name="enemyNode" of="world/gatherer_enemy" y={62} active={false} />
    </Node>
  )
})
