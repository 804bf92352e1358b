import { Animation, ParticleSystem } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** An effect that plays once, and then destroys or hides its node. */
export class EffectPlay extends ComponentBase {
  // Looked up on the node or its descendants if the prefab sets none.
  particleSys: ParticleSystem | null = null
  ani: Animation | null = null
  /** Off for an effect that its owner ends, and may play again. */
  AutoDestroy = true
  callbackHandler: (() => void) | null = null
  callbackTarget: object | null = null

  override cpnLoad(): void {
    this.particleSys ??= this.node.getComponentInChildren(ParticleSystem)
    this.ani ??= this.node.getComponentInChildren(Animation)
    const { AutoDestroy, particleSys, ani } = this
    if (!AutoDestroy) return
    if (particleSys) {
      // An endless effect must be stopped by its owner.
      if (particleSys.duration >= 0) this.cpnScheduleOnce(this, this.PlayEnd, particleSys.duration)
    } else ani?.once('finished', this.PlayEnd, this)
  }

  PlayEnd(): void {
    this.callbackHandler?.call(this.callbackTarget)
    if (this.AutoDestroy) this.node.destroy()
    else this.node.active = false
  }

  RePlay(): void {
    this.node.active = true
    this.particleSys?.restart()
    this.ani?.resume()
  }
}
