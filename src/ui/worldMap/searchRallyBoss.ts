import { tip } from '@/core/local'
import { DATA } from '@/data'
import type { ComponentBase } from '@/framework/component'
import { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '../manager'

/**
 * Uses one of the day's searches and shows the boss's tile on the world map, unless the view has closed meanwhile. With
 * `toAttack` the boss's popup opens, and a tip tells how many searches are left: also whoever has left, as his search is
 * spent.
 */
export function searchRallyBoss(view: ComponentBase, settled: () => void, toAttack = false): void {
  const { UserData } = DATA
  NET.send(RequestId.WORLD_SEARCH_RALLYBOSS, {}, ({ data }) => {
    settled()
    if (!data) return
    if (!data.point) return tip('warhammer_none_near')
    UserData.Rally_boss_search = Math.max(0, UserData.Rally_boss_search - 1)
    if (toAttack) tip('warhammer_refresh_tip004', UserData.Rally_boss_search)
    if (!view.isLive() || !view.node.activeInHierarchy) return
    UI.CloseAllUI()
    if (toAttack) new FMessage('WorldMapJumpToTileClick', data.point).send()
    else service('worldTodo').gotoWorldAndDo('MOVE_TO', { ...data.point, s: UserData.ServerId, mark: true })
  })
}
