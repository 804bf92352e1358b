import { SceneManager } from '@/boot/scenes'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { DATA, GLOBAL } from '@/data'
import { BACK_KEY, Color, host, type KeyEvent, keys, type Node, point, screen } from '@/engine'
import { hearing } from '@/framework/events'
import type { FMessageConnectionAbstract } from '@/framework/messages'
import { CONFIRM, hasBackKey, tip, UI } from '@/ui'
import { extensions } from '../extensions'
import { WorldMapDisplayPools } from '../pools/WorldMapDisplayPools'
import { TerrainView } from '../terrain/TerrainView'
import { WorldMapDynamicTerrainModel } from '../terrain/WorldMapDynamicTerrainModel'
import { FreeArmyMarker } from '../tiles/FreeArmyMarker'
import { TileViews } from '../tiles/TileViews'
import { InitMapState } from '../WorldMapCommon'
import { goHome, WMC, WorldMapController } from '../WorldMapController'
import { WorldMapTodoController } from '../WorldMapTodoController'
import { OnDemandPrefabs } from './OnDemandPrefabs'
import { SceneParts } from './SceneParts'
import { TileClicks, type TileMarker } from './TileClicks'
import { DEFAULT_ZOOM_LEVEL, WorldMapCamera } from './WorldMapCamera'
import { WorldMapDefaultController } from './WorldMapDefaultController'
import { WorldMapLayer } from './WorldMapLayer'

const BACKGROUND = { grass: Color.fromHex('718c43'), sea: Color.fromHex('0040ff') }
/** A moving camera refreshes the scene after so many pixels, so much zoom, or so many milliseconds. */
const REFRESH_STEP = { pixels: 200, zoom: 0.2, time: 200 }

/**
 * The root of the world map's scene. It decides when the view is refreshed; the drawing is done by its parts: the
 * terrain, the tile views, the clicks, and the layers that features add (see `extendWorldMap`).
 */
export class WorldMapComponent extends WorldMapCamera {
  static override readonly hears = hearing<WorldMapComponent>({ PlayerLevelUpUpdate: 'renewLevels' })

  /** Shown in development runs. */
  testBtns!: Node
  /** False while tiles in view wait for their nodes; each frame then runs the refresh pass. */
  createNodeCompleted = false
  /** What stands on a tapped free tile; set by the layer that owns it. */
  marker: TileMarker | undefined

  private _worldNode: WorldMapLayer | undefined
  private _prefabs: OnDemandPrefabs | undefined
  private parts: SceneParts | undefined
  private taps: WorldMapDefaultController | undefined
  /** These exist from the arrival of the assets until the player leaves. */
  private views: { terrain: TerrainView; tiles: TileViews; freeArmy: FreeArmyMarker } | undefined
  private receivers: FMessageConnectionAbstract[] = []
  /** The camera at the last refresh pass. */
  private lastUpdateInfo = { pos: point(), zoom: 1, timestamp: 0 }

  get worldNode(): WorldMapLayer {
    return (this._worldNode ??= new WorldMapLayer('world', this.containerNode.size))
  }

  get pools(): WorldMapDisplayPools {
    return WorldMapDisplayPools.getInstance()
  }

  get prefabs(): OnDemandPrefabs {
    return (this._prefabs ??= new OnDemandPrefabs(this, () => this.updateViewport(true)))
  }

  override cpnLoad(): void {
    this.camera.zoomRatio = DEFAULT_ZOOM_LEVEL
    this.camera.backgroundColor =
      BACKGROUND[WorldMapDynamicTerrainModel.dynamicTerrainEnabled() ? 'sea' : 'grass']
    this.containerNode.addChild(this.worldNode.mainNode)
    this.testBtns.active = GLOBAL.isDevelop && !GLOBAL.OnlineServer
    this.taps = new WorldMapDefaultController()
    this.parts = new SceneParts(this.taps)
    // For the developer's console.
    Object.assign(globalThis, { WorldMapComponent: this })
  }

