import { EventId, GameConst, SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA, type UserData } from '@/data'
import { BuildViewFacade } from '@/display/map'
import { BACK_KEY, device, type KeyEvent, keys, type Node, type Rect, type Wheel } from '@/engine'
import { hear, hearing, hearNoMore } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { PlatformCommon } from '@/platform'
import { CONFIRM, hasBackKey, UI, UIManager } from '@/ui'
import { BuildingItemUtils } from '../widgets/BuildingItemUtils'
import { hideUnseen } from './hideUnseen'
import { MapAreas } from './MapAreas'
import { MapBattle } from './MapBattle'
import { MapCamera } from './MapCamera'
import { MapConquest } from './MapConquest'
import { MapDrag } from './MapDrag'
import { MapItems } from './MapItems'
import { MapLoading } from './MapLoading'
import { MapMerging } from './MapMerging'
import { MapMoves } from './MapMoves'
import { MapPlacing } from './MapPlacing'
import { MapRecords } from './MapRecords'
import { MapRemoving } from './MapRemoving'
import { MapTerrain } from './MapTerrain'
import { MapTouch } from './MapTouch'
import { MapTutorial } from './MapTutorial'
import { MapVisit } from './MapVisit'
import { MapWalks } from './MapWalks'

declare module '@/framework/events' {
  interface EventValues {
    CenterMoveToNode: [node: Node | null | undefined]
  }
}

const PARTS = [
  MapAreas,
  MapBattle,
  MapConquest,
  MapDrag,
  MapTutorial,
  MapItems,
  MapLoading,
  MapMerging,
  MapMoves,
  MapPlacing,
  MapRecords,
  MapRemoving,
  MapTerrain,
  MapTouch,
  MapVisit,
  MapWalks,
] as const

const MONTH_CARD = 5001

export interface HomeMap extends AllOf<typeof PARTS> {}

/**
 * The island map. `UI.HomeMap` is the player's own, `UI.ShownIsland` may be a visited one. Its behaviour is split over
 * the `Map…` classes. It never changes records: it calls the server, and the items follow the records.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class HomeMap extends MapCamera {
  /** The store of the login for which `greet` has already run. */
  private static LOGIN_OVER: UserData | null = null

  MS = GameConst.MS
  BW = GameConst.BW * GameConst.MS
  BH = GameConst.BH * GameConst.MS

  /** Holds buildings, units, the worker and what covers the locked areas. */
  BuildingNode!: Node
  vnBuildingObstacleNode!: Node
  /** Buttons over all items, and shadows under them. */
  vnBuildingUINode!: Node
  vnTileShadowNode!: Node
  /** Icons that fly from one item to another pass over all of them. */
  resFlyNode!: Node

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  override cpnLoad(): void {
    this.VisitHome = DATA.UserData.VisitData !== undefined
    UI.ShownIsland = this
    if (!this.VisitHome) UI.HomeMap = this
    this.SetEnableScrollMap(false)
    this.notifyInterfaceOnlySingleTouch = false
    BuildViewFacade.BuildUINode = this.vnBuildingUINode
    BuildViewFacade.TileShadowNode = this.vnTileShadowNode
    const { SubWxPubAcctReward, Level } = DATA.UserData
    if (!PlatformCommon.disablePubAddrActivity && SubWxPubAcctReward === 0 && Level >= 5)
      SubPackMsgs.send('SUBPACK_NEW_CHAT_WXINTERFACE_CALL', { name: 'pushFakeMsgToWorldRoom', args: [] })
  }

  override cpnEnable(): void {
    super.cpnEnable()
    if (this.VisitHome) return
    hear(this, HEARS)
    if (hasBackKey()) keys.on('key-down', this.onKeyDown, this)
  }

  override cpnStart(): void {
    this.greet()
    this.begin()
    service('tutorial').HasStartGuide()
    this.checkMoveRound()
  }

  override cpnUpdate(dt: number): void {
    this.zoomByItself(dt)
    if (!this.VisitHome) this.followTouch(dt)
  }

  protected override onBlocksInView(blocks: Rect): void {
    hideUnseen(this, blocks)
  }

  protected override onOpened(): void {
    // A quick player has the next formation open by now. It needs the setup that the aftermath clears.
    if (!UI.isAsked('BattleMainPanel')) this.updateUnlockAreaAfterBattle()
    if (!this.VisitHome) service('homeTodo').arrive(this)
  }

  override onViewportMoveOver(): void {
    super.onViewportMoveOver()
    this.clearNewItem()
  }

  override onWheel(wheel: Wheel): boolean {
    this.keepNear()
    return super.onWheel(wheel)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    BuildingItemUtils.clear()
    if (this.camera) DATA.UserData.HomeScale = this.camera.zoomRatio
    this.leaveUI()
    findService('workerJobs')?.disconnect()
    findService('workerJobs')?.stopWork()
    this.cpnUnscheduleAllCallbacks()
    BuildViewFacade.BuildUINode = BuildViewFacade.TileShadowNode = null
    hearNoMore(this, HEARS)
    keys.off('key-down', this.onKeyDown, this)
  }

  override cpnDestroy(): void {
    this.leaveUI()
    // It would keep the whole island in memory.
    if (Reflect.get(globalThis, 'TEST_HOME_MAP') === this) Reflect.deleteProperty(globalThis, 'TEST_HOME_MAP')
  }

  private leaveUI() {
    // A game reset destroys the canvas before the scene.
    const ui = UIManager.Instance()
    if (ui?.HomeMap === this) ui.HomeMap = null
    if (ui?.ShownIsland === this) ui.ShownIsland = null
  }

  /** Runs once after each login, when the player has reached the island. */
  private greet() {
    const { UserData } = DATA
    const user = service('userData')
    if (HomeMap.LOGIN_OVER === user) return
    HomeMap.LOGIN_OVER = user
    const hasMonthCard = UserData.TimeCards.some(
      card => card.cardId === MONTH_CARD && card.endTime > DATA.ServerTime,
    )
    service('analytics').PostActionWithTime('EnterGame', 1, {
      ret: 0,
      friendList: [...UserData.Friends.keys()].filter(Boolean),
      weeklycard: service('exchange').isWeeklyCardInTime() ? '1' : '0',
      monthcard: hasMonthCard ? '1' : '0',
    })
  }

  onKeyDown({ key }: KeyEvent): void {
    // Under the mask the question's buttons would be dead.
    if (key !== BACK_KEY || UI.GetPopViewNum() > 0 || UI.maskNode.active) return
    CONFIRM.ask({
      content: LOCAL.getText('101003'),
      title: LOCAL.getText('102295'),
      delegate: this,
      sureCallBack: () => device().leave(),
      cancelCallBack: () => {},
    })
  }
}

takeMethods(HomeMap, PARTS)

const HEARS = hearing<HomeMap>(
  {
    [EventId.CenterMoveToNode]: 'onCenterMoveToNode',
    [EventId.ReloadWelcomeRewardBuilding]: 'loadWelomeRewardBuilding',
  },
  Object.assign({}, ...PARTS.map(part => 'hears' in part && part.hears)),
)
