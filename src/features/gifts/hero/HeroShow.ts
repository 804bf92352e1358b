import { Animation, instantiate, type Node, ParticleSystem } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui'

/** Seconds from the start of the hero's gesture. */
const BURST_DELAY = 1

/** The advertised hero among sparks. He rests and gestures in turn, and each gesture sets off a burst. */
export class HeroShow extends ComponentBase {
  heroAniNode!: Node
  bombNode!: Node
  FireNode!: Node

  private hero: Animation | null = null
  private bombAni: Animation | null = null
  private hasRested = false

  /** Loads the parts that are still missing. Each works without the others. */
  play(): void {
    this.load('ko_prefab/hero/bust/hero_tachie004', this.heroAniNode, bust => {
      this.hero = bust.getComponent(Animation)
      this.hero?.on('finished', this.playAni, this)
      this.playAni()
    })
    this.load('effect/prefab/Effect_chongzhi_SSR02', this.bombNode, burst => {
      burst.active = false
      this.bombAni = burst.getComponent(Animation)
      this.bombAni?.on('finished', () => (burst.active = false))
    })
    this.load('effect/prefab/Effect_chongzhi_SSR_lizi', this.FireNode)
  }

  private load(path: string, holder: Node, added?: (node: Node) => void) {
    LoadManager.loadPrefab(
      path,
      (_, prefab) => {
        if (!prefab || holder.children.length > 0) return
        const node = instantiate(prefab)
        holder.addChild(node)
        added?.(node)
      },
      this,
    )
  }

  private playAni() {
    this.hero?.play(this.hasRested ? 'button' : 'idle')
    if (this.hasRested) this.cpnScheduleOnce(this, this.burst, BURST_DELAY)
    this.hasRested = !this.hasRested
  }

  private burst() {
    if (!this.bombAni) return
    this.bombAni.node.active = true
    this.bombAni.play()
    this.bombAni.node.getComponentInChildren(ParticleSystem)?.restart()
  }
}
