import { AudioClip, assets, audio } from '@/engine'
import { X } from '@/framework/errors'
import { service, singleton } from '@/framework/service'

declare module '@/framework/service' {
  interface Services {
    sound: SoundManager
  }
}

/**
 * One piece of music, and effects beside it. Both can be switched off by the player:
 *
 *     SOUND.playClip(SoundPath.Coin_Get)
 */
export class SoundManager {
  private bgEnabled = true
  private effectEnabled = true
  private effectVolume = 1
  /** The music that was last asked for, whether or not it may be heard. */
  private bgPath = ''
  private bgStopped = false
  /** Counts music starts and stops, so that a clip that loads too late is discarded. */
  private bgChanges = 0

  static getInst(): SoundManager {
    return service('sound')
  }

  /** Loops the music, from where it was when another took its place. */
  playBg(path: string): void {
    X.log('SOUND.playBg', path)
    if (path === this.bgPath && !this.bgStopped) return
    this.bgPath = path
    this.bgStopped = false
    if (!this.bgEnabled) return
    audio.stopMusic()
    const change = ++this.bgChanges
    this.GetRes(path, clip => change === this.bgChanges && audio.playMusic(clip))
  }

  /** Makes music ready, so that it begins at once when it is asked for. */
  prepareBg(path: string): void {
    if (this.bgEnabled) this.GetRes(path, clip => audio.prepareMusic(clip))
  }

  /** Plays once, from 0 to 1 as loud as the clip. */
  playClip(path: string, volume = this.effectVolume): void {
    if (this.effectEnabled) this.GetRes(path, clip => audio.playEffect(clip, volume))
  }

  stopBgSound(): void {
    X.log('SOUND.stopBgSound')
    this.forgetBg()
    audio.stopMusic()
  }

  stopAll(): void {
    this.forgetBg()
    audio.stopAll()
  }

  /** Switched on again, the music starts from its beginning. */
  setBgEnable(enabled: boolean): void {
    X.log('SOUND.setBgEnable', enabled)
    const changed = enabled !== this.bgEnabled
    this.bgEnabled = enabled
    if (!enabled) {
      this.stopBgSound()
      return audio.rewindMusic()
    }
    if (!changed || !this.bgPath) return
    this.bgStopped = true
    this.playBg(this.bgPath)
  }

  getBgEnable(): boolean {
    return this.bgEnabled
  }

  setEffectEnable(enabled: boolean): void {
    this.effectEnabled = enabled
  }

  getEffetEnable(): boolean {
    return this.effectEnabled
  }

  setEffectVolume(volume: number): void {
    this.effectVolume = volume
  }

  getEffectVolume(): number {
    return this.effectVolume
  }

  /** A clip that can't be loaded is logged and not played. */
  GetRes(path: string, callback: (clip: AudioClip) => void): void {
    if (!path) return
    assets.load(path, AudioClip, (error, clip) => {
      if (clip) callback(clip)
      else X.error(`failed to load ${path}: ${error?.message}`)
    })
  }

  purge(): void {
    this.stopAll()
  }

  private forgetBg() {
    this.bgStopped = true
    this.bgChanges++
  }
}

export const SOUND = singleton('sound', () => new SoundManager(), { isImpersonal: true })
