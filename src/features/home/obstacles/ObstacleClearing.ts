import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import {
  type Action,
  backIn,
  fadeTo,
  Label,
  type Node,
  remove,
  repeatForever,
  runAction,
  scaleTo,
  sequence,
  stopAction,
  stopAllActions,
} from '@/engine'
import { service } from '@/framework/service'
import { RequestId, SingleRequest } from '@/net'
import { askWorker, type EndWork } from '../items/askWorker'
import { WorkerController } from '../worker'
import type { ObstacleItem } from './ObstacleItem'

const { ObstacleItemState, WorkType } = GameDefine
/** Rows of "data_config": the seconds that clearing takes, and how many of them each tap saves. */
const [DURATION, SAVED] = [6001, 6002]
/** Depth offset that draws the obstacle and its bar over its neighbours. */
const IN_FRONT = 9000
const BLINK = { seconds: 0.5, opacity: 127 }
const GONE = 0.2

/** The worker clears an obstacle; each further tap shortens the job. */
export class ObstacleClearing {
  state: GameDefine.ObstacleItemState = ObstacleItemState.Normal
  // The progress bar, created on first use.
  animeStateNode: Node | null = null
  animeStateSpriteNode: Node | null = null
  private _selectedAction: Action | null = null
  private _progressAction: Action | null = null
  private endWork: EndWork | null = null
  private readonly request = new SingleRequest()

  /** Handles a tap: depending on the state, calls the worker, cancels the call or speeds up the work. */
  clear(this: ObstacleItem): void {
    if (this.state === ObstacleItemState.Normal) {
      if (!WorkerController.Instance.canHandlWork()) return
      this.setState(ObstacleItemState.ToBeCleanedUp)
      askWorker(this, WorkType.ClearObstacle, endWork => this.workerMoveToEndCallback(endWork))
    } else if (this.state === ObstacleItemState.ToBeCleanedUp) {
      this.setState(ObstacleItemState.Normal)
      WorkerController.Instance.cancelHandleWork(this.Pos)
    } else if (this.state === ObstacleItemState.CleaningUp) this._handleClickAccelerate()
  }

  /** From the first tap on, the obstacle blinks. */
  private setState(this: ObstacleItem, state: GameDefine.ObstacleItemState) {
    const wasWaiting = this.state !== ObstacleItemState.Normal
    const isWaiting = state !== ObstacleItemState.Normal
    this.state = state
    if (isWaiting === wasWaiting) return
    if (isWaiting) {
      const { seconds, opacity } = BLINK
      const blink = repeatForever(sequence(fadeTo(seconds, opacity), fadeTo(seconds, 255)))
      this._selectedAction = runAction(this.ItemNode, blink)
    } else {
      stopAction(this.ItemNode, this._selectedAction!)
      this.ItemNode.opacity = 255
      if (this._progressAction) stopAction(this.animeStateSpriteNode!, this._progressAction)
      this._progressAction = null
      this.NodeActive(this.animeStateNode, false)
      this.AreaUpdate()
    }
  }

  // ── the worker ──

  workerMoveToEndCallback(this: ObstacleItem, endWork: EndWork): void {
    if (!this.isLive() || this.state !== ObstacleItemState.ToBeCleanedUp) return endWork()
    this.endWork = endWork
    this.setState(ObstacleItemState.CleaningUp)
    this.animeStateNode ??= this.NodeByKey('StateUpProgress')
    this.animeStateSpriteNode ??= this.animeStateNode?.find('Sprite') ?? null
    const label = this.animeStateNode?.find('LabState')?.getComponent(Label)
    if (label) label.text = LOCAL.getText('100183')
    this.NodeActive(this.animeStateNode, true)
    if (this.node.zIndex < IN_FRONT) this.node.zIndex += IN_FRONT
    this._setProgressShow(0, setting(DURATION))
  }

  /** Fills the bar from `from` over `seconds`, then sends the clear request. */
  private _setProgressShow(this: ObstacleItem, from: number, seconds: number) {
    const bar = this.animeStateSpriteNode
    this._progressAction = null
    bar?.setScale(Math.min(1, from), 1)
    if (!bar || from >= 1 || seconds <= 0) return this.sendClearObstacle()
    const fill = sequence(
      scaleTo(seconds, 1),
      this.cpnCallFunc(() => this.sendClearObstacle()),
    )
    this._progressAction = runAction(bar, fill)
  }

  private _handleClickAccelerate(this: ObstacleItem) {
    const bar = this.animeStateSpriteNode
    if (!bar || !this._progressAction) return
    const [duration, saved] = [setting(DURATION), setting(SAVED)]
    const from = bar.scaleX + saved / duration
    const left = duration * (1 - from)
    if (left <= 0) this.state = ObstacleItemState.WaitingResponse
    stopAction(bar, this._progressAction)
    this._setProgressShow(from, left)
  }

  onFMessage_WorkerMsgsStopWork(this: ObstacleItem): boolean {
    this.setState(ObstacleItemState.Normal)
    return true
  }

  /** Ends the worker's job when the obstacle is removed mid-work. */
  leaveWork(): void {
    this.endWork?.()
  }

  // ── the server ──

  sendClearObstacle(this: ObstacleItem): void {
    const { PointData: point, endWork } = this
    this._progressAction = null
    if (!point || this.request.isWaiting) {
      this.setState(ObstacleItemState.Normal)
      return endWork?.()
    }
    const place = { x: point.X, y: point.Y, id: this.ItemId }
    this.request.send(RequestId.RemoveHomeObstaclePoint, place, ({ data }) => {
      const isShown = this.isLive()
      if (isShown) this.setState(ObstacleItemState.Normal)
      const from = isShown && this.map?.convertContainerToWorldPos(this.node.position)
      if (from && data?.reward) service('resFly').FlyFromPos(from, data.reward)
      // Only the store is updated: the map may have been replaced, and the current one follows the store.
      if (data) DATA.UserData.ClearObstacleMapData(point.PosId)
      if (isShown) endWork?.()
    })
  }

  /** Removes the obstacle after its record was deleted. */
  RemoveItem(this: ObstacleItem): void {
    const point = this.PointData
    if (!point) return
    this.map?.removeObstacleFromMap(point)
    stopAllActions(this.node)
    runAction(this.node, sequence(scaleTo(GONE, 0).easing(backIn), remove()))
  }
}
