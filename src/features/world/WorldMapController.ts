import { PROCE } from '@/boot/modes'
import { SceneName } from '@/boot/scenes'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { type Coord, Tile_H, Tile_W } from '@/core/world'
import { DATA } from '@/data'
import { rect } from '@/engine'
import { type FMessage, FMessageConnectionAbstract } from '@/framework/messages'
import { service, singleton } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { isAt } from '@/ui/slots'
import { MARCHES } from './marches/Marches'
import { WorldMapModel } from './model/WorldMapModel'
import { askForOverview } from './overview'
import { WorldMapDisplayPools } from './pools/WorldMapDisplayPools'
import { InitMapState } from './WorldMapCommon'

/** What to do once the player has a city. */
export interface FollowUp<Data = any> {
  data: Data
  success?: (data: Data) => void
}

/** The first view box of a visit, in map pixels. */
const FIRST_BOX = rect(0, 0, 10 * Tile_W, 20 * Tile_H)
const VIEWS = ['node', 'labelNode', 'bmLabelNode', 'effectNode'] as const

/** Takes the player to the world map and out of it. It hears messages on the island and on the map. */
export class WorldMapController extends FMessageConnectionAbstract {
  /** The tile on which the next visit begins; below 0 it is the player's city. */
  jumpToCoord: Coord = { x: -1, y: -1 }
  /** The tile of the next jump is tapped as well. */
  jumpToClick = false
  private readonly model = WorldMapModel.getInstance()

  static getInstance(): WorldMapController {
    return service('worldMap')
  }

  purge(): void {
    this.disconnect()
  }

  // ── entering ──

  /** Founds the player's city in a province, and goes there. */
  chooseWorldArea(province: number, searchMonstorParam?: FollowUp): void {
    NET.send(RequestId.CHOOSE_WORLD_AREA, { province }, ({ data }) => {
      if (!data) return
      DATA.UserData.updateWorldCoord({ x: data.x, y: data.y }, data.province ?? province)
      PROCE.Run(PROCE.World)
      searchMonstorParam?.success?.(searchMonstorParam.data)
    })
  }

  /** The scene has come up. */
  enterWorldMap(): void {
    const { Level, OpenWorldLevel = 0 } = DATA.UserData
    if (!DATA.UserData.hasCity || Level < OpenWorldLevel) {
      if (isAt(SceneName.WORLD)) goHome()
      return
    }
    this.model.forgetView()
    this.model.initMapState = InitMapState.WaitsForAssets
    // Their records went with the last visit, and a view box need not list those that are far away.
    if (MARCHES.myMarchNum > 0) MARCHES.askForOwnMarches()
    askForOverview()
    if (WorldMapDisplayPools.isLoaded()) this.askForFirstBox()
  }

  onFMessage_WorldMapResourcesOnLoad(): boolean {
    if (this.model.initMapState === InitMapState.WaitsForAssets && isAt(SceneName.WORLD))
      this.askForFirstBox()
    return true
  }

  private askForFirstBox() {
    this.model.initMapState = InitMapState.Asked
    send('WorldMapDataLoad', { rect: FIRST_BOX, pos: this.model.getWorldPosByCoord(this.entryTile()) })
    this.showEntryTile()
  }

  showEntryTile(): void {
    this.showTile(this.entryTile())
  }

  private entryTile(): Coord {
    if (this.jumpToCoord.x < 0 || this.jumpToCoord.y < 0) this.jumpToCoord = DATA.UserData.WorldCoord
    return this.jumpToCoord
  }

  /** Centres the map on a tile and marks it. */
  showTile({ x, y }: Coord): void {
    send('WorldMapSetTileView', { x, y, s: this.model.SelfServerId, mark: true })
  }

  onFMessage_WorldMapDataLoad({ data }: FMessage<'WorldMapDataLoad'>): boolean {
    const { x, y, serverId } = this.model.getCoordByWorldPos(data.pos)
    const [width, height] = [Math.floor(data.rect.width / Tile_W), Math.floor(data.rect.height / Tile_H)]
    this.model.updateWorldMapData({ x, y }, serverId, width, height)
    return true
  }

  /** After a login. The new session gets no pushes of the map until it has asked for a box. */
  renewView(ended: () => void): void {
    if (isAt(SceneName.WORLD)) this.model.reload(ended)
    else ended()
  }

  // ── jumping ──

  onFMessage_WorldMapJumpToTile({ data }: FMessage<'WorldMapJumpToTile'>): boolean {
    if (data) this.jumpTo(data)
    return true
  }

  onFMessage_WorldMapJumpToTileClick({ data }: FMessage<'WorldMapJumpToTileClick'>): boolean {
    if (data) this.jumpTo(data, true)
    return true
  }

  /** Shows the tile, from any scene. A player without a city chooses his first place before that. */
  private jumpTo({ x, y }: Coord, isTapped = false) {
    const isOnMap = isAt(SceneName.WORLD)
    if (!isOnMap && !DATA.UserData.hasCity)
      return service('worldAreas').ShowView({ data: { x, y }, success: tile => this.jumpTo(tile, isTapped) })
    // Also on the map: its scene may still be loading, and then begins there.
    this.jumpToCoord = { x: Number(x), y: Number(y) }
    this.jumpToClick = isTapped
    if (isOnMap) this.showTile(this.jumpToCoord)
    else PROCE.Run(PROCE.World)
    UI.CloseAllUI()
  }

  // ── leaving ──

  onFMessage_WorldMapOnExit(): boolean {
    this.model.forgetView()
    this.jumpToCoord = DATA.UserData.WorldCoord
    this.jumpToClick = false
    NET.send(RequestId.LEAVE_WORLDMAP, {})
    return true
  }

  /** Gives a tile's views back to the pools. */
  onFMessage_WorldMapRemoveTileNode({ data: tile }: FMessage<'WorldMapRemoveTileNode'>): boolean {
    if (!tile) return true
    if (tile.node?.name === 'prefabWorldCity') tile.node.find('MainAnim')?.destroyChildren()
    for (const view of VIEWS) {
      const node = tile[view]
      tile[view] = undefined
      if (!node?.isValid) continue
      node.removeFromParent()
      WorldMapDisplayPools.getInstance().putNode(node)
    }
    return true
  }
}

/** From the world map back to the island. */
export function goHome(): void {
  send('WorldMapOnExit')
  PROCE.Run(PROCE.Home)
}

export const WMC = singleton('worldMap', () => new WorldMapController())

// For the developer's console.
Object.assign(globalThis, { WMC })
