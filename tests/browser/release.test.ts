/*
 * Hides and shows one sprite in a real page while the picture budget is zero, and compares both
 * the memory counts and the screenshots. The helper `show` switches the node, lets loading settle
 * and takes the picture, so the counts read after it are those of a settled page.
 */
import { expect, test } from 'vitest'
import type { PictureMemory } from '@/engine/view/FileSource'
import type { Handles } from '@/engine/view/heldStill'
import { Player } from './Player'

declare const engine: Handles['engine']
declare const pictureMemory: () => PictureMemory

test('hidden pictures leave the memory beyond the budget, and come back when they are shown', async () => {
  const player = await Player.come()
  const { page } = player
  const memory = () => page.evaluate(() => pictureMemory())
  const show = async (isShown: boolean) => {
    await page.evaluate(isShown => void (engine.stage.scene!.find('holder')!.active = isShown), isShown)
    await player.wait(0.1)
    // The short wait before this gives loading time to begin, as an empty set would otherwise pass
    // at once.
    await page.waitForFunction(() => engine.imageFiles.underWay.size === 0, null, { polling: 20 })
    await player.wait(0.1)
    return page.screenshot()
  }
  await player.open('/?gallery=sprites&still')
  await page.evaluate(async () => {
    const browser = '/src/engine/device/browser/index.ts'
    // Written as text, so that the test runner leaves the import to the page.
    const { fetchCatalogue } = await new Function('path', 'return import(path)')(browser)
    const { Node, Sprite, imageFiles, installAssets, picture, stage } = engine
    installAssets({ pictures: await fetchCatalogue() })
    // With no budget at all, a single hidden picture is already too much.
    imageFiles.budget = 0
    const [holder, coin] = [new Node('holder'), new Node('coin')]
    coin.addComponent(Sprite).spriteFrame = picture('icon/dice')
    coin.setPosition(320, 500)
    holder.addChild(coin)
    stage.scene!.addChild(holder)
  })
  const shown = await show(true)
  const before = await memory()
  expect(before.files).toBe(1)

  // If hiding changed nothing on the screen, the equal pictures below would prove nothing.
  expect((await show(false)).equals(shown)).toBe(false)
  expect(await memory()).toEqual({ files: 0, decoded: 0, textures: before.textures - before.decoded })

  expect((await show(true)).equals(shown)).toBe(true)
  expect(await memory()).toEqual(before)
  await player.leave()
})
