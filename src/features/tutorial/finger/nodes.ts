import type { Node } from '@/engine'

/** Follows a path of names. Each name may lie at any depth, because the kit wraps its parts in nodes of its own. */
export function below(parent: Node | null | undefined, path: string): Node | null {
  const names = path.split('/').filter(name => name !== '')
  return names.reduce((node, name) => node && nearest(node, name), parent ?? null)
}

function nearest(parent: Node, name: string): Node | null {
  const queue = [...parent.children]
  for (const node of queue) {
    if (node.name === name) return node
    queue.push(...node.children)
  }
  return null
}
