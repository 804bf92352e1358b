import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  type Button,
  backOut,
  Color,
  delay,
  distance,
  fadeIn,
  type Node,
  parallel,
  runAction,
  scaleTo,
  sequence,
  type TouchEvent,
} from '@/engine'
import { GuideBuildId } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { offerCoins } from '@/ui/shortages/offerCoins'
import type { BuildingCardBacks } from './BuildingCardBacks'
import type { BuildingFace } from './BuildingFace'
import { boxed } from './GetBuildingList'

const SHORT = new Color(250, 88, 43)
/** A touch that moves further than this in one event is not a tap. */
const STILL = 5
/** Above this height of the screen a building has left the bar. */
const OUT = 300
/** Seconds in which a card grows and fades in, and between two cards. */
const APPEAR = { grow: 0.4, fade: 0.3, apart: 0.1 }

/** A card of the build bar. A tap places its building on the island; a finger can also drag it out there. */
export class BuildingListItem extends ComponentBase {
  static override readonly hears = hearing<BuildingListItem>({
    [EventId.BuildBox_Update]: 'UpdateItem',
    [EventId.Resource_Update]: 'UpdateResource',
  })

  /** The card's two variants: available, and locked until a later level. */
  openNode!: Node
  lockNode!: Node
  openFace!: BuildingFace
  lockFace!: BuildingFace
  backs!: BuildingCardBacks
  /** The card's whole content; inactive while scrolled out of view. */
  bg2!: Node
  button!: Button

  private buildingData: RowOf<'building'> | null = null
  private LevelEnough = false
  private ResourceEnough = false
  /** The touch may still be a tap. */
  private touchAction = false
  /** The building has left the bar, and follows the finger. */
  private DragingItem = false

  override cpnEnable(): void {
    this.cpnNodeOn(this.node, 'touch-start', this.TouchStart, this)
    this.cpnNodeOn(this.node, 'touch-move', this.TouchMove, this)
    this.cpnNodeOn(this.node, 'touch-end', this.TouchEnd, this)
    this.cpnNodeOn(this.node, 'touch-cancel', this.TouchEnd, this)
  }

  override cpnDisable(): void {
    this.cpnNodeOff('touch-start', this.TouchStart, this)
    this.cpnNodeOff('touch-move', this.TouchMove, this)
    this.cpnNodeOff('touch-end', this.TouchEnd, this)
    this.cpnNodeOff('touch-cancel', this.TouchEnd, this)
  }

  /** `place` counts the cards from 0: they appear one after the other. */
  setData(row: RowOf<'building'>, place: number): void {
    this.buildingData = row
    this.UpdateItem()
    const { node } = this
    node.scale = 0.5
    node.opacity = 0
    const appear = parallel(scaleTo(APPEAR.grow, 1).easing(backOut), fadeIn(APPEAR.fade))
    runAction(node, sequence(delay(APPEAR.apart * (1 + place)), appear))
  }

  setVisibleNode(isVisible: boolean): void {
    const comes = isVisible && !this.bg2.active
    this.bg2.active = isVisible
    if (comes) this.showIcon()
  }

  /** Only a card in sight fetches its building's picture. */
  private showIcon() {
    const face = this.LevelEnough ? this.openFace : this.lockFace
    if (this.buildingData && this.bg2.active) face.showIcon(this.buildingData)
  }

  // ── display ──

  UpdateItem(): void {
    const row = this.buildingData
    if (!row) return
    // Removes the card of an unbuyable building once the last boxed one is placed.
    if (row.is_buy !== 1 && boxed(row.id) === 0) return this.node.destroy()
    // The finger finds the card by this node name.
    this.node.name = String(row.group)
    this.LevelEnough = row.player_level <= DATA.UserData.Level
    this.openNode.active = this.LevelEnough
    this.lockNode.active = !this.LevelEnough
    if (this.LevelEnough) this.backs.show(row)
    else this.lockFace.show(row, LOCAL.getText('unlock_level', row.player_level), Color.WHITE)
    this.UpdateResource()
    this.showIcon()
    if (service('tutorial').UIGuideStep === 1 && row.id === GuideBuildId)
      EVENT.emit(EventId.ShowGuideUITips, { tag: this.node, type: 2 })
  }

  /** Only a new level turns the card to its front again. */
  renew(): void {
    const row = this.buildingData
    if (row && row.player_level <= DATA.UserData.Level !== this.LevelEnough) return this.UpdateItem()
    this.UpdateResource()
    this.backs.RefreshScience()
  }

  UpdateResource(): void {
    const row = this.buildingData
    if (!row || !this.LevelEnough) return
    this.ResourceEnough = boxed(row.id) > 0 || row.build_coin <= DATA.UserData.Resource.Coin
    const color = this.ResourceEnough ? Color.WHITE : SHORT
    this.openFace.show(row, GameTools.GetLargeNumberShow(row.build_coin), color)
  }

  // ── touches ──

  /** Touches on the card's other buttons don't count as a tap on the card. */
  TouchStart({ pressed }: TouchEvent): void {
    EVENT.emit(EventId.HideGuideUITips)
    this.touchAction = pressed === this.button
    if (this.touchAction) SOUND.playClip(SoundPath.Button_CommonYes)
  }

  TouchMove({ touch, touches }: TouchEvent): void {
    const { HomeMap: map } = UI
    const { buildingData: row } = this
    if (touches.length !== 1 || !map || !row) return
    if (distance(touch.prevPoint, touch.point) > STILL) this.touchAction = false
    if (this.DragingItem) map.BuildingMove(map.convertToContainerPosition(touch.point))
    else if (touch.point.y > OUT && this.LevelEnough && this.ResourceEnough) {
      this.DragingItem = true
      EVENT.emit(EventId.HideBuildingList)
      map.SpecialPutBuilding(row.id, touch.point)
    }
  }

  /** Also called when the touch is cancelled. */
  TouchEnd({ type }: TouchEvent): void {
    if (service('tutorial').UIGuideStep === 1) service('analytics').PostUserGuide({ guideid: '7502' })
    if (this.DragingItem) {
      UI.CloseUI('BuildingListPanel')
      UI.HomeMap?.PutNewBuildingDown(true)
    } else if (this.touchAction && type === 'touch-end') this.tap()
  }

  private tap() {
    const row = this.buildingData
    if (!row) return
    if (!this.LevelEnough) return tip('100273', row.player_level)
    if (!this.ResourceEnough) {
      if (!service('welcomePopups').judgeIfShowFirstCharge()) offerCoins()
      return
    }
    findService('taskGuide')?.CheckClickTarget(this.node)
    UI.HomeMap?.BuildNewBuilding(row.id, -1, true)
  }
}
