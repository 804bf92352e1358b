import { Component, type Node } from '@/engine'

/** A stage of an area's fight. */
export class PveVsItem extends Component {
  /** The one that comes next. */
  imgSelect!: Node
  /** A later one. */
  imgNormal!: Node
  /** The player has come so far. */
  imgHigh!: Node

  onShowView(isNormal: boolean, isSelect: boolean): void {
    this.imgSelect.active = isSelect
    this.imgNormal.active = isNormal
    this.imgHigh.active = !isNormal
  }
}
