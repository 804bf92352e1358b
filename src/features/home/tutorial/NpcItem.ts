import { EventId } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { SOUND, SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  type Animation,
  hide,
  moveTo,
  type Node,
  point,
  runAction,
  type Skeleton,
  sequence,
  stopAllActions,
  toLocal,
  toWorld,
} from '@/engine'
import { reportTutorial } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service, withService } from '@/framework/service'
import { UI } from '@/ui'

/** Pixels above the target at which the drop is centred. */
export const ABOVE_TARGET = 60
const ROUTE = { start: point(600, 300), jump: point(300, 150), end: point(-600, -300) }
/** Seconds from the jump to the end of a drop. */
const [SOLDIERS_LAND, HERO_LANDS] = [4.5, 2.5]
/** Rows of the table "dialog". */
const [HELP_HAS_LANDED, HERO_GREETS] = [7, 12]

/** Reveals what the tutorial has kept hidden, and lets the newcomers speak. */
function welcome(dialogId: number) {
  EVENT.emit(EventId.GuideShowArmy2)
  service('tutorial').say(TABLE.getTableDataById('dialog', dialogId))
}

export const welcomeSoldiers = (): void => welcome(HELP_HAS_LANDED)

/** Brings soldiers or the first hero onto the island, by aircraft or by boat. Input is masked meanwhile. */
export class NpcItem extends ComponentBase {
  /** The aircraft; the boat's prefab has none. */
  NpcNode: Node | null = null
  ArmyNodes: Skeleton[] = []
  HeroNodes: Skeleton[] = []
  flyAni: Animation | null = null
  private isMasking = false

  /** The map may end in the middle of a drop. */
  override cpnDestroy(): void {
    if (this.isMasking) service('tutorial').isInGuide = false
    this.mask(false)
  }

  // ── soldiers by parachute ──

  onMoveToNode(target: Node): void {
    reportTutorial(7100)
    SOUND.playClip(SoundPath.army_hongzhaji)
    this.begin(target, 0.4, this.onShowNpcNode)
  }

  private onShowNpcNode() {
    this.fly(0.6, this.onShowArmy)
  }

  private onShowArmy() {
    jump(this.ArmyNodes)
    this.cpnScheduleOnce(this, this.onHideArmy, SOLDIERS_LAND)
  }

  private onHideArmy() {
    if (this.flyAni) this.flyAni.node.active = false
    for (const { node } of this.ArmyNodes) node.active = false
    this.mask(false)
    if (!service('tutorial').playerNewGuide()) welcomeSoldiers()
  }

  // ── the boat ──

  onMoveToNodeForNewGuide(target: Node): void {
    SOUND.playClip(SoundPath.army_hongzhaji)
    this.begin(target, 0.3, this.onShowNpcNodeForNewGuide)
  }

  private onShowNpcNodeForNewGuide() {
    const { flyAni: boat } = this
    if (!boat) return this.onHideArmy()
    boat.node.active = true
    boat.once('finished', this.onHideArmy, this)
    boat.play('paratroopers')
  }

  // ── the first hero ──

  onMoveToNodeHero(target: Node): void {
    this.begin(target, 0.4, this.onShowNpcNodeHero, true)
    service('tutorial').isInGuide = true
  }

  private onShowNpcNodeHero() {
    this.fly(1, this.onShowHero)
  }

  private onShowHero() {
    jump(this.HeroNodes)
    service('tutorial').isInGuide = false
    this.cpnScheduleOnce(this, this.presentHero, HERO_LANDS)
  }

  private presentHero() {
    const heroId = Number.parseInt(GameTools.getDataConfigData(SETTING.firstHero), 10)
    const skipPopup = () => this.onHideHero()
    this.mask(false)
    if (!heroId) return skipPopup()
    withService('newHeroPopup', popup => popup.showNewHero(heroId, this.onHideHero, this, ''), skipPopup)
  }

  private onHideHero() {
    UI.CloseUI('HeroGetNewPopup')
    if (!this.isLive()) return
    for (const { node } of this.HeroNodes) node.active = false
    welcome(HERO_GREETS)
  }

  // ── what all drops share ──

  /** The target's place is read at once: a unit may be merged away while the camera travels. */
  private begin(target: Node, wait: number, next: () => void, isForced = false) {
    const { x, y } = toWorld(target.parent!, target.position)
    this.mask(true)
    service('tutorial').map?.MoveMapToItemCenter(target, isForced)
    this.node.position = toLocal(this.node.parent!, point(x, y + ABOVE_TARGET))
    this.cpnScheduleOnce(this, next, wait)
  }

  /** The aircraft reaches the jump point after `seconds`, and keeps its speed. */
  private fly(seconds: number, onJump: () => void) {
    const { NpcNode: aircraft } = this
    if (!aircraft) return onJump.call(this)
    stopAllActions(aircraft)
    aircraft.position = ROUTE.start
    aircraft.active = true
    const away = moveTo(3 * seconds, ROUTE.end)
    runAction(aircraft, sequence(moveTo(seconds, ROUTE.jump), this.cpnCallFunc(onJump, this), away, hide()))
  }

  private mask(isOn: boolean) {
    if (isOn !== this.isMasking) UI.EnableShowMask(isOn)
    this.isMasking = isOn
  }
}

function jump(figures: readonly Skeleton[]) {
  for (const figure of figures) {
    figure.node.active = true
    figure.setAnimation(1, 'jiangluosan')
  }
}
