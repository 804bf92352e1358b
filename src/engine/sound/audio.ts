import type { AudioClip } from '../assets/AudioClip'
import type { Speaker } from './Speaker'

/** One piece of music that loops, and any number of effects beside it. */
class Audio {
  /** What plays, or will as soon as there is a speaker. */
  music: AudioClip | null = null
  private speaker: Speaker | null = null

  /** Takes the place of the one before. */
  install(speaker: Speaker | null): void {
    this.speaker?.playMusic(null)
    this.speaker?.stopEffects()
    this.speaker = speaker
    if (this.music) speaker?.playMusic(this.music)
  }

  /** From where it was left. */
  playMusic(clip: AudioClip): void {
    this.music = clip
    this.speaker?.playMusic(clip)
  }

  stopMusic(): void {
    this.music = null
    this.speaker?.playMusic(null)
  }

  prepareMusic(clip: AudioClip): void {
    this.speaker?.prepareMusic(clip)
  }

  rewindMusic(): void {
    this.speaker?.rewindMusic()
  }

  playEffect(clip: AudioClip, volume = 1): void {
    this.speaker?.playEffect(clip, Math.min(1, Math.max(0, volume)))
  }

  stopAll(): void {
    this.stopMusic()
    this.speaker?.stopEffects()
  }
}

export const audio = new Audio()
export const installSpeaker = (speaker: Speaker | null) => audio.install(speaker)
