import { EventId } from '@/core/const'
import { BlockInput, type Node, type Skeleton } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { GetCompentToAdd } from '@/framework/tool'

const TRACK = 1

/** Clouds that close over the old scene and part over the new one. Meanwhile nothing can be touched. */
export class SceneSwitchAnim extends ComponentBase {
  cloudAnimation!: Skeleton
  /** A full-screen node that blocks touches. */
  mask!: Node

  get isCovered(): boolean {
    return this.mask.active
  }

  override cpnLoad(): void {
    GetCompentToAdd(this.mask, BlockInput)
    this.cover(false)
  }

  /** Calls back when the clouds have closed. A later call takes the place of this one. */
  Close(callback: () => void, context: object | null = null): void {
    this.cover(true)
    this.play('cloudenter', () => callback.call(context))
  }

  /** Calls back when the clouds are gone. */
  Open(callback: (() => void) | null, context: object | null, sceneName: string): void {
    this.play('clouddropout', () => {
      this.cover(false)
      if (!callback) return
      callback.call(context)
      EVENT.emit(EventId.SceneOpen, sceneName)
    })
  }

  private play(clip: string, done: () => void) {
    const { cloudAnimation } = this
    cloudAnimation.completeListener = () => {
      cloudAnimation.completeListener = null
      done()
    }
    cloudAnimation.setAnimation(TRACK, clip)
  }

  private cover(isCovered: boolean) {
    this.mask.active = isCovered
    this.cloudAnimation.node.active = isCovered
  }
}
