/*
 * Downloads one picture and stores it under its key both as a texture and as a sprite frame, so
 * that either lookup finds it. The outcome is told through the notices of the task.
 */
import { download, SpriteFrame, type Texture } from '@/engine'
import { X } from '@/framework/errors'
import { HttpUtils } from '@/framework/http'
import { SpriteFrameCaches, TextureCaches } from '../caches'
import { LoaderTask } from '../LoaderTask'
import { GetDynResUrl, RemoteAssetType } from './GetDynResUrl'
import { SMALL_TEXTURE_LOAD_TIME } from './timeLimits'

/** Fetches one picture, by its address or by its name on the resource host. */
export class RemoteSingleTextureLoader extends LoaderTask {
  private image: Texture | null = null

  constructor(readonly key: string) {
    super('正在加载图片资源')
  }

  get texture(): Texture | null {
    return this.image
  }

  override getOverTimeSetting(): number {
    return SMALL_TEXTURE_LOAD_TIME * 1000
  }

  /** Drops the image; the caches keep it. */
  release(): void {
    this.image = null
  }

  protected load(fail: () => void): void {
    // Only the loader's own image counts here, not the caches: after a release the picture is
    // downloaded again.
    if (this.image) return this.callListener('onCompleted')
    this.callListener('onProgress')
    const { key } = this
    download(HttpUtils.isUrl(key) ? key : GetDynResUrl(key, RemoteAssetType.Image), (error, image) => {
      if (!image) {
        X.error('RemoteSingleTextureLoader', '加载资源失败', error)
        return fail()
      }
      // If an earlier attempt has already brought an image, that one stays, and the loader and
      // both caches share it.
      this.image ??= image
      TextureCaches.set(key, this.image)
      SpriteFrameCaches.set(key, new SpriteFrame(key, this.image))
      this.callListener('onCompleted')
    })
  }
}
