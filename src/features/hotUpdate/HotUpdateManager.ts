/*
 * Checks for a newer version, downloads it, and decides when the game may start. `doHotUpdate`
 * makes an updater unless a check has just been made, and `checkUpdate` loads the packaged
 * manifest and asks for the remote version. The updater's events go to `checkCb` first and, once a
 * new version is found, to `updateCb`. `_updating` keeps a second check or pass from starting
 * beside a running one. Every way to the game's start goes through `releaseBoot`.
 */
import { MvcMsgs } from '@/core/const'
import { SOUND } from '@/core/sound'
import { GLOBAL } from '@/data'
import { assets, device, host, type Node, stage, TextAsset } from '@/engine'
import { type AssetUpdater, Manifest, UpdateCode, type UpdateEvent } from '@/engine/update'
import { X } from '@/framework/errors'
import { LocalStorageUtils } from '@/framework/storage'
import { UPDATE_FOLDER, UPDATE_KEYS } from '@/platform'
import { LoadManager } from '@/ui'
import { createUpdater } from './createUpdater'
import type { HotUpdatePanel } from './HotUpdatePanel'

/** The package's "project.manifest". */
const MANIFEST = 'project'
const PANEL = 'ko_prefab/__subpack/HotUpdatePanel'

/** Brings newer files before the game starts. Each start ends either with `PLATFROM_INITED`, once, or with a restart. */
export class HotUpdateManager {
  private static instance: HotUpdateManager | undefined
  /** Without a view the game starts at once, the download goes on beside it, and nothing restarts. */
  SILENCE_MODE = false
  /** Seconds after a successful check in which no other is made; 0 always checks. */
  PROTECT_TIME = 1
  readonly FailCountMax = 3
  /**
   * Counts failed download passes; nothing in this class sets it back.
   */
  FailCount = 0
  manifestStr = ''
  panel: HotUpdatePanel | null = null
  private panelNode: Node | null = null
  private updater: AssetUpdater | undefined
  private _storagePath = ''
  /**
   * True while a check or a download pass runs.
   */
  private _updating = false
  /**
   * True from a failed pass until it is retried, so one failure allows one retry.
   */
  private _canRetry = false
  /**
   * True while the game still waits for `PLATFROM_INITED`.
   */
  private holdsBoot = false

  /** A game reset keeps it, since a silent download may still run. */
  static getInstance(): HotUpdateManager {
    if (!this.instance) X.log('instantiate hot update')
    return (this.instance ??= new HotUpdateManager())
  }

  doHotUpdate(): void {
    X.log('@HUM:hot update begin!')
    // Must come before any `releaseBoot`, which does nothing while this is false.
    this.holdsBoot = true
    if (this.SILENCE_MODE) this.releaseBoot()
    if (this.wasJustChecked()) {
      X.log('@HUM:hot update skip!')
      return this.releaseBoot()
    }
    this._storagePath = device().files.writablePath + UPDATE_FOLDER
    // A running download keeps its updater; a new one would cut this class off from it.
    // `checkUpdate` then returns at once.
    if (!this._updating) this.updater = createUpdater(this._storagePath)
    this.checkUpdate()
  }

  checkUpdate(): void {
    const { updater } = this
    if (this._updating || !updater) return X.log('@HUM:Checking or updating ...')
    X.log('@HUM:Initialised:', updater.isInitialised)
    this.loadManifest(() => {
      if (!updater.localManifest?.isLoaded()) {
        X.log('@HUM:Failed to load local manifest ...')
        return this.releaseBoot()
      }
      // Set before the check starts, so that no event is missed.
      updater.onEvent = event => this.checkCb(event)
      X.log('@HUM:Prepare to updating ...')
      updater.checkUpdate()
      this._updating = true
    })
  }

  loadManifest(callback: () => void): void {
    const { updater } = this
    if (!updater || updater.isInitialised) return
    assets.load(MANIFEST, TextAsset, (_, asset) => {
      // Without the packaged manifest nothing can be compared, so the game starts and the callback
      // is not run.
      if (!asset?.text) return this.releaseBoot()
      this.manifestStr = asset.text
      updater.loadLocalManifest(new Manifest(asset.text, this._storagePath, GLOBAL.ResourceUrl))
      callback()
    })
  }

  checkCb({ code }: UpdateEvent): void {
    X.log(`@HUM:Code: ${code}`)
    switch (code) {
      case UpdateCode.NoLocalManifest:
        X.log('No local manifest file found, hot update skipped.')
        return this.HotUpdateEnd()
      case UpdateCode.ManifestDownloadFailed:
      case UpdateCode.ManifestParseFailed:
        X.log('Fail to download manifest file, hot update skipped.')
        return this.HotUpdateEnd()
      case UpdateCode.AlreadyUpToDate:
        // Only a successful check starts the protected time; after a failed manifest download the
        // time is left as it was.
        noteCheck(host().now())
        this.HotUpdateEnd()
        return X.log('Already up to date with the latest remote version.')
      case UpdateCode.NewVersionFound:
        X.log('New version found, please try to update.')
        // Ends the check and clears `_updating`; otherwise `hotUpdate` below would return without
        // doing anything.
        this.stopListening()
        if (!this.SILENCE_MODE && !this.panel && !this.panelNode?.isValid) this.loadPanel()
        this.hotUpdate()
        return this.showProgress(0)
      default:
        X.log('@HUM:checking....')
    }
  }

