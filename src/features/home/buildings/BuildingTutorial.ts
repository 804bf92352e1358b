import { EventId, GameDefine } from '@/core/const'
import { firstOf } from '@/core/const/buildings'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { CONST_FIRST_ARMY_BUILDING_ID, UnLockBuildingIds } from '@/features/tutorial'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { hasReached } from '../items/tutorialStep'
import { WorkerController } from '../worker'
import type { BuildingItem } from './BuildingItem'

const { BuildingGroup, GuideState } = GameDefine
const { AUTO_COLLECT, FINANCIAL, HOSPITAL, SCIENCE, TAXCENTER } = BuildingGroup
const COLLECTOR = firstOf(AUTO_COLLECT)
/** Ruins that the finger points out when the player may repair them. */
const POINTED: readonly number[] = [AUTO_COLLECT, FINANCIAL, HOSPITAL, SCIENCE, TAXCENTER]
const POINT_EVERY = 5
/** Opacity that hides a building while the tutorial can still target it. */
const UNSEEN = 1

/** Ruins stay hidden until the worker is available; some also until their area is won. */
function isKeptBack({ Broken, BuildingId, Data }: BuildingData): boolean {
  const isRuin = Broken === 1
  const waitsForArea = UnLockBuildingIds.includes(BuildingId) && (isRuin || BuildingId === COLLECTOR)
  return (
    (isRuin && !hasReached(GuideState.Help)) || (waitsForArea && !DATA.UserData.checkAreaUnLock(Data.area))
  )
}

/** The newer tutorial begins on an empty island. */
const isFirstBarracks = ({ BuildingId }: BuildingData) =>
  BuildingId === CONST_FIRST_ARMY_BUILDING_ID && service('tutorial').playerNewGuide()

/** Hides buildings until the tutorial reaches them. */
export class BuildingTutorial {
  /** True while the tutorial keeps the building hidden. */
  _bGuide = false

  /** Updates visibility after a change to the record, the tutorial or the unlocked areas. */
  onShowItem(this: BuildingItem): void {
    const record = this.BuildingData
    if (!record) return
    if (isFirstBarracks(record) && !hasReached(GuideState.ProductArmy)) this.node.opacity = UNSEEN
    const isKept = isKeptBack(record)
    if (isKept === this._bGuide) return
    this._bGuide = isKept
    this.NodeActive(this.ItemNode, !isKept)
    this.coverShadow(isKept)
    this.updateState()
  }

  /** Updates visibility when the building's area is won. */
  ShowShougeji(this: BuildingItem, areaId: number | string): void {
    if (this.ItemData?.area === Number(areaId)) this.onShowItem()
  }

  showFully(this: BuildingItem): void {
    if (this.node.opacity === UNSEEN) this.node.opacity = 255
  }

  // ── hints at ruins ──

  /** Restarts the periodic check that points the finger at a repairable ruin. */
  resetCheckGuide(this: BuildingItem): void {
    if (!POINTED.includes(this.GroupId) || !this.BrokenNode) return
    this.cpnUnschedule(this.checkGuide)
    this.cpnSchedule(this, this.checkGuide, POINT_EVERY)
  }

  checkGuide(this: BuildingItem): void {
    const { BrokenNode, ItemData, map } = this
    if (!BrokenNode?.active || !ItemData || !map?.checkAreaUnLock(ItemData.area)) return
    // Beyond the screen the hand would only keep others away, and on his way the worker needs no tap.
    const isSeen = map.checkPosInViewport(this.node.x, this.node.y, 0, 0)
    if (!isSeen || WorkerController.Instance.hasWorkAt(this.Pos)) return
    const finger = findService('taskGuide')
    if (finger) finger.GuideTaskData = null
    EVENT.emit(EventId.ShowGuideTips, BrokenNode)
  }
}
