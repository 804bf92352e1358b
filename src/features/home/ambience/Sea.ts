import { type Camera, Sprite, type SpriteFrame } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Animation frames per second. */
const PACE = 4
/** Milliseconds for which the sea stands still: its other pictures are fetched once the island shows. */
const CALM = 2000

/** The open sea: a tile that repeats as far as one can see, and follows the view in steps of its own size. */
export class Sea extends ComponentBase {
  camera!: Camera
  /** The frames of one wave cycle. */
  frames: SpriteFrame[] = []
  private time = 0
  /** Pictures that have not arrived yet. */
  private awaited = 0

  override cpnLoad(): void {
    this.awaited = this.frames.length
    this.cpnSetTimeout(() => {
      for (const { texture } of this.frames) texture?.want(() => this.awaited--)
    }, CALM)
  }

  override cpnUpdate(dt: number): void {
    if (this.awaited === 0) this.time += dt
    const frame = this.frames[Math.floor(this.time * PACE) % this.frames.length]!
    const { width, height } = frame.originalSize
    const { x, y } = this.camera.node
    this.node.setPosition(Math.round(x / width) * width, Math.round(y / height) * height)
    this.getComponent(Sprite)!.spriteFrame = frame
  }
}
