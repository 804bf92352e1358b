import { EventId, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { NET, RequestId } from '@/net'
import type { Movable } from '../items/Movable'
import { settleAt } from '../items/moveHome'
import { awaitMove } from '../moving/awaitMove'
import { planSwap } from '../moving/planSwap'
import type { ObstacleItem } from '../obstacles/ObstacleItem'
import type { HomeMap } from './HomeMap'

declare module '@/framework/events' {
  interface EventValues {
    /** A floor tile was added or removed at this position. */
    Board_Update: [pos: number]
  }
}

const { BaseItemType, MapPointType } = GameDefine
/** Reply status: the server has no such item for this player. */
const GONE = 23

/**
 * Asks the server to move dropped items. They stay where the player let go of them until the request ends; however it
 * ends, they then move to the positions in their records.
 */
export class MapMoves {
  // ── the drop ──

  MoveItemPutDown(this: HomeMap): void {
    const item = this.HoldingItem
    if (!item || this.AddingItem) return
    if (item.Pos === item.OriginalPos) this.putBack(item)
    else if (item.PutEnable) this.SendBuildingMoveToServer(item, item.Pos)
    else if (item.DragCanMerge) this._processMerge(item)
    else if (!this.changeDoubleItemsPos(item)) this.putBack(item)
    EVENT.emit(EventId.BaseItemSameGroundHide, item.ItemId)
  }

  /** Returns the item to where it was picked up. */
  putBack(item: Movable): void {
    settleAt(item, item.OriginalPos)
  }

  SendBuildingMoveToServer(this: HomeMap, item: Movable, pos: number): void {
    if (!item.ID) return this.putBack(item)
    const [{ x, y }, id] = [GameTools.getMapPosByPosId(pos), item.ID]
    const answer = awaitMove(item)
    if (item.ItemType === BaseItemType.Building)
      NET.send(RequestId.BUILD_MOVE, { x, y, id }, ({ data, status }) => {
        if (status === GONE) DATA.UserData.dropBuilding(id)
        answer(data?.building)
      })
    else
      NET.send(RequestId.ARMY_MOVE, { x, y, id }, ({ data, status }) => {
        if (status === GONE) DATA.UserData.dropArmy(id)
        answer(data?.army)
      })
  }

  // ── changing places ──

  /** Swaps the dragged item with the one under it, which steps aside. Returns false if no swap is possible. */
  changeDoubleItemsPos(this: HomeMap, mover: Movable): boolean {
    const swap = planSwap(this, mover)
    if (!swap) return false
    const { partner, spot } = swap
    const left = mover.cellsAt(mover.OriginalPos)
    if (partner.cellsAt(spot).some(cell => left.includes(cell))) this.exchange(mover, partner)
    else {
      this.SendBuildingMoveToServer(partner, spot)
      this.SendBuildingMoveToServer(mover, partner.RealPos)
    }
    return true
  }

  private exchange(mover: Movable, partner: Movable) {
    const answers = [mover, partner].map(item => [item.ID, awaitMove(item)] as const)
    const kind = ({ ItemType }: Movable) => (ItemType === BaseItemType.Building ? 1 : 0)
    const params = { ida: mover.ID, atype: kind(mover), idb: partner.ID, btype: kind(partner) }
    NET.send(RequestId.CHANGE_POSITION, params, ({ data }) => {
      for (const [id, answer] of answers) answer(data?.infos.find(record => String(record.id) === id))
    })
  }

  // ── obstacles ──

  /** A tap on an obstacle. */
  ObstaleClick_new(obstacle: ObstacleItem): void {
    if (!obstacle.PointData?.getPTData(MapPointType.Obstacle) || !GameTools.CheckFreenPoints(obstacle.Pos))
      return
    SOUND.playClip(SoundPath.Button_CommonNo)
    GameTools.PlayClickAni(obstacle.ItemNode.children[0])
    obstacle.click()
  }
}
