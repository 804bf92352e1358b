import { director, Finger, screen } from '@/engine'
import { itemUnder } from '@/features/home/map/itemUnder'
import type { Sides } from './Bench'
import { fullIsland } from './fullIsland'
import { finish, inFives } from './manySprites'

/** Radii of the circles that the finger and the camera draw, in pixels. */
const RADIUS = { finger: 180, camera: 500 }
const STEP = 12

/** A unit in the player's hand, carried round over its neighbours; and the same island under a moving camera. */
export async function dragging(): Promise<Sides> {
  const { view, map } = await fullIsland()
  const { node } = map.camera!
  const [x, y] = [node.x, node.y]
  const { width, height } = screen.visible
  const middle = { x: width / 2, y: height / 2 }
  const unit = map.ArmyItems.find(
    item => map.checkNodeInViewport(item.node, -200, -400) && itemUnder(map, item.node.position) === item,
  )!
  let time = 0
  let finger: Finger | null = null
  const circle = (radius: number) => {
    const turn = (++time * STEP) / radius
    return { x: radius * Math.cos(turn), y: radius * Math.sin(turn) }
  }
  /** To the next place on its way. */
  let at = middle
  const carry = () => {
    const { x, y } = circle(RADIUS.finger)
    const next = { x: middle.x + x, y: middle.y + y }
    finger!.move(next.x - at.x, next.y - at.y)
    at = next
  }
  const pick = () => {
    map.moveTo(unit.node.position, null, null, false)
    at = map.convertContainerToWorldPos(unit.node.position)
    finger = new Finger(at)
    for (let i = 0; i < 3; i++) {
      carry()
      director.frame(0.2)
    }
  }
  const drop = () => {
    finger!.lift()
    finger = null
    director.frame(1)
  }
  pick()
  if (map.HoldingItem !== unit) throw new Error('The unit is not in the hand')
  return inFives({
    ours() {
      carry()
      director.frame(1 / 30)
    },
    bare() {
      const step = circle(RADIUS.camera)
      node.setPosition(x + step.x, y + step.y)
      map.onViewportMove()
      director.frame(1 / 30)
    },
    rest() {
      if (finger) drop()
      else pick()
      finish(view.renderer.gl)
    },
  })
}
