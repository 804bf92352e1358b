/*
 * Pins a canvas to all four screen edges and puts the world map's notice and the island on it, the
 * item marks inside the island.
 */
import { Island } from '#/assets/kit/home/Island'
import { ItemMarks } from '#/assets/kit/home/ItemMarks'
import { Node, prefab, Scene, Widget } from '@/engine'
import { WorldMapNoticeComponent } from '@/features/world/WorldMapNoticeComponent'

export default prefab(() => (
  <Scene>
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <WorldMapNoticeComponent />
      <Island>
        <ItemMarks />
      </Island>
    </Node>
  </Scene>
))
