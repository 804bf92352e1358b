import type { Component } from '../node/Component'
import type { Node } from '../node/Node'

/** Stands for a node or component that another tag of the same prefab makes. */
export class Ref<T extends Node | Component> {
  current: T | null = null

  constructor(readonly type: abstract new (...args: any[]) => T) {}
}

/** `const name = ref(Label)`, then `<Label ref={name} />` and `<BagPanel itemName={name} />`. */
export const ref = <T extends Node | Component>(type: abstract new (...args: any[]) => T) => new Ref(type)
