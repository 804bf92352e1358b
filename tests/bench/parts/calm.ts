import type { Node } from '@/engine'

/** Half seconds in which nothing may change. */
const CALM = 4

export const countNodes = (node: Node): number =>
  node.children.reduce((sum, child) => sum + countNodes(child), 1)

/**
 * Waits until the page asks for no more files, and `state` stays the same. A fixed time would be too short on a busy
 * machine.
 */
export async function untilCalm(state: () => unknown = () => 0): Promise<void> {
  performance.setResourceTimingBufferSize(10_000)
  const now = () => `${performance.getEntriesByType('resource').length} ${state()}`
  for (let calm = 0, before = ''; calm < CALM; ) {
    await new Promise(resolve => setTimeout(resolve, 500))
    calm = now() === before ? calm + 1 : 0
    before = now()
  }
}
