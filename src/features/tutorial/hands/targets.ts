import type { Node } from '@/engine'

/** Seconds from a request to the hand: the camera or a panel may still be on its way. */
export const SHOW_AFTER = 0.4

export const isThere = (node: Node | null | undefined): node is Node => Boolean(node?.isValid && node.parent)
