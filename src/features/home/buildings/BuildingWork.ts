import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { Animation, instantiate, Label, type Node } from '@/engine'
import { GuideBuildId } from '@/features/tutorial'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { markShort } from '@/ui/items/markShort'
import { offerCoins } from '@/ui/shortages/offerCoins'
import { askWorker, type EndWork } from '../items/askWorker'
import { withPrefab } from '../items/withPrefab'
import { WorkerController } from '../worker'
import type { BuildingItem } from './BuildingItem'

const { BuildingGroup, GuideState, ResourceType, TaskGuideId, WorkType } = GameDefine
const { AUTO_COLLECT, FINANCIAL, HOSPITAL, SCIENCE, TAXCENTER } = BuildingGroup

/** The request is sent shortly before the progress bar is full. */
const REQUEST_AFTER = 0.8
/** Analytics ids reported for a repair, by building group. */
const REPAIRS: Record<number, string> = {
  [AUTO_COLLECT]: '8000',
  [SCIENCE]: '8001',
  [FINANCIAL]: '8002',
  [TAXCENTER]: '8003',
  [HOSPITAL]: '8004',
}
const SCAFFOLD = 'building_scaffold'
/** Where the tutorial's ruins stand. */
const FIRST_RUINS = [16020, 18022, 16024]

const has = (kind: number, amount: number) => DATA.UserData.Resource.getResource(kind) >= amount

/** The worker's jobs on a building: construction in several steps, and repair of ruins. */
export class BuildingWork {
  /** The repair price shown over a ruin. */
  BrokenNode: Node | null = null
  /** Ends the worker's current job on this building. */
  private endWork: EndWork | null = null

  /** Whether construction steps remain. */
  isUnderConstruction(record: BuildingData): boolean {
    return record.State < record.Data.tap_count
  }

  // ── construction ──

  /** A building under construction already shows its own figure, behind a scaffold. */
  showScaffold(this: BuildingItem): void {
    const { BuildingData: record } = this
    const [figure] = this.ItemNode.children
    const isShown = record !== null && this.isUnderConstruction(record)
    const scaffold = figure?.find(SCAFFOLD)
    if (scaffold || !figure || !isShown) return this.NodeActive(scaffold, isShown)
    withPrefab(`ko_prefab/building/${SCAFFOLD}`, this, prefab => {
      if (!figure.isValid || figure.find(SCAFFOLD)) return
      figure.addChild(instantiate(prefab))
      this.showScaffold()
    })
  }

  construct(this: BuildingItem, record: BuildingData): void {
    if (DATA.UserData.actionEnergy < energyFor(record)) return tip('110064')
    askWorker(this, WorkType.Building, endWork => this.workerMoveToEndCallbackBuilding(endWork))
  }

  workerMoveToEndCallbackBuilding(this: BuildingItem, endWork: EndWork): void {
    const record = this.BuildingData
    if (!this.isLive() || !record || !this.isUnderConstruction(record)) return endWork()
    if (DATA.UserData.actionEnergy < energyFor(record)) {
      endWork()
      return tip('110064')
    }
    SOUND.playClip(SoundPath.Building_Construct)
    this.work(`${record.State}/${record.Data.tap_count - 1}`, endWork, () =>
      NET.send(RequestId.BUILD_STATE_UP, { id: record.Id }, ({ data }) => {
        endWork()
        if (data) this.giveReward(data.reward)
      }),
    )
  }

  /** Fills the bar, and asks the server shortly before its end. */
  private work(this: BuildingItem, text: string, endWork: EndWork, request: () => void) {
    this.endWork = endWork
    if (!this.AnimeRunning) this.StartAnime(text, 1)
    this.cpnScheduleOnce(this, request, REQUEST_AFTER)
  }

  /** Ends the worker's job when the building is removed mid-work. */
  leaveWork(): void {
    this.endWork?.()
  }

  // ── repair ──

  BuildingRepair(this: BuildingItem): void {
    if (this._checkCanClick() && this.BuildingData) this.repair(this.BuildingData)
  }

