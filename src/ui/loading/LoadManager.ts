/*
 * Starts asset loads and hands each result to a callback, catching what that callback throws. The
 * entry points for prefabs, pictures and skeletons meet in `loadResource`, which checks the path,
 * loads, logs an error and runs the callback through `guard`. Folder and list loads wrap their
 * callbacks with `guarded`, which goes the same way without an owner. The one shared state is the
 * set of paths that `loadPrefabSync` has under way; `loadResource` frees a path when its answer
 * comes.
 */
import { LOCAL } from '@/core/local'
import { type AssetClass, assets, download, Prefab, SkeletonData, SpriteFrame } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { ErrorInfo, ErrorUtils, X } from '@/framework/errors'

type Callback<A = any> = ((error: Error | null, asset: A | null) => void) | null
/** The component that owns a load; its callbacks are dropped if it is destroyed first. */
type Owner = ComponentBase | null
type Progress = ((completed: number, total: number, item: string) => void) | null

/** Loads assets for game code: whatever a callback throws is reported, and never reaches the loader. */
export class LoadManager {
  /** Paths that `loadPrefabSync` waits for. */
  private static readonly loadSyncCache = new Map<string, true>()

  /** While a path is on its way, further calls for it are refused: their callbacks never run. */
  static loadPrefabSync(url: string, completeCallback: Callback<Prefab> = null, owner: Owner = null): void {
    if (LoadManager.loadSyncCache.has(url)) return X.log('loadPrefabSync is loading')
    // An empty path is not recorded: `loadResource` turns it down before any load, so nothing
    // would delete the entry again.
    if (url) LoadManager.loadSyncCache.set(url, true)
    LoadManager.loadPrefab(url, completeCallback, owner)
  }

  static loadPrefab(url: string, completeCallback: Callback<Prefab> = null, owner: Owner = null): void {
    if (!LoadManager.loadResource('loadPrefab', url, Prefab, completeCallback, owner))
      X.error('loadPrefab url=null')
  }

  static loadSpriteFrame(url: string, completeCallback: Callback<SpriteFrame>, owner: Owner = null): void {
    // "resources/a.b/coin.png" is loaded as "a.b/coin": the folder's dot stays, since an ending is
    // cut only after the last slash. The check for an empty path comes after the cut, so
    // "resources/" alone counts as no path too.
    if (!LoadManager.loadResource('loadSpriteFrame', packagedPath(url), SpriteFrame, completeCallback, owner))
      X.error('loadSpriteFrame url=null')
  }

  static loadSkeleton(url: string, completeCallback: Callback<SkeletonData>, owner: Owner = null): void {
    if (!LoadManager.loadResource('loadSkeleton', packagedPath(url), SkeletonData, completeCallback, owner))
      X.error('loadSkeleton url=null')
  }

  /** Returns false without a path. `funcName` labels the error reports. */
  static loadResource<A extends object>(
    funcName: string,
    url: string,
    type: AssetClass<A> | null,
    completeCallback: Callback<A> = null,
    owner: Owner = null,
  ): boolean {
    if (!url) return false
    assets.load(url, type, (error, asset) => {
      // Comes before the error and the owner are looked at, so neither a failure nor a destroyed
      // owner leaves the path refused for good. It also comes before the callback, which may
      // therefore ask for the same path again.
      LoadManager.loadSyncCache.delete(url)
      if (error) X.error(`failed to load ${url}: ${error.message}`)
      // The error is logged by now, so a failure is on record even when nobody is left to hear of
      // it.
      if (owner && !owner.isLive()) return
      guard(`${funcName}->loadResource()`, url, owner, () => completeCallback?.(error, asset))
    })
    // True means only that the load was started; success or failure is told to the callback.
    return true
  }

  /** A picture or file by its address, from anywhere. */
  static load(url: string, callback: Callback, owner: Owner = null): void {
    if (!url) return LoadManager.errorFunction('LoadManager->load', 'param error', owner)
    download(url, (error, asset) =>
      guard('LoadManager->load->callback', url, owner, () => callback?.(error, asset)),
    )
  }

  static loadResourceDir<A extends object>(
    url: string,
    type: AssetClass<A> | null,
    progressCallback: Progress,
    completeCallback: (error: Error | null, assets: A[], paths: string[]) => void,
  ): void {
    if (!url) return LoadManager.errorFunction('loadResourceDir', 'param error', null)
    const progress = guarded('loadResourceDir->progressCallback', url, progressCallback)
    assets.loadFolder(
      url,
      type,
      progress,
      guarded('loadResourceDir->completeCallback', url, completeCallback)!,
    )
  }

  static loadResourceArray(
    urls: readonly string[],
    progressCallback: Progress,
    completeCallback: (error: Error | null, assets: object[]) => void,
  ): void {
    // The first path stands for the whole list in reports. A list that is missing or empty, or
    // whose first path is empty, is refused without running `completeCallback`; later paths are
    // not checked here.
    const url = urls?.[0]
    if (!url) return LoadManager.errorFunction('loadResourceArray', 'param error', null)
    const progress = guarded('loadResourceArray->progressCallback', url, progressCallback)
    assets.loadList(urls, progress, guarded('loadResourceArray->completeCallback', url, completeCallback)!)
  }

  static errorFunction(funcName: string, error: unknown, owner: Owner): void {
    // Only a live owner makes the record with its own `getError`. For null or a destroyed owner a
    // plain record is made, so the report doesn't depend on the owner.
    const isThere = owner instanceof ComponentBase && owner.isLive()
    const record = isThere ? owner.getError(error, funcName) : new ErrorInfo({ errMsgInfo: error, funcName })
    record.customInfo = LOCAL.getText('101162')
    ErrorUtils.errorMessage(record)
  }
}

function guard(funcName: string, url: string, owner: Owner, callback: () => void): void {
  try {
    callback()
  } catch (error) {
    // The error is turned into text with the path behind it, such as "Error: a callback that fails
    // res:shop".
    LoadManager.errorFunction(funcName, `${error} res:${url}`, owner)
  }
}

/**
 * A null callback stays null, so the loader gets no function to call. A required callback can't
 * come back as null, which is what the `!` at the calls relies on.
 */
const guarded = <V extends unknown[]>(
  funcName: string,
  url: string,
  callback: ((...values: V) => void) | null,
) => callback && ((...values: V) => guard(funcName, url, null, () => callback(...values)))

/** Tables name pictures as files: "resources/icon.png". */
const packagedPath = (url: string) => url?.replace(/^resources\//, '').replace(/\.[^./]*$/, '')

// For the developer's console.
Object.assign(globalThis, { LoadManager })
