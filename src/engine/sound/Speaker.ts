import type { AudioClip } from '../assets/AudioClip'

/** What makes the sounds heard. Without a display there is none. */
export interface Speaker {
  /** Loops the clip in the place of the one before, from its start; null is silence. */
  playMusic(clip: AudioClip | null): void
  /** `volume` from 0 to 1. */
  playEffect(clip: AudioClip, volume: number): void
  stopEffects(): void
}
