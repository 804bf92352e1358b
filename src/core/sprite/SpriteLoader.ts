import { Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { Str } from '@/framework/tool'
import { UpdateSpriteFrame } from './UpdateSpriteFrame'

/** Loads its node's picture when it appears, not with the prefab. */
export class SpriteLoader extends ComponentBase {
  path = ''

  override cpnEnable(): void {
    if (!Str.isEmpty(this.path)) UpdateSpriteFrame(this.path, this.node.getComponent(Sprite))
  }
}
