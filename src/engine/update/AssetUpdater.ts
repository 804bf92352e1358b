import { device } from '../device/currentDevice'
import { setTimer } from '../host/timers'
import { DownloadPass, type Verify } from './DownloadPass'
import { UpdateCode, type UpdateEvent } from './events'
import { Manifest, type ManifestAsset } from './Manifest'

/** Names that no file of a manifest can have. */
const OWN_MANIFEST = '.manifest'
const PENDING = '.pending'

/**
 * Brings the game's files up to the version of a remote manifest. New files wait in a folder of their own until all
 * have passed their check, so an update that fails leaves the version in use as it was.
 */
export class AssetUpdater {
  /** Hears every event, each on a later turn than the call that caused it. */
  onEvent: ((event: UpdateEvent) => void) | null = null
  concurrency = 8
  private local: Manifest | undefined
  private remote: Manifest | undefined
  /** What the remote version changes, and which of it has arrived. */
  private changed: ManifestAsset[] = []
  private readonly arrived = new Set<ManifestAsset>()

  /** `compareVersions` is below zero when the second is newer. */
  constructor(
    private readonly folder: string,
    private readonly compareVersions: (a: string, b: string) => number,
    private readonly verify: Verify,
  ) {}

  get isInitialised(): boolean {
    return this.local !== undefined
  }

  /** The version in use. */
  get localManifest(): Manifest | undefined {
    return this.local
  }

  /** Takes the package's manifest, or that of an update which is newer. Updates of an older package are dropped. */
  loadLocalManifest(packed: Manifest): void {
    const { files } = device()
    const stored = files.read(`${this.folder}/${OWN_MANIFEST}`)
    const updated = stored && new Manifest(new TextDecoder().decode(stored), this.folder, packed.baseUrl)
    const isNewer = updated?.isLoaded() && this.compareVersions(packed.version, updated.version) < 0
    if (updated && !isNewer && packed.isLoaded()) files.remove(this.folder)
    this.local = updated && isNewer ? updated : packed
  }

  checkUpdate(): void {
    this.compare(() => this.tell({ code: UpdateCode.NewVersionFound }))
  }

  update(): void {
    if (this.remote) setTimer(() => this.download())
    else this.compare(() => this.download())
  }

  /** Another pass, over the files that have not arrived. */
  retryFailedFiles(): void {
    this.update()
  }

  private compare(ifNewer: () => void) {
    const { local } = this
    if (!local?.isLoaded()) return void setTimer(() => this.tell({ code: UpdateCode.NoLocalManifest }))
    device().request({ url: local.newestManifestUrl }, ({ ok, text }) => {
      if (!ok) return this.tell({ code: UpdateCode.ManifestDownloadFailed })
      const remote = new Manifest(text, this.folder, local.baseUrl)
      if (!remote.isLoaded()) return this.tell({ code: UpdateCode.ManifestParseFailed })
      if (this.compareVersions(local.version, remote.version) >= 0)
        return this.tell({ code: UpdateCode.AlreadyUpToDate })
      this.remote = remote
      this.changed = remote.assets.filter(({ path, md5 }) => !md5 || md5 !== local.md5Of(path))
      this.arrived.clear()
      device().files.remove(this.pending)
      ifNewer()
    })
  }

  private download() {
    const missing = this.changed.filter(asset => !this.arrived.has(asset))
    new DownloadPass(missing, {
      remote: this.remote!,
      folder: this.pending,
      verify: this.verify,
      concurrency: this.concurrency,
      tell: event => this.tell(event),
      arrived: asset => {
        this.arrived.add(asset)
        const fraction = bytesOf([...this.arrived]) / bytesOf(this.changed)
        this.tell({ code: UpdateCode.Progress, fraction, message: asset.path })
      },
      ended: failed => {
        if (failed.length > 0)
          this.tell({ code: UpdateCode.Failed, message: `${failed.length} files failed` })
        else if (this.install(this.remote!))
          this.tell({ code: UpdateCode.Finished, message: this.local?.version })
        else this.tell({ code: UpdateCode.Failed, message: 'no room' })
      },
    }).goOn()
  }

  /** Moves the new files into use. Versions must never mix: if storage runs out, only the packaged files remain. */
  private install(remote: Manifest): boolean {
    const { files } = device()
    const kept = new Set(remote.assets.map(asset => asset.path))
    for (const { path } of this.local!.assets) if (!kept.has(path)) files.remove(`${this.folder}/${path}`)
    const move = ({ path }: ManifestAsset) => {
      const bytes = files.read(`${this.pending}/${path}`)
      files.remove(`${this.pending}/${path}`)
      return bytes !== null && files.write(`${this.folder}/${path}`, bytes)
    }
    const text = new TextEncoder().encode(remote.text)
    if (!this.changed.every(move) || !files.write(`${this.folder}/${OWN_MANIFEST}`, text)) {
      files.remove(this.folder)
      this.changed = remote.assets
      this.arrived.clear()
      return false
    }
    this.local = remote
    this.remote = undefined
    return true
  }

  private get pending(): string {
    return `${this.folder}/${PENDING}`
  }

  private tell(event: UpdateEvent) {
    this.onEvent?.(event)
  }
}

const bytesOf = (assets: ManifestAsset[]) => assets.reduce((sum, { size }) => sum + (size || 1), 0)
