import { DATA } from '@/data/clock'
import { clearTimer, setRepeatingTimer, setTimer } from '@/engine'
import { NO_ANSWER } from '../dispatch'
import { RequestId } from '../ids'
import { tellLost } from './announce'
import type { NetMgr } from './NetMgr'

const PERIOD = 15_000
const TOLERATED = 3
/** Milliseconds that a connection has to prove that it has outlived a pause in the background. */
const CHECK_TIMEOUT = 5000

/** Polls the server's time, and detects a connection that is dead without having been closed. */
export class Heartbeat {
  private timer: number | null = null
  private checkTimer: number | null = null
  private unanswered = 0

  constructor(private readonly net: NetMgr) {}

  start(): void {
    this.stop()
    this.timer = setRepeatingTimer(() => this.beat(), PERIOD)
  }

  stop(): void {
    if (this.timer !== null) clearTimer(this.timer)
    this.timer = null
    this.endCheck()
  }

  get isChecking(): boolean {
    return this.checkTimer !== null
  }

  /** Sends a heartbeat at once, and reconnects if it isn't answered soon. */
  check(): void {
    if (this.isChecking) return
    this.checkTimer = setTimer(() => this.giveUp(), CHECK_TIMEOUT)
    this.ask()
  }

  answered(): void {
    this.unanswered = 0
    this.endCheck()
  }

  private beat() {
    if (++this.unanswered > TOLERATED) this.giveUp()
    else this.ask()
  }

  private giveUp() {
    this.endCheck()
    tellLost()
    this.net.reConnect()
  }

  private endCheck() {
    if (this.checkTimer !== null) clearTimer(this.checkTimer)
    this.checkTimer = null
  }

  private ask() {
    this.net.send(RequestId.HEART, {}, ({ status, data }) => {
      // A refusal also proves that the connection is alive.
      if (status === NO_ANSWER) return
      this.answered()
      if (data) DATA.UpdateServerTime(Math.floor(data.t / 1000))
    })
  }
}
