import { GameConst, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { FWSComponent } from '@/display/component'
import {
  type Action,
  Animation,
  distance,
  moveTo,
  type Node,
  type Point,
  runAction,
  sequence,
  stopAllActions,
} from '@/engine'
import { GuideData } from '@/features/guide'
import { ErrorUtils } from '@/framework/errors'
import type { FMessage } from '@/framework/messages'
import { findService } from '@/framework/service'
import { UI } from '@/ui'
import type { HomeMap } from '../map/HomeMap'
import { wayTo } from './directions'
import type { Stands, WorkContent } from './WorkContent'
import { WorkerController } from './WorkerController'

const { GuideState, WorkerDir } = GameDefine
const { WORKE_HIDE_ZINDEX, WORKE_SHOW_ZINDEX } = GameConst

/** Seconds a pixel, and at most for the way to a job. */
const PACE = 0.005
const LONGEST_WAY = 1.5
const REST = 2
/** The pictures for the left also have clips for the right, under the same names. */
const CLIPS: Record<string, string> = {
  [WorkerDir.Up]: 'moveUp',
  [WorkerDir.LeftUp]: 'moveLeftUp',
  [WorkerDir.RightUp]: 'moveLeftUp',
  [WorkerDir.Left]: 'moveLeft',
  [WorkerDir.Right]: 'moveLeft',
  [WorkerDir.LeftDown]: 'moveLeftDown',
  [WorkerDir.RightDown]: 'moveLeftDown',
  [WorkerDir.Down]: 'moveDown',
}

/** The little man who builds, repairs and clears. Without work he waits beneath the automatic collector. */
export class Worker extends FWSComponent {
  /** Holds a node for each direction, and each of them the figure, under the same name. */
  BaseNode!: Node
  /** In the older tutorial the player frees him: a button, the scene, and his call for help. */
  StartBtn!: Node
  StartNode!: Node
  HelpNode!: Node
  /** What the tutorial's hand points at. */
  GuideNode!: Node
  private readonly _autoCollectBuildingID = 1801
  private _tobeWorkContent: WorkContent | null = null
  private _workDirStr: GameDefine.WorkerDir = WorkerDir.LeftUp

  override cpnStart(): void {
    this.HelpNode.getComponent(Animation)?.play('peopleHelp')
  }

  // ── jobs ──

  onFMessage_WorkerMsgsMoveToWork({ data: job }: FMessage<'WorkerMsgsMoveToWork'>): boolean {
    if (!map()) return true
    this.node.active = true
    this.halt()
    this._tobeWorkContent = job
    const end = this.getMoveEndPosAndSetMoveDir(job.workPos, job.workPosOffset)
    this.node.zIndex = WORKE_SHOW_ZINDEX
    this.walk(end, this.cpnCallFunc(this.workMoveToEnd, this), LONGEST_WAY)
    return true
  }

  /** He looks at the thing, and whoever has called him takes over. */
  workMoveToEnd(): void {
    this.PlayAnime(this._workDirStr)
    this.pose('work')
    SOUND.playClip(SoundPath.repair_success)
    const jobs = WorkerController.Instance
    if (!map()) return jobs.workError()
    const job = this._tobeWorkContent
    if (!job) return jobs.workFinished()
    const { handler, target, data } = job.moveToEndCallbackHandler
    try {
      handler.call(target, data)
    } catch (error) {
      ErrorUtils.errorMessage(this.getError(error, 'workMoveToEnd'))
      jobs.workFinished(job)
    }
  }

  onFMessage_WorkerMsgsWorkFinished(): boolean {
    this._tobeWorkContent = null
    this.halt()
    this.pose('stand')
    return true
  }

  /** He rests a little, in case there is more to do, and goes home. */
  onFMessage_WorkerMsgsStopWork(): boolean {
    this._tobeWorkContent = null
    this.halt()
    this.pose('stand')
    this.cpnScheduleOnce(this, this.moveToAutoCollectBuildingAndHide, REST)
    return true
  }

  // ── home ──

  /** The collector stands elsewhere now. He goes there, unless he has work: then he does so afterwards. */
  onFMessage_WorkerMsgsMoveToAutoCollectBuilding(): boolean {
    if (this._tobeWorkContent) return true
    this.halt()
    this.moveToAutoCollectBuildingAndHide()
    return true
  }

  moveToAutoCollectBuildingAndHide(): void {
    const home = this.home
    if (home) this.walk(this.getMoveEndPosAndSetMoveDir(home), this.cpnCallFunc(this.hideMoveToEnd, this))
  }

  /** The collector covers him. */
  hideMoveToEnd(): void {
    this.halt()
    this.pose('stand')
    this.node.zIndex = WORKE_HIDE_ZINDEX
  }

  /** When the buildings are there. */
  init(): void {
    this.PlayAnime(WorkerDir.LeftUp)
    this.pose('stand')
    const home = this.home
    if (!home) return
    this.node.position = home
    this.node.zIndex = WORKE_HIDE_ZINDEX
  }

  /** The middle of the automatic collector; nowhere while it is missing or broken. */
  private get home(): Point | null {
    const collector = map()?.getBuildingItemByBuildingId(this._autoCollectBuildingID)
    return collector && !collector.BuildingData?.Broken ? collector.getCenterPointPosInMap() : null
  }

  // ── tutorial ──

  /** Jobs that come now would wait for him in vain. */
  hideWorker(): void {
    WorkerController.Instance.setCanWork(false)
    this.node.active = false
    this.node.zIndex = WORKE_HIDE_ZINDEX
  }

  /** He joins the island. Whoever is there already goes on with what he does. */
  guideShowWorker(): void {
    const jobs = WorkerController.Instance
    const isNewGuide = GuideData.getInst().playerNewGuide()
    if (isNewGuide && this.node.active && jobs.canHandlWork()) return
    jobs.setCanWork(false)
    this.node.active = true
    this.node.zIndex = WORKE_SHOW_ZINDEX
    if (isNewGuide) this.begin()
    else this.showStart(true)
  }

  /** The player frees him. */
  OnGameStartClick(): void {
    const guide = GuideData.getInst()
    if (guide.checkGuideTips([GuideState.Help])) return
    WorkerController.Instance.setCanWork(false)
    GameTools.setStorageUID('_WorkerSaved', '1')
    this.HelpNode.active = this.StartBtn.active = false
    const people = this.StartNode.find('people')?.getComponent(Animation)
    people?.once('stop', this.StartAnimeFinishCall, this)
    people?.play('peopleMove')
    if (guide.GuideStep === GuideState.Help) findService('analytics')?.PostUserGuide({ guideid: '7301' })
    guide.changeGuideSetp()
  }

  StartAnimeFinishCall(): void {
    GuideData.getInst().say(TABLE.getTableDataById('dialog', 1))
    this.begin()
  }

  private begin() {
    this.showStart(false)
    this.PlayAnime(WorkerDir.LeftUp)
    this.pose('stand')
    WorkerController.Instance.setCanWork(true)
  }

  private showStart(isShown: boolean) {
    for (const node of [this.StartNode, this.StartBtn, this.HelpNode]) node.active = isShown
    this.BaseNode.active = !isShown
  }

  // ── figure ──

  /** Shows him from that side, walking. */
  PlayAnime(direction: string): void {
    for (const side of this.BaseNode.children) side.active = side.name === direction
    this.pose(this.getAnimeNameByDir(direction))
  }

  getAnimeNameByDir(direction: string): string {
    return CLIPS[direction] ?? direction
  }

  private pose(clip: string) {
    const side = this.BaseNode.children.find(({ active }) => active)
    side?.find(side.name)?.getComponent(Animation)?.play(clip)
  }

  /** Where a walk to the point ends. He looks there already. */
  getMoveEndPosAndSetMoveDir(destination: Point, workoffsetObj?: Stands): Point {
    const { end, walking, arrived } = wayTo(this.node.position, destination, workoffsetObj)
    this._workDirStr = arrived
    this.PlayAnime(walking)
    return end
  }

  private walk(to: Point, arrive: Action, longest = Number.POSITIVE_INFINITY) {
    const seconds = Math.min(longest, PACE * distance(this.node.position, to))
    runAction(this.node, sequence(moveTo(seconds, to), arrive))
  }

  private halt() {
    stopAllActions(this.node)
    this.cpnUnschedule(this.moveToAutoCollectBuildingAndHide)
  }
}

const map = () => UI.HomeMap as HomeMap | null
