import { Component, host, Sprite, type SpriteFrame } from '@/engine'

/** Shows one of several pictures, so that a wood doesn't look planted. The first and the last one are rarer. */
export class RndSpriteFrame extends Component {
  frames: readonly SpriteFrame[] = []

  override onEnable(): void {
    const { frames } = this
    const sprite = this.node.getComponent(Sprite)
    if (sprite && frames.length > 0)
      sprite.spriteFrame = frames[Math.round(host().random() * (frames.length - 1))]!
  }
}
