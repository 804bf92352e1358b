/*
 * Sends a numbered message at each stage of a component's life and compares the numbers that its
 * handler logged.
 */
import { expect, test } from 'vitest'
import { Node, Scene, stage } from '@/engine'
import { FMessage } from '@/framework/messages'
import { FWSComponent } from '.'

declare module '@/framework/messages' {
  interface MessageData {
    Count: number
  }
}

test('messages reach a component exactly while it is enabled', () => {
  const log: number[] = []
  class Counter extends FWSComponent {
    onFMessage_Count(message: FMessage<'Count'>) {
      log.push(message.data)
      return true
    }
  }
  const scene = new Scene()
  stage.run(scene)
  const node = new Node()
  node.addComponent(Counter)
  const count = (data: number) => new FMessage('Count', data).send()
  count(1)
  scene.addChild(node)
  count(2)
  node.active = false
  count(3)
  node.active = true
  count(4)
  node.destroy()
  count(5)
  // 1 came before the node was in the running scene, 3 while it was inactive, and 5 after it was
  // destroyed.
  expect(log).toEqual([2, 4])
})
