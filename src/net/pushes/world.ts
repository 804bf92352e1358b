import type { Position } from '#/protocol/core'
import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { eachEntry } from '@/data/store'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { findService, serviceInUse } from '@/framework/service'
import { Str } from '@/framework/tool'
import { NET } from '../connection'
import { handle, handleAny } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

declare module '@/framework/messages' {
  interface MessageData {
    WorldMapJumpToTile: { x: number; y: number }
  }
}

const marches = () => findService('worldMarches')
handle(ResponseId.MARCH_INFO, march => marches()?.PushMarchInfo(march))
handle(ResponseId.USER_MARCH_INFO, march => marches()?.PushUserMarchInfo(march))
handle(ResponseId.MARCH_ATTACKMONSTER_FINISH, result => marches()?.PushMarchAttackMonsterFinish(result))

const map = () => findService('worldPushes')
handle(ResponseId.PUSH_TILEINFO, tiles => map()?.PushWorldMapTileInfo(tiles))
handle(ResponseId.PUSH_TERRITORY_INFO, squares => map()?.PushTerritoryInfo(squares))
handle(ResponseId.PUSH_OWNER_WORLD_POINT_INFO, point => map()?.PushWorldMapMyPointChange(point))

handle(ResponseId.USERARMY_MARCHSTATE, ({ armyInfos }) => {
  eachEntry(armyInfos, 'armyInfos', army => {
    DATA.UserData.UpdateArmy(army)
    EVENT.emit(EventId.Army_Update, army.id)
  })
})
handle(ResponseId.PUSH_ATTACK_ARMIES, attack => {
  DATA.UserData.updateAttackArmies(attack)
  const attacked = DATA.UserData.AttackArmies.length > 0
  const screen = serviceInUse('mainUI')
  if (attacked) screen?.startAlert()
  else screen?.stopAlert()
})

handle(ResponseId.WORLD_SITE_PUSH, site => {
  DATA.UserData.UpdateWorldSite(site)
  EVENT.emit(EventId.WorldSite_Update, site.pointId)
})
handle(RequestId.GET_WORLD_SITE_DATA, ({ worldWonders }) => {
  DATA.UserData.UpdateWorldSites(worldWonders)
  EVENT.emit(EventId.WorldWonderUpdate)
})
const ALL_SITES = -1
handle(ResponseId.WORLD_SITES_PUSH, ({ worldWonders }) => {
  DATA.UserData.UpdateWorldSites(worldWonders)
  EVENT.emit(EventId.WorldSite_Update, ALL_SITES)
})
handle(ResponseId.WORLD_POINT_MARCH_PUSH, garrison => {
  DATA.UserData.UpdateWorldMarch(garrison)
  EVENT.emit(EventId.WorldPointMarch_Update, garrison.pointId)
})
handle(ResponseId.USER_SHIELD_PUSH, ({ shieldTime }) => DATA.UserData.UpdateShieldTime(shieldTime))
handle(ResponseId.MINE_INFO, mine => DATA.UserData.SetStrengthenData(mine))

handle(ResponseId.PUSH_THRONE_INFO, throne => {
  DATA.UserData.UpdateThroneData(throne)
  EVENT.emit(EventId.ThroneDataUpdate)
})
handle(ResponseId.PUSH_THRONE_KING_GIFT, gift => {
  DATA.UserData.UpdateThroneKingGift(gift)
  EVENT.emit(EventId.ThroneKingGiftUpdate)
})
handle(ResponseId.PUSH_THRONE_TOWER_ATTACK, shot => EVENT.emit(EventId.ThroneTowerAttack, shot))
handle(ResponseId.PUSH_AIRDROP_AIRPLANE, plane => {
  DATA.UserData.UpdateAirPlaneData(plane)
  EVENT.emit(EventId.WorldAirPlaneUpdate)
})
handle(ResponseId.PUSH_AIRDROP_DROP_CHANGE, drop => {
  DATA.UserData.UpdateAirDropDropData(drop)
  EVENT.emit(EventId.WorldAirDropUpdate, drop)
})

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
