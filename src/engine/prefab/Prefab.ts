import type { Node } from '../node/Node'
import { binding } from './binding'

/** Makes a tree of nodes as often as asked; nothing runs until the tree is added to an active parent. */
export class Prefab {
  constructor(
    private readonly build: () => Node,
    /** The path it was loaded from, for messages. */
    public path = '',
  ) {}

  instantiate(): Node {
    return binding(this.build)
  }
}

/**
 * Describes a prefab:
 *
 *     export default prefab(() => {
 *       const name = ref(Label)
 *       return (
 *         <Node name="BagPanel">
 *           <BagPanel itemName={name} />
 *           <Node y={420}>
 *             <Label ref={name} fontSize={28} />
 *           </Node>
 *         </Node>
 *       )
 *     })
 */
export const prefab = (build: () => Node): Prefab => new Prefab(build)
