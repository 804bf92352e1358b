import { setTimer } from '../host/timers'
import { Prefab } from '../prefab/Prefab'
import { AudioClip } from './AudioClip'
import { answer, type Loaded } from './answer'
import { LazyShelf, type Supplies } from './LazyShelf'
import { PictureShelf } from './PictureShelf'
import { packaged } from './packaged'
import type { PictureCatalogue } from './pictures'
import type { AssetClass, Shelf } from './Shelf'
import { SpriteFrame } from './SpriteFrame'
import { after, type Soon } from './soon'
import { TextAsset } from './TextAsset'

export interface AssetSources {
  /** All that a module describes by its default export: prefabs, scenes, skeletons, particles, fonts … */
  prefabs: Supplies<object>
  texts: Supplies<string>
  /** Addresses of sound files. */
  sounds: Supplies<string>
  /** As a function, it is asked when the first asset is loaded, and again after a failure. */
  pictures: PictureCatalogue | (() => Promise<PictureCatalogue>)
  /** The loader of each sub-package. */
  packages: Record<string, () => Promise<unknown>>
}

export type Progress = (completed: number, total: number, path: string) => void

/**
 * The assets that ship with the game, by path without ending: `assets/ko_prefab/ui/BagPanel.tsx` is
 * "ko_prefab/ui/BagPanel". The class names the kind; null stands for any.
 *
 *     assets.load('ko_prefab/ui/BagPanel', Prefab, (error, prefab) => …)
 *
 * All answers come on a later turn.
 */
class Assets {
  /** Paths of pictures that prefabs asked for and nobody has drawn. */
  readonly missingPictures = new Set<string>()
  private shelves = { pictures: new PictureShelf({ find: () => null }) } as Shelves
  private packages: AssetSources['packages'] = {}
  private findPictures: (() => Promise<PictureCatalogue>) | null = null
  private finding: Promise<void> | null = null

  constructor() {
    this.install(packaged)
  }

  /** Replaces the given sources and keeps the others. */
  install({ prefabs, texts, sounds, pictures, packages }: Partial<AssetSources>): void {
    const { shelves } = this
    if (prefabs) shelves.prefabs = new LazyShelf(prefabs, described)
    if (texts) shelves.texts = new LazyShelf(texts, (path, text) => new TextAsset(path, text), TextAsset)
    if (sounds) shelves.sounds = new LazyShelf(sounds, (path, url) => new AudioClip(path, url), AudioClip)
    if (packages) this.packages = packages
    if (!pictures) return
    this.finding = null
    this.findPictures = typeof pictures === 'function' ? pictures : null
    if (typeof pictures !== 'function') shelves.pictures = new PictureShelf(pictures)
  }

  load<A extends object>(path: string, kind: AssetClass<A> | null, callback: Loaded<A>): void {
    const drawn = () => this.shelves.pictures.drawn(path)
    answer(() => after(after(this.picturesKnown(), drawn), () => this.get(path, kind)), callback)
  }

  /** Loads the paths in parallel. One failure fails the whole list. */
  loadList(
    paths: readonly string[],
    progress: Progress | null,
    callback: (error: Error | null, assets: object[]) => void,
  ): void {
    const all = () => together(paths, path => this.get(path, null), progress)
    answer(
      () => after(this.picturesKnown(), all),
      (error, assets) => callback(error, assets ?? []),
    )
  }

  /** All assets of a kind below a folder, with their paths. */
  loadFolder<A extends object>(
    folder: string,
    kind: AssetClass<A> | null,
    progress: Progress | null,
    callback: (error: Error | null, assets: A[], paths: string[]) => void,
  ): void {
    const all = () => {
      const paths = this.paths(folder).filter(path => this.shelfOf(path, kind))
      const find = (path: string) =>
        after(this.shelfOf(path, kind)!.get(path, kind), asset => ({ path, asset: asset as A }))
      return together(paths, find, progress)
    }
    answer(
      () => after(this.picturesKnown(), all),
      (error, found) => {
        const ofKind = (found ?? []).filter(({ asset }) => !kind || asset instanceof kind)
        callback(
          error,
          ofKind.map(({ asset }) => asset),
          ofKind.map(({ path }) => path),
        )
      },
    )
  }

