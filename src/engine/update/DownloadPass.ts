/*
 * Runs a queue of downloads with a limit on how many are under way. `goOn` fills the free places,
 * and every file ends in either `succeed` or `fail`, which frees its place and calls `goOn` again
 * until nothing waits or runs. A failed file does not stop the others; the failed ones are handed
 * over together at the end.
 */
import { device } from '../device/currentDevice'
import { outside } from '../device/outside'
import { setTimer } from '../host/timers'
import { UpdateCode, type UpdateEvent } from './events'
import type { Manifest, ManifestAsset } from './Manifest'

/** Whether the file at a path of the device is what the manifest describes. */
export type Verify = (path: string, asset: ManifestAsset) => boolean

interface PassOptions {
  remote: Manifest
  /** Where the files wait until the update is whole. */
  folder: string
  verify: Verify
  concurrency: number
  arrived(asset: ManifestAsset): void
  tell(event: UpdateEvent): void
  ended(failed: ManifestAsset[]): void
}

/** Fetches and checks a list of files, once each. */
export class DownloadPass {
  private readonly waiting: ManifestAsset[]
  private readonly failed: ManifestAsset[] = []
  private running = 0

  constructor(
    assets: ManifestAsset[],
    private readonly options: PassOptions,
  ) {
    // A copy, because `goOn` takes files out of the list as it starts them.
    this.waiting = [...assets]
  }

  /** Also runs whenever a file has ended. */
  goOn(): void {
    const { remote, concurrency, ended } = this.options
    // An empty list ends within the first call.
    if (this.running + this.waiting.length === 0) return ended(this.failed)
    // With a limit of 8 and 20 files, the first call starts 8 and each file that ends makes room
    // for one more.
    for (const asset of this.waiting.splice(0, concurrency - this.running)) {
      this.running++
      device().request({ url: remote.urlOf(asset.path) }, answer =>
        answer.ok ? this.check(asset, answer.bytes) : this.fail(asset, `status ${answer.status}`),
      )
    }
  }

  private check(asset: ManifestAsset, bytes: Uint8Array) {
    const path = this.pathOf(asset)
    // The check comes before unpacking, since the manifest's checksum and size describe the file
    // as downloaded.
    if (!device().files.write(path, bytes)) this.fail(asset, 'no room')
    else if (!this.options.verify(path, asset)) this.fail(asset, 'verification failed')
    else if (asset.compressed) this.unpack(asset, bytes)
    else this.succeed(asset)
  }

  private unpack(asset: ManifestAsset, bytes: Uint8Array) {
    const stream = new Blob([bytes as BlobPart]).stream().pipeThrough(new DecompressionStream('gzip'))
    // The unpacked content replaces the packed file at the same path.
    const keep = (content: ArrayBuffer) =>
      device().files.write(this.pathOf(asset), new Uint8Array(content))
        ? this.succeed(asset)
        : this.fail(asset, 'no room')
    // The file keeps its place until the timer runs, so the pass cannot end while one is being
    // unpacked.
    outside(new Response(stream).arrayBuffer()).then(
      content => setTimer(() => keep(content)),
      () => setTimer(() => this.fail(asset, `Unable to unpack ${asset.path}`, UpdateCode.DecompressError)),
    )
  }

  private succeed(asset: ManifestAsset) {
    this.running--
    // Must come before `goOn`, which may end the pass: by then the owner has to know of every file
    // that arrived.
    this.options.arrived(asset)
    this.goOn()
  }

  private fail(asset: ManifestAsset, message: string, code = UpdateCode.AssetError) {
    this.running--
    // Removes what was written, so no unchecked or still packed file waits among the good ones.
    device().files.remove(this.pathOf(asset))
    this.failed.push(asset)
    this.options.tell({ code, assetId: asset.path, message })
    this.goOn()
  }

  private pathOf(asset: ManifestAsset) {
    return `${this.options.folder}/${asset.path}`
  }
}
