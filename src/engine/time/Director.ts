import { Emitter } from '../events/Emitter'
import { host } from '../host/Host'
import { bury } from '../node/destruction'
import { settle } from '../node/settling'
import { Phase, rounds } from './activities'
import { frameCalls } from './frameCalls'

/**
 * Milliseconds by which a frame may come early. On a display of 75, 90 or 144 Hz frames would else stay for one and for
 * two of its pictures in turns, and what a finger drags would jerk.
 */
const EARLY = 7.5

/**
 * Plays the frames: starts, updates, schedules, actions, clips, then what was destroyed ends, then the picture is
 * drawn ('draw'). Touches, network answers and timers come between frames.
 */
export class Director extends Emitter {
  /** Frames a second. Some displays get more, so that all frames last equally long. */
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
    const { lastFrame = now - step } = this
    if (now - lastFrame < step - EARLY) return
    const dt = (now - lastFrame) / 1000
    this.lastFrame = now
    if (!this.paused) this.frame(dt)
  }
}

export const director = new Director()
