import type { Point } from '../geometry/Point'
import type { Node } from '../node/Node'
import { EventHandler } from '../prefab/EventHandler'
import type { Wheel } from '../touch/wheel'
import { ScrollView } from './ScrollView'

const TURN_SECONDS = 0.3
/** Design pixels a second from which a short swipe turns the page. */
const FLICK = 300

/** Pages side by side, each as wide as the view; a swipe turns one. Emits 'page-turned' after a swipe only. */
export class PageView extends ScrollView {
  static override readonly copied: readonly string[] = [...ScrollView.copied, 'pageEvents']

  override horizontal = true
  override vertical = false
  /** Run with this component after a swipe has turned the page. */
  pageEvents: EventHandler[] = []
  private index = 0

  get pages(): readonly Node[] {
    return this.content.children
  }

  get pageIndex(): number {
    return this.index
  }

  addPage(page: Node): void {
    this.content.addChild(page)
    this.arrange()
  }

  destroyPages(): void {
    this.content.destroyChildren()
    this.arrange()
    this.turnTo(0, 0)
  }

  /** Turns to the nearest page there is. */
  turnTo(index: number, seconds = TURN_SECONDS): void {
    this.index = Math.max(0, Math.min(index, this.pages.length - 1))
    this.scrollTo({ x: this.index * this.pageWidth }, seconds)
  }

  /** One page a turn; further turns wait until it is there. */
  override onWheel({ by }: Wheel): boolean {
    if (!this.isMoving) this.turnBy(Math.sign(by.x + by.y))
    return true
  }

  protected override letGo(speed: Point): void {
    const moved = this.offset.x / this.pageWidth - this.index
    if (moved === 0) return super.letGo(speed)
    const flicked = Math.abs(speed.x) > FLICK && speed.x * moved > 0
    this.turnBy(flicked || Math.abs(moved) > 0.5 ? Math.sign(moved) : 0)
  }

  private turnBy(pages: number) {
    const before = this.index
    this.turnTo(before + pages)
    if (this.index === before) return
    EventHandler.emitEvents(this.pageEvents, this)
    this.node.emit('page-turned', this)
  }

  private get pageWidth(): number {
    return this.content.parent!.width
  }

  private arrange() {
    const { content, pages, pageWidth } = this
    content.width = pages.length * pageWidth
    pages.forEach((page, index) => {
      const left = (index + 0.5) * pageWidth - page.width / 2
      page.x = left + page.anchorX * page.width - content.anchorX * content.width
    })
  }
}
