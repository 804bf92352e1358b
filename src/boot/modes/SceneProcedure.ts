import { SOUND } from '@/core/sound'
import { clearTimer, setTimer } from '@/engine'
import { X } from '@/framework/errors'
import { findService } from '@/framework/service'

type Step = () => void

/** Milliseconds until a scene that failed to load is asked for again. */
const RETRY_AFTER = 1000

/** A mode of the game with a scene of its own. Its checks and retries end with it. */
export abstract class SceneProcedure {
  private readonly timers = new Set<number>()

  constructor(
    private readonly scene: string,
    private readonly music: string,
  ) {}

  abstract OnStart(): void

  OnEnd(): void {
    for (const timer of this.timers) clearTimer(timer)
    this.timers.clear()
  }

  /** Loads the scene, retrying until it succeeds. `onLoaded` receives the step that uncovers it. */
  protected enter(onLoaded?: (finish: Step) => void, prepare?: (next: Step) => void): void {
    const reload = (error: Error) => {
      X.error(`Scene ${this.scene}`, error)
      this.after(RETRY_AFTER, () => this.enter(onLoaded))
    }
    findService('scenes')?.preloadScene(this.scene, reload, onLoaded, prepare)
  }

  protected playMusic(): void {
    SOUND.playBg(this.music)
  }

  protected after(ms: number, step: Step): void {
    const timer = setTimer(() => {
      this.timers.delete(timer)
      step()
    }, ms)
    this.timers.add(timer)
  }
}
