import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { START_TABLES, TABLE } from '@/core/table'
import { GLOBAL } from '@/data'
import {
  FWSAssertCaches,
  LocalAssertLoader,
  PackedTextLoader,
  RemoteAssetType,
  TextPack,
} from '@/display/assets'
import { assets, Prefab, SpriteAtlas, stage } from '@/engine'
import { ErrorInfo, ErrorUtils, X } from '@/framework/errors'
import { ErrorReport } from '@/framework/reports'
import { service } from '@/framework/service'
import { FunctionTask, SubpackLoaderTask, Task, TaskList } from '@/framework/tasks'
import { PlatformCommon } from '@/platform'
import { createLoadResTasks } from './LoadingModule'

export const CANVAS = 'ko_prefab/ui/UICanvas'
/** Milliseconds until the canvas, if its load has failed, is asked for again. */
const RETRY_AFTER = 1000

/** The assets that the island needs on its first frame. */
const CORE_ASSETS = [
  { key: 'ko_prefab/ui/ConfirmPanel', type: Prefab },
  { key: 'ko_prefab/item/ArmyItem', type: Prefab },
  { key: 'ko_prefab/item/BuildingItem', type: Prefab },
  { key: 'ko_prefab/item/PropItem', type: Prefab },
  { key: 'ko_prefab/item/ObstacleItem', type: Prefab },
  { key: 'ko_prefab/ui/BuildingListPanel', type: Prefab },
  { key: 'ko_prefab/UnlockTile', type: Prefab },
  { key: 'ko_prefab/building_status/status', type: Prefab },
  { key: 'ko_prefab/MainUI', type: Prefab },
  { key: 'ko_prefab/Worker', type: Prefab },
  { key: 'texture/test/tile_new', type: SpriteAtlas },
  { key: 'ko_prefab/ui/comm/UIFrameScreen', type: Prefab },
  { key: 'ko_prefab/ui/comm/UIFrameDialog', type: Prefab },
  { key: 'ko_prefab/__subpack/chapter/ChapterTaskPanel', type: Prefab },
  { key: 'ko_prefab/__subpack/chapter/ChapterTaskItem', type: Prefab },
]

let tablePack: TextPack | undefined

/** Asks for the tables as soon as their version is known: over a mobile network each request in turn costs time. */
export function fetchTables(): void {
  const { DynTablePack } = GLOBAL
  tablePack = DynTablePack ? new TextPack(DynTablePack, RemoteAssetType.Table) : undefined
}

/** One picture of each sheet that every island shows. They arrive while the login is under way. */
const HOME_PICTURES = ['kit/purse', 'icon/coin', 'image/building/obstacle_tree']

/** The tasks that must finish before the island can show. They run in parallel. */
export function coreTasks(): TaskList {
  const list = new TaskList()
  list.asyncMode = true
  list.add(new SubpackLoaderTask(PlatformCommon.hasSubpack))
  list.add(new TextsTask())
  list.add(tableTasks(canvas))
  list.add(new FunctionTask(() => service('analytics').PostAction('DownLoadGameScene'), null, text('100010')))
  createLoadResTasks(list, ...CORE_ASSETS)
  return list
}

const text = (id: string) => LOCAL.getText(id)

/** Views write their texts once, as they are built, so none may be built before the language is there. */
class TextsTask extends Task {
  override begin(): void {
    super.begin()
    if (this.begun) return
    this.begun = true
    LOCAL.whenLoaded(() => this.callListener('onCompleted'))
  }
}

/** Completes when `give` has been called, before or after its begin. */
class SignalTask extends Task {
  private isGiven = false

  give() {
    this.isGiven = true
    if (this.begun) this.callListener('onCompleted')
  }

  override begin(): void {
    super.begin()
    this.begun = true
    if (this.isGiven) this.callListener('onCompleted')
  }
}

let canvas = new SignalTask()

/**
 * Loads the canvas, which hosts the panels and starts the login, and calls back when it is there. It comes before all
 * else: the login waits for three answers in turn, and meanwhile the title is drawn and the rest loads.
 */
export function openCanvas(opened: () => void): void {
  const { scene } = stage
  const isThere = new SignalTask()
  canvas = isThere
  const show = () => {
    if (stage.scene !== scene) return
    service('analytics').PostAction('LoadUICanvas')
    scene!.addChild(FWSAssertCaches.getPrefab(CANVAS)!.instantiate())
    isThere.give()
    opened()
  }
  const list = new TaskList()
  list.retry = RETRY_AFTER
  list.add(new LocalAssertLoader(CANVAS, Prefab))
  list.add(new FunctionTask(show, null, 'LoadUICanvas'))
  list.begin()
}

/** The tables are fetched at once and read after the canvas: that is work for the time in which the login waits. */
function tableTasks(canvas: Task) {
  const step = (event: string, note: string, then?: () => void) => {
    const work = () => {
      service('analytics').PostActionWithTime(event, 2)
      then?.()
    }
    return new FunctionTask(work, null, text(note))
  }
  const tables = new TaskList()
  tables.asyncMode = true
  for (const name of START_TABLES)
    tables.add(new PackedTextLoader(tablePack, name, RemoteAssetType.Table, { func: takeTable }))
  tablePack = undefined
  const list = new TaskList()
  list.add(step('DownLoadDataTable', '100008'))
  list.add(canvas)
  list.add(tables)
  list.add(step('DownLoadDataTableRet', '100009', () => assets.prefetchPictures(HOME_PICTURES)))
  return list
}

/** Parses a table. An unreadable one is left out, and the game still starts. */
export function takeTable(name: string, content: string): void {
  if (!content.includes('^|')) {
    const fault = `<${name}>表数据异常(无换行符)`
    X.error('DANGER !!! DANGER !!! DANGER !!! -', fault)
    ErrorReport.saveTimerData(ErrorReport.TimerDataKey.loginError, fault)
  }
  try {
    TABLE.parseTable(content, name)
  } catch (error) {
    X.error(`Parse Table Catch Error!!!${name}`)
    ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: error, funcName: 'ParseTable', customInfo: '' }))
  }
}

/** Tells the login that loading is done; the message's data confirms that it was handled. */
export function tellLoaded(): void {
  const { data } = MvcMsgs.send(MvcMsgs.Names.RESOURCE_LOAD_COMPLETE, false)
  if (!data) ErrorReport.saveLoginErrorDetail('流程问题 (1) - 没有处理 RESOURCE_LOAD_COMPLETE')
}
