import { send } from '@/core/const/messages/WorldMapMsgs'
import { BinDataFlags } from '@/core/world'
import { FWSAssertCaches, LocalAssertLoader } from '@/display/assets'
import { FWSNodePool } from '@/display/pool'
import { instantiate, Node, Prefab, SizeMode, Sprite, SpriteAtlas, setTimer } from '@/engine'
import { FMessage, FMessageConnectionAbstract } from '@/framework/messages'
import { type Task, TaskList } from '@/framework/tasks'
import { ExtensionsLoader, extensions } from '../extensions'
import { WorldMapBinLoader } from '../WorldMapTerrain'
import { type MapAsset, NOT_POOLED, SCENE_ASSETS } from './config'

declare module '@/framework/messages' {
  interface MessageData {
    /** The loading has given up; `WorldMapResourcesLoad` begins it anew. */
    WorldMapResourcesFailed: undefined
  }
}

/** Milliseconds. */
const RETRY_AFTER = 1000
const RETRIES = 4

/** Loads what the world map needs, once in a run, and keeps a pool of nodes for each kind of view. */
export class WorldMapDisplayPools extends FMessageConnectionAbstract {
  private static instance: WorldMapDisplayPools | undefined

  /** The key of the pool for each node name. */
  readonly displayObjects = new Map<string, string>()
  private readonly pools = new Map<string, FWSNodePool.NodePool>()
  private loaded = false
  private loading: TaskList | null = null

  /** It outlives a game reset: nothing in it belongs to a player. */
  static getInstance(): WorldMapDisplayPools {
    return (WorldMapDisplayPools.instance ??= new WorldMapDisplayPools())
  }

  static isLoaded(): boolean {
    return WorldMapDisplayPools.getInstance().loaded
  }

  // ── loading ──

  onFMessage_WorldMapResourcesLoad(): boolean {
    if (this.loaded) send('WorldMapResourcesOnLoad')
    else if (!this.loading) {
      const terrain = [BinDataFlags.Area, BinDataFlags.Throne].map(flag => new WorldMapBinLoader(flag))
      // What the extensions need is known only when their code is there.
      this.run([...loadersOf(SCENE_ASSETS), ...terrain, new ExtensionsLoader()], () =>
        this.run(loadersOf(extensionAssets()), () => this.onTaskComplete()),
      )
    }
    return true
  }

  private run(tasks: Task[], next: () => void) {
    const list = new TaskList('WorldMap')
    this.loading = list
    list.asyncMode = true
    list.onCompleted = { handler: next }
    list.onError = { handler: (_, task) => this.onTaskError(list, task) }
    for (const task of tasks) list.add(task)
    list.begin()
  }

  private onTaskError(list: TaskList, task: Task) {
    if (task.retryCounter < RETRIES) {
      task.reset()
      setTimer(() => this.loading === list && task.begin(), RETRY_AFTER)
      return
    }
    list.cancel()
    this.loading = null
    new FMessage('WorldMapResourcesFailed').send()
  }

  private onTaskComplete() {
    this.loaded = true
    this.loading = null
    this.createPools()
    send('WorldMapResourcesOnLoad')
  }

  // ── pools ──

  createPools(): void {
    this.removePools()
    for (const asset of [...SCENE_ASSETS, ...extensionAssets()]) {
      if (!asset.name) continue
      this.displayObjects.set(asset.name, asset.key)
      this.pools.set(asset.key, new FWSNodePool.NodePool(() => createNode(asset)))
    }
  }

  /** Every pool takes back the nodes that it has handed out. */
  removePools(): void {
    for (const pool of this.pools.values()) pool.putAllNodes()
  }

  hasPool(key: string): boolean {
    return this.pools.has(key)
  }

  getNode(key: string): Node | undefined {
    return this.pools.get(key)?.getNode() ?? undefined
  }

  /** Gives a node back to the pool that its name, or else `tag`, leads to. */
  putNode(node: Node, tag?: string): void {
    if (node.name === NOT_POOLED) node.destroy()
    else this.putNodeByKey(node, this.displayObjects.get(tag || node.name) ?? '')
  }

  putNodeByKey(node: Node, key: string): void {
    this.pools.get(key)?.putNode(node)
  }

  putNodes(key: string): void {
    this.pools.get(key)?.putAllNodes()
  }
}

const extensionAssets = () => extensions.flatMap(extension => extension.assets ?? [])

const loadersOf = (assets: MapAsset[]) =>
  assets
    .filter(({ type }) => type !== 'sprite')
    .map(({ key, type }) => new LocalAssertLoader(key, type === 'prefab' ? Prefab : SpriteAtlas))

function createNode({ key, type, name = key }: MapAsset): Node | null {
  const prefab = FWSAssertCaches.getPrefab(key)
  const node = type === 'sprite' ? new Node() : prefab && instantiate(prefab)
  if (!node) return null
  if (type === 'sprite') Object.assign(node.addComponent(Sprite), { sizeMode: SizeMode.Raw, trim: false })
  node.name = name
  return node
}

export const WorldMapSystem = {
  enter: (): void => WorldMapDisplayPools.getInstance().createPools(),
  exit: (): void => WorldMapDisplayPools.getInstance().removePools(),
}

// For the developer's console.
Object.assign(globalThis, { WorldMapDisplayPools, WorldMapSystem })
