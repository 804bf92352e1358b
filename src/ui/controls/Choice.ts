import { actsOn, Component, type Node } from '@/engine'

const choices = new WeakMap<Component, Choice<any>[]>()

/**
 * What is selected in a view, such as the entry of a list:
 *
 *     private readonly selected = new Choice<number>(this, () => this.draw())
 *     onShow() { this.selected.begin(firstId) }
 *     cell.onTap = id => this.selected.take(id)
 *
 * A panel that is drawn anew while it is open begins again; `keepChoices` then takes back what the player has taken.
 */
export class Choice<Value> {
  /** The player has taken the value. */
  isTaken = false
  private current: Value | undefined

  constructor(
    readonly view: Component,
    /** Draws the view. It sets another value if the present one is no longer offered. */
    private readonly draw: () => void,
  ) {
    choices.set(view, [...(choices.get(view) ?? []), this])
  }

  get value(): Value | undefined {
    return this.current
  }

  set value(value: Value | undefined) {
    this.current = value
    actsOn(this.view, value)
  }

  begin(value?: Value): void {
    this.value = value
    this.isTaken = false
    this.draw()
  }

  take(value: Value | undefined): void {
    this.value = value
    this.isTaken = true
    this.draw()
  }

  static in(panel: Node): Choice<unknown>[] {
    return panel.getComponentsInChildren(Component).flatMap(view => choices.get(view) ?? [])
  }
}
