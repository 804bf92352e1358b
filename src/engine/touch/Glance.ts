import { distance, type Point } from '../geometry/Point'
import { host } from '../host/Host'
import { Node } from '../node/Node'
import { cameraOf } from '../render/Camera'
import { Sprite } from '../render/Sprite'
import { TextRenderer } from '../text/TextRenderer'
import { PriceTag } from './PriceTag'
import { QuickTaps } from './QuickTaps'
import { Outline } from './search'
import { subjectOf } from './subject'

/**
 * Milliseconds in which nobody can see what has come under his finger and still hold back a tap, and how near to its last
 * place, in design pixels, a finger lands that means the same spot.
 */
export const DOUBLE_TAP = { within: 450, reach: 48 }
/** The same for a window that has come elsewhere: a finger that goes there has a little more of its time. */
const UNREAD = 300
/** Digits that count something, not those of a name such as "Player1234". */
const COUNTS = /(?<!\p{L}{2}\d*)\d[\d.,:]*/gu

/** Whether a tap can't be meant for what the node shows yet. */
export const hasJustCome = (node: Node): boolean => host().now() - node.shownAt < DOUBLE_TAP.within

/** A node that could have taken a touch, and what the player read there. */
interface Seen {
  node: Node
  activation: number
  price: string
  subject: unknown
  row: Row | null
  /** What it belongs to, if that takes quick taps: a node, or the name of a chain. */
  quick: Node | string | null
}

/** A list's cell, which may soon show another entry. */
interface Row {
  words: string
  /** Changes when an entry comes or goes. */
  list: string
}

/**
 * What the player saw where his finger last was. A tap on a thing that has come there less than half a second ago was
 * meant for what was there before: it is the second one of a double tap, or a slow answer has got in its way.
 */
export class Glance {
  private scene: Node | null = null
  private place: Point = { x: 0, y: 0 }
  /** When the finger lifted, and the number of the last activation before it landed. */
  private time = 0
  private activations = 0
  private seen: [Seen, Outline][] = []

  /** Remembers what lies around a finger. */
  take(scene: Node, place: Point): void {
    this.scene = scene
    this.place = place
    this.time = host().now()
    this.activations = Node.activations
    this.seen = Outline.around(scene, place, DOUBLE_TAP.reach).map(([node, outline]) => [
      lookAt(node),
      outline,
    ])
  }

  /** What comes from now on may be the answer to the touch that ends. */
  lift(): void {
    this.time = host().now()
  }

  /** Whether the topmost node under a landing finger has just come there. */
  isNews(scene: Node, owner: Node, place: Point): boolean {
    if (scene !== this.scene) return false
    const isFar = distance(this.place, place) > DOUBLE_TAP.reach
    const isNew = owner.activation > this.activations
    // Marks on a map and rows that are drawn anew show what was there before.
    if (isFar && (!isNew || cameraOf(owner) || cellOf(owner) || quickOn(owner))) return false
    const age = host().now() - (isNew ? owner.shownAt : this.time)
    // The device's clock may have been set back.
    if (age < 0 || age >= (isFar ? UNREAD : DOUBLE_TAP.within)) return false
    if (isFar) return true
    const before = this.seen.find(([, outline]) => outline.contains(place))
    return !before || !isSame(before[0], lookAt(owner))
  }
}

const lookAt = (node: Node): Seen => ({
  node,
  activation: node.activation,
  price: PriceTag.on(node),
  subject: subjectOf(node),
  row: rowOf(node),
  quick: quickOn(node),
})

function isSame(before: Seen, now: Seen): boolean {
  if (now.quick && now.quick === before.quick) return true
  if (before.price !== now.price || before.subject !== now.subject) return false
  if (before.row?.words !== now.row?.words) return false
  if (before.node === now.node && before.activation === now.activation) return true
  // A list that was filled anew may show the same entry in another cell.
  return now.row !== null && before.row?.list === now.row.list
}

function quickOn(node: Node | null): Node | string | null {
  while (node && !node.getComponent(QuickTaps)) node = node.parent
  return node?.getComponent(QuickTaps)?.chain ?? node
}

function cellOf(node: Node | null): Node | null {
  while (node && !node.template) node = node.parent
  return node
}

function rowOf(node: Node): Row | null {
  const row = cellOf(node)
  // Things on a map are copies, too, but stand in no list.
  if (!row?.parent || cameraOf(row)) return null
  const { children, width, height } = row.parent
  const alike = children.filter(({ active, template }) => active && template === row.template).length
  return { words: wordsOn(row), list: `${alike} in ${width} x ${height}` }
}

function wordsOn(row: Node): string {
  const texts = row.getComponentsInChildren(TextRenderer).map(({ text }) => text.replace(COUNTS, ''))
  const pictures = row.getComponentsInChildren(Sprite).map(({ spriteFrame }) => spriteFrame?.name)
  return [...texts, ...pictures].join('|')
}
