import { Emitter } from '../events/Emitter'
import { guarded } from '../failures'
import { clearTimer, setTimer } from '../host/timers'
import { HttpAnswer, type HttpRequest } from './http'
import { type NativeCalls, noNativeCalls, noWritableFiles, type WritableFiles } from './native'
import type { TextSocket } from './TextSocket'
import type { TextStorage } from './TextStorage'

export interface DecodedImage {
  /** What the renderer draws from. */
  source: unknown
  width: number
  height: number
}

/**
 * What the game asks of the machine beside time and chance (those are the `host`'s). Emits 'show' and 'hide' when
 * the app comes to the front and leaves it.
 */
export abstract class Device extends Emitter {
  abstract readonly storage: TextStorage
  /** An app edition puts its own in these places. */
  native: NativeCalls = noNativeCalls
  files: WritableFiles = noWritableFiles

  abstract openSocket(url: string): TextSocket
  abstract loadImage(url: string): Promise<DecodedImage>
  abstract vibrate(milliseconds: number): void
  /** Ends the game. */
  abstract quit(): void
  /** Ends the game for a player who has asked for it. Where it can't be ended, he comes back to where he was before. */
  abstract leave(): void
  /** Starts the whole game anew, scripts included. */
  abstract restart(): void
  /** Answers on a later tick, with status 0 when no response came. Returns a function that aborts the request. */
  protected abstract transmit(request: HttpRequest, answer: (answer: HttpAnswer) => void): () => void

  /** What an update has put in the place of one of the package's own files, such as "/art/manifest.json". */
  updatedFile(address: string): Uint8Array | null {
    if (!address.startsWith('/')) return null
    for (const folder of this.files.searchPaths) {
      const bytes = this.files.read(folder + address.slice(1))
      if (bytes) return bytes
    }
    return null
  }

  /** Calls back once, on a later turn: with the answer, or with status 0 after a failure or the time-out. */
  request(request: HttpRequest, done: (answer: HttpAnswer) => void): void {
    const updated = this.updatedFile(request.url)
    if (updated) return void setTimer(() => done(new HttpAnswer(200, updated)))
    let over = false
    const finish = (answer: HttpAnswer) => {
      if (over) return
      over = true
      clearTimer(timer)
      guarded(done, 'request')(answer)
    }
    const timer = setTimer(() => {
      giveUp()
      finish(new HttpAnswer(0))
    }, request.timeout ?? 30_000)
    const giveUp = this.transmit(request, finish)
  }
}
