import { Change, changedNodes } from '../../node/changes'
import type { Node } from '../../node/Node'
import { ownRect } from '../../node/space'
import { painterOf } from '../painters'
import { NodeView } from './NodeView'

/**
 * Brings the renderer's tree in line with the nodes, touching only what changed since the last picture. Nodes get
 * a view when they are first shown, and lose it when they leave the tree.
 */
export function refreshChanged(): void {
  // The list grows while it is worked off.
  for (let i = 0; i < changedNodes.length; i++) {
    const node = changedNodes[i]!
    if (node.mirror !== undefined) refresh(node, node.mirror as NodeView)
  }
  changedNodes.length = 0
}

/** Gives a node, and all that is shown below it, a view. */
export function takeUp(node: Node): NodeView {
  const view = new NodeView(node)
  node.mirror = view
  node.changes = Change.All
  refresh(node, view)
  return view
}

/** Frees the views of a node that left the tree, and of all below it. */
export function drop(view: NodeView): void {
  for (const painter of view.painters) painter.clear(view)
  if (view.isRenderGroup) view.isRenderGroup = false
  view.letGo()
  for (const child of view.children) if (child instanceof NodeView) drop(child)
}

function refresh(node: Node, view: NodeView): void {
  // By far the most frequent change.
  if (node.changes === Change.Place && view.waiting === 0) {
    node.changes = 0
    view.follow()
    return
  }
  if (node.changes === Change.Content && view.visible && !view.covered && repaintSole(node, view)) return
  const changes = node.changes | view.waiting
  node.changes = 0
  const shown = node.active && node.opacity > 0 && !view.covered
  if (view.visible !== shown) view.visible = shown
  view.waiting = shown ? 0 : changes
  if (!shown) return
  if (changes & Change.Place) view.follow()
  if (changes & Change.Look) view.alpha = node.opacity / 255
  if (changes & Change.Children) refreshChildren(node, view)
  if (changes & (Change.Content | Change.Size) || (changes & Change.Look && view.color !== node.color))
    paint(node, view)
}

/** The short way for what redraws itself in every frame, such as particles: a node whose only component is painted. */
function repaintSole(node: Node, view: NodeView): boolean {
  const { components } = node
  const sole = components[0]
  if (components.length !== 1 || view.waiting !== 0 || !sole!.enabledInHierarchy) return false
  const painter = view.painters[0]
  // A second painter belongs to a component that has just been removed, and must be cleared.
  if (!painter || view.painters.length > 1 || !(sole instanceof painter.component)) return false
  node.changes = 0
  painter.paint(sole, view)
  return true
}

function refreshChildren(node: Node, view: NodeView): void {
  for (const child of [...view.children]) if (child instanceof NodeView) leave(child, node)
  const order = node.children
  for (const child of order) {
    const known = child.mirror as NodeView | undefined
    if (known?.parent !== view) view.addChild(known ?? takeUp(child))
  }
  view.isLeaf = order.length === 0
  if (order.every((child, place) => child.mirror === view.children[place])) return
  const others = view.children.filter(child => !(child instanceof NodeView))
  view.children.splice(0, view.children.length, ...order.map(child => child.mirror as NodeView), ...others)
  view.orderChanged()
}

function leave(child: NodeView, parent: Node) {
  const now = child.node.parent
  if (now === parent) return
  child.removeFromParent()
  // A child that moved under another visible parent keeps its view.
  if (!now?.mirror) drop(child)
}

function paint(node: Node, view: NodeView): void {
  view.color = node.color
  view.box = ownRect(node)
  const painted = node.components.filter(component => component.enabledInHierarchy && painterOf(component))
  const painters = painted.map(component => painterOf(component)!)
  for (const painter of view.painters) if (!painters.includes(painter)) painter.clear(view)
  view.painters = painters
  painted.forEach((component, place) => {
    painters[place]!.paint(component, view)
  })
}
