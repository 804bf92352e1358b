// The client's constants of the world map. Those that the server shares are in '@/core/world'.
import { Color } from '@/engine'

/** Tile size of the whole-map view, which the scene never enters. */
export const Global_Tile_W = 800
export const Global_Tile_H = 800
/** Pixels between the maps of two servers. */
export const Server_Offset = 80

/** Seconds from a march's arrival to the end of its drawn line. */
export const MARCH_ENDTIME_DELAY = 1
/** Seconds before the end of its line at which an attack shows its battle effect. */
export const MARCH_SHOW_BATTLE_EFFECT_INTERVAL = 2
/** Seconds after its end at which a march's view goes without word from the server. */
export const MARCH_TIMEOUT_DELETE_DELAY = 2

export const MarchLineColor_MY = Color.fromHex('00ff00')
export const MarchLineColor_OTHER_PLAYER = Color.fromHex('ffb72c')

/** What to do after entering the map. */
export enum WorldMapToDoType {
  NONE = 0,
  POWER_RANK = 1,
  MONSTER_SEARCH = 2,
  WORLD_BUILD_BUILDING = 3,
  MOVE_TO = 4,
  SEARCH_MINE = 5,
}

/** What the marker on a plain tile shows. */
export enum WorldMapTilePopupType {
  NONE = -1,
  POP_PIN = 0,
  POP_BUTTON = 1,
}

/** Counter-clockwise from the right. */
export enum WorldMapDirection {
  RIGHT = 0,
  UP_RIGHT = 1,
  UP = 2,
  UP_LEFT = 3,
  LEFT = 4,
  BOTTOM_LEFT = 5,
  BOTTOM = 6,
  BOTTOM_RIGHT = 7,
}

export enum MarchLineColor {
  GREEN = 0,
  RED = 1,
  BLUE = 2,
}

export enum WorldMapViewState {
  WorldMap = 0,
  GlobalMap = 1,
}

/** How far an entry into the map has come. */
export enum InitMapState {
  Never = -1,
  WaitsForAssets = 0,
  /** The first view box has been asked for; the clouds part from here on. */
  Asked = 1,
  Answered = 2,
  /** Everything in the first view has its nodes. */
  Drawn = 3,
}
