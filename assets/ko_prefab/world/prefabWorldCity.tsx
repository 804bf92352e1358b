/*
 * Builds a city tile for the world map, with its picture, a peace dome and an official's badge;
 * all but the picture start hidden.
 */
import { Picture } from '#/assets/kit'
import { PeaceDome, Standing, TILE_FIT } from '#/assets/kit/world/things'
import { Node, prefab, ref, Sprite } from '@/engine'
import { WICity } from '@/features/world/tiles/WICity'
import { WorldObjBase } from '@/ui/labels/WorldObjBase'

export default prefab(() => {
  // `badge` and `icon` are the same picture seen as a node and as a sprite, so hiding one hides
  // the other.
  const [badge, icon, display] = [ref(Node), ref(Sprite), ref(Node)]
  return (
    <Node name="prefabWorldCity" scale={TILE_FIT}>
      <WorldObjBase display={display} />
      <WICity UINode={badge} OfficialIcon={icon} />
      <Standing name="MainPic" ref={display} />
      <Node name="MainAnim" active={false} />
      <PeaceDome active={false} />
      <Picture name="official" ref={[badge, icon]} width={54} height={54} active={false} />
    </Node>
  )
})
