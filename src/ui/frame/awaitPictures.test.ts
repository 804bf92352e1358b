/*
 * Puts contents with pictures on a canvas and lets the pictures arrive by hand, to follow when the
 * contents fade in and when they take taps.
 */
import { beforeEach, expect, test } from 'vitest'
import { Canvas } from '#/tests/canvas'
import { device, Node, outsideWork, Sprite, SpriteFrame, Texture, tap } from '@/engine'
import { awaitPictures } from './awaitPictures'

let canvas: Canvas
let arrive: Record<string, () => void>

beforeEach(() => {
  canvas = new Canvas({})
  arrive = {}
  device().loadImage = url =>
    new Promise(resolve => {
      // Kept under the picture's address, so that a test decides when, or whether, it comes.
      arrive[url] = () => resolve({ source: {}, width: 9, height: 9 })
    })
})

/** Shows contents with these pictures. */
function open(...urls: string[]) {
  const content = new Node()
  // The extra card is inactive and its picture never comes, so contents that waited for it would
  // stay faint too long.
  for (const url of [...urls, '/hidden']) {
    const card = new Node()
    card.active = url !== '/hidden'
    card.addComponent(Sprite).spriteFrame = new SpriteFrame(url, new Texture(url, 9, 9))
    content.addChild(card)
  }
  canvas.ui.popLayer.addChild(content)
  awaitPictures(content)
  return content
}

test('a window’s contents come with the last of their pictures, at once when these are there', async () => {
  const content = open('/a', '/b')
  arrive['/a']!()
  await outsideWork()
  await canvas.wait(0.5)
  expect(content.opacity).toBe(1)
  arrive['/b']!()
  await outsideWork()
  // This makes 0.8 seconds in all, less than the limit of one, so it is the last picture that
  // reveals the contents.
  await canvas.wait(0.3)
  expect([content.opacity, open('/a', '/b').opacity, Object.keys(arrive)]).toEqual([255, 255, ['/a', '/b']])
})

test('what can’t be seen yet takes no taps, nor the second tap of the one before which it appears', async () => {
  const content = open('/card')
  const button = content.children[0]!
  let taps = 0
  button.setSize(100, 100)
  button.on('touch-end', () => taps++)
  tap(button)
  arrive['/card']!()
  await outsideWork()
  await canvas.wait(0.2)
  // The fade of 0.15 seconds is over, yet a tap so soon after the one before must not count.
  tap(button)
  expect(taps).toBe(0)
  await canvas.wait(0.5)
  tap(button)
  expect(taps).toBe(1)
})

test('they don’t wait longer than a second', async () => {
  const content = open('/late')
  await canvas.wait(0.9)
  expect(content.opacity).toBe(1)
  // 1.3 seconds cover the limit of 1 and the fade.
  await canvas.wait(0.4)
  expect(content.opacity).toBe(255)
})
