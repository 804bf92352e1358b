/*
 * Builds the two templates for work on an item: a progress bar with its text, and a sign with a
 * hammer and a price for something broken. The bar only shows, while a tap on the sign asks for
 * `BuildingRepair`. Both carry a VirtualNodeLayer for the `BuildUI` layer.
 */
import { VirtualLayer, VirtualNodeLayer } from '@/display/map'
import { Animation, AnimationClip, Button, Node, sineIn } from '@/engine'
import { EventComponent } from '@/features/home/widgets/EventComponent'
import { Picture } from '../../pictures'
import { Title } from '../../texts'
import { asks } from './ItemMark'

/**
 * Length of the full bar. The frame is 6 wider, 3 on each side. The fill hangs by its left end
 * from a node at x -64, so scaling that node to a half would leave it covering -64 to 0.
 */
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
      <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
      <Picture of="kit/bar_m" width={WIDTH + 6} y={14} />
      <Node name="Sprite" x={-WIDTH / 2} y={14}>
        <Picture of="kit/fill_green_m" width={WIDTH} anchorX={0} />
      </Node>
      <Title name="LabState" size={18} width={WIDTH - 16} y={15} />
    </Node>

    <Node name="BrokenNode" width={136} height={80} anchorY={0}>
      <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
      <EventComponent />
      <Button clickEvents={[asks('BuildingRepair')]} />
      <Node name="bg" y={36}>
        <Picture of="kit/number" width={124} x={8} />
        <Picture name="icon" of="hammer" size={72} x={-56} y={-8} anchorX={0.3} anchorY={0.22}>
          <Animation defaultClip={hammering} playOnLoad={true} />
        </Picture>
      </Node>
      <Node name="node" y={37}>
        <Picture of="coin" size={30} x={-6} />
        <Title name="Label" size={24} width={56} x={38} />
      </Node>
    </Node>
  </>
)
