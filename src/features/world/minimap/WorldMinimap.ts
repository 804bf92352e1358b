/*
 * Shows the world as a small map with provinces and marks, and turns a tap into a jump of the big
 * map. Opening centres the own city and shrinks the map to scale 1; only then is the alliance's
 * list fetched, and its reply clears and redraws everything. Taps come from `MinimapTouches`
 * through `ClickMap` and end either in a popup or in `jumpTo`, which closes the minimap.
 */
import type { ReplyOf } from '#/protocol'
import { GameDefine } from '@/core/const'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { type Coord, ProvinceMatrix, ThroneType, Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { DATA } from '@/data'
import {
  distance,
  fadeIn,
  fadeOut,
  instantiate,
  type Node,
  type Point,
  type Prefab,
  runAction,
  scaleTo,
  sequence,
  stopAllActions,
  toLocal,
  type Wheel,
  type Widget,
} from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { WMM } from '../model/WorldMapModel'
import { WMC } from '../WorldMapController'
import { changeCoordToMiniPt, changeMiniPtToCoord, PROVINCES } from './diamond'
import { MinimapProvince } from './MinimapProvince'
import { MinimapTouches } from './MinimapTouches'

declare module '@/framework/events' {
  interface EventValues {
    MiniMapViewToWorldSite: [districtId: number]
    /** A row of "throne". */
    MiniMapViewToThrone: [throneId: number]
  }
}

const { FunctionKey } = GameDefine

/** Heights of the strips above and below the map, on a phone. */
export const HEAD = 112
const FOOT = 196

const MAIN_THRONE = 1001
const CENTRE = { x: Tile_Count_X / 2, y: Tile_Count_Y / 2 }
const OPENING = { scale: 1.5, seconds: 0.3 }
const LEAVING = { factor: 3, seconds: 0.25 }
const FADE_SECONDS = 0.2
/** A mark stands so far above its place. */
const RAISE = 15
/** A tap so near a marked place means that place. */
const SNAP = 20
/**
 * The index within a list is added to these, so the third fortress gets 7002. A kind stays below
 * the next one up while its list is shorter than the gap.
 */
const Z = { myCity: 9000, leader: 8000, fortress: 7000, member: 0 }

/** The whole world at a glance. A tap takes the map there. */
export class WorldMinimap extends BaseUI {
  static override readonly hears = hearing<WorldMinimap>({
    MiniMapViewToWorldSite: 'MiniMapViewToWorldSite',
    MiniMapViewToThrone: 'MiniMapViewToThrone',
  })

  touchNode!: Node
  /** The window through which the map is seen, between title and legend. */
  view!: Widget
  head!: Node
  legend!: Node
  mapNode!: Node
  areaLayer!: Node
  pointNode!: Node
  /** The names of the provinces, above the marks. */
  nameLayer!: Node
  showAreaNode!: Node
  oneAreaNode!: Prefab
  myCityNode!: Prefab
  leaderNode!: Prefab
  fortNode!: Prefab
  memberNode!: Prefab
  throneTowerNode!: Prefab

  private touches!: MinimapTouches
  private readonly provinces: MinimapProvince[] = []
  /** The places that taps snap to; of several, the last wins. */
  private readonly pointList: Coord[] = []
  /**
   * Set by the first jump and not reset, so later taps during the closing animation do nothing.
   */
  private isLeaving = false

  override cpnLoad(): void {
    super.cpnLoad()
    // Anything but 0 in the answer counts as an open popup, and a touch that begins then is not
    // reported as a tap.
    const hasPopup = () => send('WorldMapHaveOpenTilePopup', 0).data !== 0
    this.touches = new MinimapTouches(this.touchNode, this.mapNode, at => this.ClickMap(at), hasPopup)
  }

  override onShow(para: []): void {
    super.onShow(para)
    const scale = GameTools.tabletScale()
    this.head.scale = this.legend.scale = scale
    Object.assign(this.view, { top: HEAD * scale, bottom: FOOT * scale })
    // `lookAt` works with the scale the map has at that moment, so it must come before the opening
    // scale is set. Computed at 1.5, the offset would be too large once the map has shrunk to 1.
    this.touches.lookAt(changeCoordToMiniPt(DATA.UserData.WorldCoord))
    this.mapNode.scale = OPENING.scale
    runAction(this.mapNode, scaleTo(OPENING.seconds, 1))
    this.cpnScheduleOnce(this, this.getMapInfo, OPENING.seconds)
  }

  override renew(): void {
    this.getMapInfo()
  }

  override onWheel(wheel: Wheel): boolean {
    this.touches.zoom(wheel)
    return true
  }

  // ── drawing ──

  private getMapInfo() {
    new Asker(this).fetch(RequestId.ALLIANCE_GET_ALL_COORDS, {}).draw(({ data }) => {
      if (data) this.UpdateView(data)
      // Comes after `UpdateView`, which empties the list, and also when there is no data, so the
      // centre can always be snapped to. As the last entry it wins over any mark nearby.
      this.pointList.push(CENTRE)
    })
  }

  /** The marks come with the list, which each opening fetches anew. */
  private UpdateView({ my, alliance }: ReplyOf<'ALLIANCE_GET_ALL_COORDS'>) {
    this.clear()
    this.drawProvinces()
    const mark = (look: Prefab, tiles: Coord[], zIndex: number) => {
      for (const [i, tile] of tiles.entries()) this.addMark(look, tile).zIndex = zIndex + i
      this.pointList.push(...tiles)
    }
    // A missing or zero coordinate means no mark for the own city.
    mark(this.myCityNode, my?.x && my.y ? [my] : [], Z.myCity)
    mark(this.leaderNode, alliance?.leader ? [alliance.leader] : [], Z.leader)
    mark(this.fortNode, alliance?.building ?? [], Z.fortress)
    mark(this.memberNode, alliance?.member ?? [], Z.member)
    // Towers take their own clicks and stay out of `pointList`, so a tap beside one does not snap
    // to it.
    for (const { id, throne_type, pos_x: x, pos_y: y } of Object.values(TABLE.getTableGroup('throne') ?? {}))
      if (throne_type === ThroneType.Tower)
        this.addMark(this.throneTowerNode, { x, y }).on('click', () => this.onThroneClickById(id))
  }

  private clear() {
    for (const layer of [this.areaLayer, this.pointNode, this.nameLayer]) layer.destroyChildren()
    // Emptied together with the layers, or taps would be tested against destroyed provinces and
    // outdated places.
    this.provinces.length = this.pointList.length = 0
  }

  private drawProvinces() {
    for (const [i, column] of ProvinceMatrix.entries())
      for (const [j, districtId] of column.entries()) {
        const node = instantiate(this.oneAreaNode)
        // The middle of the province in tiles: for i = 0 that is 0.5 / 8, a sixteenth of the
        // world's width.
        const centre = {
          x: ((i + 0.5) * Tile_Count_X) / PROVINCES,
          y: ((j + 0.5) * Tile_Count_Y) / PROVINCES,
        }
        node.position = changeCoordToMiniPt(centre)
        this.areaLayer.addChild(node)
        const province = node.getComponent(MinimapProvince)!
        province.show(districtId)
        // The label moves out of its province into the layer above the marks, so it needs the
        // province's position there.
        const { node: name } = province.areaLabel
        name.position = node.position
        this.nameLayer.addChild(name)
        this.provinces.push(province)
      }
    for (const layer of [this.areaLayer, this.nameLayer]) {
      // Starts invisible and stays so while the switch is off; `onShowAreaClick` fades it in
      // later.
      layer.opacity = 0
      if (this.showAreaNode.active) runAction(layer, fadeIn(OPENING.seconds))
    }
  }

  private addMark(look: Prefab, tile: Coord): Node {
    const node = instantiate(look)
    const { x, y } = changeCoordToMiniPt(tile)
    // Only the picture is raised. `ClickMap` measures from the true place, 15 below it.
    node.setPosition(x, y + RAISE)
    this.pointNode.addChild(node)
    return node
  }

  onShowAreaClick(): void {
    const shows = !this.showAreaNode.active
    this.showAreaNode.active = shows
    for (const layer of [this.areaLayer, this.nameLayer]) {
      // Without this, a quick second click would leave a fade in and a fade out running against
      // each other.
      stopAllActions(layer)
      runAction(layer, shows ? fadeIn(FADE_SECONDS) : fadeOut(FADE_SECONDS))
    }
  }

  // ── taps ──

  private ClickMap(at: Point) {
    // A site's button goes first, then a marked place within reach, then the bare tile under the
    // finger.
    const province = this.provinces.find(one => one.hasSiteAt(at))
    if (province) return this.onAreaLabelClick(province.districtId, at)
    const tapped = toLocal(this.mapNode, at)
    // Both points are in the map's own units, so at zoom 2 the reach of 20 covers 40 on the
    // screen.
    const marked = this.pointList.findLast(tile => distance(changeCoordToMiniPt(tile), tapped) < SNAP)
    this.jumpTo(marked ?? changeMiniPtToCoord(tapped))
  }

  private onAreaLabelClick(districtId: number, at: Point) {
    // With the feature off there is no panel to open, so the tap jumps to the site instead.
    if (!DATA.UserData.FunctionOn(FunctionKey.WorldSite)) return this.MiniMapViewToWorldSite(districtId)
    const pointId = DATA.UserData.getWorldSiteByDistrictId(districtId)?.PointId
    if (pointId !== undefined) UI.OpenUI('WorldSitePanel', pointId, at, districtId)
  }

  onThroneClick(): void {
    this.onThroneClickById(MAIN_THRONE)
  }

  /** The popup needs the building's tile, which only a map that is near it has loaded. */
  private onThroneClickById(throneId: number) {
    const row = TABLE.getTableDataById('throne', throneId)
    // Falsy when the row is unknown, the feature is off or the tile is not loaded; each case falls
    // back to a jump.
    const tile =
      row &&
      DATA.UserData.FunctionOn(FunctionKey.world_throne) &&
      WMM.getTileInfoByCoord(row.pos_x, row.pos_y)
    if (tile) UI.OpenUI('WorldThronePopup', tile, undefined, throneId)
    else this.MiniMapViewToThrone(throneId)
  }

  MiniMapViewToThrone(throneId: number): void {
    const row = TABLE.getTableDataById('throne', throneId)
    if (row) this.jumpTo({ x: row.pos_x, y: row.pos_y })
  }

  MiniMapViewToWorldSite(districtId: number): void {
    const { X: x, Y: y } = DATA.UserData.getWorldSiteByDistrictId(districtId) ?? {}
    // Compared with undefined because 0 is a valid coordinate. A district without a site does
    // nothing.
    if (x !== undefined && y !== undefined) this.jumpTo({ x, y })
  }

  private jumpTo(tile: Coord) {
    if (this.isLeaving) return
    this.isLeaving = true
    WMC.showTile(tile)
    const { mapNode } = this
    // A jump may come while the opening animation still runs, and both would drive the scale.
    stopAllActions(mapNode)
    const close = this.cpnCallFunc(() => this.close())
    // Zooms in from the current scale, so 1.5 grows to 4.5, past the limit that holds for pinches,
    // and closes only when that is done.
    runAction(mapNode, sequence(scaleTo(LEAVING.seconds, mapNode.scale * LEAVING.factor), close))
  }
}
