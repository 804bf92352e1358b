/*
 * Flies the aircraft for 600 simulated seconds and gathers which way it faced on each route and
 * where it rested. The routes lie apart on the x axis, so the position alone tells them from each
 * other.
 */
import { beforeEach, expect, test } from 'vitest'
import { director, FakeHost, installHost, Node, Scene, stage } from '@/engine'
import { PlaneNode } from './PlaneNode'

const host = new FakeHost()
let sky: PlaneNode

/** A sky over two routes, with what flies in it. */
function open(...flyers: ('Plane' | 'Seagull')[]) {
  const node = new Node()
  const at = (x: number) => {
    const end = new Node()
    end.x = x
    node.addChild(end)
    return end
  }
  sky = Object.assign(new PlaneNode(), { Start1: at(1000), End1: at(0), Start2: at(2000), End2: at(3000) })
  // Flyers are set before the component joins the node, because its start looks for the seagull
  // only once.
  for (const name of flyers) sky[name] = at(-1)
  node.addComponent(sky)
  const scene = new Scene()
  scene.addChild(node)
  stage.run(scene)
}

beforeEach(() => installHost(host))

test('an aircraft flies its routes again and again, mirrored on the first', () => {
  open('Plane')
  const flights = new Set<string>()
  const ends = new Set<number>()
  // A flight with its pause takes at most 19 + 9 = 28 seconds, which leaves time for some twenty
  // flights, so that both routes come up.
  for (let second = 0; second < 600; second++) {
    const before = sky.Plane.x
    director.frame(1)
    const { x, y, scaleX } = sky.Plane
    // An unchanged x means that the aircraft is pausing at the end of a route.
    if (x === before) ends.add(x)
    else flights.add(`${x < 1001 ? 'first' : 'second'} ${scaleX}`)
    expect(Math.abs(y)).toBeLessThanOrEqual(100)
  }
  expect([[...flights].sort(), [...ends].sort()]).toEqual([
    ['first -1', 'second 1'],
    [0, 3000],
  ])
})
