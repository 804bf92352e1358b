import { VirtualLayer, VirtualNodeLayer } from '@/display/map'
import { Button, Node, prefab } from '@/engine'
import { Picture } from '../../pictures'

/** Over what a video clears away. */
export const videoMark = prefab(() => (
  <Node name="BtnVideo" width={72} height={84} anchorY={0}>
    <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
    <Button />
    <Picture of="kit/harvest" y={37} />
    <Picture name="videoNode" of="video" size={46} y={46} />
    <Picture name="shareNode" of="share" size={44} y={46} active={false} />
  </Node>
))
