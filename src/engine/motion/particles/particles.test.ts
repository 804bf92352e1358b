/*
 * Runs particle systems and a motion trail in a scene, frame by frame, and compares their counts
 * and places with values worked out by hand. Most particle tests emit a single particle, so that
 * its path can be followed exactly.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  director,
  MotionTrail,
  Node,
  type ParticleSettings,
  ParticleSpace,
  ParticleSystem,
  ParticleValue,
  Scene,
  stage,
} from '@/engine'

let scene: Scene
let node: Node

function play(seconds: number) {
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) director.frame(1 / 60)
}

beforeEach(() => {
  scene = new Scene()
  stage.run(scene)
  node = new Node()
  scene.addChild(node)
})

function emit(settings: Partial<ParticleSettings>) {
  const system = new ParticleSystem()
  system.settings = settings
  return node.addComponent(system)
}

/**
 * Rounded, since the values are single-precision sums over many frames.
 */
const valuesOf = (system: ParticleSystem, value: ParticleValue) =>
  Array.from({ length: system.particles.count }, (_, i) =>
    Math.round(system.particles.values[i * ParticleValue.Count + value]!),
  )

test('new ones appear for the duration, live their life, and come again after a restart', () => {
  // One appears every third frame, so 5 by 0.25 seconds. By 0.5 there have been ten, of which the
  // two from 0.05 and 0.1 have lived out their 0.4.
  const system = emit({ duration: 0.5, rate: 20, life: 0.4, total: 100 })
  const counts = [0.25, 0.25, 0.3, 0.2].map(seconds => {
    play(seconds)
    return system.particles.count
  })
  expect(counts).toEqual([5, 8, 2, 0])
  system.restart()
  play(0.25)
  system.stop()
  expect([system.particles.count, system.isEmitting]).toEqual([5, false])
  play(1)
  expect(system.particles.count).toBe(0)
})

test('they fly, fall, shrink and change their colour', () => {
  // 0.01 seconds at 100 a second make one particle, in the first frame; the extra 1/60 played
  // below lets it live a full second.
  const system = emit({
    duration: 0.01,
    rate: 100,
    life: 2,
    angle: 0,
    gravityY: -100,
    startSize: 20,
    spin: 90,
  })
  play(1 + 1 / 60)
  const { X, Y, Size, Rotation, Alpha } = ParticleValue
  const seen = [X, Y, Size, Rotation, Alpha].map(value => valuesOf(system, value))
  expect(seen).toEqual([[100], [-51], [10], [90], [128]])
})

test('they circle at a growing distance', () => {
  const orbit = { startRadius: 10, endRadius: 30, degreesPerSecond: 90 }
  const system = emit({ duration: 0.01, rate: 100, life: 2, angle: 0, orbit })
  // Halfway through its life the distance is 10 + 20 / 2 = 20, and a quarter turn puts it straight
  // above the node.
  play(1 + 1 / 60)
  expect([valuesOf(system, ParticleValue.X), valuesOf(system, ParticleValue.Y)]).toEqual([[0], [20]])
})

test.each([
  [ParticleSpace.World, -150],
  [ParticleSpace.Parent, -50],
  [ParticleSpace.Node, 0],
])('in space %i a node leaves them behind at %i', (space, x) => {
  const above = new Node()
  scene.addChild(above)
  above.addChild(node)
  const system = emit({ duration: 0.01, rate: 100, life: 9, speed: 0, space })
  // The particle must exist before the nodes move. It has no speed, so its x changes only by their
  // moves: 100 + 50 against the world, 50 against the parent.
  play(0.1)
  above.x = 100
  node.x = 50
  play(0.1)
  expect(valuesOf(system, ParticleValue.X)).toEqual([x])
})

test('a trail follows the moving node and fades; one that is switched on again forgets the way between', () => {
  const trail = node.addComponent(MotionTrail)
  // Comes before the trail's first frame, which only notes the place, so the jump draws no band.
  node.x = 1000
  play(0.1)
  expect(trail.count).toBe(0)
  for (let i = 0; i < 6; i++) {
    // Ten pixels exceed `minStep`, so each frame adds a point, and 0.1 seconds are too short for
    // any to fade.
    node.x += 10
    play(1 / 60)
  }
  expect(Array.from(trail.points.slice(0, trail.count * 2), Math.round)).toEqual(
    [0, -10, -20, -30, -40, -50, -60].flatMap(x => [x, 0]),
  )
  play(1)
  expect(trail.count).toBe(0)
  trail.enabled = false
  node.x = 0
  trail.enabled = true
  play(0.1)
  expect(trail.count).toBe(0)
})
