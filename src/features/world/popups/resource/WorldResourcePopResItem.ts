/*
 * Fills the row about the mine itself: its name, pictures, coordinates and yield. The caller
 * decides through `showsYield` whether the yield may appear.
 */
import { HOUR } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { coordText } from '@/ui/worldMap/TilePopupUI'
import type { ResourceInfo } from '../../model/viewRecords'

/** The row of the resource popup that tells what can be gathered. */
export class WorldResourcePopResItem extends ComponentBase {
  nameLabel!: Label
  icon!: Sprite
  smallIcon!: Sprite
  speedNode!: Node
  speedLabel!: Label
  posLabel!: Label

  init({ name, model, type, x, y, gatherSpeed }: ResourceInfo, showsYield: boolean): void {
    this.nameLabel.text = LOCAL.getText(name)
    UpdateSpriteFrame(`image/world_unit/${model}`, this.icon)
    UpdateSpriteFrame(GameTools.getResourceIcon(type), this.smallIcon)
    this.posLabel.text = coordText(x, y)
    // A speed of 0 hides the yield even when the caller allows it.
    this.speedNode.active = showsYield && gatherSpeed > 0
    // The speed is per second and the label shows an hour's worth: a speed of 2 reads as 7200.
    this.speedLabel.text = GameTools.GetLargeNumberShow(HOUR * gatherSpeed)
  }
}
