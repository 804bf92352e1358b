import type { Node, Point } from '@/engine'
import type { Probe } from '@/engine/view/probe'

declare const probe: Probe

export interface Sight {
  target: string
  /** Its middle and the middles of its sides, in pixels of the page. */
  at: Point
  left: Point
  right: Point
}

/**
 * Runs in the page: the first of these targets that is on the screen. A target is a node's name, a path of names that may
 * leave some out ("BagPanel/close", "BattlePanel/pile*"), or a text. Of several nodes the highest one counts, and of
 * these the first.
 */
export function firstSeen(targets: readonly string[]): Sight | null {
  const scene = 'probe' in globalThis ? probe.scene() : null
  const visible = (node: Node | null | undefined): Node[] => {
    if (!node?.active || node.opacity === 0) return []
    // A panel covers those below it.
    const { name, children } = node
    const shown = name === 'PopLayer' ? [children.findLast(({ active }) => active)] : children
    return [node, ...shown.flatMap(visible)]
  }
  const isNamed = ({ name }: Node, wanted = '') =>
    wanted.endsWith('*') ? name.startsWith(wanted.slice(0, -1)) : name === wanted
  const isAt = (node: Node, path: string[]) => {
    if (!isNamed(node, path.pop())) return false
    for (let above = node.parent; above; above = above.parent) if (isNamed(above, path.at(-1))) path.pop()
    return path.length === 0
  }
  const nodes = visible(scene)
  for (const target of targets) {
    const named = nodes.filter(node => isAt(node, target.split('/')))
    const found = named.length > 0 ? named : nodes.filter(node => probe.textOf(node) === target)
    const [top] = found.map(node => ({ node, at: probe.middleOf(node) })).sort((a, b) => a.at.y - b.at.y)
    if (!top) continue
    const { anchorX, width } = top.node
    const side = (share: number) => probe.placeOn(top.node, { x: (share - anchorX) * width, y: 0 })
    return { target, at: top.at, left: side(0), right: side(1) }
  }
  return null
}

/** Runs in the page: all texts on the screen. */
export function readScreen(): string {
  const texts = (node: Node | null): string[] =>
    node?.active && node.opacity > 0 ? [probe.textOf(node) ?? '', ...node.children.flatMap(texts)] : []
  return texts(probe.scene())
    .filter(text => text !== '')
    .join(' | ')
}
