/*
 * Imitates a video advertisement with a timer for loading and a sheet for showing. Both read the
 * `faults` object shared with the platform when they run, so a test can switch failure on and off
 * between calls. Failures reach the error listeners as well as the returned promise.
 */
import { setTimer } from '@/engine'
import { showVideo } from '../../app/sheets'
import type { RewardedVideoAd, VideoCloseListener } from '../../RewardedVideoAd'
import type { Faults } from './StandInPlatform'

const LOAD_MS = 200

/** A rewarded video of the stand-in platform. */
export class StandInVideo implements RewardedVideoAd {
  private readonly loadListeners: (() => void)[] = []
  private readonly errorListeners: ((error: unknown) => void)[] = []
  private readonly closeListeners = new Set<VideoCloseListener>()

  constructor(private readonly faults: Faults) {}

  load(): Promise<void> {
    return new Promise((resolve, reject) =>
      setTimer(() => {
        // Read after the delay, so a fault set while the video is loading still counts.
        if (this.faults.video) return reject(this.failure())
        for (const listener of this.loadListeners) listener()
        resolve()
      }, LOAD_MS),
    )
  }

  show(): Promise<void> {
    if (this.faults.video) return Promise.reject(this.failure())
    return new Promise((resolve, reject) =>
      showVideo(outcome => {
        // A failed showing ends here, and the close listeners hear nothing of it.
        if (outcome === 'failed') return reject(this.failure())
        resolve()
        // The copy lets a listener add or remove others while it is being told, without changing
        // who hears this closing.
        for (const listener of [...this.closeListeners]) listener({ isEnded: outcome === 'watched' })
      }),
    )
  }

  onLoad(listener: () => void) {
    this.loadListeners.push(listener)
  }

  onError(listener: (error: unknown) => void) {
    this.errorListeners.push(listener)
  }

  onClose(listener: VideoCloseListener) {
    this.closeListeners.add(listener)
  }

  offClose(listener: VideoCloseListener) {
    this.closeListeners.delete(listener)
  }

  /**
   * Tells the error listeners as a side effect, so call it once for each failure.
   */
  private failure() {
    const error = { errMsg: 'There is no video to show' }
    for (const listener of this.errorListeners) listener(error)
    return error
  }
}
