import type { TileTap } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import type { Coord } from '@/core/world'
import { type Label, type Node, runAction, scaleTo, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { CONFIRM } from '@/ui'
import { coordText } from '@/ui/worldMap/TilePopupUI'
import { moveCity } from '../city/moveCity'
import { WMM } from '../model/WorldMapModel'
import type { TileMarker } from '../scene/TileClicks'
import { TERRITORY } from '../territory/Territory'
import { WorldMapTilePopupType } from '../WorldMapCommon'

const APPEAR = { scale: 0.3, seconds: 0.2 }
/** For `getWorldPosByCoord`: the middle of what stands on the tile. */
const RAISED = 1

/** Stands on one tile of the map: a pin after a jump, or on free ground the button that moves the city there. */
export class WorldTilePopupComponent extends ComponentBase implements TileMarker {
  CoordLabel!: Label
  BtnNode!: Node
  PinNode!: Node

  private tile: Coord | undefined

  hide(): void {
    this.node.active = false
  }

  popup({ x, y, serverId, flag, data }: TileTap): void {
    const { node } = this
    this.BtnNode.active = data === WorldMapTilePopupType.POP_BUTTON
    this.PinNode.active = !this.BtnNode.active
    this.tile = flag === 0 ? { x, y } : undefined
    node.active = this.tile !== undefined
    if (!this.tile) return
    node.position = WMM.getWorldPosByCoord(this.tile, serverId, RAISED)
    this.CoordLabel.text = coordText(x, y)
    stopAllActions(node)
    node.scale = APPEAR.scale
    runAction(node, scaleTo(APPEAR.seconds, 1))
  }

  /** Moves the city here; on the throne's land only after a warning. */
  btn_function_1(): void {
    if (!this.tile) return
    const { x, y } = this.tile
    if ((TERRITORY.getAllianceDataByPoint(x, y)?.owner ?? 0) < 0)
      return CONFIRM.ShowView(LOCAL.getText('kingdom_060'), LOCAL.getText('kingdom_059'), this, () =>
        moveCity(x, y),
      )
    moveCity(x, y)
    this.hide()
  }
}
