import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Marks what stands on the world map, and holds the node that shows it. */
export class WorldObjBase extends ComponentBase {
  display!: Node
  x = 0
  y = 0

  init(_object: object): void {}
}
