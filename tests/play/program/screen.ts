import {
  covers,
  EditBox,
  type Node,
  press,
  rectContains,
  screen,
  stage,
  TextRenderer,
  tap as tapNode,
} from '@/engine'
import { middleOnScreen } from '@/engine/touch/hand'

/** What the player can see now, from the back to the front. */
export function visible(node: Node | null = stage.scene, found: Node[] = []): Node[] {
  if (!node?.active || node.opacity === 0) return found
  found.push(node)
  for (const child of node.children) visible(child, found)
  return found
}

const textsOf = (node: Node): string[] =>
  visible(node)
    .flatMap(one => one.getComponents(TextRenderer).map(written))
    .filter(text => text !== '')

/** The letters as they are drawn, line by line. */
function written({ runs }: TextRenderer): string {
  return runs.map(({ text, y }, i) => (i > 0 && runs[i - 1]!.y !== y ? ` ${text}` : text)).join('')
}

/**
 * The front-most node under that name, or with that text. A path leads through the names of nodes above it, and may
 * leave some out: "BagPanel/UseButton".
 */
export function find(target: string): Node | undefined {
  const nodes = visible()
  const names = target.split('/')
  return nodes.findLast(node => isAt(node, names)) ?? nodes.findLast(node => shows(node, target))
}

function isAt(node: Node, names: readonly string[]): boolean {
  if (node.name !== names.at(-1)) return false
  let left = names.length - 1
  for (let above = node.parent; above && left > 0; above = above.parent)
    if (above.name === names[left - 1]) left--
  return left === 0
}

const shows = (node: Node, text: string) =>
  node.getComponents(TextRenderer).some(one => written(one) === text)

function get(target: string): Node {
  const node = find(target)
  if (node) return node
  throw new Error(`There is no "${target}" on the screen. It says: ${screenTexts().join(' | ') || 'nothing'}`)
}

/** A short touch. It lands on what lies on top there, as a real one does. */
export function tap(target: string): void {
  const node = get(target)
  const middle = middleOnScreen(node)
  const hasSize = node.width > 0 && node.height > 0
  const isInSight =
    rectContains({ x: 0, y: 0, ...screen.visible }, middle) && (!hasSize || covers(node, middle))
  if (!isInSight) console.warn(`The tap on "${target}" misses it: it lies out of sight`)
  tapNode(node)
}

/** Touches, moves by so many pixels to the right and up, and lifts. */
export const drag = (target: string, x: number, y: number) => press(get(target)).move(x, y).lift()

/** Writes into a field. */
export function type(target: string, text: string): void {
  const box = get(target).getComponentInChildren(EditBox)
  if (!box) throw new Error(`Nobody can write into "${target}"`)
  box.type(text)
  box.endEditing()
}

export const text = (target: string) => textsOf(get(target)).join(' ')

export const screenTexts = () => (stage.scene ? textsOf(stage.scene) : [])
