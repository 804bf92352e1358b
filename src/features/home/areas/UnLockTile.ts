import { EventId, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import {
  delay,
  distance,
  fadeTo,
  type Node,
  type Point,
  parallel,
  point,
  remove,
  repeatForever,
  runAction,
  scaleTo,
  sequence,
  stopAllActions,
  type TouchEvent,
} from '@/engine'
import { GuideAreaId, UnLockTileOrderIds } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { coverOf } from './covers'
import { type Area, areaRow } from './places'
import type { TileFences } from './TileFences'
import type { TileHints } from './TileHints'
import type { TilePrice } from './TilePrice'
import type { TileWar } from './TileWar'
import { FIRST_LEVEL, isFreeSea, judge, nextPrice, type Verdict } from './verdict'

declare module '@/framework/events' {
  interface EventValues {
    ShowCanUnlock: []
    CameraMoveToTileById: [areaId: number | string]
    UnLockTileTips: [target: Node | null]
  }
}

const { GuideState } = GameDefine
/** Opacity of the cover: idle, and while the area is selected. */
const [IDLE, CHOSEN] = [255, 127.5]
const FADE = 0.5
const PULSE = 0.5
/** A touch that moves further than this is not a tap. */
const TAP = 20

/** A locked area next to the player's land. The player pays to unlock it, then fights any defenders. */
export class UnLockTile extends ComponentBase {
  static override readonly hears = hearing<UnLockTile>({
    StoreRenewed: 'UpdateState',
    ShowCanUnlock: 'ShowCanUnlock',
    [EventId.UnlockTileEnd]: 'UpdateState',
    [EventId.PlayerLevelUpUpdate]: 'UpdateState',
    [EventId.UpdateUnlockOcean]: 'UpdateState',
    [EventId.Area_Update]: 'UpdateState',
    [EventId.Resource_Update]: 'UpdateState',
    [EventId.UnlockTileOff]: 'forbidTouch',
    [EventId.UnlockTileOn]: 'allowTouchAgain',
    [EventId.TilePVEPush]: 'updatePveInfo',
    [EventId.GuideStepChange]: 'followGuide',
    [EventId.CameraMoveToTileById]: 'showOnMap',
    [EventId.UnLockTileTips]: 'onShowTaskTip',
  })

  /** Holds what covers the area. */
  blackNode!: Node
  /** A diamond as large as the area. */
  UnLockButtonNode!: Node
  fences!: TileFences
  price!: TilePrice
  war!: TileWar
  hints!: TileHints
  private area!: Area
  private verdict: Verdict = { canunlock: false, errstr: '' }
  private allowTouch = true
  private touchPos: Point = point()
  /** True while the endless pulse animation runs. */
  private isPulsing = false

  override cpnEnable(): void {
    for (const button of [this.UnLockButtonNode, this.price.sign]) {
      this.cpnNodeOn(button, 'touch-start', this.onTouchStart, this)
      this.cpnNodeOn(button, 'touch-end', this.onTouchEnd, this)
    }
  }

  override cpnDisable(): void {
    this.cpnNodeOff('touch-start', this.onTouchStart, this)
    this.cpnNodeOff('touch-end', this.onTouchEnd, this)
  }

  setTileId(areaId: number): void {
    this.area = areaRow(areaId)!
    this.blackNode.addChild(coverOf(areaId))
    this.war.begin(areaId)
    this.hints.begin(areaId)
    findService('taskGuide')?.AddGuideDelegate(this.node)
    this.UpdateState()
    // Resumes the tutorial if the game was restarted just before the enemy appeared.
    this.onShowGuide()
  }

  /** What the camera and the tutorial's hand aim at. */
  get centerToMoveNode(): Node | undefined {
    // A tap on the area itself would close its open panel.
    return this.price.openButton ?? this.mark
  }

  /** The sign stands where the area meets the player's land, often far from its middle. */
  private get mark(): Node {
    return this.price.sign.active ? this.price.sign : this.UnLockButtonNode
  }

  // ── display ──

  UpdateState(): void {
    const { id } = this.area
    const { VisitData, Areas } = DATA.UserData
    this.price.sign.position = this.fences.show(this.area, VisitData?.areas ?? Areas)
    this.verdict = judge(id)
    if (VisitData) {
      // Nothing is for sale on a visited island: a tap only says so.
      this.price.sign.active = false
      return
    }
    const isFoughtFor = this.war.UpdateState()
    this.blackNode.active = !isFoughtFor
    // The tutorial's area is won, not bought.
    this.price.show(id, this.verdict.canunlock && !isFoughtFor && !service('tutorial').IsInGuide)
    this.ShowCanUnlockAcean(this.verdict.canunlock && isFreeSea(id))
  }

  ifCanUnlock(): boolean {
    return this.verdict.canunlock
  }

  private get isFreeSea() {
    return isFreeSea(this.area.id)
  }

  /** Starts or stops the endless pulse of a free sea area that can be unlocked. */
  private ShowCanUnlockAcean(isOn: boolean) {
    if (isOn === this.isPulsing) return
    this.isPulsing = isOn
    stopAllActions(this.blackNode)
    if (isOn) runAction(this.blackNode, repeatForever(sequence(fadeTo(PULSE, IDLE), fadeTo(PULSE, CHOSEN))))
    else this.blackNode.opacity = IDLE
  }

  /** Highlights this area if it can be unlocked, after the player tapped one that cannot. */
  ShowCanUnlock(): void {
    if (!this.verdict.canunlock || this.isFreeSea) return
    runAction(
      this.blackNode,
      sequence(fadeTo(PULSE, IDLE), fadeTo(PULSE, CHOSEN), delay(5), fadeTo(PULSE, IDLE)),
    )
    if (!UnLockTileOrderIds.includes(this.area.id)) return
    UI.ShownIsland?.MoveMapToItemCenter(this.node)
    EVENT.emit(EventId.ShowGuideTips, this.mark)
  }

  showOnMap(areaId: number | string): void {
    if (Number(areaId) === this.area.id) UI.ShownIsland?.MoveMapToItemCenter(this.node)
  }

  /** Shows the area's hint when a quest points at this tile. */
  onShowTaskTip(target: Node | null): void {
    if (target === this.mark) this.hints.showTask()
  }

  /** Lifts the cover and removes the tile once the area is unlocked. */
  open(): void {
    this.UnLockButtonNode.active = false
    this.price.show(this.area.id, false)
    this.blackNode.active = true
    const away = parallel(scaleTo(0.6, 1.25), fadeTo(0.6, 0))
    stopAllActions(this.blackNode)
    runAction(this.blackNode, away)
    this.war.burst()
    runAction(this.node, sequence(delay(1.2), remove()))
  }

  // ── taps ──

  forbidTouch(): void {
    this.allowTouch = false
  }

  allowTouchAgain(): void {
    this.allowTouch = true
  }

  onTouchStart({ touch }: TouchEvent): void {
    this.touchPos = touch.point
    // The sign shrinks briefly, like a pressed button.
    runAction(this.price.sign, sequence(scaleTo(0.05, 0.94), scaleTo(0.1, 1)))
  }

  onTouchEnd({ touch, currentTarget }: TouchEvent): void {
    if (distance(this.touchPos, touch.point) > TAP || !this.allowTouch) return
    const isHidden = currentTarget === this.UnLockButtonNode && UI.ShownIsland?.hidesArea(touch.point)
    if (!isHidden) this.UnLockArea()
  }

  UnLockArea(): void {
    const { area, verdict, war } = this
    SOUND.playClip(SoundPath.Button_CommonYes)
    service('buildingList').CloseView()
    const tutorial = service('tutorial')
    tutorial.ClearCount()
    findService('taskGuide')?.CheckClickTarget(this.mark)
    if (war.isOn) return war.OnClickOpenPVE()
    // The first request has failed: a tap on any locked area calls the tutorial's enemy again.
    if (tutorial.GuideStep === GuideState.Enemy) return EVENT.emit(EventId.GuideStepChange)
    if (tutorial.checkGuideTips()) return
    if (verdict.canunlock) {
      if (DATA.UserData.Level < FIRST_LEVEL) return tip('100233')
      if (!nextPrice()) return
      return EVENT.emit('SelUnlockTile', { tid: area.id, selFlag: true })
    }
    EVENT.emit('ShowCanUnlock')
    if (verdict.errstr) UI.ShowTips(verdict.errstr)
  }

  /** Opens or closes the area's panel. The map sees to it that only one is open. */
  AreaStateUpdate(isShown: boolean): void {
    this.price.open(isShown)
    this.hints.hide()
    this.UpdateState()
    stopAllActions(this.blackNode)
    runAction(this.blackNode, fadeTo(FADE, isShown ? CHOSEN : IDLE))
  }

  // ── server and tutorial events ──

  updatePveInfo({ tid }: { tid: number | string }): void {
    if (Number(tid) !== this.area.id) return
    this.war.beginLevel()
    this.UpdateState()
  }

  followGuide(): void {
    this.UpdateState()
    this.onShowGuide()
  }

  /** Brings up the tutorial's first enemy without a tap. */
  onShowGuide(): void {
    const { GuideStep } = service('tutorial')
    if (GuideStep !== GuideState.Enemy || this.area.id !== GuideAreaId) return
    if (this.war.isOn || DATA.UserData.VisitData) return
    this.war.isGuided = true
    this.price.unlockUnasked()
    UI.ShownIsland?.MoveMapToItemCenter(this.node)
  }
}
