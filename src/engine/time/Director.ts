import { Emitter } from '../events/Emitter'
import { host } from '../host/Host'
import { bury } from '../node/destruction'
import { settle } from '../node/settling'
import { Phase, rounds } from './activities'
import { frameCalls } from './frameCalls'

/**
 * Plays the frames: starts, updates, schedules, actions, clips, then what was destroyed ends, then the picture is
 * drawn ('draw'). Touches, network answers and timers come between frames.
 */
export class Director extends Emitter {
  /** Frames a second; a fast display never gets more. */
  frameRate = 60
  /** Speeds up updates, schedules, actions and clips alike, also those under way. */
  timeScale = 1
  /** Stops frames only: timers, the network and destruction go on. */
  paused = false
  /** Lets the renderer tell in a corner of the picture how the game runs. */
  showsStatistics = false
  totalFrames = 0
  private running = false
  /** In the display's time, which setting the device's clock doesn't change. */
  private lastFrame: number | undefined
  private nextFrame = 0

  /** Begins to play frames as the display shows pictures. */
  run(): void {
    if (this.running) return
    this.running = true
    host().eachRefresh(now => this.refresh(now))
  }

  /** One frame, `dt` seconds after the last. */
  frame(dt: number): void {
    const scaled = dt * this.timeScale
    this.totalFrames++
    bury()
    this.emit('frame-start', scaled)
    frameCalls.runStarts()
    frameCalls.runUpdates(scaled)
    rounds.run(Phase.Schedule, scaled)
    rounds.run(Phase.Action, scaled)
    rounds.run(Phase.Clip, scaled)
    bury()
    settle()
    this.emit('draw', scaled)
  }

  private refresh(now: number) {
    const step = 1000 / this.frameRate
    // Half a millisecond of grace, since displays tick unevenly.
    if (now < this.nextFrame - 0.5) return
    // After a stall the rhythm starts anew instead of catching up.
    this.nextFrame = Math.max(this.nextFrame + step, now + step / 2)
    const dt = (now - (this.lastFrame ?? now - step)) / 1000
    this.lastFrame = now
    if (!this.paused) this.frame(dt)
  }
}

export const director = new Director()
