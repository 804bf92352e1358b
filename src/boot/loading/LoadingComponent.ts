import type { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GLOBAL } from '@/data'
import { LocalAssertLoader } from '@/display/assets'
import { FWSComponent } from '@/display/component'
import { director, host, type Label, type Node, type ProgressBar } from '@/engine'
import { X } from '@/framework/errors'
import { ErrorReport } from '@/framework/reports'
import { findService, service } from '@/framework/service'
import type { Task, TaskList } from '@/framework/tasks'
import { PlatformCommon } from '@/platform'
import { coreTasks, tellLoaded } from './coreTasks'
import { HostWatch } from './HostWatch'
import { LoadResArrayTask } from './LoadingModule'

/** Half the usual frame rate, which leaves more CPU time for loading. */
const FRAME_RATE = 30
const RETRY_AFTER = 1000
/** The share of the bar that loading fills; the login fills the rest. */
const LOADED = 0.9
const STEP = 0.02

/** Loads the game and shows how far it is. It stays until the island's scene takes over. */
export class LoadingComponent extends FWSComponent {
  progressBar!: ProgressBar
  progressLabel!: Label
  versionLabel!: Label
  /** The health notice and the game's licence, shown only where the law requires them. */
  healthNode!: Node
  pubNode!: Node
  bottomNode!: Node
  loadingText!: Label
  /** The strip above the bar; its first child rides along with the bar's end. */
  mask!: Node
  private taskList: TaskList | null = null
  private usualFrameRate = 0
  private flagSelfEnabled = false
  private readonly hostWatch = new HostWatch()

  override cpnLoad(): void {
    const { Game_Version } = globalThis
    this.versionLabel.text = Game_Version ? `App v${Game_Version}  Res v${GLOBAL.GameResVersion}` : ''
    this.prepareLoadingTask()
  }

  override cpnEnable(): void {
    this.usualFrameRate = director.frameRate
    director.frameRate = PlatformCommon.fps || FRAME_RATE
    service('analytics').PostActionWithTime('LoadingStart', 1)
    X.timeTick('LoadingComponent')
    this.flagSelfEnabled = true
    this.taskList?.begin()
  }

  override cpnDisable(): void {
    director.frameRate = this.usualFrameRate
  }

  override cpnUpdate(): void {
    this.prepareLoadingTask()
  }

  /** Starts loading once the boot has determined the servers and the language. */
  private prepareLoadingTask() {
    if (this.taskList || !(GLOBAL.LOADING_FLAG & 1)) return
    const inChina = LOCAL.getLanguage() === 'zh_cn'
    this.healthNode.active = inChina
    this.pubNode.active = inChina
    const list = coreTasks()
    list.onProgress = { handler: () => this.onTaskProgress(), target: this }
    list.onError = { handler: (_, task) => this.onTaskError(task), target: this }
    list.onCompleted = { handler: () => this.onTaskComplete(), target: this }
    this.taskList = list
    if (this.flagSelfEnabled) list.begin()
  }

  // ── task list ──

  private onTaskProgress() {
    if (this.isLive() && this.taskList) this.show(LOADED * this.taskList.progress)
  }

  /** A task is repeated without a word: while the login waits, it has its own. */
  private onTaskError(task: Task) {
    if (!this.isLive()) return
    if (this.hostWatch.failed(host().now())) PlatformCommon.switchCDN()
    const { resource, table } = ErrorReport.TimerDataKey
    if (task instanceof LocalAssertLoader) ErrorReport.saveTimerData(resource, task.key)
    if (task instanceof LoadResArrayTask) ErrorReport.saveTimerData(table)
    task.reset()
    this.cpnSetTimeout(() => this.isLive() && task.begin(), RETRY_AFTER)
  }

  private onTaskComplete() {
    if (!this.isLive()) return
    this.onTaskProgress()
    X.timeTick('onTaskComplete')
    for (const name of ['exchange', 'activity'] as const) findService(name)?.connect()
    X.log('(Loading) 主要资源全部加载完成')
    service('analytics').PostActionWithTime('DownLoadGameSceneRet', 1)
    tellLoaded()
  }

  // ── display ──

  private show(share: number) {
    this.progressBar.progress = share
    this.progressLabel.text = `${Math.floor(share * 100 + 1e-6)}%`
    this.updateTankPos()
  }

  private updateTankPos() {
    const [tank] = this.mask.children
    if (tank) tank.x = this.mask.width * this.progressBar.progress
  }

  /** Moves the bar one step towards the progress that the login reports. */
  onFMessage_UPDATE_PROGRESS({ data }: MvcMsgs.Message<'UPDATE_PROGRESS'>): boolean {
    const { progress } = this.progressBar
    if (data < 1 && data - progress >= STEP - 1e-6) this.show(progress + STEP)
    return true
  }

  onFMessage_MVC_SET_LOADING_TEXT({ data }: MvcMsgs.Message<'MVC_SET_LOADING_TEXT'>): boolean {
    if (data) this.loadingText.text = data
    // Before the texts have loaded, the label would show a bare text id.
    if (!LOCAL.IsLoaded) this.loadingText.text = ''
    return true
  }

  onFMessage_MVC_SHOW_LOADING_PROGRESS({ data }: MvcMsgs.Message<'MVC_SHOW_LOADING_PROGRESS'>): boolean {
    this.bottomNode.active = !!data
    return true
  }
}
