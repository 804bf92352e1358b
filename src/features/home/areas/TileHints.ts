import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  delay,
  fadeTo,
  hide,
  host,
  type Label,
  type Node,
  runAction,
  type Sprite,
  screenBox,
  sequence,
  stopAllActions,
} from '@/engine'
import { GuideData } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { findService } from '@/framework/service'
import type { UnLockTile } from './UnLockTile'
import { getConditionIsOk } from './verdict'

/** The hint text and the repairable ruin of each early area, by area id. */
const FINDS: Record<number, [text: string, buildingId: number]> = {
  705: ['100237', 1801],
  807: ['100238', 1901],
  707: ['100239', 2001],
  606: ['100240', 2201],
  605: ['100241', 2101],
}
/** Seconds between two hints. */
const PAUSE = { least: 7, more: 10 }

/** Tells now and then what waits on a locked area, once the player can afford it. */
export class TileHints extends ComponentBase {
  tile!: UnLockTile
  tipAniNode!: Node
  tipBuildNode!: Sprite
  tipBuildLabel!: Label

  begin(areaId: number): void {
    const find = FINDS[areaId]
    if (!find) return
    const [text, building] = find
    this.tipBuildLabel.text = LOCAL.getText(text)
    GameTools.UpdateBuildingIcon(TABLE.getTableDataById('building', building), this.tipBuildNode)
    this.cpnSchedule(this, this.onShowAniTip, PAUSE.least + host().random() * PAUSE.more)
  }

  onShowAniTip(): void {
    const { tipAniNode: bubble, tile } = this
    const isBusy = findService('battleView')?.active || GuideData.getInst().IsInGuide || bubble.active
    const isClosed = tile.war.isOn || tile.price.centerNode.active || !tile.ifCanUnlock()
    if (isBusy || isClosed || DATA.UserData.VisitData || !getConditionIsOk() || !this.fits()) return
    bubble.active = true
    bubble.opacity = 0
    runAction(bubble, sequence(fadeTo(0.3, 255), delay(3), fadeTo(0.3, 0), hide()))
  }

  /** Whether the bubble would lie clear of the main screen's buttons. */
  private fits() {
    const way = findService('mainUI')?.wayClear(screenBox(this.tipAniNode))
    return !way || (way.x === 0 && way.y === 0)
  }

  hide(): void {
    stopAllActions(this.tipAniNode)
    this.tipAniNode.active = false
  }
}
