import { Button, instantiate, keyboard, type Node, type Prefab, stage, touches } from '@/engine'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { ComponentBase } from '@/framework/component'
import { X } from '@/framework/errors'
import { EVENT, hearing } from '@/framework/events'
import { findService } from '@/framework/service'
import { BaseUI } from '../base'
import { awaitPictures } from '../frame/awaitPictures'
import { StackedWindow, stackWindows } from '../frame/StackedWindow'
import { UIManagerLoaders } from '../loading'
import { findPanel, type Panel, type PanelArgs, type PanelName, type UIDataInfo, UIType } from '../panels'
import { guarded } from './guarded'
import { PanelPools } from './PanelPools'
import { PanelTurns } from './PanelTurns'
import { tryWarningSlowConstruct, tryWarningSlowLoader } from './slowness'
import { UnaskedPanels } from './UnaskedPanels'

declare module '@/framework/events' {
  interface EventValues {
    /** All open panels have been drawn anew. It is for their pages that draw themselves. */
    PanelsRenewed: []
  }
}

/** Seconds until the manager looks again whether the player is at rest. */
const BUSY = 0.1

/** An opening that waits for its prefab. */
interface Opening {
  readonly para: any[]
}

/** Opens panels on their layers and closes them. */
export abstract class PanelManager extends ComponentBase {
  /** Each opens things all over the game, as do the pushes that `MsgIdSettings.isFarReaching` lists. */
  static override readonly hears = hearing<PanelManager>({
    PlayerLevelUpUpdate: 'renewSoon',
    Science_Update: 'renewSoon',
  })

  // The layers, from the lowest to the topmost.
  uiLayer!: Node
  battleLayer!: Node
  popLayer!: Node
  /** Icons and effects that fly over the panels. */
  flyLayer!: Node
  tipsLayer!: Node
  topLayer!: Node
  /** Takes all touches while it shows. */
  maskNode!: Node

  // Each is set by the object itself for as long as it exists.
  /** The player's own island, while it is on the screen. */
  HomeMap: HomeMap | null = null
  /** The island on the screen, the player's own or a visited one. */
  ShownIsland: HomeMap | null = null
  MainUINode: Node | null = null
  WorldMainUINode: Node | null = null
  UICanvasNode: Node | null = null

  /** The open panels by the names of their prefabs. */
  protected readonly DataPool = new Map<string, Node>()
  /** Pending openings. A panel missing from this map when its prefab arrives was closed in the meantime. */
  protected readonly LoadingPanel = new Map<string, Opening>()
  protected readonly ResourceCache = new Map<string, Prefab>()
  private readonly turns = new PanelTurns((entry, para) => this.begin(entry, para))
  private readonly unasked = new UnaskedPanels(this)
  private readonly pools = new PanelPools()

  abstract ShowTips(text: string): void
  abstract showWaitAnim(): void
  abstract hideWaitAnim(): void

  // ── opening ──

  /**
   * The arguments reach the panel's `onShow` as one array. A panel that loads or is open stays as it is, and these
   * arguments are dropped: the first who asks for a panel has it. One that lies under another panel, or is on its way
   * out, makes room for a new one: else the button that asked for it would seem dead.
   */
  OpenUI<Name extends PanelName>(panel: Name, ...args: PanelArgs<Name>): void {
    const para: unknown[] = [...args]
    const entry = findPanel(panel)
    if (!entry) return X.warn('OpenUI: no such panel', panel)
    if (entry.uiType === UIType.TYPE_RELATIVELY) return this.turns.take(entry, para[0])
    if (this.LoadingPanel.has(entry.name)) return
    const open = this.getUIByName(entry.name)?.getComponent(BaseUI)
    if (open && !open.isClosing && !this.isCovered(entry)) return
    this.takeDown(entry.name)
    this.begin(entry, para)
  }

  /** For a button that leads from a panel to the same panel with something else in it. */
  openAnew<Name extends PanelName>(panel: Name, ...args: PanelArgs<Name>): void {
    this.CloseUI(panel, false)
    this.OpenUI(panel, ...args)
  }

  private isCovered({ name, uiType }: UIDataInfo): boolean {
    const node = uiType === UIType.TYPE_POP && this.getUIByName(name)
    return !!node && this.popLayer.children.findLast(one => one.getComponent(BaseUI)) !== node
  }

  /** For panels that come by themselves. `open` looks whether the panel is still due, once no other is left to cover. */
  openWhenClear(open: () => void): void {
    this.openWhen(() => !this.topPanel && !this.hasWholeScreen && this.LoadingPanel.size === 0, open)
  }

