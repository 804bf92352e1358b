/** A load under way. A promise fits; so does the native edition's video object itself. */
export interface VideoLoad {
  then(loaded: () => void): { catch(failed: () => void): unknown }
}

/** A close without a result counts as watched. */
export type VideoCloseListener = (result?: { isEnded?: boolean }) => void

/** What an edition's `createRewardedVideoAd` returns. */
export interface RewardedVideoAd {
  load(): VideoLoad
  /** May return a promise, which is rejected when the video can't be played. */
  show(): unknown
  onLoad(listener: () => void): void
  onError(listener: (error?: unknown) => void): void
  onClose(listener: VideoCloseListener): void
  offClose(listener: VideoCloseListener): unknown
}
