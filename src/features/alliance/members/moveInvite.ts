import { WorldMapMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { chooseItem } from '@/ui/items/chooseItem'

/** The `type` of `ALLIANCE_MOVE_ACCEPT`. */
const PAID_WITH = { freeItem: 1, item: 2, gold: 3 }

/** Asks how the player pays for the move to his alliance, and then moves his city. */
export function AcceptAllianceMoveInvite(): void {
  const item = GameTools.getAllianceMoveInviteItem()
  const isFree = item === setting(SETTING.allianceMoveItem)
  const withItem = isFree ? PAID_WITH.freeItem : PAID_WITH.item
  chooseItem([item], ({ amount }) => SendAcceptAllianceMoveInvite(amount > 0 ? withItem : PAID_WITH.gold))
}

function SendAcceptAllianceMoveInvite(type: number) {
  NET.send(RequestId.ALLIANCE_MOVE_ACCEPT, { type }, ({ ok }) => {
    if (!ok) return
    const { x, y } = DATA.UserData.WorldCoord
    WorldMapMsgs.send('WorldMapJumpToTile', { x, y })
    tip('101152')
  })
}
