import { EventId } from '@/core/const'
import { GameTools } from '@/core/tools'
import {
  Animation,
  BACK_KEY,
  BlockInput,
  type KeyEvent,
  keys,
  Node,
  screen,
  type TouchEvent,
  Widget,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { GetCompentToAdd } from '@/framework/tool'
import { OpenAnime, type UIDataInfo } from '../panels'
import { addButtonSounds } from './ButtonPlaySound'
import { hasBackKey } from './backKey'
import { coverOn } from './inputCover'
import { keepChoices } from './keepChoices'
import { grow, shrink } from './panelMotions'

declare module '@/framework/events' {
  interface EventValues {
    GuideNodeOnUI: [panel: Node]
  }
}

type Margins = Pick<Widget, 'top' | 'bottom' | 'left' | 'right'>

/** At least as high as any notch. */
const NOTCH_ROOM = 100

/**
 * The component at the root of every panel. A panel fills itself in `onShow`, from the arguments of `OpenUI`. One that
 * is kept for reuse is shown again without `cpnLoad`: it sets all it shows in `onShow`.
 */
export class BaseUI extends ComponentBase {
  // Set before each `onShow`, but only after the panel has loaded and been enabled for the first time.
  UIName = ''
  _para: any[] | null = null
  dataInfo?: UIDataInfo
  /** How often the panel has been shown: one that is kept for reuse is shown many times. */
  openings = 0
  private cover: Node | null = null
  /** The margins of a root that fills the screen, before `spreadOut` has changed them. */
  private margins: Margins | null = null

  override cpnLoad(): void {
    GetCompentToAdd(this.node, BlockInput)
    coverNotch(this.node)
    this.AddBtnSound()
  }

  AddBtnSound(): void {
    addButtonSounds(this.node)
  }

  override cpnEnable(): void {
    screen.on('resize', this.refit, this)
    if (hasBackKey()) keys.on('key-down', this.onKeyDown, this)
  }

  override cpnDisable(): void {
    screen.off('resize', this.refit, this)
    keys.off('key-down', this.onKeyDown, this)
  }

  /** Android's back key closes all panels at once: each hears it. */
  onKeyDown({ key }: KeyEvent): void {
    if (key === BACK_KEY) this.close()
  }

  /** Hook called when the panel is taken from the pool. */
  reuse(): void {}
  /** Hook called when the closed panel is put into the pool. */
  unuse(): void {}

  /** For a close button right below the panel's root. */
  onClose({ target }: TouchEvent): void {
    const panel = target.parent?.getComponent(BaseUI)
    if (panel) service('ui').Close(panel.UIName)
  }

  onShow_Init(para: any[]): void {
    this.openings++
    this.allowInput()
    this.takeBackMargins()
    this.onShow(para)
    const { node, size } = this
    const { openAnime = OpenAnime.None } = this.dataInfo ?? {}
    const own = node.getComponent(Animation)
    const shown = this.cpnCallFunc(() => this.onScaleShowFinished(para))
    if (openAnime === OpenAnime.None) node.scale = size
    else if (own) return void own.play()
    else if (!grow(node, openAnime, size, shown)) return
    this.spreadOut()
  }

  /**
   * Called after each login and midnight, and after a change that many panels show. What the player has typed and
   * chosen stays, see `keepChoices`. A panel that would lose something else, or that plays a scene, does less here.
   */
  renew(): void {
    keepChoices(this.node, () => this.onShow(this._para ?? []))
  }

  /** The panel's scale on this screen: panels are made for phones and shrink on tablets. */
  private get size(): number {
    return this.dataInfo?.ignorePadAdaptor ? 1 : GameTools.tabletScale()
  }

  /** A window may get another shape while the panel is open. */
  private refit() {
    const { node, dataInfo } = this
    const hasOwnMotion = dataInfo?.openAnime !== OpenAnime.None && node.getComponent(Animation)
    if (!dataInfo || hasOwnMotion) return
    this.takeBackMargins()
    GameTools.AutoFixPanelForIphoneX(node)
    node.scale = this.size
    this.spreadOut()
  }

  /** Enlarges a scaled-down full-screen root, with its shade, background and input blocker, to fill the screen again. */
  private spreadOut() {
    const { size } = this
    const widget = this.node.getComponent(Widget)
    if (size === 1 || !widget) return
    const { top, bottom, left, right } = widget
    if ([top, bottom, left, right].some(edge => edge === null || edge > 0)) return
    this.margins = { top, bottom, left, right }
    const beyond = (1 / size - 1) / 2
    widget.left = widget.right = -beyond * screen.visible.width
    widget.top = widget.bottom = -beyond * screen.visible.height
  }

  private takeBackMargins() {
    if (this.margins) Object.assign(this.node.getComponent(Widget)!, this.margins)
    this.margins = null
  }

  /** The closing animation runs. */
  get isClosing(): boolean {
    return this.cover?.active ?? false
  }

  /** Plays the closing animation. Returns false when there is none and the panel should be removed at once. */
  playBefCloseAni(): boolean {
    if (this.isClosing) return true
    const { dataInfo } = this
    if (dataInfo?.openAnime === OpenAnime.Own) EVENT.emit('BuildingListHide')
    else {
      const remove = this.cpnCallFunc(() => service('ui').LastCloseUI(dataInfo!))
      if (!dataInfo || !shrink(this.node, dataInfo.openAnime, remove)) return false
    }
    this.endInput()
    return true
  }

  close(): void {
    if (this.dataInfo) service('ui').CloseUI(this.dataInfo)
  }

  onShow(_para: any[]): void {
    GameTools.AutoFixPanelForIphoneX(this.node)
    EVENT.emit(EventId.GuideNodeOnUI, this.node)
  }

  /** Hook called when the opening scale animation ends; not called for panels without one. */
  onScaleShowFinished(_para: any[]): void {}

  /** Blocks input to the panel and everything beneath it, so that a double tap acts only once. */
  private endInput() {
    const { node } = this
    node.on('touch-end:capture', stop)
    this.cover ??= coverOn(node)
    this.cover.swallowsTouches = node.swallowsTouches
    this.cover.active = true
  }

  private allowInput() {
    if (!this.cover) return
    this.node.off('touch-end:capture', stop)
    this.cover.active = false
  }
}

/** On a tall phone a panel begins below the notch. What lies beneath it gets no touches there either. */
function coverNotch(panel: Node) {
  if (panel.getComponent(Widget)?.top !== 0) return
  const strip = new Node('notch')
  strip.height = NOTCH_ROOM
  Object.assign(strip.addComponent(Widget), { top: -NOTCH_ROOM, left: 0, right: 0 })
  strip.addComponent(BlockInput)
  panel.addChild(strip)
}

const stop = (event: TouchEvent) => event.stopPropagation()
