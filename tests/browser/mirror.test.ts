/*
 * Checks that the drawn picture keeps up with the nodes, whatever happens to them or to the page.
 * The main way is to change things, take a screenshot, make the view start over or restore it, and
 * compare the two files byte by byte. That allows no tolerance, so nothing in these scenes may
 * move by itself between the two screenshots. Each test has its own page, since they leave it
 * changed.
 */
import { expect, test } from 'vitest'
import type { Node } from '@/engine'
import type { Handles } from '@/engine/view/heldStill'
import { Player } from './Player'

declare const view: Handles['view']
declare const engine: Handles['engine']

test('after any changes the picture is the one that a new start would show', async () => {
  const player = await Player.come()
  await player.open('/?gallery=sprites&still')
  for (let round = 1; round <= 12; round++) {
    await player.page.evaluate(shuffle, round)
    await player.wait(0.05)
    // Round 3 uses the seeds 3 and 103, so no seed comes twice. The frames between let the view
    // follow the first changes before the second ones come.
    await player.page.evaluate(shuffle, round + 100)
    await player.wait(0.05)
    const followed = await player.page.screenshot()
    await player.page.evaluate(() => {
      const { scene } = engine.stage
      // Taking the scene away and giving it back makes the view build its picture from the nodes
      // alone, without what it remembered of the changes.
      view.scene = null
      view.scene = scene
    })
    await player.wait(0.05)
    const anew = await player.page.screenshot()
    expect(followed.equals(anew), `round ${round}`).toBe(true)
  }
  await player.leave()
})

test('the picture outlives other window sizes and a lost graphics card', async () => {
  const player = await Player.come()
  await player.open('/?gallery=labels&still')
  // A device with Chinese letters of its own shows those.
  await player.hide('胜利', '坦克')
  const before = await player.page.screenshot()
  await player.resize({ width: 900, height: 400 })
  await player.look('wide-window')
  // Must be the size the player came with, or the screenshots can't be equal.
  await player.resize({ width: 320, height: 568 })
  expect(before.equals(await player.page.screenshot()), 'after resizing').toBe(true)
  await player.page.evaluate(async () => {
    const { canvas, context } = view.renderer
    // Listens before the loss. The test itself never asks for the context back; that has to happen
    // in the page.
    const restored = new Promise(resolve => canvas.addEventListener('webglcontextrestored', resolve))
    context.forceContextLoss()
    await restored
  })
  await player.wait(0.1)
  expect(before.equals(await player.page.screenshot()), 'after the loss').toBe(true)
  await player.leave()
})

test('statistics stand over the picture while they are switched on', async () => {
  const player = await Player.come()
  await player.open('/?gallery=sprites&still')
  const show = (shown: boolean) =>
    player.page.evaluate(shown => void (engine.director.showsStatistics = shown), shown)
  const printed = () => player.page.locator('output').allTextContents()
  await show(true)
  await player.wait(2)
  // Exactly one output, with at least one draw call.
  expect(await printed()).toEqual([expect.stringMatching(/^60 frames\/s, .* ms each, [1-9]\d* draw calls$/)])
  await show(false)
  await player.wait(0.1)
  // An empty list means that the element is gone; a blank one would still give an empty text.
  expect(await printed()).toEqual([])
  await player.leave()
})

/** Does anything that can be done to nodes, to any of them. */
function shuffle(seed: number) {
  // The function is sent to the page as source, so it can use only its own names and the page's
  // globals. Its chance depends on the seed alone, which makes a failed round repeatable: seed 1
  // starts at 7919, the next state is 382258049, and `random(10)` gives 9.
  let state = seed * 7919
  const random = (below: number) => {
    state = (state * 48271) % 2147483647
    return state % below
  }
  const { Color, Label, Mask, MaskType, Sprite, stage } = engine
  const root = stage.scene!.find('Canvas')!
  // Kept on the page's global object, so a node taken out in one call can return in a later one.
  const keep = ((globalThis as any).detached ??= []) as Node[]
  const all = (node: Node): Node[] => [node, ...node.children.flatMap(all)]
  for (let step = 0; step < 60; step++) {
    // Collected anew in each step because the tree changes; the canvas itself is left out.
    const nodes = all(root).slice(1)
    const node = nodes[random(nodes.length)]!
    const other = nodes[random(nodes.length)]!
    const changes: (() => void)[] = [
      () => node.setPosition(node.x + random(41) - 20, node.y + random(41) - 20),
      () => node.setPosition(node.x + 3.5, node.y),
      () => (node.angle = random(2) * random(360)),
      () => node.setScale(random(2) ? 1 : 0.7 + random(6) / 10, 1),
      () => (node.opacity = [0, 100, 255][random(3)]!),
      () => (node.active = !node.active),
      () => (node.color = random(2) ? Color.WHITE : new Color(random(256), 200, 100)),
      () => node.setSize(20 + random(100), 20 + random(100)),
      () => node.setAnchor(random(3) / 2, 0.5),
      () => (node.zIndex = random(3)),
      () => (node.siblingIndex = random(4)),
      () => !all(node).includes(other) && other.addChild(node),
      () => {
        // At most five nodes wait outside. Direct children of the canvas stay, so there is always
        // a node left to choose.
        if (keep.length === 5 || node.parent === root) return
        keep.push(node)
        node.removeFromParent()
      },
      () => keep.length > 0 && root.addChild(keep.pop()!),
      () => {
        const mask = node.getComponent(Mask)
        if (mask) node.removeComponent(mask)
        else if (random(3) === 0)
          node.addComponent(Mask).type = random(2) ? MaskType.Ellipse : MaskType.Rectangle
      },
      () => {
        const sprite = node.getComponent(Sprite)
        if (!sprite) return
        sprite.gray = !sprite.gray
        sprite.type = random(4)
        sprite.fillRange = random(10) / 10
        sprite.enabled = random(4) > 0
      },
      () => {
        const label = node.getComponent(Label)
        // Cutting to five characters keeps the text from growing: "Score 12" may become "Score
        // 57".
        if (label) label.text = `${label.text.slice(0, 5)} ${random(100)}`
      },
    ]
    // Only the chosen change runs, and only it draws further random numbers. Adding or removing a
    // change therefore alters what each seed does.
    changes[random(changes.length)]!()
  }
}
