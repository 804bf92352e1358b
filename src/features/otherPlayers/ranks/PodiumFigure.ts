import { UpdateSpriteFrame } from '@/core/sprite'
import { assets, type Node, type Sprite, SpriteFrame } from '@/engine'
import { Avatar } from '@/ui/widgets/Avatar'

const EMBLEM_SCALE = 0.7

/** A winner on the podium: a bust for the built-in heads, and the framed picture for any other. */
export class PodiumFigure extends Avatar {
  bust!: Sprite
  framed!: Node

  override show(address: string, headFrame = 0): void {
    const path = `ranking/bust_${address || 'captain'}`
    const hasBust = assets.has(path, SpriteFrame)
    this.useBust(hasBust)
    if (hasBust) UpdateSpriteFrame(path, this.bust)
    else super.show(address, headFrame)
  }

  override showPicture(path: string): void {
    this.useBust(true)
    this.bust.node.scale = EMBLEM_SCALE
    UpdateSpriteFrame(path, this.bust)
  }

  private useBust(isUsed: boolean) {
    this.bust.spriteFrame = null
    this.bust.node.active = isUsed
    this.bust.node.scale = 1
    this.framed.active = !isUsed
  }
}