  repair(this: BuildingItem, record: BuildingData): void {
    if (!GameTools.CheckFreenPoints(record.Pos)) return
    const { repair_level, repair_cost_coin } = record.Data
    const jobs = WorkerController.Instance
    reportTap(record)
    if (DATA.UserData.Level < repair_level) return tip('100222', repair_level)
    if (!has(ResourceType.Coin, repair_cost_coin)) return offerCoins()
    // A tutorial hand left visible would suppress the hint for the next ruin.
    EVENT.emit(EventId.HideGuideTips)
    askWorker(this, WorkType.Repair, endWork => this.workerMoveToEndCallbackBuildingRepair(endWork))
    jobs.add_repair_clicked(record.Pos)
  }

  workerMoveToEndCallbackBuildingRepair(this: BuildingItem, endWork: EndWork): void {
    const record = this.BuildingData
    if (!this.isLive() || record?.Broken !== 1) return endWork()
    if (!has(ResourceType.Wood, record.Data.repair_cost_wood)) {
      endWork()
      return tip('110065')
    }
    const guideid = REPAIRS[record.Group()]
    if (guideid) service('analytics').PostUserGuide({ guideid })
    this.NodeActive(this.BrokenNode, false)
    this.work(LOCAL.getText('110066'), endWork, () =>
      NET.send(RequestId.BUILD_REPAIR, { id: record.Id }, ({ ok }) => {
        endWork()
        if (ok) this.repaired(record.Data)
      }),
    )
  }

  private repaired(this: BuildingItem, { group, repair_cost_coin }: RowOf<'building'>) {
    tip('110063')
    if (this.isLive()) GameTools.AddCoinCostExp(repair_cost_coin, this.node)
    const tutorial = service('tutorial')
    if (!tutorial.changeGuideSetp()) tutorial.checkGuideTips([], false, false)
    if (group === AUTO_COLLECT) findService('taskGuide')?.StartSpecialGuide(TaskGuideId.FindAutoCollect)
  }

  /** Shows the repair marker on a ruin, and the normal buttons otherwise. */
  showBroken(this: BuildingItem, isBroken: boolean): void {
    if (isBroken && !this.BrokenNode) {
      this.BrokenNode = this.NodeByKey('BrokenNode')
      this.BrokenNode?.find('bg/icon')?.getComponent(Animation)?.play('repairIcon')
      this.resetCheckGuide()
    }
    this.NodeActive(this.BtnLayout, !isBroken)
    this.NodeActive(this.BrokenNode, isBroken)
    if (isBroken) this.UpdateResource()
  }

  /** The price of a repair is red while the player can't pay it. */
  UpdateResource(this: BuildingItem): void {
    const label = this.BrokenNode?.find('node/Label')?.getComponent(Label)
    if (!label || !this.BuildingData) return
    const { repair_cost_coin } = this.BuildingData.Data
    label.text = String(repair_cost_coin)
    markShort(label, !has(ResourceType.Coin, repair_cost_coin))
  }
}

/** Energy cost of the next construction step. */
const energyFor = ({ State, Data }: BuildingData): number =>
  Number(Data[`tap${State + 1}_energy` as keyof typeof Data] ?? 0)

/** In the tutorial: which of the first ruins the player has asked to repair. */
function reportTap({ BuildingId, Pos }: BuildingData) {
  const { GuideStep } = service('tutorial')
  if (GuideStep !== GuideState.Repair || BuildingId !== GuideBuildId) return
  const jobs = WorkerController.Instance
  const left = FIRST_RUINS.filter(
    pos => DATA.UserData.getBuildingByPosId(pos)?.Broken === 1 && !jobs.check_repair_clicked(pos),
  ).length
  const isNew = !jobs.check_repair_clicked(Pos)
  const guideid = left >= 3 ? '7303' : isNew && left > 0 && (left === 2 ? '7304' : '7305')
  if (guideid) service('analytics').PostUserGuide({ guideid })
}
