/*
 * Lets the player pick one province from a list and hands over its id when he confirms. The
 * purpose given to onShow decides where the id goes: to a picker's callback, or to the world map's
 * controller, which founds the city. The choice is held as an index into the list, and the rows
 * call setIndex to change it.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { instantiate, type Label, type Node } from '@/engine'
import { BaseUI } from '@/ui'
import { type FollowUp, WMC } from '../WorldMapController'
import { WorldMapChooseAreaCellComponent } from './WorldMapChooseAreaCellComponent'
import type { AreaPicker } from './worldAreas'

const WITH_NO_PROVINCE = 1

/** The choice of a province: for the player's first city, or for another panel. */
export class WorldMapChooseAreaComponent extends BaseUI {
  worldArenaScrollView!: Node
  content!: Node
  /** The template of a row. */
  item!: Node
  curArenaLabel!: Label
  labTitle!: Label
  labContent!: Label

  SelIndex = -1
  private _cellData: { id: number; name: string; wx?: string }[] = []
  private purpose: FollowUp | AreaPicker | undefined

  override onShow(para: [purpose?: FollowUp | AreaPicker]): void {
    super.onShow(para)
    const [purpose] = para
    // Only a picker has a `callBack`; a follow-up or no purpose at all means founding a city.
    const picker = purpose && 'callBack' in purpose ? purpose : undefined
    this.purpose = purpose
    if (picker) this.labContent.text = picker.desc ?? LOCAL.getText('100473')
    if (picker?.title != null) this.labTitle.text = picker.title
    const none = picker?.type === WITH_NO_PROVINCE ? [{ id: -1, name: '100314' }] : []
    this._cellData = [...none, ...Object.values(TABLE.getTableGroup('province') ?? {})]
    const home = String(DATA.UserData.PlayerInfoData.playerInfo.province).toLowerCase()
    const match = this._cellData.findIndex(({ wx }) => wx && wx.toLowerCase() === home)
    // Preselects the player's own province; without a match findIndex gives -1, which becomes 0,
    // the first entry.
    this.setIndex(Math.max(0, match))
  }

  /** The provinces stay the same, and so does the chosen one. */
  override renew(): void {}

  /** Opens the list. */
  onBtnClickChoose(): void {
    this.worldArenaScrollView.active = true
    // Rows read SelIndex only in their init, so each opening builds them anew to mark the current
    // choice.
    this.content.destroyChildren()
    for (const [index, { name }] of this._cellData.entries()) {
      const row = instantiate(this.item)
      row.active = true
      this.content.addChild(row)
      row.getComponent(WorldMapChooseAreaCellComponent)?.init(index, name, this)
    }
  }

  /**
   * An index outside the list, as with an empty table, becomes -1 with an empty label, and
   * onBtnClickGo then does nothing.
   */
  setIndex(index: number): void {
    const entry = this._cellData[index]
    this.SelIndex = entry ? index : -1
    this.curArenaLabel.text = entry ? LOCAL.getText(entry.name) : ''
    this.worldArenaScrollView.active = false
  }

  onBtnClickGo(): void {
    const { purpose } = this
    const entry = this._cellData[this.SelIndex]
    if (!entry) return
    if (purpose && 'callBack' in purpose) purpose.callBack.call(purpose.delegate, entry.id)
    else WMC.chooseWorldArea(entry.id, purpose)
    this.close()
  }
}
