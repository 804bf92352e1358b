/*
 * Checks the shared clips, figure rounds and cloud curtain by sampling poses, without playing them
 * in a scene. Every export of the clips module is tested, so each must work when called with a
 * name alone.
 */
import { expect, test } from 'vitest'
import { Node, Skeleton, SpriteFrame } from '@/engine'
import * as clips from './clips'
import { cloudCurtain } from './clouds'
import { figure, moves } from './figures'

/**
 * A full turn ends at -360, and -360 % 360 is -0, which toEqual tells apart from 0; `|| 0` evens
 * that out.
 */
const state = ({ angle, scaleX, scaleY, opacity }: Node) => [angle % 360 || 0, scaleX, scaleY, opacity]

test.each(Object.entries(clips))('%s goes round without a jump, or ends for good', (name, make) => {
  const clip = make(name)
  const node = new Node()
  clip.show(node, 0)
  const start = state(node)
  clip.show(node, clip.duration)
  if (clip.loop) expect(state(node)).toEqual(start)
  expect(clip.duration).toBeGreaterThan(0)
})

test('rounds of a figure join, and clouds cover the screen after they came', () => {
  const picture = new SpriteFrame('tin')
  picture.originalSize = { width: 200, height: 150 }
  const data = figure(picture, moves)
  // `rise` is left out because it starts at y -160 and ends at 0.
  for (const name of ['breathe', 'talk', 'cheer', 'hover']) {
    const { moves, duration } = data.getAnimation(name)!
    for (const { curve } of moves) expect(curve.at(duration)).toBeCloseTo(curve.at(0))
  }
  const clouds = new Skeleton()
  clouds.skeletonData = cloudCurtain(picture)
  // The outermost rows stand at 642.9 up and down, shifted by 30 to either side, so the extremes
  // are about 672.9 and -672.9.
  const rows = clouds.bones.map(({ matrix }) => matrix.ty)
  expect(Math.max(...rows)).toBeGreaterThan(600)
  expect(Math.min(...rows)).toBeLessThan(-600)
})
