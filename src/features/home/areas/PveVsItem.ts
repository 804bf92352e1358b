import { Component, type Node } from '@/engine'

/** A stage of an area's fight. */
export class PveVsItem extends Component {
  /** Shown for the next stage to fight. */
  imgSelect!: Node
  /** Shown for a later stage. */
  imgNormal!: Node
  /** Shown for a stage that the player has reached. */
  imgHigh!: Node

  onShowView(isNormal: boolean, isSelect: boolean): void {
    this.imgSelect.active = isSelect
    this.imgNormal.active = isNormal
    this.imgHigh.active = !isNormal
  }
}
