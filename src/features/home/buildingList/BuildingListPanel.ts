import { EventId } from '@/core/const'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import { FRAME_TASKS, FrameTask } from '@/display/frames'
import {
  delay,
  instantiate,
  Layout,
  moveTo,
  type Node,
  type Prefab,
  point,
  runAction,
  type ScrollView,
  sequence,
  stopAllActions,
} from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { findService, serviceInUse } from '@/framework/service'
import { UI } from '@/ui'
import { BaseUI, keepChoices } from '@/ui/base'
import { BuildingListItem } from './BuildingListItem'
import { GetBuildingList, researched, sortForBar } from './GetBuildingList'

declare module '@/framework/events' {
  interface EventValues {
    BuildingListHide: []
  }
}

const CELLS = 'BuildingListItem'
/** The bar rises and sinks by so many pixels. */
const BELOW = -300
/** Seconds until the bar rises, and for each way. */
const [WAIT, SLIDE] = [0.1, 0.1]
/** How many cells are visible without scrolling. */
const IN_VIEW = 4
/** The finger points at what the player builds first. */
const FIRST_BUILDING = 802
/** The type of the finger's steps that point at a target inside a panel. */
const IN_PANEL = 2

const rowsForBar = () => researched(sortForBar(GetBuildingList()))

/** The build bar: lists what the player can place. Touches above the bar reach the island, which closes it. */
export class BuildingListPanel extends BaseUI {
  static override readonly hears = hearing<BuildingListPanel>({
    HideBuildingList: 'hide',
    BuildingListHide: 'sink',
  })

  /** Holds the cells, side by side. */
  Content!: Node
  ScrollList!: ScrollView
  /** The part that slides. */
  bottomNode!: Node
  cell!: Prefab
  private rows: readonly RowOf<'building'>[] = []
  private OpenGuidePlayed = false
  /** The finger points at one of the cells. */
  private hasGuide = false
  private isSinking = false

  override cpnEnable(): void {
    super.cpnEnable()
    serviceInUse('mainUI')?.playHideIcons()
    // The adviser would stand behind the bar.
    EVENT.emit('HideNpcTipNode')
  }

  override cpnDisable(): void {
    super.cpnDisable()
    FRAME_TASKS.removeTask(CELLS)
    EVENT.emit(EventId.HideGuideUITips)
    if (this.hasGuide && findService('taskGuide')?.CurrGuideData?.type === IN_PANEL)
      findService('taskGuide')?.CheckClickTarget(null)
    serviceInUse('mainUI')?.playShowIcons()
  }

  override onShow(para: []): void {
    super.onShow(para)
    this.ScrollList.enabled = true
    this.node.opacity = 255
    this.rise()
    this.UpdateItemContent()
  }

  /** The bar doesn't rise again. A card that the player has turned over, or drags out of the bar, stays. */
  override renew(): void {
    const rows = rowsForBar()
    if (this.node.opacity === 0) return
    if (rows.length !== this.rows.length || rows.some((row, i) => row !== this.rows[i]))
      return keepChoices(this.node, () => this.UpdateItemContent())
    for (const card of this.Content.getComponentsInChildren(BuildingListItem)) card.renew()
  }

  // ── motion ──

  private rise() {
    const { bottomNode } = this
    stopAllActions(bottomNode)
    // A sinking bar rises again from its current position.
    if (!this.isSinking) bottomNode.y = BELOW
    this.isSinking = false
    runAction(bottomNode, sequence(delay(WAIT), moveTo(SLIDE, point())))
    serviceInUse('mainUI')?.questUpDown(true)
  }

  sink(): void {
    const { bottomNode } = this
    this.isSinking = true
    stopAllActions(bottomNode)
    const gone = this.cpnCallFunc(() => UI.LastCloseUI('BuildingListPanel'))
    runAction(bottomNode, sequence(moveTo(SLIDE, point(0, BELOW)), gone))
    serviceInUse('mainUI')?.questUpDown(false)
  }

  /** Asked for again, the open bar only scrolls to the card that the finger wants. One that sinks rises again. */
  stay(): void {
    if (this.isSinking) return this.onShow_Init([])
    const guided = this.guidedCell(this.rows)
    if (guided >= 0) this.showGuided(guided)
  }

  /** Hides the bar during a drag but keeps it active, so that the cell still receives the touch. */
  hide(): void {
    this.ScrollList.enabled = false
    this.node.opacity = 0
  }

  // ── cells ──

  UpdateItemContent(): void {
    FRAME_TASKS.removeTask(CELLS)
    this.Content.destroyChildren()
    const rows = (this.rows = rowsForBar())
    const add = (work: () => void) => FRAME_TASKS.addTask(new FrameTask(() => this.isLive() && work(), CELLS))
    for (const [i, row] of rows.entries()) add(() => this.addCell(row, i))
    const guided = this.guidedCell(rows)
    this.hasGuide = guided >= 0
    if (guided >= IN_VIEW) add(() => this.showGuided(guided))
  }

  private showGuided(index: number) {
    this.hasGuide = true
    this.ScrollList.scrollToFraction({ x: index < IN_VIEW ? 0 : index / this.rows.length }, 1)
  }

  private addCell(row: RowOf<'building'>, place: number) {
    const node = instantiate(this.cell)
    this.Content.addChild(node)
    // Whether the card is in sight depends on the place that the layout gives it.
    this.Content.getComponent(Layout)?.settle()
    this.checkVisibleNode()
    node.getComponent(BuildingListItem)!.setData(row, place)
  }

  /** Index of the cell that the finger points at, or -1. An idle finger may pick a building not built yet. */
  private guidedCell(rows: readonly RowOf<'building'>[]): number {
    const finger = findService('taskGuide')
    const { TaskPara = -1 } = finger ?? {}
    const isFirstTime = !this.OpenGuidePlayed
    this.OpenGuidePlayed = true
    if (TaskPara !== -1) return rows.findLastIndex(({ group }) => group === TaskPara)
    const isOpen = ({ player_level }: RowOf<'building'>) => player_level <= DATA.UserData.Level
    const first = rows.find(row => row.build_count === 1 && isOpen(row))
    if (first && isFirstTime) finger?.StartSpecialGuide(FIRST_BUILDING, first.group)
    return -1
  }

  /** Deactivates cards that are far outside the viewport. */
  checkVisibleNode(): void {
    const { Content, ScrollList } = this
    const from = ScrollList.offset.x
    const to = from + Content.parent!.width
    for (const node of Content.children) {
      const half = node.width / 2
      const isNear = node.x >= from - half && node.x <= to + half
      node.getComponent(BuildingListItem)?.setVisibleNode(isNear)
    }
  }
}
