import { Component, instantiate, type Label, type Node, type ProgressBar } from '@/engine'

/** A bar that tells "done/all", and can be split into equal steps by marks. */
export class StepBar extends Component {
  bar!: ProgressBar
  label!: Label
  /** Holds the marks; its origin is the bar's left end. */
  marks!: Node
  /** The template of a mark. */
  mark!: Node

  show(done: number, all: number, steps = 1): void {
    const { bar, marks } = this
    bar.progress = all > 0 ? Math.min(1, done / all) : 1
    this.label.text = `${done}/${all}`
    if (marks.childCount === Math.max(0, steps - 1)) return
    marks.destroyChildren()
    for (let step = 1; step < steps; step++) {
      const mark = instantiate(this.mark)
      mark.active = true
      mark.x = (bar.totalLength * step) / steps
      marks.addChild(mark)
    }
  }
}
