/*
 * Runs clips through an `Animation` component in a running scene and checks what the nodes show
 * and which events arrive. Every test gets a new scene and an empty `heard`, while the clips at
 * the top are shared. `play` moves time on in whole frames of a sixtieth of a second.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Animation, AnimationClip, director, Node, Scene, Sprite, SpriteFrame, stage } from '@/engine'

const [one, two, three] = ['1', '2', '3'].map(name => new SpriteFrame(name)) as [
  SpriteFrame,
  SpriteFrame,
  SpriteFrame,
]
const blink = AnimationClip.ofFrames('blink', [one, two, three], 10)
/**
 * Lasts 0.3 seconds, up to its latest key, though `scale` rests from 0.2 on.
 */
const pop = new AnimationClip('pop', {
  '': { scale: { 0: 0.5, 0.2: 1 } },
  light: { opacity: { 0.1: 0, 0.3: 255 } },
})

let scene: Scene
let node: Node
let animation: Animation
let heard: string[]

function play(seconds: number) {
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) director.frame(1 / 60)
}

beforeEach(() => {
  scene = new Scene()
  stage.run(scene)
  node = new Node()
  node.addComponent(Sprite)
  node.addChild(new Node('light'))
  animation = node.addComponent(Animation)
  animation.clips = [pop, blink]
  heard = []
  for (const type of ['stop', 'finished'] as const)
    animation.on(type, clip => heard.push(`${type} ${clip.name}`))
  scene.addChild(node)
})

test('pictures and properties follow their clip, from its first moment on', () => {
  const frames: unknown[] = []
  animation.play('blink')
  // The fourth look comes at 0.3 seconds, where 0.3 × 10 points past the last picture, so `three`
  // stays.
  for (let i = 0; i < 4; i++) {
    frames.push(node.getComponent(Sprite)!.spriteFrame)
    play(0.1)
  }
  expect(frames).toEqual([one, two, three, three])
  animation.play('pop')
  expect([node.scale, node.find('light')!.opacity]).toEqual([0.5, 0])
  // At 0.2 the light is halfway between its keys at 0.1 and 0.3: 255 × 0.5 = 127.5.
  play(0.2)
  expect([node.scale, node.find('light')!.opacity]).toEqual([1, expect.closeTo(127.5)])
})

test('only a natural end is told; a clip that has ended can be resumed', () => {
  animation.play('blink')
  play(0.1)
  animation.play('pop')
  play(0.1)
  animation.stop()
  play(1)
  expect(heard).toEqual([])
  animation.resume()
  play(0.3)
  animation.resume()
  animation.pause()
  play(1)
  animation.resume()
  play(0.3)
  expect(heard).toEqual(['stop pop', 'finished pop', 'stop pop', 'finished pop'])
})

test('a loop never ends', () => {
  // Takes the place of the `blink` with three pictures. A round lasts 0.2 seconds, so 1.1 seconds
  // end halfway through the sixth, at `two`.
  animation.addClip(AnimationClip.ofFrames('blink', [one, two], 10, { loop: true }))
  animation.play('blink')
  play(1.1)
  expect([node.getComponent(Sprite)!.spriteFrame, heard]).toEqual([two, []])
})

test('on activation a clip in mid-play goes on, else a self-starting one starts anew', () => {
  animation.playOnLoad = true
  animation.defaultClip = pop
  const appear = () => {
    node.active = false
    play(1)
    node.active = true
  }
  appear()
  play(0.2)
  // The second spent inactive does not count: the clip stays at 0.2, where `scale` is 1, and needs
  // 0.1 more to end.
  appear()
  expect(node.scale).toBe(1)
  play(0.1)
  expect(heard).toEqual(['stop pop', 'finished pop'])
  appear()
  expect(node.scale).toBe(0.5)
})

test('a clip that is missing ends at once, so that nobody waits for it in vain', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  animation.play('nothing')
  play(0.1)
  expect(heard).toEqual(['stop nothing', 'finished nothing'])
  expect(warn).toHaveBeenCalledOnce()
  warn.mockRestore()
})
