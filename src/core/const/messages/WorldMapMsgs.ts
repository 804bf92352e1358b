// The routed messages between the parts of the world map.
import type { Coord } from '@/core/world'
import type { Node, Point, Rect } from '@/engine'
import type { WorldMapTilePopupType } from '@/features/world/WorldMapCommon'
import { type FMessage, type SendArguments, sendMessage } from '@/framework/messages'
import type { TileEntity } from '@/ui/worldMap/TileEntity'

/** The tile under a map position. */
export interface TileHit extends Coord {
  serverId: number
  /** 0 on the grid, 1 off the grid, -1 outside the server's block. */
  flag: number
}

export interface TileTap extends TileHit {
  /** What the marker shows on the tile; absent, its pin. */
  data?: WorldMapTilePopupType
}

export interface TileViewRequest extends Coord {
  /** The server id. */
  s?: number
  /** Shows the pin on the tile. */
  mark?: boolean
  scale?: number
}

declare module '@/framework/messages' {
  interface MessageData {
    WorldMapResourcesLoad: undefined
    WorldMapResourcesOnLoad: undefined
    /** Asks for the tiles of a box as large as `rect` around the map position `pos`. */
    WorldMapDataLoad: { rect: Rect; pos: Point }
    WorldMapDataOnLoad: undefined
    WorldMapSetTileView: TileViewRequest
    WorldMapSetPointView: Point
    WorldMapRemoveTileNode: TileEntity
    WorldMapEnterTodo: undefined
    WorldMapUpdateTile: Coord & { serverId: number }
    WorldMapMarchViewUpdate: { delete: boolean; marchId: string }
    WorldMapDelayDeleteMarchView: string
    WorldMapLoginCleanUpView: undefined
    WorldMapLoginCleanUpData: undefined
    /** A rally member's view sends its march record along. */
    WorldMapUIMyMarchUpdate: object | undefined
    WorldMapTileClick: TileTap
    WorldMapOnExit: undefined
    WorldMapViewportChange: {
      screenMidPos: Point
      homePos: Point
      homeInViewport: boolean
      zoomRatio: number
    }
    /** The camera answers with a `WorldMapViewportChange`. */
    WorldMapViewportAsk: undefined
    WorldMapMyCityPosChange: undefined
    /** Without a node, the camera stops following. */
    WorldMapViewLockCamera: { targetNode?: Node | null }
    WorldMapShowMarchDetail: string
    WorldMapSetMarchBattleEffectShow: { marchId: string; isShow: boolean }
    AllianceTerritoryUpdate: undefined
    /** A row of "alliance_building". */
    AddWorldItem: number
    WorldSureAddItem: undefined
    WorldCnacleAddItem: undefined
    WorldMapScout: Coord & { k: number }
    WorldMapSuperScout: Coord & { k: number }
    WorldMapScoutResult: undefined
    /** Sent with 0; an open tile popup answers by writing 1. */
    WorldMapHaveOpenTilePopup: number
  }
}

/** The numbers never leave the client: messages travel by name. */
export enum Names {
  WorldMapResourcesLoad,
  WorldMapResourcesOnLoad,
  WorldMapDataLoad,
  WorldMapDataOnLoad,
  WorldMapSetTileView,
  WorldMapSetPointView,
  WorldMapRemoveTileNode,
  WorldMapJumpToTile,
  WorldMapJumpToTileClick,
  WorldMapEnterTodo,
  WorldMapUpdateTile,
  WorldMapMarchViewUpdate,
  WorldMapDelayDeleteMarchView,
  WorldMapLoginCleanUpView,
  WorldMapLoginCleanUpData,
  WorldMapUIMyMarchUpdate,
  WorldMapTileClick,
  WorldMapOnExit,
  WorldMapViewportChange,
  WorldMapMyCityPosChange,
  WorldMapViewLockCamera,
  WorldMapShowMarchDetail,
  WorldMapSetMarchBattleEffectShow,
  AllianceTerritoryUpdate,
  AddWorldItem,
  WorldSureAddItem,
  WorldCnacleAddItem,
  WorldMapScout,
  WorldMapSuperScout,
  WorldMapScoutResult,
  WorldMapHaveOpenTilePopup,
  WorldMapViewportAsk,
}

export const send: <Name extends keyof typeof Names>(
  name: Name,
  ...rest: SendArguments<Name>
) => FMessage<Name> = sendMessage
