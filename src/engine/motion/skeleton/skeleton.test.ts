/*
 * Plays short animations on a two-bone figure and checks bone matrices, opacities and reported
 * ends. Each test gets a new skeleton on a node of a running scene and sets the figure itself,
 * since one test needs a time without it. Calls to play then drive the director in steps of a
 * sixtieth of a second.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { director, Node, Scene, Skeleton, SkeletonData, SpriteFrame, stage } from '@/engine'

const data = new SkeletonData(
  {
    body: { x: 10, picture: new SpriteFrame('body') },
    arm: { parent: 'body', y: 20, opacity: 127.5, picture: new SpriteFrame('arm'), z: -1 },
  },
  {
    turn: { body: { angle: { 0: 0, 1: 90 } } },
    wave: { body: { x: { 0: 0, 1: 40 } }, arm: { scaleX: { 0: 1, 1: 3 } } },
    nod: { arm: { opacity: { 0: 1, 0.5: 0 } } },
  },
)

let scene: Scene
let skeleton: Skeleton
let ended: string[]

function play(seconds: number) {
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) director.frame(1 / 60)
}

const bone = (name: string) => skeleton.bones.find(({ picture }) => picture!.name === name)!
const placeOf = (name: string) => [bone(name).matrix.tx, bone(name).matrix.ty].map(Math.round)

beforeEach(() => {
  scene = new Scene()
  stage.run(scene)
  const node = new Node()
  scene.addChild(node)
  skeleton = node.addComponent(Skeleton)
  // The listener reads the variable when it is called, so it fills the list assigned below.
  skeleton.completeListener = name => ended.push(name)
  ended = []
})

test('bones carry each other, and lie in the order of drawing', () => {
  skeleton.skeletonData = data
  expect(skeleton.bones.map(({ picture }) => picture!.name)).toEqual(['arm', 'body'])
  skeleton.setAnimation(0, 'turn')
  play(1)
  // The arm's 20 up turns with the body into 20 left: 10 - 20 = -10. Its opacity is 127.5 / 255 =
  // 0.5.
  expect([placeOf('body'), placeOf('arm'), bone('arm').opacity]).toEqual([[10, 0], [-10, 0], 0.5])
})

test('track 1 moves alone what it moves, track 0 the rest', () => {
  skeleton.skeletonData = data
  skeleton.setAnimation(0, 'wave', true)
  skeleton.setAnimation(1, 'nod')
  play(0.5)
  expect([placeOf('body'), bone('arm').opacity, Math.round(bone('arm').matrix.a)]).toEqual([[30, 0], 0, 2])
})

test('ends are told by name, each round of a loop as well, but never that of a replaced animation', () => {
  skeleton.skeletonData = data
  skeleton.setAnimation(0, 'wave')
  play(0.5)
  skeleton.setAnimation(0, 'turn')
  play(2)
  skeleton.setAnimation(0, 'nod', true)
  // A round of nod takes 0.5 seconds, so two are complete.
  play(1.1)
  expect(ended).toEqual(['turn', 'nod', 'nod'])
  skeleton.completeListener = name => skeleton.setAnimation(0, name === 'turn' ? 'wave' : 'turn')
  skeleton.setAnimation(0, 'turn')
  // After 1 second the listener starts wave, which is then halfway: 10 + 20 = 30.
  play(1.5)
  expect(placeOf('body')).toEqual([30, 0])
})

test('what is asked for before there is a figure begins with it, else the default animation does', () => {
  skeleton.defaultAnimation = 'turn'
  skeleton.setAnimation(1, 'wave', true)
  skeleton.skeletonData = data
  play(0.5)
  expect([placeOf('body'), Math.round(bone('body').matrix.b * 100)]).toEqual([[30, 0], 71])
  // Setting even the same data starts afresh: wave is gone from track 1, and the angle is at 45
  // degrees again (sine 0.71), not at 90.
  skeleton.skeletonData = data
  play(0.5)
  expect([placeOf('body'), Math.round(bone('body').matrix.b * 100)]).toEqual([[10, 0], 71])
})

test('an animation that is missing ends at once, so that nobody waits for it in vain', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  skeleton.skeletonData = data
  // Although asked to loop, it must report one end, not one each frame.
  skeleton.setAnimation(0, 'nothing', true)
  play(1)
  expect([ended, warn.mock.calls.length]).toEqual([['nothing'], 1])
  warn.mockRestore()
})
