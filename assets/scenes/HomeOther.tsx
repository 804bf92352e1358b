import { IconButton } from '#/assets/kit/buttons'
import { Island } from '#/assets/kit/home/Island'
import { VisitMarks } from '#/assets/kit/home/ItemMarks'
import { Node, on, prefab, Scene, Widget } from '@/engine'
import { HomeMap } from '@/features/home/map/HomeMap'

/** Another player's island. */
export default prefab(() => (
  <Scene>
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <Island>
        <VisitMarks />
      </Island>
      <IconButton
        name="BtnHome"
        icon="home"
        size="l"
        left={24}
        bottom={28}
        onClick={on(HomeMap, 'BackToHome')}
      />
      <IconButton
        name="BtnWorld"
        icon="globe"
        size="l"
        right={24}
        bottom={28}
        onClick={on(HomeMap, 'BackToWorld')}
      />
    </Node>
  </Scene>
))
