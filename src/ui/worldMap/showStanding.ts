import { UpdateSpriteFrame } from '@/core/sprite'
import { type Node, type Size, Sprite } from '@/engine'
import type { TileEntity } from './TileEntity'

/** A picture of the world map has its ground half its width above its lower edge. */
export const groundAnchorY = ({ width, height }: Size): number => Math.min(0.5, width / 2 / height)

const paths = new WeakMap<Sprite, string>()

/** Shows a thing with its ground on the sprite's node. A reused sprite is empty until its new picture has come. */
export function showStanding(sprite: Sprite, path: string): void {
  if (paths.get(sprite) === path && sprite.spriteFrame) return
  paths.set(sprite, path)
  sprite.spriteFrame = null
  UpdateSpriteFrame(
    path,
    sprite,
    () => (sprite.node.anchorY = groundAnchorY(sprite.spriteFrame!.originalSize)),
  )
}

/** Bosses share one prefab; each group has a figure that is named like its icon. */
export function showBossFigure(monster: Node, icon: string): void {
  const figure = monster.find('BossNode')?.getComponent(Sprite)
  if (figure) showStanding(figure, icon.replace('image/world_unit/', 'world/'))
}

/** Puts a view on its tile. Lower tiles cover those above them. */
export function standOn(tile: TileEntity, node: Node, layer: Node): Node {
  node.setPosition(tile.screenX, tile.screenY)
  node.zIndex = tile.tileY
  node.parent = layer
  return node
}
