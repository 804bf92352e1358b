/*
 * Runs the water in a small scene and watches one inner cell, which stands for all.
 */
import { expect, test } from 'vitest'
import { director, Node, Scene, Sprite, SpriteAtlas, SpriteFrame, stage } from '@/engine'
import { WaterComponent } from '.'

test('water fills its node, moves each second and can be shifted', () => {
  const spriteAtlas = new SpriteAtlas('sea')
  for (const name of ['wave09', 'wave10', 'wave11']) spriteAtlas.addSpriteFrame(name, new SpriteFrame(name))
  const node = new Node()
  node.setSize(1000, 600)
  const water = Object.assign(new WaterComponent(), { spriteAtlas, spriteFrameName: 'wave' })
  Object.assign(water, { firstFrameIndex: 9, lastFrameIndex: 11 })
  node.addComponent(water)
  const scene = new Scene()
  scene.addChild(node)
  stage.run(scene)

  const cell = () => node.children[11]!
  const picture = () => cell().getComponent(Sprite)!.spriteFrame!.name
  // 7 + 3 columns by 4 + 3 rows make 70 cells; child 11 is column 1 of row 1.
  expect([node.childCount, picture(), cell().position]).toEqual([70, 'wave09', { x: 64, y: 64 }])
  const seen = [1, 2, 3, 4].map(() => {
    director.frame(1)
    return picture()
  })
  // The first second only settles on the first picture, which was already showing; after the last
  // it wraps round.
  expect(seen).toEqual(['wave09', 'wave10', 'wave11', 'wave09'])
  water.setOffset(300, -10)
  // 300 % 128 - 64 = -20 and -10 - 64 = -74.
  expect([cell().position, picture()]).toEqual([{ x: 64 - 20, y: 64 - 74 }, 'wave09'])
})
