import { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { FMessage } from '@/framework/messages'

/** For a button on a label that shows world coordinates: a tap shows the tile of the label's first two numbers. */
export class WorldPosJumper extends ComponentBase {
  onClick(): void {
    const [x, y] = this.node.getComponent(Label)?.text.match(/\d+/g)?.map(Number) ?? []
    if (x !== undefined && y !== undefined) new FMessage('WorldMapJumpToTile', { x, y }).send()
  }
}
