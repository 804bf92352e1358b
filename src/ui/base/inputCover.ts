import { BlockInput, Node } from '@/engine'

/** Large enough to span the screen even when its panel has shrunk to almost nothing. */
const SIZE = 20_000

export function coverOn(parent: Node): Node {
  const cover = new Node('inputCover')
  cover.setSize(SIZE, SIZE)
  cover.zIndex = Node.MAX_Z_INDEX
  cover.addComponent(BlockInput)
  parent.addChild(cover)
  return cover
}
