/*
 * Draws one saved tile from the text kept with it, and lets the player tick it or go there. `init`
 * must come first, since both taps read the favourite that it stores. The ticks live in a set that
 * belongs to the popup.
 */
import type { Favorite } from '#/protocol/favorites'
import { LOCAL, levelText } from '@/core/local'
import { UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import type { Label, Node, Sprite, Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import { WMC } from '../WorldMapController'
import { lookOf } from './savedTile'

const USUAL_ICON = 'icon/pin'
/** Room for the select box. */
const INDENT = 55

/** One row of the favourites. A tap takes the map there. */
export class FavoriteListCell extends ComponentBase {
  nameLabel!: Label
  icon!: Sprite
  levelLabel!: Label
  posLabel!: Label
  infoNode!: Node
  selectToggle!: Toggle

  private _data: Favorite | undefined
  private ticked = new Set<number>()

  init(favorite: Favorite): void {
    this._data = favorite
    const { name, level, icon, avatar } = lookOf(favorite.param)
    this.nameLabel.text = name || LOCAL.getText('favorite_place')
    this.levelLabel.text = level === undefined ? '' : levelText(level)
    this.posLabel.text = `X: ${favorite.x} Y:${favorite.y}`
    // The icon of a thing wins over the holder's avatar. With neither, the pin stays.
    UpdateSpriteFrame(icon ?? USUAL_ICON, this.icon)
    if (avatar && !icon) UpdateSpriteFrameByWXUrl(avatar, this.icon)
  }

  /** `ticked` holds the ids of the rows to delete. */
  showSelectBtn(isShown: boolean, ticked: Set<number>): void {
    // Kept by reference, so that a tap changes the popup's own set, from which the delete request
    // is built. "Select all" replaces that set, so a redraw has to hand over the new one.
    this.ticked = ticked
    this.selectToggle.node.active = isShown
    this.selectToggle.isChecked = ticked.has(this._data?.id ?? -1)
    this.infoNode.x = isShown ? INDENT : 0
  }

  onSelectBtnClick(): void {
    const { id } = this._data!
    if (this.selectToggle.isChecked) this.ticked.add(id)
    else this.ticked.delete(id)
  }

  onClick(): void {
    WMC.showTile(this._data!)
    UI.CloseUI('FavoriteListPopup')
  }
}
