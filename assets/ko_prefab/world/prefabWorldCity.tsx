import { Picture } from '#/assets/kit'
import { PeaceDome, Standing, TILE_FIT } from '#/assets/kit/world/things'
import { Node, prefab, ref, Sprite } from '@/engine'
import { WICity } from '@/features/world/tiles/WICity'

export default prefab(() => {
  const [badge, icon] = [ref(Node), ref(Sprite)]
  return (
    <Node name="prefabWorldCity" scale={TILE_FIT}>
      <WICity UINode={badge} OfficialIcon={icon} />
      <Standing name="MainPic" />
      <Node name="MainAnim" active={false} />
      <PeaceDome active={false} />
      <Picture name="official" ref={[badge, icon]} width={54} height={54} active={false} />
    </Node>
  )
})
