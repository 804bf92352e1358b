import type { HeroData } from '@/data/heroes'
import type { Label } from '@/engine'
import type { HeroPatchIconComponent } from '@/ui/items/HeroPatchIconComponent'
import { commonShardsFor } from '../rules/items'
import { FollowsBag } from './FollowsBag'

/** A hero's shard, with how many of it the player holds and how many common shards he could convert. */
export class ShardPurse extends FollowsBag {
  icon!: HeroPatchIconComponent
  own: Label | null = null
  common: Label | null = null
  private hero: HeroData | undefined

  show(hero: HeroData): void {
    this.hero = hero
    this.icon.init(hero.PatchId)
    this.showAmounts()
  }

  showAmounts(): void {
    const { hero, own, common } = this
    if (own && hero) own.text = String(hero.PatchCnt)
    if (common && hero) common.text = String(commonShardsFor(hero))
  }
}
