/*
 * Starts rallies and attacks on the throne and keeps what the server has told about officials and
 * gifts. The two request methods fill the maps and then announce it with a message or an event.
 * The getters read the maps without asking, so they give undefined until an answer has come.
 */
import type { GiftRecord, Official } from '#/protocol/throne'
import { MvcMsgs } from '@/core/const'
import { THRONE_RULERS } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { MarchType, tileIdOf } from '@/core/world'
import { DATA } from '@/data'
import { BattleType, type Targets } from '@/data/battle'
import { PlayerInfo } from '@/data/profile'
import { checkFreeMarchSlot } from '@/features/world'
import { EVENT } from '@/framework/events'
import { service, singleton, withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import * as tileChecks from '@/ui/worldMap/checks'

/** Who has received one of the king's gifts. */
export interface ThroneGiftData {
  /** A row of "throne_gift". */
  Id: number
  GiftPlayers: Map<number, PlayerInfo>
  /** The copies given. A player with two of them counts twice. */
  PlayerNum: number
}

/** Whether the player may give titles and gifts, and buy buffs. */
export const isRuler = (): boolean => THRONE_RULERS.includes(DATA.UserData.ThroneData.Title)

/** Starts marches on the throne, and keeps the lists of officials and of gift receivers. */
export class ThroneController {
  /**
   * Replaced as a whole, so an official missing from a new list is gone; gifts are replaced one by
   * one.
   */
  private officials = new Map<number, Official>()
  private readonly gifts = new Map<number, ThroneGiftData>()

  createAssembly(x: number, y: number): void {
    // The checks run in this order and stop at the first that fails.
    if (!(checkFreeMarchSlot('101145') && tileChecks.checkRallyHall() && tileChecks.checkInAlliance())) return
    const map = service('worldMapModel')
    const enemyInfo = map.getThroneInfoByTileId(tileIdOf(x, y, map.SelfServerId))
    if (!enemyInfo) return
    const target = { targetPos: { x, y }, enemyInfo, marchType: MarchType.ALLIANCE_RALLY_BATTLE }
    openFormation(BattleType.PVP_Alliance_Assembly_Create, '', target)
  }

  doAttack(x: number, y: number): void {
    if (checkFreeMarchSlot('101145'))
      openFormation(BattleType.Throne, LOCAL.getText('kingdom_002'), { targetPos: { x, y } })
  }

  requestOfficialInfo(): void {
    NET.send(RequestId.THRONE_GET_OFFICIAL_LIST, {}, ({ data }) => {
      if (!data?.titles) return
      // Ids are turned into numbers, since a `Map` lookup with a number wouldn't find a string
      // key.
      this.officials = new Map(data.titles.map(official => [Number(official.id), official]))
      MvcMsgs.send(MvcMsgs.Names.MVC_THRONE_VIEW_REFRESH)
    })
  }

  getOfficialInfoById(id: number): Official | undefined {
    return this.officials.get(id)
  }

  UpdateThroneGiftData(): void {
    NET.send(RequestId.THRONE_GIFT_DATA, {}, ({ data }) => {
      if (!data) return
      for (const gift of data.gifts ?? []) this.UpdateOneThroneGiftData(gift)
      // Emitted once, after all gifts of the answer are stored, so listeners don't see half of
      // them.
      EVENT.emit('ThroneGiftDataUpdate')
    })
  }

  UpdateOneThroneGiftData({ id, players = [] }: GiftRecord): void {
    // With receivers 7, 7 and 9 the map has two entries and `PlayerNum` is 3; the later record of
    // a player wins.
    const GiftPlayers = new Map(
      players.map(({ uid, playerInfo }) => [Number(uid), new PlayerInfo(playerInfo)]),
    )
    this.gifts.set(Number(id), { Id: Number(id), GiftPlayers, PlayerNum: players.length })
  }

  getThroneGiftDataByGiftId(giftId: number): ThroneGiftData | undefined {
    return this.gifts.get(giftId)
  }
}

function openFormation<Type extends keyof Targets>(type: Type, name: string, target: Targets[Type]) {
  // The popup closes when `start` returns something truthy; otherwise it is left open.
  withService('battle', battle => battle.start(type, { name }, target) && UI.CloseUI('WorldThronePopup'))
}

export const THRONE = singleton('throne', () => new ThroneController())
