/*
 * Loads an atlas from an image and a JSON description that are fetched side by side. Each arrival
 * stores its half and calls build, which goes on only when both are there, then cuts the frames,
 * caches the atlas and completes the task. The cache is keyed by the description's file name
 * without folders, and a cached atlas ends the task before anything is fetched.
 */
import { download, SpriteFrame, type Texture } from '@/engine'
import { X } from '@/framework/errors'
import { HttpUtils, WebClient } from '@/framework/http'
import { service } from '@/framework/service'
import { Str } from '@/framework/tool'
import { FWSAssertCacheItem, getSpriteFrame, RemoteAtlasCaches } from '../caches'
import { LoaderTask } from '../LoaderTask'
import { LARGE_TEXTURE_LOAD_TIME } from './timeLimits'

export interface RemoteTextureConfig {
  /** The description's name without ".json", with its folders. */
  jsonFile: string
  imgFile?: string
  /** The address of the folder that holds both. */
  baseUrl?: string
}

/** What the sheet packer tells of its frames, by their names. */
interface Description {
  frames: Record<string, PackedFrame>
}

interface PackedFrame {
  frame: { x: number; y: number; w: number; h: number }
  rotated: boolean
  spriteSourceSize: { x: number; y: number }
  sourceSize: { w: number; h: number }
}

/** Fetches an atlas's image and description in parallel, and puts its frames into the shared cache. */
export class RemoteTextureLoader extends LoaderTask {
  readonly key: string
  private image: Texture | null = null
  private description: Description | null = null

  constructor(private readonly cfg: RemoteTextureConfig) {
    super('正在加载图片资源')
    // "sea/waves" gives "waves", so descriptions of the same file name share one cache entry,
    // whatever their folder.
    this.key = Str.getFilename(cfg.jsonFile)
  }

  /** Nothing when the frames came from the cache. */
  get texture(): Texture | null {
    return this.image
  }

  /**
   * Each half counts 0.5. Completion is asked first, because an atlas from the cache leaves both
   * halves empty and would otherwise show 0.
   */
  override get progress(): number {
    return this.completed ? 1 : (this.image ? 0.5 : 0) + (this.description ? 0.5 : 0)
  }

  override getOverTimeSetting(): number {
    return LARGE_TEXTURE_LOAD_TIME * 1000
  }

  /**
   * Looks in the shared caches rather than in this loader, so it also works after a release or
   * when nothing was fetched.
   */
  getSpriteFrame(name: string): SpriteFrame | undefined {
    return getSpriteFrame(name, this.key)
  }

  /** Drops the image; the cached frames keep theirs. */
  release(): void {
    this.image = null
  }

  protected load(fail: () => void): void {
    if (RemoteAtlasCaches.get(this.key)) return this.callListener('onCompleted')
    // Both halves may still be here when the atlas has left the cache; then it is rebuilt without
    // a download.
    if (this.image && this.description) return this.build(fail)
    this.callListener('onProgress')
    // The default image lies directly in the base folder: "sea/waves" asks for "waves.png" but
    // "sea/waves.json".
    const { jsonFile, imgFile = `${this.key}.png` } = this.cfg
    const folder = this.cfg.baseUrl || `${service('global').ResourceUrl}/DynRes/assets/textures/`
    this.fetchImage(folder + imgFile, fail)
    this.fetchDescription(`${folder}${jsonFile}.json`, fail)
  }

  private fetchImage(url: string, fail: () => void) {
    const fullUrl = HttpUtils.getTargetUrl(url)
    download(fullUrl, (error, image) => {
      if (!image) return failed(error, fail)
      // The full address is remembered under the plain one only now that it has brought an image,
      // so a failed one is not kept.
      HttpUtils.setTargetUrl(url, fullUrl)
      this.image ??= image
      this.build(fail)
    })
  }

  private fetchDescription(url: string, fail: () => void) {
    const cached = HttpUtils.getHttpCache(url)
    if (cached) return this.read(cached, fail)
    const fullUrl = HttpUtils.getTargetUrl(url)
    WebClient.get(fullUrl, null, answer => {
      if (!answer.ok) return fail()
      const { text } = answer
      // The text is cached in the callback, which runs only after parsing succeeded; a damaged
      // answer is never stored.
      this.read(text, fail, () => {
        HttpUtils.setTargetUrl(url, fullUrl)
        HttpUtils.setHttpCache(url, text)
      })
    })
  }

  private read(text: string, fail: () => void, good?: () => void) {
    try {
      this.description = JSON.parse(text)
    } catch (error) {
      return failed(error, fail)
    }
    good?.()
    this.build(fail)
  }

  /** Builds the frames once both the image and the description have arrived. */
  private build(fail: () => void) {
    const { image, description } = this
    // The first half to arrive ends here without a notice; the second one does the work.
    if (!image || !description) return
    // The frames are gathered apart and shared only when all are built, so an error midway leaves
    // no partial atlas in the cache.
    const frames = new FWSAssertCacheItem<SpriteFrame>()
    try {
      // Frames are keyed without folder and extension: of "ui/a.png" and "b/a.png" the later one
      // stays as "a".
      for (const [name, packed] of Object.entries(description.frames))
        frames.set(Str.getFilename(name), frameOf(name, image, packed))
    } catch (error) {
      // Without this the next attempt would build from the same faulty description; now it has to
      // get one again. The image stays.
      this.description = null
      return failed(error, fail)
    }
    RemoteAtlasCaches.set(this.key, { texture: image, frames })
    this.callListener('onCompleted')
  }
}

function failed(error: unknown, fail: () => void) {
  X.error('RemoteAssertLoader', '加载资源失败', error)
  fail()
}

/**
 * A 4 by 4 frame cut from a 10 by 10 picture at (1, 2) gets the offset x = 1 + (4 - 10) / 2 = -2
 * and y = (10 - 4) / 2 - 2 = 1, which is left of the middle and above it.
 */
function frameOf(name: string, image: Texture, packed: PackedFrame): SpriteFrame {
  const { frame, rotated, spriteSourceSize, sourceSize } = packed
  const rect = { x: frame.x, y: frame.y, width: frame.w, height: frame.h }
  const result = new SpriteFrame(name, image, rect)
  result.rotated = rotated
  result.originalSize = { width: sourceSize.w, height: sourceSize.h }
  // The packer counts from the upper left corner, a frame from the middle.
  result.offset = {
    x: spriteSourceSize.x + (frame.w - sourceSize.w) / 2,
    y: (sourceSize.h - frame.h) / 2 - spriteSourceSize.y,
  }
  return result
}
