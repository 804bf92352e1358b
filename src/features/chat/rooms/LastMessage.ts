import type { ChatInfoData } from '../model/ChatInfoData'

/**
 * The player's last message, until the service has shown it. A connection can die unnoticed and take the message along:
 * the next one looks for it in the history, and sends it again if it isn't there.
 */
export class LastMessage {
  private repeat: (() => void) | undefined

  /** `lines` gives those of the room or conversation, oldest first. */
  send(write: () => boolean, lines: () => readonly ChatInfoData[]): boolean {
    const before = lines().at(-1)?.Millis ?? 0
    this.repeat = () => {
      if (lines().some(({ isOwn, Millis }) => isOwn && Millis > before)) this.settled()
      else write()
    }
    return write() || this.settled()
  }

  /** It has been shown or refused, or was never sent. */
  settled(): false {
    this.repeat = undefined
    return false
  }

  /** For a new connection that has brought the history. */
  repeatIfLost(): void {
    this.repeat?.()
  }
}