  /** For those that may cover others. `mayCome` is asked from the next frame on, and never while the scene changes. */
  openWhen(mayCome: () => boolean, open: () => void): void {
    this.unasked.add({ mayCome, open })
  }

  /** A change of scene closes panels without letting anything come. */
  override cpnUpdate1000MS(): void {
    this.unasked.letCome()
  }

  /**
   * Draws every open panel anew once the frame's pushes have come, so that no panel has to hear of what changes many. It
   * waits while the player writes or a finger is down: a card may hang on it, a list be pulled, a button be pressed.
   */
  renewSoon(): void {
    if (this.DataPool.size > 0) this.renewIn(0)
  }

  private renewIn(seconds: number) {
    this.cpnUnschedule(this.renewUntouched)
    this.cpnScheduleOnce(this, this.renewUntouched, seconds)
  }

  private renewUntouched() {
    if (touches.areDown || keyboard.box) this.renewIn(BUSY)
    else this.renewPanels(panel => !panel.isSnapshot)
  }

  /** Draws every open panel anew: after a login, and after what changes many of them. */
  renewPanels(isMeant: (panel: UIDataInfo) => boolean = () => true): void {
    this.cpnUnschedule(this.renewUntouched)
    for (const node of [...this.DataPool.values()]) {
      const panel = node.isValid ? node.getComponent(BaseUI) : null
      if (!panel?.dataInfo || panel.isClosing || !isMeant(panel.dataInfo)) continue
      guarded(panel.dataInfo, () => panel.renew())
      // What the player has begun to press may stand for something else now.
      for (const button of node.getComponentsInChildren(Button)) button.release()
    }
    EVENT.emit('PanelsRenewed')
  }

  private begin(entry: UIDataInfo, para: any[]) {
    const { name } = entry
    this.HomeMap?.RemoveAddingItem()
    const opening: Opening = { para }
    this.LoadingPanel.set(name, opening)
    const kept = this.pools.keeps(entry) ? this.pools.take(name) : null
    const prefab = this.ResourceCache.get(name)
    if (kept) this.newShowUI(kept, entry, para)
    else if (prefab) this.ShowUI(prefab, entry, para)
    else this.load(entry, opening)
  }

  private load(entry: UIDataInfo, opening: Opening) {
    const { name, fullPath } = entry
    this.showWaitAnim()
    X.time('OpenUI', name)
    UIManagerLoaders.load(fullPath, (_, prefab) => {
      tryWarningSlowLoader(X.timeEnd('OpenUI', name), fullPath)
      this.hideWaitAnim()
      if (this.LoadingPanel.get(name) !== opening) return
      this.ResourceCache.set(name, prefab)
      this.ShowUI(prefab, entry, opening.para)
    })
  }

  private ShowUI(prefab: Prefab, entry: UIDataInfo, para: any[]): void {
    this.show(() => instantiate(prefab), entry, para)
  }

  private newShowUI(node: Node, entry: UIDataInfo, para: any[]): void {
    this.show(() => node, entry, para)
  }

  private show(make: () => Node, entry: UIDataInfo, para: any[]) {
    const { name, fullPath, uiType } = entry
    let node: Node | undefined
    X.time('ShowUI', name)
    guarded(entry, () => {
      node = make()
      findService('analytics')?.PostOpenUI(name)
      this.layerFor(uiType).addChild(node)
      const panel = node.getComponent(BaseUI)
      if (panel) {
        Object.assign(panel, { UIName: name, _para: para, dataInfo: entry })
        panel.onShow_Init(para)
      }
      // A panel may turn out to have nothing to show, and close itself.
      if (!node.isValid || !this.LoadingPanel.delete(name)) return
      this.DataPool.set(name, node)
      const content = node.getComponent(StackedWindow)?.content
      if (content) awaitPictures(content)
    })
    if (this.DataPool.get(name) !== node) {
      node?.destroy()
      this.forget(name)
    }
    this.stack()
    tryWarningSlowConstruct(X.timeEnd('ShowUI', name), fullPath)
  }

  // ── closing ──

  /** Returns true if the panel was open. It is removed after its closing animation. */
  CloseUI(panel: Panel, showCloseAni = true): boolean {
    const entry = findPanel(panel)
    if (!entry) return false
    const open = this.getUIByUIData(entry)?.getComponent(BaseUI)
    if (!showCloseAni || !open?.playBefCloseAni()) return this.LastCloseUI(entry)
    this.LoadingPanel.delete(entry.name)
    this.stack()
    return true
  }

  /** Removes the panel at once. */
  LastCloseUI(panel: Panel): boolean {
    const entry = findPanel(panel)
    return entry !== undefined && this.remove(entry.name)
  }

