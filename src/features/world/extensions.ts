// How a feature puts things on the world map from its own folder. Its feature.ts says
//
//     extendWorldMap(() => import('./map/onMap'))
//
// and that file's default export is a `WorldMapExtension`. It loads with the map's assets, before the clouds part.
import type { WorldMapEntityType } from '@/core/world'
import { LoaderTask } from '@/display/assets'
import type { MultiTouchHandlers } from '@/display/map/camera'
import { type Node, outside, type Point } from '@/engine'
import { X } from '@/framework/errors'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import type { MapAsset } from './pools/config'
import type { WorldMapComponent } from './scene/WorldMapComponent'
import type { LevelCaption } from './tiles/LevelLabel'

export interface WorldMapExtension {
  /** Loaded before the map shows; see `pooled`. */
  assets?: MapAsset[]
  /** How the tiles of a kind are drawn. */
  tiles?: { [T in WorldMapEntityType]?: TileView<T> }
  /** What a tap on the tiles of a kind opens. */
  popups?: { [T in WorldMapEntityType]?: TilePopup<T> }
  /** Makes its part of the scene, anew for each visit. */
  layer?: (scene: WorldMapComponent) => MapLayer
}

export interface TileView<T extends WorldMapEntityType = WorldMapEntityType> {
  /** The path of the tile's main node: taken from its pool if it has one, else loaded. Undefined draws nothing. */
  prefab(tile: TileEntity<T>): string | undefined
  /** Runs once, when the node stands on the map. A pooled node still shows its last tile. */
  setUp?(node: Node, tile: TileEntity<T>, scene: WorldMapComponent): void
  /** Runs after `setUp`, with each refresh pass, and once a second. */
  refresh?(node: Node, tile: TileEntity<T>, scene: WorldMapComponent): void
  /** What the level label says. */
  level?(tile: TileEntity<T>): LevelCaption | undefined
}

/** `anchor` is the place of the tile's main node on the screen; it is undefined while the tile has none. */
export type TilePopup<T extends WorldMapEntityType = WorldMapEntityType> = (
  tile: TileEntity<T>,
  anchor: Point | undefined,
) => void

/** The arguments of a tile's popup. */
export type TilePanel = [tile: TileEntity, anchor?: Point]

/**
 * A part of the scene that owns its nodes and state. Its `onFMessage_` methods get the routed messages, before the
 * controller does. It hears of a finger before the camera; an `onTouch…` that returns true keeps the touch.
 */
export interface MapLayer extends MultiTouchHandlers {
  /** The camera has moved on, or new data has come. */
  refresh?(): void
  /** Each frame; `dt` in seconds. */
  update?(dt: number): void
  /** The player leaves the map. Pooled nodes go back by themselves afterwards. */
  leave?(): void
}

type Load = () => Promise<{ default: WorldMapExtension }>
const loads: Load[] = []

/** Empty until the map's assets have loaded. */
export const extensions: WorldMapExtension[] = []

export const extendWorldMap = (load: Load): void => void loads.push(load)

export class ExtensionsLoader extends LoaderTask {
  readonly key = 'extensions'

  protected load(fail: () => void): void {
    const arrive = (modules: { default: WorldMapExtension }[]) => {
      extensions.splice(0, extensions.length, ...modules.map(module => module.default))
      this.callListener('onCompleted')
    }
    const miss = (error: unknown) => {
      X.error('The world map could not load its extensions', error)
      fail()
    }
    void outside(Promise.all(loads.map(load => load())).then(arrive, miss))
  }
}
