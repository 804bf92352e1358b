/*
 * Adds the tip to a parent node at most once, finding an earlier one by its node name, and leaves
 * it out once the favourite is noted locally or in the player's data.
 */
import { assets, instantiate, type Node, Prefab } from '@/engine'
import { X } from '@/framework/errors'
import { findService, service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { verifyNode } from '../valid'

const NAME = 'miniProTip'
const PATH = 'ko_prefab/ui/prefabMiniProTip'

/** Invites the player to add the game to the favourites, in editions that have them, until that is done. */
export function showMiniProTip(parent: Node | null | undefined): void {
  const isFavorite = LocalStorageUtils.get('IsFavWx') === '1' || service('userData').FavWxReward !== 0
  if (!findService('platform')?.canShowMiniProTip() || isFavorite || !lacksTip(parent)) return
  assets.load(PATH, Prefab, (error, prefab) => {
    if (!prefab) return X.error(`failed to load ${PATH}: ${error?.message}`)
    // Loading takes time: meanwhile the parent may have gone or another call may have added the
    // tip.
    if (!lacksTip(parent)) return
    const tip = instantiate(prefab)
    tip.name = NAME
    parent.addChild(tip)
  })
}

const lacksTip = (parent: Node | null | undefined): parent is Node => verifyNode(parent) && !parent.find(NAME)