  /** Brings the code and assets that are packed together under a name. */
  loadPackage(name: string, callback: (error: Error | null) => void): void {
    const find = () => {
      const bring = this.packages[name]
      if (!bring) throw new Error(`There is no sub-package "${name}"`)
      return bring()
    }
    answer(find, error => callback(error))
  }

  /** Whether there is such an asset; pictures are known once the first asset has been loaded. */
  has(path: string, kind: AssetClass | null = null): boolean {
    return this.shelfOf(path, kind) !== undefined
  }

  /** The paths below a folder, or all. */
  paths(folder = ''): string[] {
    const start = folder && `${folder.replace(/\/$/, '')}/`
    const all = new Set(Object.values(this.shelves).flatMap(shelf => [...shelf.paths()]))
    return [...all].filter(path => path.startsWith(start))
  }

  /**
   * A picture for a prefab, at once: its size is known, and it shows when its file has come. One that nobody has
   * drawn is empty.
   */
  picture(path: string): SpriteFrame {
    const frame = this.shelves.pictures.frame(path)
    if (!frame) this.missingPictures.add(path)
    frame?.texture?.file?.expect()
    return frame ?? new SpriteFrame(path)
  }

  /** Fetches pictures that will show soon. Paths without a picture are passed over. */
  prefetchPictures(paths: readonly string[]): void {
    this.shelves.pictures.prefetch(paths)
  }

  private get<A extends object>(path: string, kind: AssetClass<A> | null): Soon<A> {
    const shelf = this.shelfOf(path, kind)
    if (!shelf) throw new Error(`No ${kind?.name ?? 'asset'} at "${path}"`)
    return after(shelf.get(path, kind), asset => {
      if (!kind || asset instanceof kind) return asset as A
      throw new Error(`"${path}" is a ${asset?.constructor.name}, not a ${kind.name}`)
    })
  }

  /** Where a kind is named, a picture or text is meant before a module of the same path. */
  private shelfOf(path: string, kind: AssetClass | null): Shelf | undefined {
    const { prefabs, pictures, texts, sounds } = this.shelves
    const order = kind ? [pictures, texts, sounds, prefabs] : [prefabs, pictures, texts, sounds]
    return order.find(shelf => shelf.holds(path, kind))
  }

  /** Prefabs reference pictures, so no asset is returned before the picture catalogue has loaded. */
  private picturesKnown(): Soon<void> {
    const find = this.findPictures
    if (!find) return
    this.finding ??= find().then(
      pictures => {
        if (this.findPictures === find) this.install({ pictures })
      },
      error => {
        this.finding = null
        throw error
      },
    )
    return this.finding
  }
}

interface Shelves {
  prefabs: Shelf
  pictures: PictureShelf
  texts: Shelf
  sounds: Shelf
}

function described(path: string, asset: object): object {
  if (asset instanceof Prefab) asset.path = path
  if (asset instanceof AudioClip) asset.name = path
  else if (asset && 'name' in asset && asset.name === '') asset.name = path
  return asset
}

/** Runs `get` for all paths, and reports progress for each on a later tick. */
function together<T>(paths: readonly string[], get: (path: string) => Soon<T>, progress: Progress | null) {
  let completed = 0
  const all = paths.map(path =>
    after(get(path), result => {
      const count = ++completed
      if (progress) setTimer(() => progress(count, paths.length, path))
      return result
    }),
  )
  return all.some(one => one instanceof Promise) ? Promise.all(all) : (all as T[])
}

export const assets = new Assets()
export const installAssets = (sources: Partial<AssetSources>) => assets.install(sources)
export const picture = (path: string) => assets.picture(path)
