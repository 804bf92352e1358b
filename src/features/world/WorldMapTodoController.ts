/*
 * Stores a wish for the world map as an action name with its parameters and, if level and city
 * permit, takes the player there first when he is elsewhere. A wish made while the map is already
 * drawn runs at once; otherwise it waits for the WorldMapEnterTodo message. Leaving the map lowers
 * the flag.
 */
import { PROCE } from '@/boot/modes'
import { SceneName } from '@/boot/scenes'
import { send, type TileViewRequest } from '@/core/const/messages/WorldMapMsgs'
import { SearchKind } from '@/core/const/SearchKind'
import { DATA } from '@/data'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { isAt } from '@/ui/slots'
import { WMM } from './model/WorldMapModel'
import { InitMapState, type WorldMapToDoType } from './WorldMapCommon'
import { WMC } from './WorldMapController'

/** With which the search panel opens: `type` 2 looks for resources. */
export interface SearchWish {
  monster_group_id?: number
  monster_level?: number
  type?: number
}

const FIRST_GOLD_MINE = { minLevel: 1, maxLevel: 1, groupType: 101, pointType: SearchKind.Resource }

/**
 * The `satisfies` clause demands an action for each name of the enum, yet keeps each one's own
 * parameter type, from which gotoWorldAndDo types its second argument.
 */
const ACTIONS = {
  NONE: () => {},
  POWER_RANK: () => UI.OpenUI('PowerRankPanel'),
  MONSTER_SEARCH: (wish: SearchWish) => UI.OpenUI('WorldUIMonsterSearch', wish),
  WORLD_BUILD_BUILDING: (buildingId: number) => void send('AddWorldItem', buildingId),
  MOVE_TO: (view: TileViewRequest) => void send('WorldMapSetTileView', view),
  SEARCH_MINE: () =>
    NET.send(RequestId.WORLD_SEARCH_MONSTER, FIRST_GOLD_MINE, ({ data }) => {
      // Compared with null, since 0 is a usable coordinate that a plain truth test would reject.
      if (data?.point?.x != null && data.point.y != null) WMC.showTile(data.point)
      else tip('100474')
    }),
} satisfies Record<keyof typeof WorldMapToDoType, (params: any) => void>
type Actions = typeof ACTIONS

/** Remembers one action for the world map, and runs it when the map shows. */
export class WorldMapTodoController extends FMessageConnectionAbstract {
  /** An action waits. */
  doFlag = false
  private type: keyof Actions = 'NONE'
  private params: unknown
  /** The scene connects this controller; `isAt` is true already while the scene loads. */
  private hasScene = false

  static getInstance(): WorldMapTodoController {
    return service('worldTodo')
  }

  override onConnect(): void {
    this.hasScene = true
  }

  override onDisconnect(): void {
    this.hasScene = false
  }

  purge(): void {
    this.disconnect()
  }

  gotoWorldAndDo<T extends keyof Actions>(type: T, ...[params]: Parameters<Actions[T]> | []): void {
    const isOnMap = isAt(SceneName.WORLD)
    const { Level, OpenWorldLevel = 0 } = DATA.UserData
    if (!isOnMap && Level < OpenWorldLevel) return tip('100167', OpenWorldLevel)
    // Without a city the choice of a province opens instead, and this wish is not stored.
    if (!isOnMap && !DATA.UserData.hasCity) return this.doGoWorld()
    this.type = type
    this.params = params
    this.doFlag = true
    // On the map, a connected scene and a drawn first view are both needed to act now; until then
    // the stored wish waits for the message.
    if (!isOnMap) PROCE.Run(PROCE.World)
    else if (this.hasScene && WMM.initMapState === InitMapState.Drawn) this.WorldMapEnterTodo()
  }

  doGoWorld(): void {
    if (DATA.UserData.hasCity) PROCE.Run(PROCE.World)
    else service('worldAreas').ShowView()
  }

  WorldMapEnterTodo(): void {
    // Lowered before the action runs, so that a wish stored from within the action keeps its flag.
    this.doFlag = false
    if (isAt(SceneName.WORLD)) ACTIONS[this.type](this.params as never)
  }

  onFMessage_WorldMapEnterTodo(): boolean {
    this.WorldMapEnterTodo()
    return true
  }

  /** A wish for a map that never showed must not surprise the player on his next visit. */
  onFMessage_WorldMapOnExit(): boolean {
    this.doFlag = false
    return true
  }
}