  override cpnEnable(): void {
    super.cpnEnable()
    const controller = WorldMapController.getInstance()
    this.receivers = [this.parts!, controller, this.pools, WorldMapTodoController.getInstance()]
    for (const receiver of this.receivers) receiver.connect()
    send('WorldMapResourcesLoad')
    controller.enterWorldMap()
    this.setMultiTouchHandlers(this.parts!)
    if (hasBackKey()) keys.on('key-down', this.onKeyDown, this)
    screen.on('resize', this.refit, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    // A game reset ends the scene without a word of leaving.
    this.dropViews()
    for (const receiver of this.receivers) receiver.disconnect()
    keys.off('key-down', this.onKeyDown, this)
    screen.off('resize', this.refit, this)
  }

  override cpnDestroy(): void {
    Reflect.deleteProperty(globalThis, 'WorldMapComponent')
  }

  // ── coming and going ──

  onFMessage_WorldMapResourcesOnLoad(): boolean {
    const parts = this.parts!
    this.createNodeCompleted = false
    if (this.views) return true
    const terrain = new TerrainView(this.worldNode, this.model.worldMapRightBottom)
    this.views = {
      terrain,
      tiles: parts.add(new TileViews(this)),
      freeArmy: parts.add(new FreeArmyMarker(this)),
    }
    parts.add(new TileClicks(this))
    for (const { layer } of extensions) if (layer) this.functionCall('layer', () => parts.add(layer(this)))
    return true
  }

  onFMessage_WorldMapResourcesFailed(): boolean {
    // The question would lie under the clouds.
    SceneManager.Instance()?.loadSceneEnd()
    CONFIRM.insist({
      content: LOCAL.getText('world_load_failed'),
      delegate: this,
      sureCallBack: () => send('WorldMapResourcesLoad'),
      cancelCallBack: goHome,
      btnSureString: LOCAL.getText('world_try_again'),
      btnCancleString: LOCAL.getText('112117'),
    })
    return true
  }

  onFMessage_WorldMapOnExit(): boolean {
    this.dropViews()
    UI.CloseAllUI()
    return true
  }

  private dropViews() {
    this.views = undefined
    this.parts?.dismiss()
    this.pools.removePools()
  }

  /** Leads to the player's city, and from there home. */
  onKeyDown({ key }: KeyEvent): void {
    if (key !== BACK_KEY || !this.createNodeCompleted || !this.views || UI.GetPopViewNum() > 0) return
    const { x, y } = this.homePos
    if (this.checkPosInViewport(x, y, 0, 0)) goHome()
    else WMC.showTile(DATA.UserData.WorldCoord)
  }

  onFMessage_NBattle_Enter(): boolean {
    this.node.opacity = 0
    return true
  }

  onFMessage_NBattle_Leave(): boolean {
    this.node.opacity = 255
    SOUND.playBg(SoundPath.World_BG)
    return true
  }

  // ── refreshing ──

  override cpnUpdate(dt: number): void {
    for (const layer of this.parts!.layers) layer.update?.(dt)
    super.cpnUpdate(dt)
    this.updateViewport(!this.createNodeCompleted)
  }

  override cpnUpdate1000MS(): void {
    this.views?.tiles.refreshShown()
  }

  renewLevels(): void {
    this.views?.tiles.renewLevels()
  }

  override onViewportScale(): void {
    // The last finger of a pinch is no tap.
    this.taps?.onTouchCancel()
    this.updateViewport(false)
    super.onViewportScale()
  }

  /** A phone that is turned shows more of the map. */
  private refit() {
    const { node, zoomRatio } = this.camera
    this.setViewport(node.x, node.y, zoomRatio)
    this.onViewportMoveOver()
    this.updateViewport(true)
  }

  onFMessage_WorldMapDataOnLoad(): boolean {
    this.createNodeCompleted = false
    return true
  }

  /** Brings all parts up to date with what the camera sees. */
  updateViewport(forceUpdate: boolean): void {
    const { views, camera, model } = this
    if (!views || (!forceUpdate && !this.isRefreshDue())) return
    this.lastUpdateInfo = { pos: camera.node.position, zoom: camera.zoomRatio, timestamp: host().now() }
    const view = this.getViewportRect()
    views.terrain.updateTerrains(view)
    const isComplete = views.tiles.updateByList(model.entities.values(), view)
    this.createNodeCompleted = isComplete && model.initMapState >= InitMapState.Answered
    for (const layer of this.parts!.layers) layer.refresh?.()
    if (isComplete && model.initMapState === InitMapState.Answered) this.finishFirstView()
  }

  private isRefreshDue(): boolean {
    const { pos, zoom, timestamp } = this.lastUpdateInfo
    const { node, zoomRatio } = this.camera
    const moved = Math.max(Math.abs(node.x - pos.x), Math.abs(node.y - pos.y))
    const zoomed = Math.abs(zoomRatio - zoom)
    if (moved === 0 && zoomed === 0) return false
    const isLate = host().now() - timestamp >= REFRESH_STEP.time
    return isLate || moved >= REFRESH_STEP.pixels || zoomed >= REFRESH_STEP.zoom
  }

  private finishFirstView() {
    this.model.initMapState = InitMapState.Drawn
    const { x, y } = WMC.jumpToCoord
    // What the jump was to tap has gone: whatever appears there later isn't meant.
    if (!this.model.getTileInfoByCoord(x, y)) WMC.jumpToClick = false
    WMC.showEntryTile()
    if (WorldMapTodoController.getInstance().doFlag) send('WorldMapEnterTodo')
    tip('100490')
    this.views?.freeArmy.createFreeEnemy()
  }

  // ── for developers ──

  onTestDMTClick(): void {
    UI.OpenUI('NBattleReportMail')
  }

  testDynamic(col: number, row: number, isEmpty = false): void {
    if (!WorldMapDynamicTerrainModel.dynamicTerrainEnabled()) return
    WorldMapDynamicTerrainModel.getInstance().setTile(col, row, isEmpty)
    this.updateViewport(true)
  }
}
