import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { GLOBAL } from '@/data'
import { RemoteAssetType, RemoteTextLoader } from '@/display/assets'
import { FWSComponent } from '@/display/component'
import { device, type Node, type Prefab, type Sprite } from '@/engine'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { NetReciver } from '@/net'
import { PlatformCommon } from '@/platform'
import { LoadManager } from '@/ui'
import { CANVAS, fetchTables, openCanvas } from '../loading/coreTasks'
import { askListAhead } from '../login/earlyList'
import { LoginResponse } from '../login/LoginResponse'
import { AppConfigTask } from './AppConfigTask'
import { setupErrorSystem } from './errorHooks'

const CONFIG_TRIES = 4
const RETRY_CONFIG_AFTER = 2000
const RETRY_PREFAB_AFTER = 1000
/** Milliseconds that even a slow script needs no longer for. */
const NEVER = 120_000
const LOADING = 'ko_prefab/ui/Loading'
const SWITCHES = 'global_switches'

/** From the first frame to the loading screen. It is part of the Login scene. */
export class GameStart extends FWSComponent {
  bg!: Sprite
  title!: Node
  /** The no-network notice. No language is loaded yet, so its texts are built in. */
  noNetNode!: Node
  /** Attempts at the configuration that failed, since the start or the last press of "RETRY". */
  errorCount = 0
  private hasConfig = false

  override cpnLoad(): void {
    // Its code runs while the configuration is on its way.
    LoadManager.loadPrefab(CANVAS)
    this.setLoadingBg()
  }

  override cpnStart(): void {
    if (PlatformCommon.isPad()) this.fitPad(GameTools.getPadRatio())
    PlatformCommon.initServerAddress()
    this.doLoadConfig()
  }

  setLoadingBg(): void {
    const path = `UI/ko_texture/loading${GameTools.getLoadingType()}`
    LoadManager.loadSpriteFrame(path, (_, frame) => frame && (this.bg.spriteFrame = frame), this)
  }

  /** A pad is lower for its width: it shows the picture at its whole height, and a smaller title. */
  private fitPad(ratio: number) {
    this.bg.node.scaleY = ratio
    this.title.scale = ratio
  }

  // ── configuration ──

  doLoadConfig(): void {
    service('analytics').PostActionWithTime('LoadingStartPre', 1)
    if (GLOBAL.OnlineServer) this.fetchConfig()
    else {
      // A development server has the newest files and no configuration.
      GLOBAL.DynResVer = GLOBAL.GameResVersion
      this.platformInit()
    }
    setupErrorSystem()
  }

  /** Whoever has a slow line hears nothing: only the last attempt that fails tells of the network. */
  private fetchConfig() {
    const task = new AppConfigTask()
    task.onCompleted = { handler: () => this.platformInit() }
    task.onError = {
      handler: () => {
        this.errorCount++
        if (this.errorCount >= CONFIG_TRIES) return this.showNoNet(true)
        task.reset()
        this.cpnSetTimeout(() => this.isLive() && task.begin(), RETRY_CONFIG_AFTER)
      },
    }
    task.begin()
  }

  clickNoNetRetry(): void {
    if (!this.noNetNode.active) return
    this.showNoNet(false)
    if (this.hasConfig) return device().restart()
    this.errorCount = 0
    this.doLoadConfig()
  }

  clickNoNetClose(): void {
    if (this.noNetNode.active) PlatformCommon.exitMiniProgram({})
  }

  private showNoNet(isShown: boolean) {
    this.noNetNode.active = isShown
  }

  // ── platform ──

  platformInit(): void {
    this.hasConfig = true
    this.showNoNet(false)
    if (PlatformCommon.needPlatformInitTask) PlatformCommon.initPlatformAPIs()
    else this.gameStart()
  }

  onFMessage_PLATFROM_INITED(): boolean {
    if (PlatformCommon.needPlatformInitTask) this.gameStart()
    return true
  }

  // ── game ──

  gameStart(): void {
    // Without texts nobody can be told what else fails, so they come first.
    LOCAL.firstSetLanguage(PlatformCommon.defaultLanguage || 'zh_cn')
    askListAhead()
    fetchTables()
    const loader = new RemoteTextLoader(SWITCHES, RemoteAssetType.Table, {
      func: (_, text) => checkSwitches(text),
    })
    const go = () => this._loadSwitchesFinished()
    loader.onCompleted = { handler: go }
    loader.onError = { handler: go }
    loader.begin()
    this.LoadLoading()
  }

  /** Continues the start once, whether or not the feature switches loaded. */
  _loadSwitchesFinished(): void {
    if (GLOBAL.LOADING_FLAG & 1 || !this.isLive()) return
    GLOBAL.LOADING_FLAG |= 1
    this.initGame()
  }

  initGame(): void {
    NetReciver.getInstance().Init()
    LoginResponse.begin()
    // All else is asked for again by itself. A script that is never answered comes only if the whole game starts anew.
    const stuck = this.cpnSetTimeout(() => this.isLive() && this.showNoNet(true), NEVER)
    openCanvas(() => {
      this.cpnClearTimeout(stuck)
      this.showNoNet(false)
    })
  }

  LoadLoading(): void {
    LoadManager.loadPrefab(LOADING, (error, prefab) => this.showLoading(error, prefab), this)
  }

  private showLoading(error: Error | null, prefab: Prefab | null) {
    if (!prefab) {
      X.error('LoadLoadingError ##', error)
      this.cpnSetTimeout(() => this.isLive() && this.LoadLoading(), RETRY_PREFAB_AFTER)
      return
    }
    this.node.addChild(prefab.instantiate())
    GLOBAL.LOADING_FLAG |= 2
  }
}

function checkSwitches(text: string) {
  for (const name of ['mt', 'zlt'])
    if (!new RegExp(`${name}:\\d+`).test(text)) X.warn(`task_query_switches check ${name} failed.`, text)
}
