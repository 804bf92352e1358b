import type { Component, ComponentClass } from '../../node/Component'
import type { NodeView } from '../mirror/NodeView'

/** Draws one kind of component. Each file of this folder exports one as its default. */
export interface Painter<C extends Component = any> {
  component: ComponentClass<C>
  /** Brings the view up to date; runs when the component, the node's size or its colour changed. */
  paint(component: C, view: NodeView): void
  /** Takes back what `paint` did, when the component is gone or disabled. */
  clear(view: NodeView): void
}

export const painter = <C extends Component>(
  component: ComponentClass<C>,
  paint: (component: C, view: NodeView) => void,
  clear: (view: NodeView) => void = view => view.showNothing(),
): Painter<C> => ({ component, paint, clear })
