import { moveTo, type Node, point, runAction, type Skeleton, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { UI } from '@/ui'

const [OUTSIDE, INSIDE] = [point(160, 0), point(10, 0)]
/** What she takes of the column of buttons in which she stands. */
const ROOM = 124

/** The adviser peeks in from the edge of the main screen when she has advice. */
export class NpcTipItem extends ComponentBase {
  static override readonly hears = hearing<NpcTipItem>({
    ShowNpcTipNode: 'onShowNpc',
    HideNpcTipNode: 'HideNpcTipNode',
  })

  btnNode!: Node
  /** Shows until the first tap, also while another hand points at the next step. */
  handNode!: Node
  skeletonAni!: Skeleton
  /** 1 after the first tap. */
  private _clickSt = 0

  onShowNpc(): void {
    if (this.btnNode.active) return
    this._clickSt = 0
    this.btnNode.position = OUTSIDE
    this.btnNode.active = this.handNode.active = true
    this.node.height = ROOM
    this.slideIn(0.5, 'chuchang')
  }

  HideNpcTipNode(): void {
    stopAllActions(this.btnNode)
    this.btnNode.active = this.handNode.active = false
    this.node.height = 0
    this.btnNode.position = OUTSIDE
    this._clickSt = 0
  }

  OnItemClick(): void {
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
