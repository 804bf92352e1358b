import { EventId } from '@/core/const'
import { moveTo, type Node, point, runAction, type Skeleton, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'
import { findService } from '@/framework/service'
import { UI } from '@/ui'

/** Then her hand stops waving for attention. */
const HAND_SECONDS = 5
const [OUTSIDE, INSIDE] = [point(160, 0), point(10, 0)]
const HEARS = hearing<NpcTipItem>({
  ShowNpcTipNode: 'onShowNpc',
  HideNpcTipNode: 'HideNpcTipNode',
  // The player has a building in hand, and needs the room for its buttons.
  [EventId.HideProductionIcon]: 'HideNpcTipNode',
})

/** The adviser peeks in from the edge of the main screen when she has advice. */
export class NpcTipItem extends ComponentBase {
  btnNode!: Node
  handNode!: Node
  skeletonAni!: Skeleton
  /** 1 after the first tap. */
  private _clickSt = 0

  override cpnLoad(): void {
    hear(this, HEARS)
  }

  override cpnDestroy(): void {
    hearNoMore(this, HEARS)
  }

  onShowNpc(): void {
    if (this.btnNode.active) return
    this._clickSt = 0
    this.btnNode.position = OUTSIDE
    this.btnNode.active = true
    this.handNode.active = !isPointedElsewhere()
    this.slideIn(0.5, 'chuchang')
    this.cpnUnschedule(this.hideHand)
    this.cpnScheduleOnce(this, this.hideHand, HAND_SECONDS)
  }

  override cpnUpdate100MS(): void {
    if (this.handNode.active && isPointedElsewhere()) this.hideHand()
  }

  private hideHand() {
    this.handNode.active = false
  }

  HideNpcTipNode(): void {
    stopAllActions(this.btnNode)
    this.btnNode.active = this.handNode.active = false
    this.btnNode.position = OUTSIDE
    this._clickSt = 0
  }

  OnItemClick(): void {
    // The tap has ended her advice, and with it her visit.
    if (!this.btnNode.active) return
    if (this._clickSt === 0) this.clickOne()
    else this.HideNpcTipNode()
  }

  clickOne(): void {
    this._clickSt = 1
    this.handNode.active = false
    this.slideIn(0.8, 'zhaoshou')
    UI.OpenUI('NpcNoticeTalkPanel')
  }

  private slideIn(seconds: number, animation: string) {
    stopAllActions(this.btnNode)
    runAction(this.btnNode, moveTo(seconds, INSIDE))
    this.skeletonAni.setAnimation(0, animation, true)
  }
}

/** What the player has to do goes first: he never sees two hands. */
const isPointedElsewhere = () =>
  findService('taskGuide')?.Guiding ||
  findService('mapHand')?.isFree === false ||
  findService('mainHints')?.isPointing
