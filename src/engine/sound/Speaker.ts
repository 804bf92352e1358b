import type { AudioClip } from '../assets/AudioClip'

/** What makes the sounds heard. Without a display there is none. */
export interface Speaker {
  /** Loops the clip in the place of the one before, from where it was left; null is silence. */
  playMusic(clip: AudioClip | null): void
  /** Makes music ready that will be asked for soon. */
  prepareMusic(clip: AudioClip): void
  /** Music that was left begins at its start again. */
  rewindMusic(): void
  /** `volume` from 0 to 1. */
  playEffect(clip: AudioClip, volume: number): void
  stopEffects(): void
}
