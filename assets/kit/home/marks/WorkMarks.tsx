import { VirtualLayer, VirtualNodeLayer } from '@/display/map'
import { Animation, AnimationClip, Button, Color, Node, sineIn } from '@/engine'
import { EventComponent } from '@/home/widgets/EventComponent'
import { Picture } from '../../pictures'
import { Title } from '../../texts'
import { asks } from './ItemMark'

const WIDTH = 128

/** It hammers, and rests a little. */
const hammering = new AnimationClip(
  'repairIcon',
  { '': { angle: { 0: 0, 0.16: 24, 0.28: [-14, sineIn], 0.4: 20, 0.52: [-14, sineIn], 0.7: 0, 1.6: 0 } } },
  { loop: true },
)

/** What shows that work is going on, or waits. */
export const WorkMarks = () => (
  <>
    <Node name="StateUpProgress">
      <VirtualNodeLayer layer={VirtualLayer.BuildUI} offY={16} />
      <Picture of="kit/bar_m" width={WIDTH + 6} />
      <Node name="Sprite" x={-WIDTH / 2}>
        <Picture of="kit/fill_green_m" width={WIDTH} anchorX={0} />
      </Node>
      <Title name="LabState" size={20} width={WIDTH - 16} y={1} />
    </Node>

    <Node name="BrokenNode" width={112} height={92} anchorY={0}>
      <VirtualNodeLayer layer={VirtualLayer.BuildUI} />
      <EventComponent />
      <Button clickEvents={[asks('BuildingRepair')]} />
      <Node name="bg" y={50}>
        <Picture of="kit/bubble" width={112} height={64} />
        <Picture name="icon" of="hammer" size={46} x={-30} y={10} anchorX={0.7} anchorY={0.3}>
          <Animation defaultClip={hammering} playOnLoad={true} />
        </Picture>
      </Node>
      <Node name="node" y={50}>
        <Title name="Label" size={24} width={56} x={24} color={Color.WHITE} />
      </Node>
    </Node>
  </>
)
