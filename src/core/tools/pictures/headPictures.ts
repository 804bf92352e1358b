import { assetPath, UpdateSpriteFrame, wantPicture } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { assets, instantiate, Prefab, type Sprite } from '@/engine'
import { X } from '@/framework/errors'

export { fixIconUrl, GetIconURL } from '@/core/sprite'

const ANIMATED = 2

/** The gender that a built-in head picture's name ends in, "icon_man01_1"; -1 for other names. */
export const GetIconSex = (name: string): number => (name.at(-2) === '_' ? Number(name.at(-1)) : -1)

/** Puts the player's head frame over the avatar; 0 removes the frame. */
export function updateVipHeadIconBg(sprite: Sprite, id?: number | null): void {
  const { node } = sprite
  node.destroyChildren()
  const wanted = wantPicture(sprite)
  const row = id ? TABLE.getTableDataById('dress_headframe', id) : undefined
  const appear = () => {
    node.active = true
  }
  if (row && row.res_type !== ANIMATED) return UpdateSpriteFrame(row.pic, sprite, appear)
  sprite.spriteFrame = null
  if (!row?.prefab) return
  assets.load(assetPath(row.prefab), Prefab, (error, prefab) => {
    if (!prefab) return X.error(`failed to load ${row.prefab}: ${error?.message}`)
    if (!wanted()) return
    node.addChild(instantiate(prefab))
    appear()
  })
}
