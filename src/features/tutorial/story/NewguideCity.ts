import { EventId } from '@/core/const'
import type { Animation } from '@/engine'
import { EVENT } from '@/framework/events'
import { StoryPanel } from './StoryPanel'

/** Over the island, under the explosion. */
const DEPTH = -100

/** The town as it was before the attack: the backdrop of the first scenes. */
export class NewguideCity extends StoryPanel {
  flyAni!: Animation

  override cpnLoad(): void {
    this.node.zIndex = DEPTH
  }

  override cpnEnable(): void {
    EVENT.on(EventId.NewGuideShakeCity, this.shake, this)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.NewGuideShakeCity, this.shake, this)
  }

  override onShow(para: []): void {
    super.onShow(para)
  }

  private shake() {
    this.flyAni.play('effect_xinshouyindao_zhenpin')
  }
}
