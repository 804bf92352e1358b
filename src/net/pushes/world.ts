import type { Position } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { FMessage } from '@/framework/messages'
import { findService } from '@/framework/service'
import { Str } from '@/framework/tool'
import { NET } from '../connection'
import { handle, handleAny } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

declare module '@/framework/messages' {
  interface MessageData {
    WorldMapJumpToTile: { x: number; y: number }
  }
}

const map = () => findService('worldPushes')
handle(ResponseId.PUSH_TILEINFO, tiles => map()?.PushWorldMapTileInfo(tiles))
handle(ResponseId.PUSH_TERRITORY_INFO, squares => map()?.PushTerritoryInfo(squares))
handle(ResponseId.PUSH_OWNER_WORLD_POINT_INFO, point => map()?.PushWorldMapMyPointChange(point))
handle(ResponseId.USER_SHIELD_PUSH, ({ shieldTime }) => DATA.UserData.UpdateShieldTime(shieldTime))

/** Jumps to the world tile that an item or the radio has found. */
const jump = ({ x, y }: Partial<Position>) => {
  if (!Str.isEmpty(x) && !Str.isEmpty(y)) new FMessage('WorldMapJumpToTile', { x: x!, y: y! }).send()
}
handle(ResponseId.PUSH_FIND_REFUGEECAMP, jump)
handle(ResponseId.PUSH_ITEM_GET_MONSTER, jump)

/** The city was destroyed and rebuilt elsewhere. The server repeats this at each login until the player has agreed. */
handleAny(ResponseId.PUSH_WORLD_DESTORYED, ({ data }) => {
  const [title, content] = data?.merge ? ['merge_002', 'merge_001'] : ['101173', '101057']
  const agree = () =>
    NET.send(RequestId.WORLD_DESSTORYED_CONFIRM, {}, reply => {
      if (reply.data?.point) map()?.PushWorldMapMyPointChange(reply.data.point)
    })
  // After a start of the game it comes before the island, whose scene closes all dialogs.
  findService('confirm')?.insist({
    content: LOCAL.getText(content),
    title: LOCAL.getText(title),
    delegate: NET,
    sureCallBack: agree,
    forceConfirm: true,
  })
})
