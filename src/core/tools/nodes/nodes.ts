import { Component, delay, moveBy, type Node, parallel, runAction, scaleTo, sequence } from '@/engine'
import { GetCompentToAdd } from '@/framework/tool'
import { verifyNode } from '../valid'

type Maybe<T> = T | null | undefined

/** With `destroy` false the node can be added elsewhere, and what runs on it goes on. */
export function deleteNode(node: Maybe<Node>, destroy = true): void {
  if (!verifyNode(node)) return
  if (destroy) node.destroy()
  else node.removeFromParent()
}

export function deleteAllChildren(node: Maybe<Node>, destroy = true): void {
  if (!verifyNode(node)) return
  if (destroy) node.destroyChildren()
  else node.detachChildren()
}

/** Hosts the timer on a node that is to be destroyed later. */
class LateEnd extends Component {}

/**
 * Destroys the node after `seconds`. A node with an effect ends as that effect is configured, which may only hide it.
 */
export function DestoryNode(node: Maybe<Node>, seconds = 0): void {
  if (!verifyNode(node)) return
  GetCompentToAdd(node, LateEnd)!.scheduleOnce(() => {
    const effect = node.getComponent('EffectPlay') as { PlayEnd?(): void } | null
    if (effect?.PlayEnd) effect.PlayEnd()
    else node.destroy()
  }, seconds)
}

const HOP = 35
const BEAT = 0.13

/** Plays the hop of a tapped map item. */
export function PlayClickAni(node: Maybe<Node>): void {
  if (!verifyNode(node)) return
  const wobble = sequence(
    scaleTo(BEAT, 1.1, 0.9),
    scaleTo(BEAT, 0.9, 1.1),
    scaleTo(0.03, 0.85, 1.15),
    scaleTo(0.1, 1.05, 0.95),
    scaleTo(0.1, 1),
  )
  const hop = sequence(delay(BEAT), moveBy(BEAT, { x: 0, y: HOP }), moveBy(BEAT, { x: 0, y: -HOP }))
  runAction(node, parallel(wobble, hop))
}
