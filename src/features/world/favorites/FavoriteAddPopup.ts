/*
 * Sends the tile from `onShow` to the server as a favourite, with a short text that describes it,
 * and closes once data comes back.
 */
import type { Toggle } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { type FavoriteTile, getParam } from './savedTile'

/** Adds a tile to one of the three lists of favourites. */
export class FavoriteAddPopup extends BaseUI {
  friendToggle!: Toggle
  enemyToggle!: Toggle

  private tileInfo!: FavoriteTile
  private readonly asker = new Asker(this)

  override onShow(para: [tile: FavoriteTile]): void {
    super.onShow(para)
    this.tileInfo = para[0]
  }

  onAddBtnClick(): void {
    const { tileX: x, tileY: y } = this.tileInfo
    // These numbers are the list types that the tabs of `FavoriteListPopup` ask for; 0 is the
    // default list.
    const type = this.friendToggle.isChecked ? 1 : this.enemyToggle.isChecked ? 2 : 0
    this.asker
      .send(RequestId.FAVORITE_ADD, { x, y, type, param: getParam(this.tileInfo) })
      .always(({ data }) => data && tip('101126'))
      .draw(({ data }) => data && this.close())
  }
}
