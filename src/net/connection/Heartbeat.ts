import { DATA } from '@/data/clock'
import { clearTimer, setRepeatingTimer } from '@/engine'
import { NO_ANSWER } from '../dispatch'
import { RequestId } from '../ids'
import { tellLost } from './announce'
import type { NetMgr } from './NetMgr'

const PERIOD = 15_000
const TOLERATED = 3

/** Polls the server's time, and detects a connection that is dead without having been closed. */
export class Heartbeat {
  private timer: number | null = null
  private unanswered = 0

  constructor(private readonly net: NetMgr) {}

  start(): void {
    this.stop()
    this.timer = setRepeatingTimer(() => this.beat(), PERIOD)
  }

  stop(): void {
    if (this.timer !== null) clearTimer(this.timer)
    this.timer = null
  }

  answered(): void {
    this.unanswered = 0
  }

  private beat() {
    if (++this.unanswered > TOLERATED) {
      tellLost()
      return this.net.reConnect()
    }
    this.net.send(RequestId.HEART, {}, ({ status, data }) => {
      // A refusal also proves that the connection is alive.
      if (status === NO_ANSWER) return
      this.answered()
      if (data) DATA.UpdateServerTime(Math.floor(data.t / 1000))
    })
  }
}
