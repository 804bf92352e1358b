/*
 * Runs effects on a fake host whose clock the tests advance by hand, and checks when an effect
 * ends and whether its node is then destroyed or just hidden.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  Animation,
  AnimationClip,
  type Component,
  director,
  FakeHost,
  installHost,
  Node,
  ParticleSystem,
  Scene,
  stage,
} from '@/engine'
import { EffectPlay } from '.'

const host = new FakeHost()
installHost(host)
director.run()
beforeEach(() => stage.run(new Scene()))

/**
 * The effect ends after the duration of 1 second and doesn't wait for the life of the last
 * particles.
 */
const sparks = () => Object.assign(new ParticleSystem(), { settings: { duration: 1, life: [0.3, 0.2] } })
const motion = () =>
  Object.assign(new Animation(), {
    defaultClip: new AnimationClip('hop', { '': { y: { 0: 0, 1.5: 9 } } }),
    playOnLoad: true,
  })

/**
 * The part sits on a child, so the effect has to find it among its descendants. All is set before
 * the node enters the scene, since `cpnLoad` reads `AutoDestroy` once.
 */
function play(part: Component, AutoDestroy: boolean) {
  const node = new Node()
  const child = new Node()
  node.addChild(child)
  child.addComponent(part)
  const callbackHandler = vi.fn()
  const effect = node.addComponent(Object.assign(new EffectPlay(), { AutoDestroy, callbackHandler }))
  stage.scene!.addChild(node)
  return { node, effect, callbackHandler }
}

test.each([
  ['sparks have all begun', sparks, 0.9],
  ['motion has ended', motion, 1.4],
] as const)('an effect ends when its %s', (_, part, before) => {
  const { node, callbackHandler } = play(part(), true)
  host.advance(before)
  expect(node.isValid).toBe(true)
  host.advance(0.3)
  expect([node.isValid, callbackHandler.mock.calls.length]).toEqual([false, 1])
})

test('one that its owner ends only hides, and can play again', () => {
  const { node, effect } = play(motion(), false)
  // Twice the clip's 1.5 seconds, yet the node stays: without `AutoDestroy` nothing listens for
  // the end.
  host.advance(3)
  expect(node.active).toBe(true)
  effect.PlayEnd()
  expect([node.active, node.isValid]).toEqual([false, true])
  effect.RePlay()
  host.advance(1)
  expect([node.active, effect.ani!.isPlaying]).toEqual([true, true])
})
