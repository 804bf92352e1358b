import { EventId, GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { PointData } from '@/data/home'
import { VirtualNode } from '@/display/map'
import { instantiate, type Node, type Prefab } from '@/engine'
import { CONST_FIRST_OBSTACLE_ID } from '@/features/tutorial'
import { X } from '@/framework/errors'
import { type Hears, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { tip, UI } from '@/ui'
import { BaseItem } from '../items/BaseItem'
import { floatAbove } from '../items/floatAbove'
import { isLockedLand } from '../items/places'
import { hasReached } from '../items/tutorialStep'
import { ObstacleClearing } from './ObstacleClearing'

const PARTS = [ObstacleClearing] as const
const { FunctionKey, GuideState, MapPointType } = GameDefine
const { Obstacle } = MapPointType

/** Values of the column "type" with special handling; the worker clears all other obstacles. */
enum Kind {
  Video = 2,
  BrokenUnit = 3,
}

const REPAIR_LEVEL = 11111
/** The page of activities that offers videos. */
const VIDEOS = { activityId: 10 }
/** Opacity that hides an obstacle while the tutorial can still target it. */
const UNSEEN = 1

export interface ObstacleItem extends AllOf<typeof PARTS> {}

/** An obstacle, which must be cleared before its cells can be built on. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class ObstacleItem extends BaseItem {
  static override readonly hears: Hears = hearing<ObstacleItem>(
    {
      [EventId.UpdateFreeCoin]: 'VideoUpdate',
      [EventId.GuideShowArmy2]: 'onShowItemFromArmy2',
    },
    BaseItem.hears,
  )

  override ItemMPType = Obstacle
  PointData: PointData | null = null
  /** Its row of the table "init_obstacle". */
  ObstacleData: RowOf<'init_obstacle'> | null = null
  /** The button over an obstacle that a video clears. */
  VideoMark!: Prefab
  private BtnVideo: Node | null = null

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  // ── display ──

  UpdateUserItem(record: PointData): void {
    this.map = UI.ShownIsland
    this.PointData = record
    const id = record.getPTData(Obstacle)?.Id ?? ''
    const row = TABLE.getTableDataById('init_obstacle', id)
    if (!row) return X.warn('init obstacle error,id:', id)
    this.ObstacleData = row
    this.ItemId = row.id
    this.Width = row.width
    this.Height = row.height
    this.WorkerOffset = row.worker_offset
    this.UpdateItemNodePos(this.ItemNode)
    this.showFigure(`ko_prefab/building/${row.resource}`)
    this.VideoUpdate()
    if (row.id === CONST_FIRST_OBSTACLE_ID && isHidden()) this.node.opacity = UNSEEN
  }

  onShowItemFromArmy2(): void {
    if (this.node.opacity === UNSEEN) this.node.opacity = 255
  }

  override figureShown(): void {
    this.coverFigure(this.isLocked)
    floatAbove(this, this.BtnVideo)
  }

  override AreaUpdate(): void {
    super.AreaUpdate()
    this.coverFigure(this.isLocked)
    this.VideoUpdate()
  }

  private get isLocked() {
    return isLockedLand(this.PointData?.PosId ?? -1)
  }

  /** Shows the video button while the player has videos left today. */
  VideoUpdate(): void {
    if (this.ObstacleData?.type !== Kind.Video || this.map?.VisitHome !== false) return
    const isShown = !this.isLocked && !GameTools.CheckVideoShowMax(false)
    if (isShown && !this.BtnVideo) {
      this.BtnVideo = instantiate(this.VideoMark)
      this.node.addChild(this.BtnVideo)
      this.getComponent(VirtualNode)?.addOneLayer(this.BtnVideo)
      floatAbove(this, this.BtnVideo)
      this.cpnNodeOn(this.BtnVideo, 'click', this.OnVideoDestroy, this)
    }
    const isShared = DATA.UserData.FunctionOn(FunctionKey.share_box)
    this.NodeActive(this.BtnVideo, isShown)
    this.NodeActive(this.BtnVideo?.find('videoNode'), !isShared)
    this.NodeActive(this.BtnVideo?.find('shareNode'), isShared)
  }

  // ── taps ──

  click(): void {
    const tutorial = service('tutorial')
    tutorial.ClearCount()
    if (tutorial.checkGuideTips() || !this.ObstacleData) return
    const { type } = this.ObstacleData
    if (type === Kind.BrokenUnit) return this.ArmyRepair()
    if (DATA.UserData.actionEnergy <= 0) return tip('100182')
    if (type === Kind.Video && !GameTools.CheckVideoShowMax()) this.OnVideoDestroy()
    else this.clear()
  }

  OnVideoDestroy(): void {
    this.sendClearObstacle()
    UI.OpenUI('ActivityPanel', VIDEOS)
  }

  /** Handles a tap on a broken unit, which is repaired with help from friends or a video. */
  ArmyRepair(): void {
    const level = Number.parseInt(GameTools.getDataConfigData(REPAIR_LEVEL), 10)
    if (DATA.UserData.Level < level) return tip('100090', level)
    const open = () => {
      if (DATA.UserData.FunctionOn(FunctionKey.Share)) UI.OpenUI('ArmyRepairPanel', this)
      else tip('100080')
    }
    service('userAuthor').CheckAuthor(open)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.leaveWork()
  }
}

takeMethods(ObstacleItem, PARTS)

/** The newer tutorial hides obstacles until its training step. */
const isHidden = () => service('tutorial').playerNewGuide() && !hasReached(GuideState.ProductArmy)
