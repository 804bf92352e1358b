import type { Node } from '../node/Node'

/**
 * A handler that a prefab binds to a control: a method of a component on a node, with a text of the prefab's own.
 * The method gets what the control passes, then the text.
 */
export class EventHandler {
  /** Runs every list of handlers; the game puts a guarded one in its place. */
  static emitEvents = (handlers: readonly EventHandler[], ...values: unknown[]): void => {
    for (const handler of [...handlers]) handler.emit(...values)
  }

  target: Node | null = null
  /** Class name of the component on the target. */
  component = ''
  /** Name of the method. */
  handler = ''
  /** Passed on after the control's own values; code may rewrite it. */
  customEventData = ''

  constructor(target: Node | null = null, component = '', handler = '', customEventData = '') {
    this.target = target
    this.component = component
    this.handler = handler
    this.customEventData = customEventData
  }

  emit(...values: unknown[]): void {
    if (!this.target?.isValid) return
    const component = this.target.getComponent(this.component) as Record<string, any> | null
    const method = component?.[this.handler]
    if (typeof method !== 'function') return
    method.call(component, ...values, this.customEventData)
  }
}
