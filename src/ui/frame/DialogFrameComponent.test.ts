/*
 * Opens the bag in its real frame, with a card as contents whose picture never arrives, and checks
 * that they are attached early but stay faint until the waiting time is over.
 */
import { expect, test } from 'vitest'
import frame from '#/assets/ko_prefab/ui/comm/UIFrameScreen'
import { Canvas } from '#/tests/canvas'
import { DialogContentComponent } from '@/display/component'
import { device, Node, prefab, Sprite, SpriteFrame, Texture } from '@/engine'
import '@/features/bag/feature'
import { UI } from '@/ui'
import { DialogFrameComponent } from './DialogFrameComponent'

const card = prefab(() => {
  const node = new Node()
  node.addComponent(DialogContentComponent)
  node.addComponent(Sprite).spriteFrame = new SpriteFrame('/late', new Texture('/late', 9, 9))
  return node
})

test('the contents come after their frame, and wait for their pictures too', async () => {
  const canvas = new Canvas({ 'ko_prefab/ui/comm/UIFrameScreen': frame, 'ko_prefab/ui/BagPanel': card })
  // A promise that never settles leaves only the time limit to reveal the contents.
  device().loadImage = () => new Promise(() => {})
  UI.OpenUI('BagPanel')
  await canvas.wait(0.5)
  const { dialogContent, dfcContent } = canvas.ui
    .getUIByUIData('BagPanel')!
    .getComponent(DialogFrameComponent)!
  expect([dialogContent?.isLive(), dfcContent.opacity]).toEqual([true, 1])
  // This covers the limit of one second and the fade of 0.15 after it.
  await canvas.wait(1)
  expect(dfcContent.opacity).toBe(255)
})
