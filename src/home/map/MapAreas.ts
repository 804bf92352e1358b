import { EventId } from '@/core/const'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { EVENT } from '@/framework/events'
import type { Hears } from '../items/ItemEvents'
import type { HomeMap } from './HomeMap'

type Id = number | string

/** A tile was tapped, or the one that was selected is let go. */
interface Selection {
  /** The area's id; empty for none. */
  tid: Id
  /** It was tapped itself. */
  selFlag?: boolean
}

declare module '@/framework/events' {
  interface EventValues {
    SelUnlockTile: [selection: Selection]
  }
}

const SELECT = 'SelUnlockTile'

/** The areas that are still locked, what covers them, and what follows when one is won. */
export class MapAreas {
  static readonly hears: Hears = {
    [SELECT]: 'UpdateSelectTile',
    [EventId.AreaBattleComplete]: 'AreaBattleComplete',
  }

  /** The nodes of the locked areas by their ids. */
  readonly AreaList = new Map<number, Node | null>()
  /** The last push about an area that was won. */
  AreaBattleData: Record<string, any> | null = null
  private _curSelId: Id = ''
  private _selAreaFlag = false

  /** Covers the locked areas. */
  InitArea(): void {}
  /** Lays the sea around the island. */
  InitAroundArea(): void {}
  /** Shows what a battle for an area has brought. */
  updateUnlockAreaAfterBattle(): void {}

  checkAreaUnLock(areaId: Id): boolean {
    return DATA.UserData.checkAreaUnLock(areaId)
  }

  checkVisitAreaUnLock(areaId: Id): boolean {
    return DATA.UserData.VisitData?.areas.includes(Number(areaId)) ?? false
  }

  AreaBattleComplete(push: Record<string, any>): void {
    this.AreaBattleData = push
  }

  // ── selection: the tiles follow the same rule ──

  UpdateSelectTile({ tid, selFlag }: Selection): void {
    const isNew = this._curSelId === ''
    this._curSelId = isNew ? tid : ''
    this._selAreaFlag = isNew && selFlag === true
  }

  /** The next touch lets go of the selected tile, but not the one that has selected it. */
  CloseUnlockingTile(this: HomeMap): void {
    if (this._curSelId !== '' && !this._selAreaFlag) EVENT.emit(SELECT, { tid: '' })
    this._selAreaFlag = false
  }
}
