/*
 * Manages the sprites that one batch component draws from a single atlas texture. Since init
 * creates that component, it must run before sprites are added or removed. Adding takes a slot
 * from the batch and hands it to the sprite; removing gives it back and clears the sprite's batch
 * but not its layer, which is how a removed sprite is told from a new one.
 */
import { SpriteAtlas, SpriteFrame, Texture } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BatchSprite } from './BatchSprite'
import { ManualBatchUtils } from './ManualBatchUtils'
import type { SimulationSprite } from './SimulationSprite'

/**
 * Used only when no capacity is given: 0 becomes 16, while 5 stays 5.
 */
const LEAST_CAPACITY = 16

/**
 * Draws thousands of sprites of one atlas at once. Their places are those of children of its node. A sprite added
 * earlier covers those added later, as long as none was removed.
 */
export class BatchLayer extends ComponentBase {
  private _atlas = new SpriteAtlas()
  private _batchSprite!: BatchSprite
  private readonly _spriteFrameEmpty = new SpriteFrame()
  private readonly sprites = new Set<SimulationSprite>()

  init(atlas: SpriteAtlas | null, initSpriteCapacity = 0, enableUVWarp = false, useBlend = true): void {
    // Without an atlas the error is reported and the empty default stays, so the batch gets a 1 by
    // 1 texture.
    if (atlas) this._atlas = atlas
    else ManualBatchUtils.error('init atlas = null')
    const batch = this.node.addComponent(BatchSprite)
    const texture = this._atlas.texture ?? new Texture('', 1, 1)
    if (enableUVWarp) texture.repeat = true
    batch.material.blend = useBlend
    batch.setTexture(texture)
    if (!batch.grow(initSpriteCapacity || LEAST_CAPACITY))
      ManualBatchUtils.error('imageTotalCount range out :严重错误 可能会导致部分图像渲染失败')
    this._batchSprite = batch
  }

  /** A sprite can be added only once; a removed one cannot be added again. */
  add(sprite: SimulationSprite): void {
    const name = sprite.getImageName()
    if (!name && !sprite.getSpriteFrame())
      return ManualBatchUtils.error('SimulationSprite SpriteFrameSpriteFrameFileNam 都没设置')
    if (sprite.layer) return ManualBatchUtils.error(`${name} 已经添加`)
    const slot = this._batchSprite.getHandle()
    if (slot < 0) return ManualBatchUtils.error(`严重错误 getHandle=-1:${name}`)
    this.sprites.add(sprite)
    sprite.appear(this, this._batchSprite, slot)
  }

  remove(sprite: SimulationSprite): void {
    const name = sprite.getImageName()
    if (!sprite.layer) return ManualBatchUtils.error(`${name} spriteData 没有add`)
    if (!sprite.batch) return ManualBatchUtils.error(`${name} 已经被删除或没add`)
    if (!this.sprites.delete(sprite)) return ManualBatchUtils.error(`${name} 被意外删除`)
    sprite.batch = null
    this._batchSprite.remove(sprite.slot)
  }

  removeAll(): void {
    // The sprites must be detached before the set is emptied, as it is the only list of them here.
    for (const sprite of this.sprites) sprite.batch = null
    this.sprites.clear()
    this._batchSprite.removeAll()
  }

  getSpriteCount(): number {
    return this.sprites.size
  }

  /**
   * An unknown name is reported and gives a shared empty frame, so callers need no check for null.
   */
  getSpriteFrameNotNull(imageName: string): SpriteFrame {
    const frame = this._atlas.getSpriteFrame(imageName)
    if (!frame) ManualBatchUtils.error(`图集${this._atlas.name} 没有图片${imageName}`)
    return frame ?? this._spriteFrameEmpty
  }
}
