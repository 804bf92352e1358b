/*
 * Calls a typing component's update by hand, with chosen times instead of frames, and reads the
 * label after each.
 */
import { expect, test } from 'vitest'
import { Label, Node } from '@/engine'
import { TypingLabel } from './TypingLabel'

test('a text is written letter by letter, faster on demand', () => {
  const node = new Node()
  const label = node.addComponent(Label)
  const typing = node.addComponent(TypingLabel)
  const seen = (seconds: number) => {
    typing.cpnUpdate(seconds)
    return [label.text, typing.Typing]
  }
  typing.StartTyping('tank', 10)
  expect([label.text, typing.Typing]).toEqual(['t', true])
  // A letter takes 0.1 s: 0.09 is too little, 0.11 in sum is enough, and even 5 s add just one
  // letter.
  expect([seen(0.09), seen(0.02), seen(5)]).toEqual([
    ['t', true],
    ['ta', true],
    ['tan', true],
  ])
  typing.StartTyping('tanks', 10)
  typing.SpeedUp()
  expect([label.text, typing.Typing]).toEqual(['ta', false])
  expect([seen(0.021), seen(0.021), seen(0.021), seen(1)].map(([text]) => text)).toEqual([
    'tan',
    'tank',
    'tanks',
    'tanks',
  ])
})
