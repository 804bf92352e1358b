import { type Node, ParticleSystem } from '@/engine'
import { EffectPlay } from '@/ui/effects'

const turnOf = (node: Node | null): number => (node ? node.angle + turnOf(node.parent) : 0)

/** A pooled effect: it starts anew at every enabling, and ends with its clip. */
export class BattleEffect extends EffectPlay {
  override AutoDestroy = false
  /** Off for an effect that stays until its owner removes it. */
  endsWithClip = true
  /** Undoes the turn of the nodes above it, so that smoke rises on both sides of the field. */
  upright = false
  private particles: ParticleSystem[] = []

  override cpnLoad(): void {
    super.cpnLoad()
    this.particles = this.node.getComponentsInChildren(ParticleSystem)
    if (this.endsWithClip) this.ani?.on('finished', this.PlayEnd, this)
  }

  override cpnEnable(): void {
    if (this.upright) this.node.angle = -turnOf(this.node.parent)
    for (const system of this.particles) system.restart()
    this.ani?.play()
  }
}
