import type { Component, ComponentClass } from '../node/Component'
import type { Ref } from './Ref'

/** Names of the methods of a component. */
export type MethodOf<C> = {
  [K in keyof C]-?: C[K] extends (...args: any[]) => unknown ? K : never
}[keyof C] &
  string

/** A handler as a prefab writes it; the finished tree turns it into an `EventHandler`. */
export class HandlerSpec {
  constructor(
    readonly component: ComponentClass | Ref<any>,
    readonly handler: string,
    readonly customEventData: string,
  ) {}
}

/**
 * Binds a control to a method of the nearest such component, on the control's node or above it, or else anywhere
 * in the prefab: `onClick={on(BagPanel, 'UseItem')}`. A `ref` names one component among several.
 */
export const on = <C extends Component>(
  component: ComponentClass<C> | Ref<C>,
  handler: MethodOf<C>,
  text = '',
) => new HandlerSpec(component, handler, text)
