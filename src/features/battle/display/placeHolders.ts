import { Node } from '@/engine'
import { PrefabPlaceHolder } from './PrefabPlaceHolder'

export const effectPath = (name: string) => `effect/prefab/${name}`

/** A placeholder on a node of its own, attached nowhere. It loads when it is attached. */
export function newPlaceHolder<Tag>(path: string): PrefabPlaceHolder<Tag> {
  const holder = new Node().addComponent(PrefabPlaceHolder<Tag>)
  holder.prefabPath = path
  return holder
}
