import { type AssetClass, assets } from '@/engine'
import { X } from '@/framework/errors'
import { LoaderTask } from '../LoaderTask'
import { cacheOf } from './cacheOf'

/**
 * Loads one asset that ships with the game, by its path, into the cache of its type. What is there already completes
 * within `begin`: set the listeners first.
 */
export class LocalAssertLoader extends LoaderTask {
  private asset: object | null = null

  constructor(
    readonly key: string,
    private readonly type: AssetClass | null = null,
  ) {
    super('正在加载游戏资源')
  }

  get resource(): object | null {
    return this.asset
  }

  override getOverTimeSetting(): number {
    return 30_000
  }

  addToCache(key: string, asset: object, type: AssetClass | null): void {
    cacheOf(type)?.set(key, asset)
  }

  getFromCache(key: string, type: AssetClass | null): object | undefined {
    return cacheOf(type)?.get(key)
  }

  /** Drops the loader's reference to the asset; the cache keeps it. */
  release(): void {
    this.asset = null
  }

  protected load(fail: () => void): void {
    const { key, type } = this
    this.callListener('onProgress')
    if (!key) X.error('LocalAssertLoader', '无效的资源请求')
    const cached = this.getFromCache(key, type)
    if (cached) return this.take(cached)
    assets.load(key, type, (error, asset) => {
      if (!asset) {
        X.error('LocalAssertLoader', '加载资源失败', error)
        return fail()
      }
      this.addToCache(key, asset, type)
      this.take(asset)
    })
  }

  private take(asset: object) {
    this.asset = asset
    this.callListener('onCompleted')
  }
}
