import { Emitter } from '../events/Emitter'

export interface KeyEvent {
  key: string
}

/** The back key of Android devices. */
export const BACK_KEY = 'Back'

/** Emits 'key-down' with a `KeyEvent` to every listener, in the order in which they came. */
class Keys extends Emitter {
  /** The page runs in a browser on Android, whose back key comes as `BACK_KEY`. */
  hasBack = false

  press(key: string): void {
    this.emit('key-down', { key } satisfies KeyEvent)
  }
}

export const keys = new Keys()
