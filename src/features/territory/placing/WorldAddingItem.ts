import { WorldMapMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { type Coord, sameCoord } from '@/core/world'
import { Color, type Label, type Node } from '@/engine'
import type { WorldMapComponent } from '@/features/world'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { drawOneLine, OWN_LAND } from '../borders/lines'
import { THRONE_LAND, wholeSides } from '../borders/outline'

const FREE = Color.fromHex('00ffff')
const BLOCKED = Color.fromHex('ff0000')

/** The marker of an alliance building that is being placed. Each placement has a marker of its own. */
export class WorldAddingItem extends ComponentBase {
  ItemNode!: Node
  /** In the order of `PosList`. */
  GroundItems: Node[] = []
  LabName!: Label
  /** Holds the outline of the land that the building will claim. */
  AroundNode!: Node

  /** The top tile of its four. */
  X = -1
  Y = -1
  /** A row of "alliance_building". */
  ItemId = 0
  PosList: Coord[] = []
  private PutEnable = true
  private ErrorTips = ''

  UpdateItem(itemId: number, pools: WorldMapComponent['pools']): void {
    this.ItemId = itemId
    const row = TABLE.getTableDataById('alliance_building', itemId)
    if (!row) return
    this.LabName.text = LOCAL.getText(row.name)
    for (const side of wholeSides(row.ligeance_width)) drawOneLine(pools, this.AroundNode, side, OWN_LAND)
  }

  /** False when it stands there already. */
  UpdatePos(x: number, y: number): boolean {
    if (x === this.X && y === this.Y) return false
    this.X = x
    this.Y = y
    this.PosList = [
      { x, y },
      { x: x + 1, y: y + 1 },
      { x: x - 1, y: y + 1 },
      { x, y: y + 2 },
    ]
    this.UpdateGround()
    return true
  }

  CheckItemTouched(x: number, y: number): boolean {
    return this.PosList.some(tile => sameCoord(tile, { x, y }))
  }

  private UpdateGround() {
    this.ErrorTips = ''
    this.PutEnable = true
    for (const [i, { x, y }] of this.PosList.entries()) {
      const land = service('worldTerritory').getAllianceDataByPoint(x, y)
      const isFree = !land && service('worldMapModel').checkIsPlainTile(x, y)
      if (land?.owner === THRONE_LAND) this.ErrorTips = LOCAL.getText('alliance_120560')
      this.PutEnable &&= isFree
      this.GroundItems[i]!.color = isFree ? FREE : BLOCKED
    }
  }

  onSureClick(): void {
    if (this.PutEnable) WorldMapMsgs.send('WorldSureAddItem')
    else UI.ShowTips(this.ErrorTips || LOCAL.getText('100206'))
  }

  onCancleClick(): void {
    WorldMapMsgs.send('WorldCnacleAddItem')
  }
}
