import { failed } from '../failures'
import type { Node } from '../node/Node'

/**
 * Work that a node does each frame while it is active: schedules, actions, clips, particles. It hangs on the node,
 * so it pauses and goes on with the node, and a forgotten node is simply collected with it.
 */
export abstract class Activity {
  /** Activities of a lower phase run first in each frame. */
  abstract readonly phase: Phase
  /** @internal */ place = -1
  ended = false

  constructor(readonly node: Node) {}

  /** `dt` in seconds, already scaled. Set `ended` when there is nothing more to do. */
  abstract step(dt: number): void

  begin(): this {
    this.node.addActivity(this)
    return this
  }

  /** Ends without a last step. */
  end(): void {
    this.ended = true
    this.node.removeActivity(this)
  }
}

export enum Phase {
  Schedule = 0,
  Action = 1,
  Clip = 2,
}

/** The activities of all active nodes, phase by phase, in the order in which they began or went on. */
class Rounds {
  private readonly lists: (Activity | null)[][] = [[], [], []]
  private readonly gaps = [0, 0, 0]

  add(activity: Activity): void {
    const list = this.lists[activity.phase]!
    activity.place = list.length
    list.push(activity)
  }

  remove(activity: Activity): void {
    if (activity.place < 0) return
    this.lists[activity.phase]![activity.place] = null
    this.gaps[activity.phase]!++
    activity.place = -1
  }

  /** What begins during the round has its first step in the next frame. What fails goes on in the next one. */
  run(phase: Phase, dt: number): void {
    const list = this.lists[phase]!
    const count = list.length
    for (let i = 0; i < count; i++) {
      const activity = list[i]
      if (!activity) continue
      try {
        activity.step(dt)
      } catch (error) {
        failed(error, activity.constructor.name, activity.node)
      }
      if (activity.ended) activity.end()
    }
    if (this.gaps[phase]! > list.length / 2) this.closeGaps(phase)
  }

  private closeGaps(phase: Phase) {
    const list = this.lists[phase]!.filter(activity => activity !== null)
    list.forEach((activity, place) => {
      activity!.place = place
    })
    this.lists[phase] = list
    this.gaps[phase] = 0
  }
}

export const rounds = new Rounds()
