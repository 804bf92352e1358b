/*
 * Draws one treasure by its type and, if asked, writes its name in the colour of its quality into
 * a label that the caller owns. `OpenAnime` is a separate step for cells that should appear one
 * after another, and is run once the cell has been filled.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { delay, fadeIn, type Label, type Node, runAction, sequence } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'

const { Army, Building, Item } = GameDefine.ResourceType
const FADE_SECONDS = 0.2

/** One thing out of a treasure box: the current card, or a cell of the result. A tap opens its tooltip. */
export class TreasureItem extends ComponentBase {
  body!: Node
  widget!: PropItem
  countLabel!: Label

  UpdateItem(entry: GameDefine.TreasureData | undefined, nameLabel?: Label): void {
    // Without an entry only the body is hidden; the widget and the labels keep what they last
    // showed.
    this.body.active = !!entry
    if (!entry) return
    const { name, quality } = this.draw(entry)
    this.countLabel.text = `+${GameTools.GetLargeNumberShow(entry.Num)}`
    if (!nameLabel) return
    nameLabel.text = name
    nameLabel.node.color = GameTools.getColorByQuality(quality, 255)
  }

  /** Fades in after so many seconds, and takes no taps until then. */
  OpenAnime(after: number): void {
    this.widget.SetClick(false)
    this.body.opacity = 0
    const OpenAnimeFinish = this.cpnCallFunc(() => this.widget.SetClick(true))
    // The tap is restored as the last step of the sequence. A cell with `after` at 0.4 is fully
    // visible at 0.6 seconds and can be tapped from then on.
    runAction(this.body, sequence(delay(after), fadeIn(FADE_SECONDS), OpenAnimeFinish))
  }

  private draw({ Type, ItemId }: GameDefine.TreasureData): { name: string; quality: number } {
    const { widget } = this
    const described = (row?: { name: string; quality: number }) => ({
      name: row ? LOCAL.getText(row.name) : '',
      quality: row?.quality ?? 1,
    })
    widget.clear()
    switch (Type) {
      case Item:
        widget.UpdateItem(ItemId)
        return described(TABLE.getTableDataById('item', ItemId))
      case Building:
        widget.UpdateBuildingItem(ItemId)
        return described(TABLE.getTableDataById('building', ItemId))
      case Army:
        widget.UpdateArmyItem(ItemId)
        // The quality has to follow the spread to override the one from the row, so army names get
        // the colour of quality 1.
        return { ...described(TABLE.getTableDataById('army', ItemId)), quality: 1 }
      default:
        // Any other type is taken as a resource, which is known by its type alone; `ItemId` isn't
        // used.
        widget.UpdateRes(Type)
        return { name: GameTools.getResourceName(Type), quality: 1 }
    }
  }
}
