import { BlockInput, Button, type Node, type Point, rectContains, Sprite, screen, stage } from '@/engine'
import { middleOnScreen } from '@/engine/touch/hand'
import { takesTouches } from '@/engine/touch/interest'
import { findOwners } from '@/engine/touch/search'
import { visible } from './screen'

/** A node, and where its middle is on the screen. */
export interface Spot {
  node: Node
  point: Point
}

export const spotOf = (node: Node): Spot => ({ node, point: middleOnScreen(node) })

const spotsOf = (nodes: Node[]): Spot[] =>
  nodes.map(spotOf).filter(({ point }) => rectContains({ x: 0, y: 0, ...screen.visible }, point))

/** Whatever would get a touch on its middle: buttons, fields, lists, maps. Covered ones are left out. */
export const controls = (): Spot[] =>
  spotsOf(visible().filter(node => takesTouches(node) && !onlyBlocks(node))).filter(({ node, point }) =>
    findOwners(stage.scene!, point).some(owner => owner === node || isFingerRoom(owner, node)),
  )

/** The uncovered pictures that are no part of a button: the things on a map, the rows of a list. */
export const pictures = (): Spot[] =>
  spotsOf(visible().filter(node => node.getComponent(Sprite)?.spriteFrame)).filter(({ node, point }) =>
    findOwners(stage.scene!, point).some(owner => isWithin(node, owner) && !owner.getComponent(Button)),
  )

const onlyBlocks = (node: Node) =>
  !node.hasListener('touch-start') &&
  !node.hasListener('touch-end') &&
  node.components.every(one => !one.onTouch || one instanceof BlockInput)

/** A button smaller than a finger takes its touches on a larger child, which passes them up. */
const isFingerRoom = (node: Node, button: Node) =>
  node.parent === button && onlyBlocks(node) && button.getComponent(Button) !== null

const isWithin = (node: Node | null, above: Node): boolean =>
  node !== null && (node === above || isWithin(node.parent, above))

export const owners = (point: Point) => findOwners(stage.scene!, point)
