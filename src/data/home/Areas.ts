import type { PushOf } from '#/protocol'
import type { Id } from '#/protocol/core'
import type { AreaWar } from '#/protocol/home'
import { EventId } from '@/core/const'
import { AREA_STEPS } from '@/core/const/homeMap'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps, reportBad } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    DoPreloadFightStaffs: [areaId: number | string]
    UnlockTileEnd: [area: { tid: number | string }]
    TilePVEPush: [area: { tid: number | string }]
    /** The push that tells of the won battle. */
    AreaBattleComplete: [push: PushOf<'PUSH_TILE_PVE'>]
  }
}

/** The parts of the home map that the player has unlocked, or has to fight for. */
export class Areas {
  /** In the order of their unlocking. */
  readonly Areas: number[] = []
  /** The cells of all of them. */
  readonly HomeFreePoints = new Set<number>()
  /** Id of the area that the map offers to unlock next. */
  currentCanOpenAreaId: Id = ''
  /** Areas at sea open from 1 on. */
  UnlockOcean?: number
  /** The battles that guard areas, by area id, as the server tells them. */
  readonly TilePveMap = new Map<number, AreaWar>()

  AddArea({ areaId }: { areaId: Id }): void {
    const id = Number(areaId)
    const row = TABLE.getTableDataById('area', id)
    if (!row) return reportBad(`area ${areaId}`, `no row ${areaId} in the table area`)
    this.Areas.push(id)
    for (const cell of GameTools.getMapPosList(row.pos_x, row.pos_y, row.len_x, row.len_y))
      this.HomeFreePoints.add(cell)
  }

  checkAreaUnLock(areaId: Id): boolean {
    return this.Areas.includes(Number(areaId))
  }

  /** Whether a neighbour is unlocked. */
  checkAreaAround(areaId: Id): boolean {
    return AREA_STEPS.some(step => this.Areas.includes(Number(areaId) + step))
  }

  /** Whether a neighbour is guarded. */
  checkMonsterAreaAround(areaId: Id): boolean {
    return AREA_STEPS.some(step => this.TilePveMap.has(Number(areaId) + step))
  }

  UpdateUnlockOcean({ unlockOcean }: { unlockOcean?: number }): void {
    this.UnlockOcean = unlockOcean
    EVENT.emit(EventId.UpdateUnlockOcean)
  }

  UpdateTilePveMap(list?: AreaWar[] | null): void {
    eachEntry(list, 'updateTilePveMap::datas', battle => this.UpdateTilePveCell(battle))
  }

  UpdateTilePveCell(battle: AreaWar): void {
    this.TilePveMap.set(Number(battle.areaId), battle)
    EVENT.emit(EventId.DoPreloadFightStaffs, battle.areaId)
  }

  DelTilePveCell(areaId: Id): void {
    this.TilePveMap.delete(Number(areaId))
  }

  GetTilePveData(areaId: Id): AreaWar | undefined {
    return this.TilePveMap.get(Number(areaId))
  }

  /** Where the home map's camera may look, in cells: [left, top, right, bottom]. */
  GetMoveRound(areas = [...this.Areas, ...this.TilePveMap.keys()]): [number, number, number, number] {
    const places = areas.map(id => TABLE.getTableDataById('area', id)).filter(row => row !== undefined)
    const xs = places.map(row => row.pos_x)
    const ys = places.map(row => row.pos_y)
    const far = 99_999_999
    return [
      Math.min(far, ...xs) - 9,
      Math.min(far, ...ys) - 7,
      Math.max(0, ...xs) + 9,
      Math.max(0, ...ys) + 15,
    ]
  }

  static readonly login: LoginSteps = {
    unlockOcean: (user, value) => (user.UnlockOcean = value),
    areas: (user, ids) => {
      if (!ids) return
      user.Areas.length = 0
      user.HomeFreePoints.clear()
      for (const areaId of String(ids).split(',')) user.AddArea({ areaId })
    },
    // The last login step that affects areas; after a reconnect the map may have missed any of their changes.
    areaWars: (user, list) => {
      if (list) user.TilePveMap.clear()
      user.UpdateTilePveMap(list)
      EVENT.emit(EventId.Area_Update)
    },
  }
}
