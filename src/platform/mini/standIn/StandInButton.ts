/*
 * Lays a node on the UI canvas where the platform's units place the button, and answers each click
 * on it through the listener. The UI service must be there before a button is made.
 */
import { Button, Node, screen, toLocal } from '@/engine'
import { service } from '@/framework/service'
import type { ButtonPlace, PlatformButton } from '../runtime'

type Listener = Parameters<PlatformButton['onTap']>[0]

/** A button of the platform's own: an invisible node above all panels, which takes the taps on its place. */
export class StandInButton implements PlatformButton {
  private readonly node: Node

  constructor(
    name: string,
    { left, top, width, height }: ButtonPlace,
    private readonly answer: () => Parameters<Listener>[0],
  ) {
    const { scale, frame } = screen
    const canvas = service('ui').node
    // The place counts from the top, the canvas from the bottom. With scale 2, frame height 600,
    // top 10 and height 40, y is (600 - 10 - 20) * 2 = 1140.
    const middle = { x: (left + width / 2) * scale, y: (frame.height - top - height / 2) * scale }
    this.node = new Node(name)
    this.node.setSize(width * scale, height * scale)
    this.node.position = toLocal(canvas, middle)
    this.node.addComponent(Button)
    canvas.addChild(this.node)
  }

  show() {
    this.node.active = true
  }

  hide() {
    this.node.active = false
  }

  destroy() {
    this.node.destroy()
  }

  onTap(listener: Listener) {
    // `answer` is called at each tap, not beforehand, so its side effects, such as storing a
    // consent, wait for the player.
    this.node.on('click', () => listener(this.answer()))
  }
}
