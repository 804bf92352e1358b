import { GameConst, GameDefine } from '@/core/const'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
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
import { ErrorUtils } from '@/framework/errors'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { wayTo } from './directions'
import type { Stands, WorkContent } from './WorkContent'
import { WorkerController } from './WorkerController'

const { GuideState, WorkerDir } = GameDefine
const { WORKE_HIDE_ZINDEX, WORKE_SHOW_ZINDEX } = GameConst

/** Walking time in seconds per pixel, and the longest walk to a job in seconds. */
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

/** The worker who builds, repairs and clears. When idle, the figure waits behind the auto-collector. */
export class Worker extends FWSComponent {
  /** Holds a node for each direction, and each of them the figure, under the same name. */
  BaseNode!: Node
  /** The older tutorial's rescue of the worker: the button, the scene and the call for help. */
  StartBtn!: Node
  StartNode!: Node
  HelpNode!: Node
  /** What the tutorial's hand points at. */
  GuideNode!: Node
  private readonly _autoCollectBuildingID = firstOf(BuildingGroup.AUTO_COLLECT)
  private _tobeWorkContent: WorkContent | null = null
  private _workDirStr: GameDefine.WorkerDir = WorkerDir.LeftUp

  override cpnStart(): void {
    this.HelpNode.getComponent(Animation)?.play('peopleHelp')
  }

  // ── jobs ──

  onFMessage_WorkerMsgsMoveToWork({ data: job }: FMessage<'WorkerMsgsMoveToWork'>): boolean {
    if (!UI.HomeMap) return true
    this.node.active = true
    this.halt()
    this._tobeWorkContent = job
    const end = this.getMoveEndPosAndSetMoveDir(job.workPos, job.workPosOffset)
    this.node.zIndex = WORKE_SHOW_ZINDEX
    this.walk(end, this.cpnCallFunc(this.workMoveToEnd, this), LONGEST_WAY)
    return true
  }

  /** On arrival, turns the worker towards the target and runs the job's callback. */
  workMoveToEnd(): void {
    this.PlayAnime(this._workDirStr)
    SOUND.playClip(SoundPath.repair_success)
    const jobs = WorkerController.Instance
    if (!UI.HomeMap) return jobs.workError()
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
    this.stand()
    return true
  }

  /** Pauses the worker briefly in case another job comes, then walks back to the auto-collector. */
  onFMessage_WorkerMsgsStopWork(): boolean {
    this._tobeWorkContent = null
    this.halt()
    this.stand()
    this.cpnScheduleOnce(this, this.moveToAutoCollectBuildingAndHide, REST)
    return true
  }

  // ── home ──

  /** The auto-collector has moved. An idle worker walks there now, a busy one after the job. */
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

  /** Hides the worker behind the auto-collector. */
  hideMoveToEnd(): void {
    this.halt()
    this.stand()
    this.node.zIndex = WORKE_HIDE_ZINDEX
  }

  /** Called once the map's buildings exist. */
  init(): void {
    this.PlayAnime(WorkerDir.LeftUp)
    this.stand()
    const home = this.home
    if (!home) return
    this.node.position = home
    this.node.zIndex = WORKE_HIDE_ZINDEX
  }

  /** The middle of the auto-collector; null while it is missing or broken. */
  private get home(): Point | null {
    const collector = UI.HomeMap?.getBuildingItemByBuildingId(this._autoCollectBuildingID)
    return collector && !collector.BuildingData?.Broken ? collector.middle : null
  }

  // ── tutorial ──

  /** Hides the worker and refuses new jobs, which would otherwise never start. */
  hideWorker(): void {
    WorkerController.Instance.setCanWork(false)
    this.node.active = false
    this.node.zIndex = WORKE_HIDE_ZINDEX
  }

  /** Shows the worker for the tutorial, without interrupting one that is already active. */
  guideShowWorker(): void {
    const jobs = WorkerController.Instance
    const hasStory = service('tutorial').playerNewGuide()
    if (hasStory && this.node.active && jobs.canHandlWork()) return
    jobs.setCanWork(false)
    this.node.active = true
    this.node.zIndex = WORKE_SHOW_ZINDEX
    if (hasStory) this.begin()
    else this.showStart(true)
  }

  /** Handles the tap that frees the worker in the tutorial. */
  OnGameStartClick(): void {
    const tutorial = service('tutorial')
    if (tutorial.checkGuideTips([GuideState.Help])) return
    WorkerController.Instance.setCanWork(false)
    GameTools.setStorageUID('_WorkerSaved', '1')
    this.HelpNode.active = this.StartBtn.active = false
    const people = this.StartNode.find('people')?.getComponent(Animation)
    people?.once('stop', this.StartAnimeFinishCall, this)
    people?.play('peopleMove')
    if (tutorial.GuideStep === GuideState.Help) service('analytics').PostUserGuide({ guideid: '7301' })
    tutorial.changeGuideSetp()
  }

  StartAnimeFinishCall(): void {
    service('tutorial').say(TABLE.getTableDataById('dialog', 1))
    this.begin()
  }

  private begin() {
    this.showStart(false)
    this.PlayAnime(WorkerDir.LeftUp)
    this.stand()
    WorkerController.Instance.setCanWork(true)
  }

  private showStart(isShown: boolean) {
    for (const node of [this.StartNode, this.StartBtn, this.HelpNode]) node.active = isShown
    this.BaseNode.active = !isShown
  }

  // ── figure ──

  /** Plays the worker's walk animation for that direction. */
  PlayAnime(direction: string): void {
    for (const side of this.BaseNode.children) side.active = side.name === direction
    this.figure?.play(this.getAnimeNameByDir(direction))
  }

  getAnimeNameByDir(direction: string): string {
    return CLIPS[direction] ?? direction
  }

  private get figure(): Animation | null | undefined {
    const side = this.BaseNode.children.find(({ active }) => active)
    return side?.find(side.name)?.getComponent(Animation)
  }

  /** Stops the walk at its first picture, in which the worker stands. */
  private stand() {
    this.figure?.play()
    this.figure?.stop()
  }

  /** Returns where a walk to the point ends, and turns the worker in that direction. */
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
