import type { Position } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { ComponentBase } from '@/framework/component'
import { NET, RequestId } from '@/net'
import { NBattleMsgs } from '../messages/NBattleMsgs'

/** Asks for the seconds from the player's city to a tile, and tells the formation panel. Dropped when `view` is gone. */
export function askMarchTime(
  view: ComponentBase,
  { x, y }: Position,
  type: number = GameDefine.MarchType.ATTACK_MONSTER,
  show?: (seconds: number) => void,
): void {
  const city = DATA.UserData.WorldCoord
  NET.send(RequestId.GET_MARCH_TIME, { type, ownerx: city.x, ownery: city.y, x, y }, ({ data }) => {
    if (data?.marchTime === undefined || !view.isLive()) return
    show?.(data.marchTime)
    NBattleMsgs.send('NBattle_SetMarchTime', data.marchTime)
  })
}
