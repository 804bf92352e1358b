/*
 * Turns the map's construction into one task list that mixes prefab loads with build steps, then
 * runs it. The list is put together in a single pass, so the branches on a visited island or on
 * the tutorial's step are settled at that moment, while the bodies of the steps look at the state
 * when their turn comes. Loads stand ahead of the steps that instantiate their prefabs, and touch
 * input is enabled only after the scene has been opened. The later methods are the steps
 * themselves, or are called again from elsewhere.
 */
import { HomeProcedure } from '@/boot/modes'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { FWSAssertCaches, LocalAssertLoader } from '@/display/assets'
import { host, instantiate, type Node, Prefab, stage } from '@/engine'
import { X } from '@/framework/errors'
import { findService, service } from '@/framework/service'
import { FunctionTask, PicturesTask, type Task, TaskList } from '@/framework/tasks'
import { LoadManager, UI } from '@/ui'
import type { Worker } from '../worker/Worker'
import type { HomeMap } from './HomeMap'
import { BOAT } from './MapTutorial'

const { GuideState } = GameDefine
const RETRY_AFTER = 200
const WORKER_DEPTH = 9000
const ITEMS = ['BuildingItem', 'ArmyItem', 'ObstacleItem'].map(name => `ko_prefab/item/${name}`)
const TIPS = 'ko_prefab/ui/TipsGuide'
/** The area on whose land the welcome gift stands, until it is unlocked. */
const WELCOME = { area: 809, prefab: 'ko_prefab/WelcomeRewardBuilding' }

/** Builds the map step by step, with frames in between. */
export class MapLoading {
  WorkerNode: Node | null = null
  Worker: Worker | null = null
  WelcomeRewardNode?: Node
  /** The gift's prefab has been asked for. */
  private hasGift = false
  /**
   * Set once by `initTasks`; while it is set, a further call adds no tasks.
   */
  private taskList: TaskList | null = null
  private m_sceneOpened = false
  /** When the last step began, in milliseconds. */
  private lastTime = 0

  begin(this: HomeMap): void {
    this.lastTime = host().now()
    X.warn(`[HOMEMAP] BEGIN LOAD: begin at ${this.lastTime}`)
    this.initTasks()
    this.taskList!.begin()
  }

  initTasks(this: HomeMap): void {
    if (this.taskList) return
    const list = new TaskList('HomeMap')
    this.taskList = list
    // A failed task is handed to `onTaskError`, which restarts that task alone and not the list.
    list.onError = { handler: (_, failed) => this.onTaskError(failed) }
    list.onCompleted = { handler: () => X.log('[HOMEMAP] loaded') }
    // Methods are passed in unbound, hence `work.call(this)`. Once the map is no longer live a
    // step does nothing, so a list that outlasts the map can't touch destroyed nodes.
    const step = (name: string, work: () => void) =>
      list.add(new FunctionTask(() => this.isLive() && work.call(this), null, name))
    /** A step that also logs how long the previous step took. */
    const timed = (name: string, what: string, work: () => void) =>
      step(name, () => {
        // The time covers everything since the last timed step, untimed steps and loads included.
        // If `begin` ran at 1000 and InitBuildings starts at 1450, the logged 450 covers the
        // terrain, the three item prefabs, MainUI and Worker.
        this.logStep(what)
        work.call(this)
      })
    const load = (path: string) => list.add(new LocalAssertLoader(path, Prefab))

    step('createTerrains', this.updateTerrains)
    for (const path of ITEMS) load(path)
    step('MainUI', this.addMainUI)
    if (this.VisitHome) step('InitVisitHomeMap', this.InitVisitHomeMap)
    else {
      // Comes before the buildings, because `loadBuildingOver` sets up the worker that this step
      // creates.
      step('Worker', this.addWorker)
      timed('InitBuildings', 'CREATE BUILDINGS', this.InitBuildings)
      timed('InitArmys', 'CREATE ARMIES', this.InitArmys)
    }
    list.add(new PicturesTask())
    step('scene load over', this.openScene)
    timed('InitArea', 'CREATE UNLOCK AREAS', this.InitArea)
    this.addTutorialTasks(step, load)
    step('registerOnStart', this.registerOnStart)
    if (!this.VisitHome) {
      timed('InitObstacle', 'CREATE OBSTACLES', this.InitObstacles)
      step('AwaitUnits', this.awaitUnitsOfLastWar)
    }
    load(TIPS)
    step('TipsGuide', addTips)
    timed('InitAroundArea', 'CREATE AROUNDAREA', () => {
      this.InitAroundArea()
      this.updateViewport()
    })
    // The idle hint leaves out this step: a player who comes back in it would see no hand.
    if (!this.VisitHome && service('tutorial').GuideStep === GuideState.Repair)
      step('ResumeGuide', () => service('tutorial').checkGuideTips())
    step('PopupWelcomeUI', () => service('welcomePopups').PopupWelcomeUI())
    step('loadWelomeRewardBuilding', this.loadWelomeRewardBuilding)
  }

