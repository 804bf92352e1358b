import { BlockInput, call, delay, Node, runAction, sequence } from '@/engine'

/** Large enough to span the screen even when its panel has shrunk to almost nothing. */
const SIZE = 20_000
const DOUBLE_TAP_SECONDS = 0.4

export function coverOn(parent: Node): Node {
  const cover = new Node('inputCover')
  cover.setSize(SIZE, SIZE)
  cover.zIndex = Node.MAX_Z_INDEX
  cover.addComponent(BlockInput)
  parent.addChild(cover)
  return cover
}

/** For a screen that comes or goes at once: the second tap of a double tap must not press what it uncovers or brings. */
export function coverBriefly(layer: Node): void {
  const cover = coverOn(layer)
  runAction(
    cover,
    sequence(
      delay(DOUBLE_TAP_SECONDS),
      call(() => cover.destroy()),
    ),
  )
}
