import { Component, type Label, type Node } from '@/engine'

/** One slot on the battlefield. The unit that stands in it takes its position from this node. */
export class BattleSlot extends Component {
  /** The marker on the floor. */
  back!: Node
  /** The pill with the count. */
  num!: Node
  numLabel!: Label
  /** What lies under a ship or a plane; the facade shows these. */
  underlays!: readonly Node[]
  private count = 0
  private capacity = 1

  /** Only a slot for several units shows its count. */
  showCount(count: number, capacity: number): void {
    this.count = count
    this.capacity = capacity
    this.num.active = capacity > 1
    this.numLabel.text = `${count}/${capacity}`
  }

  countDown(): void {
    this.showCount(Math.max(0, this.count - 1), this.capacity)
    if (this.count === 0) this.num.active = false
  }

  clear(): void {
    this.showCount(0, 1)
    for (const node of this.underlays) node.active = false
  }
}