  /** Closes a panel by the name of its prefab. */
  Close(name: string): void {
    const entry = this.getUIByName(name)?.getComponent(BaseUI)?.dataInfo
    if (entry) this.CloseUI(entry)
    else this.remove(name)
  }

  CloseByType(kind: UIType): void {
    for (const node of this.GetLayer(kind).children) {
      const panel = node.getComponent(BaseUI)
      if (panel) this.Close(panel.UIName)
      else node.destroy()
    }
  }

  /** Closes all panels without animation, and removes any other nodes on the pop-up layer. */
  CloseAllUI(): void {
    const { shown } = this.turns
    for (const name of [...this.DataPool.keys()]) this.takeDown(name)
    this.popLayer.destroyChildren()
    // Pending openings are dropped too, since a scene change can cancel their loads.
    if (this.LoadingPanel.size > 0) this.hideWaitAnim()
    this.LoadingPanel.clear()
    this.turns.end(shown)
  }

  private remove(name: string): boolean {
    const wasOpen = this.takeDown(name)
    this.forget(name)
    findService('pf')?.GC()
    return wasOpen
  }

  private takeDown(name: string): boolean {
    const node = this.DataPool.get(name)
    if (!node) return false
    X.log(`${name} destroyed!`)
    this.DataPool.delete(name)
    if (!this.pools.put(node)) node.destroy()
    this.stack()
    return true
  }

  /** Drops the panel from the pending openings and the one-at-a-time queue, so that the next one can show. */
  private forget(name: string) {
    this.LoadingPanel.delete(name)
    this.unasked.letCome()
    this.turns.end(name)
  }

  // ── queries ──

  /** The open panel that lies over all others. */
  get topPanel(): BaseUI | null {
    return this.openPanels.at(-1) ?? null
  }

  /** Whether a screen that is no panel is open, such as a battle. */
  private get hasWholeScreen(): boolean {
    return [...this.DataPool.values()].some(node => node.isValid && !node.getComponent(BaseUI))
  }

  /** From the lowest to the topmost. Those on their way out don't count. */
  private get openPanels(): BaseUI[] {
    const layers = [this.uiLayer, this.battleLayer, this.popLayer, this.tipsLayer, this.topLayer]
    return [stage.scene?.find('Canvas'), ...layers].flatMap(layer =>
      (layer?.children ?? []).flatMap(node => {
        const panel = node.active ? node.getComponent(BaseUI) : null
        return panel && !panel.isClosing && this.DataPool.get(panel.UIName) === node ? panel : []
      }),
    )
  }

  private stack() {
    stackWindows(this.openPanels.map(({ node }) => node))
  }

  /** Whether the player is on his island or the world map, also under panels: neither on a visit nor between scenes. */
  get hasMainScreen(): boolean {
    return this.MainUINode?.activeInHierarchy ?? false
  }

  /** Whether the panel is open or about to open. */
  isAsked(panel: Panel): boolean {
    const name = findPanel(panel)?.name ?? ''
    return this.turns.has(name) || this.getUIByName(name) !== null || this.LoadingPanel.has(name)
  }

  getUIByName(name: string): Node | null {
    const node = this.DataPool.get(name)
    // A panel that was part of a scene is destroyed with that scene.
    return node?.isValid ? node : null
  }

  getUIByUIData(panel: Panel): Node | null {
    return this.getUIByName(findPanel(panel)?.name ?? '')
  }

  /** The number of nodes on the pop-up layer, panels or not. */
  GetPopViewNum(): number {
    return this.popLayer.childCount
  }

  GetLayer(kind: UIType): Node {
    if (kind === UIType.TYPE_UI) return this.uiLayer
    if (kind === UIType.TYPE_TIPS) return this.tipsLayer
    if (kind === UIType.TYPE_TOP) return this.topLayer
    if (kind === UIType.TYPE_BATTLE) return this.battleLayer
    if (kind === UIType.TYPE_BELOW_UI) return stage.scene?.find('Canvas') ?? this.uiLayer
    return this.popLayer
  }

  /** A question lies over all that is open, also over what stands above the clouds, such as the newspaper. */
  private layerFor(kind: UIType): Node {
    const isBeneath = kind === UIType.TYPE_TIPS && this.topLayer.getComponentInChildren(BaseUI) !== null
    return isBeneath ? this.topLayer : this.GetLayer(kind)
  }

  EnableShowMask(isShown: boolean): void {
    this.maskNode.active = isShown
  }

  /** Whether the closed panel is kept for its next opening. */
  isCachePanel(panel: Panel): boolean {
    return this.pools.keeps(findPanel(panel))
  }

  clearPool(name: string): void {
    this.pools.clear(name)
  }

  override cpnDestroy(): void {
    this.pools.clearAll()
  }
}
