import type { Id } from '#/protocol/core'
import { EventId } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { FWSAssertCaches } from '@/display/assets'
import { instantiate, type Node, type Point, point } from '@/engine'
import { EVENT, type Hears, hearing } from '@/framework/events'
import { coverOf, isSea, openSea } from '../areas/covers'
import { areaRow, cellsOf, EDGES, middleOfArea } from '../areas/places'
import { UnLockTile } from '../areas/UnLockTile'
import { LAND_HEIGHT } from '../items/places'
import type { HomeMap } from './HomeMap'
import { itemUnder } from './itemUnder'

/** Payload of the event that selects or deselects a locked area's tile. */
interface Selection {
  /** The area's id; empty for none. */
  tid: Id
  /** True when the selection comes from a tap on the tile. */
  selFlag?: boolean
}

declare module '@/framework/events' {
  interface EventValues {
    SelUnlockTile: [selection: Selection]
  }
}

const SELECT = 'SelUnlockTile'
const TILE = 'ko_prefab/UnlockTile'
/** A tile lies over what stands at the top of its area. */
const OVER_TOP = 15

/** The sea around the grid of areas, in pieces as large as they are: by rows, with the first and the last column. */
const RING = { rows: 15, columns: 7, wide: 544, high: 196, left: 68 }

/** The areas that are still locked, and what covers them. */
export class MapAreas {
  static readonly hears: Hears = hearing<HomeMap>({
    [SELECT]: 'UpdateSelectTile',
    [EventId.Area_Update]: 'followAreas',
    [EventId.TilePVEPush]: 'followAreas',
  })

  /** The bottom layer, which holds the covers of sea areas. */
  airNode!: Node
  /** The nodes of the locked areas by their ids. */
  readonly AreaList = new Map<number, Node | null>()
  /** An area just won, until its opening has been shown. */
  wonArea: number | null = null
  /** The area whose panel is open; empty for none. */
  private _curSelId: Id = ''
  private _selAreaFlag = false

  // ── covering ──

  InitArea(this: HomeMap): void {
    this.AreaList.clear()
    for (const { id, len_x, len_y } of Object.values(TABLE.getTableGroup('area') ?? {}))
      if (len_x > 0 && len_y > 0 && !this.isOwn(id)) this.coverArea(id)
  }

  /** Covers a locked area. Areas next to the player's land or being fought for get a tappable tile. */
  private coverArea(this: HomeMap, id: number) {
    const isNear = EDGES.some(({ step }) => this.isOwn(id + step))
    if (isNear || (!this.VisitHome && DATA.UserData.GetTilePveData(id))) this.AddOneUnlockArea(id)
    else this.AddOneFakeUnlockItem(id)
  }

  AddOneUnlockArea(this: HomeMap, id: number): void {
    const prefab = FWSAssertCaches.getPrefab(TILE)
    if (!prefab) return this.AddOneFakeUnlockItem(id)
    const node = instantiate(prefab)
    this.placeArea(id, node, this.BuildingNode, OVER_TOP)
    node.getComponent(UnLockTile)!.setTileId(id)
  }

  AddOneFakeUnlockItem(this: HomeMap, id: number): void {
    const cover = coverOf(id)
    cover.setSize(RING.wide, 2 * RING.high)
    this.placeArea(id, cover, isSea(id) ? this.airNode : this.BuildingNode, 0)
  }

  private placeArea(id: number, node: Node, layer: Node, over: number) {
    const row = areaRow(id)!
    node.name = `area_${id}`
    node.zIndex = 10 * row.pos_y + over
    node.position = middleOfArea(row)
    layer.addChild(node)
    this.AreaList.set(id, node)
  }

  /** Fills the corners that the grid of areas leaves at the edges of the map. */
  InitAroundArea(this: HomeMap): void {
    const { rows, columns, wide, high, left } = RING
    for (let row = -1; row <= rows; row++)
      for (let column = 0; column <= columns; column++) {
        const isOdd = row % 2 !== 0
        const isEnd = row <= 0 || row >= rows - 1
        const isOutside = row === -1 || row === rows ? column > 0 : isEnd || column === 0
        if (!isOutside && (isOdd || column < columns)) continue
        const piece = openSea()
        piece.position = point(left + wide * column - (isOdd ? wide / 2 : 0), LAND_HEIGHT - high * row)
        piece.zIndex = 100 * row + column
        this.airNode.addChild(piece)
      }
  }

  // ── unlocking ──

