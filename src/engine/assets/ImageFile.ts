import { device } from '../device/currentDevice'
import { guarded } from '../failures'
import { setTimer } from '../host/timers'

/** Bytes of decoded pictures that may stay. What is on the screen stays in any case. */
const BUDGET = 128e6
/** Milliseconds after the start in which the line belongs to what the player sees. */
const FIRST_SIGHT = 1000

/** The image at an address. All textures of that address share it; it can be released, and comes back when wanted. */
export class ImageFile {
  /** The decoded image, while it is here. */
  source: unknown = null
  /** In file pixels; known once it has been loaded. */
  width = 0
  height = 0
  /** The number of the last drawn frame in which it was shown or asked for. */
  lastUse = 0
  /** What the renderer keeps for it. */
  mirror: { arrived(): void; released(): void } | undefined
  private loading: Promise<void> | null = null
  private wanted = false
  private waiting: (() => void)[] = []

  constructor(
    readonly url: string,
    private readonly files: ImageFiles,
  ) {}

  get bytes(): number {
    return this.width * this.height * 4
  }

  touch(): void {
    this.lastUse = this.files.frame
  }

  /** Fetches the file. Concurrent calls share one download; after a failure the next call tries again. */
  load(): Promise<void> {
    this.touch()
    if (this.source) return Promise.resolve()
    this.loading ??= this.fetch()
    this.files.underWay.add(this.loading)
    return this.loading
  }

  /** For a picture on screen: calls back once the file has loaded, retrying until it does. */
  want(callback?: () => void): void {
    this.touch()
    if (this.source) return callback?.()
    if (callback) this.waiting.push(callback)
    if (this.wanted) return
    this.wanted = true
    const attempt = (pause: number) =>
      this.load().catch(() => setTimer(() => attempt(Math.min(2 * pause, 30_000)), pause))
    attempt(1000)
  }

  /** For a picture that may show soon. While the game starts, it leaves the line to what the screen shows. */
  expect(): void {
    this.files.expect(this)
  }

  release(): void {
    this.mirror?.released()
    // A bitmap gives its memory back at once, without waiting for the garbage collector.
    ;(this.source as Partial<ImageBitmap>).close?.()
    this.source = null
  }

  private async fetch() {
    try {
      const { source, width, height } = await device().loadImage(this.url)
      Object.assign(this, { source, width, height })
    } finally {
      this.files.underWay.delete(this.loading!)
      this.loading = null
    }
    this.wanted = false
    this.touch()
    this.files.arrived(this)
    this.mirror?.arrived()
    for (const callback of this.waiting.splice(0)) guarded(callback, 'picture')()
  }
}

/** Keeps one image per address, and enforces the memory budget of all images. */
export class ImageFiles {
  /** Counts the frames that were drawn. An idle screen draws none, so what it shows doesn't age. */
  frame = 0
  /** Memory of the images that are decoded now. */
  bytes = 0
  readonly underWay = new Set<Promise<void>>()
  private readonly byUrl = new Map<string, ImageFile>()
  /** Files that are named but not shown, while the game starts. */
  private spare: Set<ImageFile> | null = new Set()
  private readonly decoded = new Set<ImageFile>()

  constructor(public budget = BUDGET) {}

  get count(): number {
    return this.decoded.size
  }

  at(url: string): ImageFile {
    const file = this.byUrl.get(url) ?? new ImageFile(url, this)
    this.byUrl.set(url, file)
    return file
  }

  /** From now on every address is fetched anew: for a test that begins with another device. */
  forget(): void {
    this.byUrl.clear()
  }

  /** See `ImageFile.expect`. */
  expect(file: ImageFile): void {
    if (this.spare) this.spare.add(file)
    else file.want()
  }

  /** The game has started: from now on nothing is put off, and what was comes when the line is free. */
  fetchSpare(): void {
    const spare = this.spare ?? []
    this.spare = null
    setTimer(() => {
      for (const file of spare) file.want()
    }, FIRST_SIGHT)
  }

  arrived(file: ImageFile): void {
    this.decoded.add(file)
    this.bytes += file.bytes
  }

  /** Call it after a frame was drawn: releases what that frame didn't use, oldest first, down to the budget. */
  trim(): void {
    if (this.bytes <= this.budget) return
    const unused = [...this.decoded].filter(file => file.lastUse < this.frame)
    for (const file of unused.sort((a, b) => a.lastUse - b.lastUse)) {
      if (this.bytes <= this.budget) return
      this.decoded.delete(file)
      this.bytes -= file.bytes
      file.release()
    }
  }
}

export const imageFiles = new ImageFiles()
