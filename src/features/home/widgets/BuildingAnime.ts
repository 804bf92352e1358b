/*
 * Plays a building site's animation once, then notifies the building and hands its own node to the
 * pool. If the node or its animation is missing, it finishes at once, so the building gets its
 * callback either way.
 */
import { Animation } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { BuildingItem } from '../buildings/BuildingItem'
import { BuildingItemUtils } from './BuildingItemUtils'

export const BUILDING_SITE = 'ko_prefab/building_status/status'

/** Stands in for a building while it goes up. */
export class BuildingAnime extends ComponentBase {
  /** In cells. */
  Width = 0
  DelegateItem: BuildingItem | null = null

  StartAnime(width: number, building: BuildingItem): void {
    this.Width = width
    this.DelegateItem = building
    const site = this.node.find('jianzhujianzao')?.getComponent(Animation)
    if (!site) return this.finish()
    site.once('finished', this.finish, this)
    site.play()
  }

  private finish() {
    const building = this.DelegateItem
    // A pooled node must not keep the building of its last use.
    this.DelegateItem = null
    building?.BuildingAnimeCallBack()
    BuildingItemUtils.putNode(BUILDING_SITE, this.node)
  }
}