  hotUpdate(): void {
    X.log('@HUM:Start hot update!')
    if (!this.updater || this._updating) return
    this.updater.onEvent = event => this.updateCb(event)
    X.log('@HUM:UPDATING....')
    this.updater.update()
    this._updating = true
  }

  updateCb({ code, message, assetId, fraction = 0 }: UpdateEvent): void {
    switch (code) {
      case UpdateCode.Progress:
        if (message) X.log(`Updated file: ${message}`)
        return this.showProgress(fraction)
      // An error in a single file is only logged. The result of the pass is taken from `Failed` or
      // `Finished`.
      case UpdateCode.AssetError:
        return X.log(`Asset update error: ${assetId}, ${message}`)
      case UpdateCode.DecompressError:
        return X.log(message)
      case UpdateCode.Failed:
        X.log(`Update failed. ${message}`)
        return this.passFailed()
      case UpdateCode.Finished:
        X.log(`Update finished. ${message}`)
        return this.finish()
      case UpdateCode.NewVersionFound:
        return
      default:
        X.log('FAILED')
        this.HotUpdateEnd()
    }
  }

  /** Fetches the failed files again, if the last pass failed and no other runs. */
  retry(): void {
    if (this._updating || !this._canRetry) return
    this._canRetry = false
    this._updating = true
    X.log('Retry failed Assets...')
    this.updater?.retryFailedFiles()
  }

  /** The game starts with the files that it has. */
  HotUpdateEnd(): void {
    this.stopListening()
    // In silent mode the game was released earlier and there is no panel to remove.
    if (this.SILENCE_MODE) return
    X.log('@HUM:UPDATE STOP')
    if (this.panelNode?.isValid) this.panelNode.destroy()
    this.panelNode = null
    this.releaseBoot()
  }

  isPanelShow(): boolean {
    return !this.SILENCE_MODE && this.panel !== null
  }

  private wasJustChecked(): boolean {
    const [now, pause] = [host().now(), 1000 * this.PROTECT_TIME]
    // With a pause of 1000 ms and a check noted at 5000, a start at 5600 skips the check and one
    // at 6000 makes it. A missing entry does not reach 1000, so it counts as no check.
    const last = Number(device().storage.get(UPDATE_KEYS.time))
    // A time in the future, from a clock that was wrong, must not keep updates away.
    if (last >= 1000) return last <= now && now - last < pause
    // Notes a time whose pause is already over, so this entry cannot hold back the next check.
    noteCheck(now - pause)
    return false
  }

  private loadPanel() {
    LoadManager.loadPrefab(PANEL, (error, prefab) => {
      // The prefab can arrive after the download has ended or when a panel already stands; it is
      // dropped then.
      if (!this._updating || this.panelNode?.isValid) return
      if (!prefab) {
        X.log(`@HUM:Load panel error: ${error}`)
        // Without a panel the rest goes on silently: the game starts now, and `finish` will not
        // restart it.
        this.SILENCE_MODE = true
        return this.releaseBoot()
      }
      this.panelNode = prefab.instantiate()
      // Once enabled, the component enters itself as `panel`, and from then on `showProgress`
      // reaches it.
      stage.scene?.addChild(this.panelNode)
      X.log('@HUM:Load panel success')
    })
  }

  private showProgress(fraction: number) {
    if (this.isPanelShow()) this.panel?.showProgress(fraction)
  }

  private passFailed() {
    // The listener stays in place, unlike in `stopListening`, so that the retried pass reports to
    // `updateCb` too.
    this._updating = false
    this._canRetry = true
    // With a maximum of 3, the first and second failures are retried and the third ends the
    // update.
    const triesAgain = ++this.FailCount < this.FailCountMax
    X.log(triesAgain ? '@HUM:UPDATE FAIL:RETRY' : '@HUM:UPDATE FAIL:END')
    if (triesAgain) this.retry()
    else this.HotUpdateEnd()
  }

  private finish() {
    const { files } = device()
    this.stopListening()
    noteCheck(host().now())
    // Downloaded folders go in front so that their files are found before older ones. The set
    // keeps the first of equal paths: [A] before [A, B] gives [A, B], so repeated updates don't
    // lengthen the list.
    files.searchPaths = [
      ...new Set([...this.updater!.localManifest!.foldersToSearch(), ...files.searchPaths]),
    ]
    X.log('@HUM:NEW SEARCH PATHS:', files.searchPaths)
    // Has to be stored before the restart below ends this run.
    LocalStorageUtils.set(UPDATE_KEYS.searchPaths, files.searchPaths, false)
    if (this.SILENCE_MODE) return
    SOUND.stopAll()
    device().restart()
  }

  private stopListening() {
    if (this.updater) this.updater.onEvent = null
    this._updating = false
  }

  private releaseBoot() {
    if (!this.holdsBoot) return
    // Cleared before sending, so a call made during the message cannot send it twice.
    this.holdsBoot = false
    MvcMsgs.send(MvcMsgs.Names.PLATFROM_INITED)
  }
}

const noteCheck = (time: number) => LocalStorageUtils.set(UPDATE_KEYS.time, Math.floor(time), false)
