import type { RoomFrame } from '#/protocol/roomChat'
import { CHAT_PAUSE } from '@/core/const/chat'
import { clearTimer, setTimer } from '@/engine'
import type { ChatInfoData } from '../model/ChatInfoData'

interface Message {
  cmd: RoomFrame['cmd']
  /** False without a connection. */
  write(): boolean
  /** Those of its room or conversation, oldest first. */
  lines(): readonly ChatInfoData[]
}

/** Its own line comes later than `after`. */
type Sent = Message & { after: number }

/**
 * The player's messages, until the service has shown them. A connection can die unnoticed and take them along: the
 * next one looks for them in the history, and sends again what isn't there.
 */
export class OwnMessages {
  /** Neither shown nor refused yet. */
  private written: Sent[] = []
  /** To be written one by one: the service refuses messages that follow each other too fast. */
  private readonly waiting: Message[] = []
  private pause = 0

  /** False without a connection. */
  send(message: Message): boolean {
    if (this.pause) return this.waiting.push(message) > 0
    return message.write() && this.written.push(fromNow(message)) > 0
  }

  /** The service answers the messages of a command in their order, with a line, which is listed already, or a refusal. */
  answered(cmd: RoomFrame['cmd']): void {
    const first = this.written.find(message => message.cmd === cmd)
    this.written = this.written.filter(message => message !== first).map(fromNow)
  }

  /** For a new connection that has brought the history. */
  repeatLost(): void {
    const shown = new Set<ChatInfoData>()
    const lost = this.written.splice(0).filter(({ lines, after }) => {
      const line = lines().find(one => one.isOwn && one.Millis > after && !shown.has(one))
      if (line) shown.add(line)
      return !line
    })
    this.waiting.unshift(...lost)
    this.writeNext()
  }

  forget(): void {
    clearTimer(this.pause)
    this.pause = this.written.length = this.waiting.length = 0
  }

  private writeNext() {
    clearTimer(this.pause)
    this.pause = 0
    const [next] = this.waiting
    // Without a connection the next one goes on from here.
    if (!next?.write()) return
    this.written.push(fromNow(next))
    this.waiting.shift()
    this.pause = setTimer(() => this.writeNext(), CHAT_PAUSE)
  }
}

const fromNow = (message: Message): Sent => ({ ...message, after: message.lines().at(-1)?.Millis ?? 0 })
