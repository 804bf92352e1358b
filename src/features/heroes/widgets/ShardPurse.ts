import type { HeroData } from '@/data/heroes'
import { Component, type Label } from '@/engine'
import type { HeroPatchIconComponent } from '@/ui/items/HeroPatchIconComponent'
import { commonShardsFor } from '../rules/items'

/** A hero's shard, with how many of it the player holds and how many common shards he could convert. */
export class ShardPurse extends Component {
  icon!: HeroPatchIconComponent
  own: Label | null = null
  common: Label | null = null

  show(hero: HeroData): void {
    this.icon.init(hero.PatchId)
    if (this.own) this.own.text = String(hero.PatchCnt)
    if (this.common) this.common.text = String(commonShardsFor(hero))
  }
}
