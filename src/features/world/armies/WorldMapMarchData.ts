/*
 * Stretches one sprite from a march's start to its end and shifts its texture coordinates each
 * frame to make it flow. The sprite belongs to the batch layer from construction until destory.
 */
import { type BatchLayer, ManualBatchFactory } from '@/display/batch'
import type { Color, Point, SpriteFrame } from '@/engine'
import { FWS2DUtils } from '@/framework/tool'

/** Texture widths a second. */
const FLOW = 0.5

/** The line of a march: one sprite of a batch layer, whose repeated arrows flow towards its end. */
export class WorldMapMarchData {
  private readonly sprite = ManualBatchFactory.creatorSimulationSprite()
  private readonly uvStart = { x: 0, y: 0 }
  private readonly uvSize

  constructor(
    start: Point,
    end: Point,
    color: Color,
    private readonly layer: BatchLayer,
    private readonly frame: SpriteFrame,
  ) {
    // Anchored at the middle of its left edge, the sprite sits on the start point and turns about
    // it.
    this.sprite.setAnchor({ x: 0, y: 0.5 })
    this.sprite.setSpriteFrame(frame)
    // How often the texture repeats: a line of 640 pixels with a frame 64 wide gives 10.
    this.uvSize = { width: Math.hypot(end.x - start.x, end.y - start.y) / frame.size.width, height: 1 }
    this.updateMarch(start, end, color)
    layer.add(this.sprite)
  }

  updateMarch(start: Point, end: Point, color: Color): void {
    const { sprite } = this
    sprite.setColor(color)
    sprite.setPositon(start)
    sprite.setRotation(FWS2DUtils.angle(start, end, true))
    sprite.setContentSize({
      width: Math.hypot(end.x - start.x, end.y - start.y),
      height: this.frame.size.height,
    })
    sprite.setUVCoord(this.uvStart, this.uvSize)
  }

  updateMarchLineUV(dt: number): void {
    const next = this.uvStart.x - FLOW * dt
    // After a whole texture width, two seconds at this pace, the pattern matches its beginning, so
    // the return to 0 does not show.
    this.uvStart.x = next <= -1 ? 0 : next
    this.sprite.setUVCoord(this.uvStart, this.uvSize)
  }

  destory(): void {
    this.layer.remove(this.sprite)
  }
}
