import { type Point, point } from '@/engine'
import { AbsListView } from './AbsListView'

/** One column, in a content anchored at its top centre, or one row, in a content anchored at its top left. */
export class ListView<Data = any> extends AbsListView<Data> {
  /** Before the first item. */
  top = 0
  /** After the last. */
  bottom = 0
  /** Between items. */
  space = 0

  protected resizeContent(count: number): void {
    const { content, prefabSize, scrollView } = this
    const { width, height } = scrollView.node
    const length = (item: number) =>
      count * item + this.top + this.bottom + Math.max(0, count - 1) * this.space
    if (scrollView.vertical) content.height = Math.max(height, length(prefabSize.height))
    else content.width = Math.max(width, length(prefabSize.width))
  }

  protected getPosByIndex(index: number): Point {
    const { width, height } = this.prefabSize
    const middle = (item: number) => this.top + index * (item + this.space) + item / 2
    return this.scrollView.vertical ? point(0, -middle(height)) : point(middle(width), -height / 2)
  }
}
