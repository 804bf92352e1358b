import { UpdateSpriteFrame } from '@/core/sprite'
import { type RowOf, TABLE } from '@/core/table'
import { assets, type Color, type Node, Sprite, SpriteFrame } from '@/engine'
import { getABTestModelData } from '../player/abTests'
import { verifyComponent } from '../valid'

type Maybe<T> = T | null | undefined

/** How a data row wants its picture shown. */
type Placed = Readonly<Record<'scale_para' | 'x_para' | 'y_para', number>>

/** Shows the picture, unless the sprite is destroyed or has requested another one by the time it loads. */
export const setSpriteFrame = UpdateSpriteFrame

/** An atlas is a folder of pictures. */
export const setSpriteFrameFromAtlas = (
  atlas: string,
  name: string,
  sprite: Maybe<Sprite>,
  callback?: () => void,
): void => setSpriteFrame(`${atlas}/${name}`, sprite, callback)

export function UpdateBuildingIcon(
  row: Maybe<RowOf<'building'>>,
  sprite: Maybe<Sprite>,
  callback?: () => void,
): void {
  if (row) showPlaced(row, `${row.atlas_path || 'image/building'}/${row.prefab}`, sprite, callback)
}

/** For a cell of up to 80 pixels: a far lighter file, where the building has one. */
export function showSmallBuildingIcon(
  row: Maybe<RowOf<'building'>>,
  sprite: Maybe<Sprite>,
  callback?: () => void,
): void {
  const path = `image/building_small/${row?.prefab}`
  if (row && assets.has(path, SpriteFrame)) showPlaced(row, path, sprite, callback)
  else UpdateBuildingIcon(row, sprite, callback)
}

export function UpdateArmyIcon(
  army: Maybe<RowOf<'army'>>,
  sprite: Maybe<Sprite>,
  callback?: () => void,
): void {
  const model = army && TABLE.getTableDataById('model', army.model_id)
  if (!model) return
  const { image_path, icon } = getABTestModelData(army.id)!
  const path = model.atlas_path ? `${model.atlas_path}/${model.prefab}` : `${image_path}/${icon}`
  showPlaced(model, path, sprite, callback)
}

function showPlaced(row: Placed, path: string, sprite: Maybe<Sprite>, callback?: () => void) {
  if (!verifyComponent(sprite)) return
  setSpriteFrame(path, sprite, callback)
  sprite.node.scale = row.scale_para
  sprite.node.setPosition(row.x_para, row.y_para)
}

export function UpdateItemIcon(itemId: Maybe<number | string>, sprite: Maybe<Sprite>): void {
  const row = itemId && TABLE.getTableDataById('item', itemId)
  if (row) setSpriteFrame(row.icon, sprite)
}

/** Greys all pictures of the node and below it, or gives them their colours back. */
export function setNodeGray(node: Node, gray: boolean): void {
  for (const sprite of node.getComponentsInChildren(Sprite)) sprite.gray = gray
}

export function setNodeColor(node: Node, color: Color): void {
  for (const sprite of node.getComponentsInChildren(Sprite)) sprite.node.color = color
}