  private addTutorialTasks(
    this: HomeMap,
    step: (name: string, work: () => void) => void,
    load: (path: string) => void,
  ) {
    // Read before `playerNewGuide` is called, so both branches below judge by the step at which
    // loading began, even if that call changes it.
    const isHello = service('tutorial').GuideStep === GuideState.Hello
    if (service('tutorial').playerNewGuide()) {
      if (!isHello) return
      load(BOAT)
      step('NewGuideStart', this.doNextNewGuideStep)
      return
    }
    if (isHello) for (const name of ['NpcItem', 'NpcItem2']) load(`ko_prefab/item/${name}`)
    // The flag is read when the step runs, not when the list is built, so a panel closed during
    // loading still counts.
    step('OPEN GUIDE PANEL', () => {
      if (this.m_needPlayerGuideLeftThings) this.doPlayerGuideLeftThings()
    })
  }

  /** Only loads can fail. They are tried until they succeed. */
  private onTaskError(this: HomeMap, failed: Task) {
    // The task is reset first so that it can begin again; the pause of 200 ms keeps a lasting
    // failure from retrying in a tight loop.
    failed.reset()
    this.cpnSetTimeout(() => this.isLive() && failed.begin(), RETRY_AFTER)
  }

  private logStep(what: string) {
    const now = host().now()
    X.warn(`[HOMEMAP] PREVIOUS STEP COST: ${now - this.lastTime}`)
    this.lastTime = now
    X.warn(`[HOMEMAP] ${what}: begin at ${now}`)
  }

  // ── steps ──

  private addMainUI(this: HomeMap) {
    const prefab = FWSAssertCaches.getPrefab('ko_prefab/MainUI')
    const canvas = stage.scene?.find('Canvas')
    if (prefab && canvas) canvas.addChild(instantiate(prefab))
    if (UI.MainUINode) UI.MainUINode.active = !this.VisitHome
  }

  private addWorker(this: HomeMap) {
    // An existing worker node makes `prefab` false, so a second call adds no second worker.
    const prefab = !this.WorkerNode && FWSAssertCaches.getPrefab('ko_prefab/Worker')
    if (!prefab) return
    this.WorkerNode = instantiate(prefab)
    this.WorkerNode.zIndex = WORKER_DEPTH
    this.BuildingNode.addChild(this.WorkerNode)
    this.Worker = this.WorkerNode.getComponent('Worker') as Worker | null
  }

  /** Sets up the worker once the buildings exist. The tutorial may still keep the worker hidden. */
  loadBuildingOver(this: HomeMap): void {
    const { Worker: worker } = this
    const { GuideStep } = service('tutorial')
    worker?.init()
    // At `None`, or past `Help`, the worker is left as `init` set it up.
    if (GuideStep === GuideState.Help) worker?.guideShowWorker()
    else if (GuideStep !== GuideState.None && GuideStep < GuideState.Help) worker?.hideWorker()
  }

  private openScene(this: HomeMap) {
    if (!this.VisitHome) HomeProcedure.loadOverCB?.()
    this.updateViewport()
    this.SceneOpenAnime()
    // Says that the opening animation has been started, not that it has ended.
    this.m_sceneOpened = true
  }

  ifSceneOpened(): boolean {
    return this.m_sceneOpened
  }

  /** Enables touch input on the map. */
  private registerOnStart(this: HomeMap) {
    this.SetEnableScrollMap(true)
    this.setMultiTouchHandlers(this)
    this.cpnSchedule(this, this.onEnterFrame, 1)
    findService('workerJobs')?.connect()
    // For the developer's console.
    Object.assign(globalThis, { TEST_HOME_MAP: this })
  }

  onEnterFrame(this: HomeMap): void {
    // While the map is fully transparent the tutorial gets no frames.
    if (this.node.opacity > 0) service('tutorial').onEnterFrame()
  }

  /** A gift for new players stands on the island until it is taken, or its area is unlocked. */
  loadWelomeRewardBuilding(this: HomeMap): void {
    const place = this.WelcomeRewardNode
    const row = TABLE.getTableDataById('area', WELCOME.area)
    if (!place || !row) return
    const isTaken = this.checkAreaUnLock(WELCOME.area) || !service('welcomeReward').isWelcomeRewardShow()
    place.active = !this.VisitHome && !isTaken
    if (!place.active || this.hasGift) return
    // Set before the load is answered, so a call in the meantime can't put a second gift on the
    // node.
    this.hasGift = true
    const { x, y } = GameTools.getNodePos({ x: row.pos_x, y: row.pos_y })
    // Lowered by one and a half times `BH`: with a `BH` of 40, the node stands 60 below the area's
    // position.
    place.setPosition(x, y - 1.5 * this.BH)
    LoadManager.loadPrefab(WELCOME.prefab, (_, prefab) => prefab && place.addChild(instantiate(prefab)), this)
  }
}

/** The pointing hand belongs to the canvas that outlives the scene. */
function addTips() {
  const prefab = FWSAssertCaches.getPrefab(TIPS)
  const canvas = UI.UICanvasNode
  // A hand left from an earlier map is still on this canvas, so it is looked up first and reused.
  if (prefab && canvas && !canvas.find('TipsGuide')) canvas.addChild(instantiate(prefab))
}
