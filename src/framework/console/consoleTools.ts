import type { ParamsOf } from '#/protocol'
import { Component, type Node, type Prefab, setTimer, stage } from '@/engine'
import type { RequestId } from '@/net/ids'
import { FWSEnv, X } from '../errors'
import { needsOf } from './needsOf'

/** What the tools need of the layers above. */
export interface ConsoleNeeds {
  /** The prefab that the asset caches hold under a path. */
  getPrefab(path: string): Prefab | null | undefined
  /** Asks the server. */
  send(
    id: typeof MOVE_CITY_POSITION,
    data: ParamsOf<'MOVE_CITY_POSITION'>,
    reply: (reply: { text: string }) => void,
  ): void
}

const MOVE_CITY_POSITION: typeof RequestId.MOVE_CITY_POSITION = 911

/** For a developer at the browser's console, as `X.treeNodes()` and so on. They are no part of a released game. */
export const consoleTools = ({ getPrefab, send }: ConsoleNeeds) => ({
  /** Shows the nodes below one as groups; gives their number. */
  treeNodes(node: Node | null = stage.scene, active: boolean | null = null, collapsed = false): number {
    if (!FWSEnv.DEBUG_ADVANCED || !node) return 0
    if (collapsed) X.groupCollapsed(node.name, node)
    else X.group(node.name, node)
    let count = 1
    for (const child of node.children)
      if (active === null || child.active === active) count += this.treeNodes(child, active, collapsed)
    X.groupEnd()
    return count
  },

  findNodeByName: (name: string): Node | null => find(stage.scene, name),

  /** The classes of the components on a node and below. */
  listComponents(node: Node | null = stage.scene, recursive = true): void {
    const components = recursive ? node?.getComponentsInChildren(Component) : node?.getComponents(Component)
    X.table([...new Set(components?.map(component => component.constructor.name))])
  },

  listDepResByKey(path: string): void {
    const prefab = getPrefab(path)
    if (prefab) this.listDepRes(prefab)
  },

  /** The assets that a prefab shows or holds, and those that these need. */
  listDepRes(asset: object): void {
    X.table(
      [...needsOf(asset)].map((need: any) => ({
        kind: need.constructor.name,
        name: need.name || need.url || need.path,
      })),
    )
  },

  /** Moves the player's city to one point after the other, at the player's cost, to see which the server allows. */
  testWorldMapPoints(...points: { x: number; y: number }[]): void {
    const results = points.map(({ x, y }) => ({ x, y, c: false as unknown }))
    const next = (done: number) => {
      if (done > 0) X.log(`Test ${done}/${results.length}`)
      const point = results[done]
      if (!point) return X.table(results)
      const { x, y } = point
      send(MOVE_CITY_POSITION, { itemId: 200003, amount: 0, isPurchase: 1, x, y }, ({ text }) => {
        point.c = text
        setTimer(() => next(done + 1), 1)
      })
    }
    next(0)
  },
})

function find(node: Node | null, name: string): Node | null {
  if (!node || node.name === name) return node
  for (const child of node.children) {
    const found = find(child, name)
    if (found) return found
  }
  return null
}
