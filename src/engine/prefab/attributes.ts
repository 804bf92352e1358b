import type { Component } from '../node/Component'
import type { Node } from '../node/Node'
import type { EventHandler } from './EventHandler'
import type { HandlerSpec } from './on'
import type { Prefab } from './Prefab'
import type { Ref } from './Ref'

/** What a prefab writes for a field: the value itself, or a reference or handler that stands for it. */
type Written<V> = V extends Node | Component
  ? V | Ref<V>
  : V extends EventHandler
    ? V | HandlerSpec
    : V extends readonly (infer E)[]
      ? readonly Written<E>[]
      : V

type Fields<C> = { [K in keyof C as C[K] extends (...args: any[]) => unknown ? never : K]: C[K] }
type OwnFields<C extends Component> = Omit<Fields<C>, keyof Component>

type IsBound<V> = [V] extends [Node | Component | Prefab] ? true : false
type Required<F> = {
  [K in keyof F]-?: undefined extends F[K] ? never : IsBound<F[K]> extends true ? K : never
}[keyof F]

/**
 * The attributes of a component's tag are the public fields of its class. A field that holds a node, component or
 * prefab, and is neither optional nor nullable, must be bound: the compiler names the tag that forgets it.
 */
type ComponentAttributes<C extends Component> = {
  [K in keyof OwnFields<C> as K extends Required<OwnFields<C>> ? K : never]: Written<OwnFields<C>[K]>
} & {
  [K in keyof OwnFields<C> as K extends Required<OwnFields<C>> ? never : K]?: Written<OwnFields<C>[K]>
} & { enabled?: boolean; ref?: Ref<C> }

type NodeFields =
  | 'name'
  | 'active'
  | 'x'
  | 'y'
  | 'position'
  | 'scale'
  | 'scaleX'
  | 'scaleY'
  | 'angle'
  | 'width'
  | 'height'
  | 'size'
  | 'anchorX'
  | 'anchorY'
  | 'opacity'
  | 'color'
  | 'zIndex'
  | 'swallowsTouches'

type NodeAttributes<N extends Node> = Partial<Pick<N, NodeFields>> & { ref?: Ref<N>; children?: unknown }

export type Attributes<C, P> = C extends abstract new (
  ...args: any[]
) => infer I
  ? I extends Component
    ? ComponentAttributes<I>
    : I extends Node
      ? NodeAttributes<I>
      : P
  : P
