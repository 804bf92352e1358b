import type { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { Sprite } from '@/engine'
import { isAllied } from '@/ui/worldMap/rules'
import { showStanding } from '@/ui/worldMap/showStanding'
import type { TileView } from '../extensions'
import { resourceInfo } from '../model/viewRecords'
import { PREFAB } from '../pools/config'

export const resourceView: TileView<WorldMapEntityType.Resource> = {
  prefab: tile => (DATA.UserData.FunctionOn('gather') && resourceInfo(tile) ? PREFAB.resource : undefined),

  setUp(node, tile) {
    const { model, offSet } = resourceInfo(tile)!
    const picture = node.find('MainPic')!
    picture.position = offSet
    showStanding(picture.getComponent(Sprite)!, `image/world_unit/${model}`)
  },

  /** A sign shows who gathers there. */
  refresh(node, { extData: { ownerId, aid } }) {
    const isOwn = sameId(ownerId, DATA.UserData.UID)
    // A free mine has no alliance id, not even 0.
    const isOthers = !isOwn && aid != null
    node.find('selfNode')!.active = isOwn
    node.find('friendNode')!.active = isOthers && isAllied(aid)
    node.find('enemyNode')!.active = isOthers && !isAllied(aid)
  },
}
