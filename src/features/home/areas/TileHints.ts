import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  cameraOf,
  delay,
  fadeTo,
  hide,
  host,
  type Label,
  type Node,
  picture,
  point,
  repeat,
  runAction,
  Sprite,
  screenBox,
  sequence,
  stopAllActions,
} from '@/engine'
import { GuideSecAreaId } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { findService, service } from '@/framework/service'
import type { UnLockTile } from './UnLockTile'
import { FIRST_LEVEL, getConditionIsOk } from './verdict'

/** The hint text and the repairable ruin of each early area, by area id. */
const FINDS: Record<number, [text: string, buildingId: number]> = {
  705: ['100237', firstOf(BuildingGroup.AUTO_COLLECT)],
  807: ['100238', firstOf(BuildingGroup.SCIENCE)],
  707: ['100239', firstOf(BuildingGroup.FINANCIAL)],
  606: ['100240', firstOf(BuildingGroup.TAXCENTER)],
  605: ['100241', firstOf(BuildingGroup.HOSPITAL)],
}
/** Seconds between two hints. */
const PAUSE = { least: 7, more: 10 }
/** The bubble's opacity, and how many seconds it takes to come, to go and to rest, three times. */
const [SEEN, FADE] = [200, 1]
/** Where the bubble stands above and below the middle of its area, and how far from there it still belongs to it. */
const [ABOVE, BELOW, ASIDE] = [170, -130, { x: 270, y: 160 }]
/** Seconds for which the effect of a quest's hint is seen. */
const TASK = 2

/** Tells now and then what waits on a locked area, once the player can afford it. */
export class TileHints extends ComponentBase {
  tile!: UnLockTile
  tipAniNode!: Node
  tipBuildNode!: Sprite
  tipBuildLabel!: Label
  /** Marks the tile that a quest points at. */
  tipTaskEffNode!: Node
  private areaId = 0

  begin(areaId: number): void {
    const find = FINDS[areaId]
    if (!find) return
    const [text, building] = find
    this.areaId = areaId
    this.tipBuildLabel.text = LOCAL.getText(text)
    GameTools.UpdateBuildingIcon(TABLE.getTableDataById('building', building), this.tipBuildNode)
    this.cpnSchedule(this, this.onShowAniTip, PAUSE.least + host().random() * PAUSE.more)
  }

  onShowAniTip(): void {
    const { tipAniNode: bubble, tile } = this
    const isBusy = findService('battleView')?.active || service('tutorial').IsInGuide || bubble.active
    const isClosed = tile.war.isOn || tile.price.centerNode.active || !tile.ifCanUnlock()
    if (isBusy || isClosed || DATA.UserData.VisitData || !getConditionIsOk()) return
    if (!this.hasFind()) return
    bubble.active = true
    bubble.opacity = 0
    // The player may have moved the map between two waves.
    const wave = sequence(
      this.cpnCallFunc(this.place, this),
      fadeTo(FADE, SEEN),
      fadeTo(FADE, 0),
      delay(FADE),
    )
    runAction(bubble, sequence(repeat(3, wave), hide()))
  }

  /** Turns the bubble away from the main screen's buttons, which lie over the map. */
  private place() {
    const { tipAniNode: bubble } = this
    const wayClear = () => findService('mainUI')?.wayClear(screenBox(bubble)) ?? point()
    const stand = (y: number, look: 'kit/bubble_down' | 'kit/bubble_up') => {
      bubble.setPosition(0, y)
      bubble.getComponent(Sprite)!.spriteFrame = picture(look)
    }
    stand(ABOVE, 'kit/bubble_down')
    if (wayClear().y < 0) stand(BELOW, 'kit/bubble_up')
    const way = wayClear()
    const zoom = cameraOf(bubble)?.zoomRatio ?? 1
    const [x, y] = [way.x / zoom, way.y / zoom]
    // An area out of sight keeps its bubble, which would only peek in.
    if (Math.abs(x) <= ASIDE.x && Math.abs(y) <= ASIDE.y) bubble.setPosition(x, bubble.y + y)
  }

  /** Whether something still waits there: a ruin, or from level 2 on what the second area hides. */
  private hasFind() {
    const { UserData } = DATA
    if (this.areaId === GuideSecAreaId) return UserData.Level >= FIRST_LEVEL
    const [, building] = FINDS[this.areaId] ?? []
    return building !== undefined && UserData.getBuildingArrayByBuildingId(building)[0]?.Broken === 1
  }

  /** A quest points at the tile. */
  showTask(): void {
    const { tipTaskEffNode: effect } = this
    if (effect.active) return
    effect.active = true
    runAction(effect, sequence(delay(TASK), hide()))
    this.onShowAniTip()
  }

  hide(): void {
    stopAllActions(this.tipAniNode)
    this.tipAniNode.active = false
  }
}
