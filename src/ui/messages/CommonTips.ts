import {
  type Action,
  delay,
  fadeIn,
  fadeOut,
  instantiate,
  Label,
  moveBy,
  type Node,
  parallel,
  place,
  quadIn,
  remove,
  runAction,
  sequence,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { ErrorUtils, X } from '@/framework/errors'

/** Tenths of a second that a toast stays: at least, while others wait, and at most. */
const MIN_OPEN_TIME = 3
const MAX_OPEN_TIME = 17
/** Duplicates are dropped only once this many texts are queued. */
const MOST_REPEATS = 2
const GAP = ' '.repeat(26)

/** Shows toasts one after another; a toast ends early when others are queued. */
export class CommonTips extends ComponentBase {
  /** The template of one toast, with a label on its child "Label". */
  item!: Node
  private readonly _tipList: string[] = []
  private openTime = 0
  private nowItem: Node | null = null
  private lastItem: Node | null = null
  private nowScrollItem: Node | null = null
  /** What the latest toast says. */
  private shownText: string | null = null

  get IsOpening(): boolean {
    return this.nowItem !== null
  }

  ShowTips(content: string): void {
    this._tipList.push(content)
    if (this.IsOpening) this.dropRepeated()
    else this.ShowNext()
  }

  override cpnUpdate100MS(): void {
    if (!this.IsOpening) return
    this.openTime++
    const isDue = this._tipList.length > 0 && this.openTime > MIN_OPEN_TIME
    if (isDue || this.openTime > MAX_OPEN_TIME) this.RemoveTips()
  }

  /** Dismisses the current toast and shows the next one. */
  RemoveTips(): void {
    if (this.lastItem?.isValid) this.lastItem.destroy()
    this.lastItem = this.nowItem
    this.nowItem = null
    const isFollowed = this._tipList.length > 0
    const fade = isFollowed ? sequence(delay(0.1), fadeOut(0.15).easing(quadIn)) : fadeOut(0.25)
    if (this.lastItem) runAction(this.lastItem, sequence(leave(fade), remove()))
    if (isFollowed) this.ShowNext()
  }

  /** A toast that fails is dropped and reported; the next one gets its turn. */
  ShowNext(): void {
    while (this._tipList.length > 0 && !this.IsOpening) {
      const content = this._tipList.shift()!
      try {
        this.ShowOneTip(content)
      } catch (error) {
        this.nowItem?.destroy()
        this.nowItem = null
        ErrorUtils.errorMessage(this.getError(error, 'ShowTips'))
      }
    }
  }

  /** Scrolls a line across the screen once, replacing any line still in motion. */
  ShowScrollTip(content: string): boolean {
    this.nowScrollItem ??= this.addItem()
    const line = this.nowScrollItem
    line.active = true
    const label = labelOf(line)!
    label.text = content + GAP + content
    const { node } = label
    stopAllActions(node)
    const way = -(48 * content.length + 300) - this.node.width
    const hide = this.cpnCallFunc(() => (line.active = false))
    runAction(node, sequence(place({ x: 320, y: 15 }), moveBy(18, { x: way, y: 0 }), hide))
    return true
  }

  private ShowOneTip(content: string) {
    const toast = this.addItem()
    this.nowItem = toast
    const label = labelOf(toast)
    // The content may be any value from the data, so converting it can throw here.
    if (label) label.text = String(content)
    else X.log('tip   找不到label')
    toast.opacity = 0
    runAction(toast, parallel(moveBy(0.15, { x: 0, y: -60 }), fadeIn(0.2)))
    this.shownText = content
    this.openTime = 0
  }

  private addItem(): Node {
    const copy = instantiate(this.item)
    copy.active = true
    this.node.addChild(copy)
    return copy
  }

  private dropRepeated() {
    const list = this._tipList
    const known = new Set([this.shownText])
    for (let i = 0; i < list.length && list.length > MOST_REPEATS; ) {
      const text = list[i]!
      if (known.has(text)) list.splice(i, 1)
      else i++
      known.add(text)
    }
  }
}

const leave = (fade: Action) => parallel(moveBy(0.25, { x: 0, y: -80 }), fade)
const labelOf = (toast: Node) => toast.find('Label')?.getComponent(Label) ?? null
