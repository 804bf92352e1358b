import { EventId } from '@/core/const'
import { Button, instantiate, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { GetCompentToAdd } from '@/framework/tool'
import { ButtonPlaySound } from '@/ui/base/ButtonPlaySound'
import { LoadManager } from '@/ui/loading'
import { type BadgeEntry, type Entry, isOpen, mainScreenEntries, type PrefabEntry } from '@/ui/slots'
import { type FootBar, footPlaceX } from './FootBar'
import { SlotButton } from './SlotButton'

/** One entry on this screen. */
interface Placed {
  name: string
  entry: Entry
  /** A button's node exists from the start, a prefab's once it has loaded. */
  node: Node | null
  button: SlotButton | null
  isAsked: boolean
  refresh: () => void
}

/** Builds what the features have added to the main screen, and keeps it current. */
export class MainSlots extends ComponentBase {
  foot!: Node
  offers!: Node
  right!: Node
  lowerRight!: Node
  left!: Node
  top!: Node
  quest!: Node
  chat!: Node
  screen!: Node
  footBar!: FootBar
  footButton!: Prefab
  roundButton!: Prefab

  private readonly placed = new Map<string, Placed>()
  /** Since the last refresh the settings alone decide about what they can hide. */
  private bySettings = false
  /** The last refresh was for a step of the tutorial. */
  private isCleared = false

  override cpnLoad(): void {
    for (const [name, entry] of mainScreenEntries()) {
      // Guarded, so that one feature's failure leaves the other entries alone.
      const refresh = () => this.functionCall(name, () => this.show(placed))
      const placed: Placed = { name, entry, node: null, button: null, isAsked: false, refresh }
      this.placed.set(name, placed)
      if ('prefab' in entry) continue
      const node = instantiate(entry.slot === 'foot' ? this.footButton : this.roundButton)
      placed.button = node.getComponent(SlotButton)!
      placed.button.describe(entry)
      this.mount(placed, node)
    }
  }

  override cpnEnable(): void {
    for (const { entry, refresh } of this.placed.values())
      for (const event of entry.events ?? []) EVENT.on(event, refresh, this)
  }

  override cpnDisable(): void {
    for (const { entry, refresh } of this.placed.values())
      for (const event of entry.events ?? []) EVENT.off(event, refresh, this)
  }

  override cpnUpdate1000MS(): void {
    for (const { entry, refresh } of this.placed.values()) if (entry.everySecond) refresh()
  }

  refresh(isCleared = false): void {
    this.bySettings = false
    this.isCleared = isCleared
    for (const { refresh } of this.placed.values()) refresh()
  }

  followSettings(): void {
    this.bySettings = true
    for (const { entry, refresh } of this.placed.values()) if (entry.setting) refresh()
  }

  /** Enables the features' own prefabs anew, which draw themselves then. */
  renew(): void {
    for (const { entry, node } of this.placed.values()) if (node && 'prefab' in entry) node.active = false
    this.refresh()
  }

  /** Returns an entry's node: a button's even while hidden, a prefab's once it has been shown. */
  find(name: string): Node | null {
    return this.placed.get(name)?.node ?? null
  }

  private show(placed: Placed) {
    const { entry, node, button } = placed
    const isCleared = this.isCleared && entry.clearedInTutorial
    const shows = this.bySettings && entry.setting ? entry.setting() : !isCleared && isOpen(entry)
    if (node) node.active = shows
    if ('slot' in entry && entry.slot === 'foot') this.footBar.fit()
    if (!shows) return
    if ('prefab' in entry) this.load(placed, entry)
    else button?.draw()
  }

  private load(placed: Placed, entry: PrefabEntry | BadgeEntry) {
    if (placed.isAsked) return
    placed.isAsked = true
    const loaded = (_: Error | null, prefab: Prefab | null) => {
      // After a failed load the next refresh asks again.
      placed.isAsked = prefab !== null
      if (!prefab) return
      const node = instantiate(prefab)
      this.mount(placed, node)
      placed.refresh()
      // The tutorial's finger watches the new buttons too.
      EVENT.emit(EventId.GuideNodeOnUI, this.node)
    }
    LoadManager.loadPrefab(`ko_prefab/${entry.prefab}`, loaded, this)
  }

  private mount(placed: Placed, node: Node) {
    const { name, entry } = placed
    const parent = 'on' in entry ? this.placed.get(entry.on)?.button?.face : this[entry.slot]
    if (!parent) throw new Error(`The badge "${name}" is on no button of the main screen`)
    node.name = name
    node.active = false
    if ('slot' in entry) {
      node.zIndex = entry.order
      if (entry.slot === 'foot') node.x = footPlaceX(entry.order)
    }
    for (const button of node.getComponentsInChildren(Button)) GetCompentToAdd(button.node, ButtonPlaySound)
    parent.addChild(node)
    placed.node = node
  }
}
