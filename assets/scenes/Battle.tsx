import { Node, prefab, Scene, Widget } from '@/engine'

/** Battles show as a panel over the present scene; those of the older kind bring their field along. */
export default prefab(() => (
  <Scene>
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
    </Node>
  </Scene>
))
