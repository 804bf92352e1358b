import { failed } from '../failures'
import type { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { isListening } from './interest'
import type { TouchEvent } from './TouchEvent'

interface Listening {
  node: Node
  /** A node that was disabled since the finger landed gets nothing more, even when it is back. */
  activation: number
}

/**
 * A node's hold on a touch. The node and those above it as the finger landed hear the touch to its end: whichever
 * of them is destroyed, disabled or moved elsewhere meanwhile takes nothing from the others.
 */
export class Hold {
  /** `way` leads from the owner up. */
  private constructor(private way: readonly Listening[]) {}

  /** Leaves out the nodes that hear of the touch through other holds already. */
  static on(owner: Node, others: readonly Hold[] = []): Hold {
    const way: Listening[] = []
    for (let node: Node | null = owner; node; node = node.parent) {
      const above = node
      if (!others.some(hold => hold.reaches(above))) way.push({ node, activation: node.activation })
    }
    return new Hold(way)
  }

  get owner(): Node {
    return this.way[0]!.node
  }

  /** Whether the owner still hears of the touch. */
  get isAlive(): boolean {
    return isThere(this.way[0]!)
  }

  reaches(node: Node): boolean {
    return this.way.some(listening => listening.node === node)
  }

  /** Makes a node above the owner the owner; returns a hold of those below it. */
  passUp(node: Node): Hold {
    const place = this.way.findIndex(listening => listening.node === node)
    const below = new Hold(this.way.slice(0, place))
    this.way = this.way.slice(place)
    return below
  }

  /** First the capture listeners from the root down, then the others from the owner up. */
  deliver(event: TouchEvent): void {
    const { way } = this
    for (let i = way.length - 1; i >= 0; i--)
      tell(way[i]!, event, node => node.emit(`${event.type}:capture`, event))
    for (const listening of way)
      tell(listening, event, node => {
        for (const component of node.components.filter(isListening))
          if (component.running) touch(component, event)
        node.emit(event.type, event)
      })
  }
}

function touch(component: Component, event: TouchEvent) {
  try {
    component.onTouch!(event)
  } catch (error) {
    failed(error, 'onTouch', component)
  }
}

function tell(listening: Listening, event: TouchEvent, call: (node: Node) => void) {
  if (event.stopped || !isThere(listening)) return
  event.currentTarget = listening.node
  call(listening.node)
}

const isThere = ({ node, activation }: Listening) => node.activeInHierarchy && node.activation === activation
