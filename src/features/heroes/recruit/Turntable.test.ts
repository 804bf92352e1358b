/*
 * Drags a wheel of three cards, lets it settle as the game does, and checks which card ends in
 * front and that the slots are filled exactly.
 */
import { expect, test } from 'vitest'
import { Node } from '@/engine'
import { Turntable } from './Turntable'

/**
 * The front cards move half the finger's way: 14 tens bring the incoming card from 196 to 126, 15
 * bring it to 121.
 */
const tens = (count: number, sign: number) => Array<number>(count).fill(10 * sign)

test.each([
  ['a short drag springs back', [-10], 'sea'],
  ['so does one that moves the incoming card exactly 70', tens(14, -1), 'sea'],
  ['a longer one turns', tens(15, -1), 'sky'],
  ['also to the right', tens(15, 1), 'land'],
  ['one long move turns at once', [-200], 'sky'],
  ['there and back changes nothing', [...tens(12, -1), ...tens(12, 1)], 'sea'],
  ['a back card above the middle is no rest', [-98, -49, -49], 'sky'],
])('%s', (_, moves, front) => {
  const cards = ['land', 'sea', 'sky'].map(name => new Node(name))
  const wheel = new Turntable(cards)
  for (const move of moves) wheel.drag(move)
  // Read once before the steps, since each step changes the direction it is derived from.
  const direction = wheel.settlesTo
  while (!wheel.front) wheel.step(direction)
  expect(wheel.front.name).toBe(front)
  const looks = cards.toSorted((a, b) => a.x - b.x).map(({ x, scale, opacity }) => [x, scale, opacity])
  expect(looks).toEqual([
    [-196, 0.75, 255],
    [0, 1, 255],
    [196, 0.75, 255],
  ])
})
