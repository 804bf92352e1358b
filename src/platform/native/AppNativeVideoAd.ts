import { setTimer } from '@/engine'
import { X } from '@/framework/errors'
import type { RewardedVideoAd, VideoCloseListener } from '../RewardedVideoAd'
import { AppNativeCall, LumSeeVideoResultStatus } from './bridge'

const LOAD_MS = 100

/**
 * Gives the app's one video call the shape of a rewarded video. The app loads the video itself, so loading here is a
 * short pause that never fails. There is one object for all ad units, and it keeps one listener of each kind.
 */
export class AppNativeVideoAd implements RewardedVideoAd {
  private static instance: AppNativeVideoAd | undefined
  private loaded: (() => void) | undefined
  private closed: VideoCloseListener | undefined

  static getInstact(): AppNativeVideoAd {
    this.instance ??= new AppNativeVideoAd()
    return this.instance
  }

  load(): this {
    setTimer(() => this.loaded?.(), LOAD_MS)
    return this
  }

  // biome-ignore lint/suspicious/noThenProperty: callers chain it to `load` as they do with a promise
  then(loaded: () => void): this {
    this.loaded = loaded
    return this
  }

  catch(_failed: () => void): this {
    return this
  }

  show(): this {
    AppNativeCall.call_seeVideoAd(status =>
      this.closed?.({ isEnded: status === LumSeeVideoResultStatus.SeeVideoAd_Finish }),
    )
    return this
  }

  onLoad(listener: () => void): void {
    listener()
  }

  onError(_listener: () => void): void {}

  onClose(listener: VideoCloseListener): void {
    this.closed = listener
  }

  readonly offLoad = () => this.keep('offLoad')
  readonly offError = () => this.keep('offError')
  readonly offClose = () => this.keep('offClose')

  /** Does not remove the listener, which stays until another replaces it. */
  private keep(operation: string): this {
    X.log('AppNativeVideoAd', operation)
    return this
  }
}