  /** Updates the covers after an area was unlocked or its fight began. */
  followAreas(this: HomeMap): void {
    this.checkMoveRound()
    this.followObstacles()
    this.loadWelomeRewardBuilding()
    for (const [id, node] of [...this.AreaList]) {
      if (!node?.isValid) continue
      if (this.isOwn(id)) {
        // An area won in battle is opened later, by its own animation.
        if (!isFoughtFor(id)) this.openArea(id)
      } else if (DATA.UserData.checkAreaAround(id) || DATA.UserData.GetTilePveData(id)) this.showTile(id)
    }
  }

  /** Gives tiles to the areas around one that was fought for. */
  RestoreUnlockAreaTiles(this: HomeMap, areaId: number): void {
    for (const { step } of EDGES) this.showTile(areaId + step)
  }

  /** Replaces a plain cover by a tile that can be tapped. */
  private showTile(this: HomeMap, id: number) {
    const cover = this.AreaList.get(id)
    if (!cover?.isValid || cover.getComponent(UnLockTile)) return
    cover.destroy()
    this.AddOneUnlockArea(id)
  }

  /** The cells of all areas that are fought for, or whose victory has yet to be shown. No obstacles stand there. */
  NeedBattleArea(this: HomeMap): Set<number> {
    const { UserData } = DATA
    const areas = [...UserData.TilePveMap.keys()].filter(id => !UserData.checkAreaUnLock(id))
    const shownLater = [...this.AreaList.keys()].filter(isFoughtFor)
    const rows = [...areas, ...shownLater, this.wonArea ?? 0].map(areaRow)
    return new Set(rows.flatMap(row => (row ? cellsOf(row) : [])))
  }

  /** Removes an area's cover. */
  openArea(this: HomeMap, id: number): void {
    const node = this.AreaList.get(id)
    const tile = node?.isValid && node.getComponent(UnLockTile)
    if (Number(this._curSelId) === id) EVENT.emit(SELECT, { tid: '' })
    this.AreaList.delete(id)
    if (tile) tile.open()
    else node?.destroy()
  }

  private isOwn(this: HomeMap, id: number) {
    return this.VisitHome ? this.checkVisitAreaUnLock(id) : this.checkAreaUnLock(id)
  }

  checkAreaUnLock(areaId: Id): boolean {
    return DATA.UserData.checkAreaUnLock(areaId)
  }

  checkVisitAreaUnLock(areaId: Id): boolean {
    return DATA.UserData.VisitData?.areas.includes(Number(areaId)) ?? false
  }

  /** Where to tap for an area that can be unlocked; `battlePrior` prefers one being fought for. `idx` selects one area. */
  getUnLockArea(battlePrior: boolean, idx = 0): Node | null {
    const tiles = [...this.AreaList]
      .filter(([id, node]) => node?.isValid && (idx === 0 || id === idx))
      .map(([, node]) => node!.getComponent(UnLockTile))
      .filter(tile => tile !== null)
    const fought = battlePrior ? tiles.find(tile => tile.war.isOn) : undefined
    return (fought ?? tiles.find(tile => tile.ifCanUnlock()))?.centerToMoveNode ?? null
  }

  // ── selection ──

  /** Opens the area's panel, or else closes the one that is open. */
  UpdateSelectTile({ tid, selFlag }: Selection): void {
    const isNew = this._curSelId === ''
    const changed = Number(isNew ? tid : this._curSelId)
    this._curSelId = isNew ? tid : ''
    this._selAreaFlag = isNew && selFlag === true
    this.AreaList.get(changed)?.getComponent(UnLockTile)?.AreaStateUpdate(isNew)
  }

  /** Whether a house, unit or tree on the player's land hides an area behind it from a finger there. */
  hidesArea(this: HomeMap, onScreen: Point): boolean {
    const item = itemUnder(this, this.convertToContainerPosition(onScreen))
    return item !== null && !item.IsGround && DATA.UserData.HomeFreePoints.has(item.Pos)
  }

  /** Deselects the tile on a touch, except on the touch that selected it. */
  CloseUnlockingTile(this: HomeMap): void {
    if (this._curSelId !== '' && !this._selAreaFlag) EVENT.emit(SELECT, { tid: '' })
    this._selAreaFlag = false
  }
}

function isFoughtFor(areaId: number): boolean {
  const battle = DATA.CurBattleData
  return battle?.Type === BattleType.PVE_OBSTACLE && Number(battle.otherData?.areaId) === areaId
}
