/*
 * Applies pushes about the home map to the user data and then tells the views. Single and list
 * pushes share the same helpers, so a building or army is treated alike however it arrives. Some
 * events come from the store itself rather than from here, so what a push causes is the sum of
 * both. The order of storing and emitting is what lets listeners read the new state.
 */
import type { ArmyRecord, BuildingRecord, PointRecord } from '#/protocol/home'
import { EventId, EventTool } from '@/core/const'
import { DATA } from '@/data'
import { eachEntry } from '@/data/store'
import { EVENT } from '@/framework/events'
import { Obj } from '@/framework/tool'
import { handle, handleAny } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

/**
 * Merges into the event map of the framework, so that listeners and emitters of this event are
 * checked against a single point.
 */
declare module '@/framework/events' {
  interface EventValues {
    RemoveHomeObstacle: [point: PointRecord]
  }
}

handleAny(RequestId.GET_ORDER, () => EVENT.emit(EventId.GetOrderResponse))
handle(RequestId.RemoveHomeObstaclePointServer, ({ data }) =>
  EVENT.emit(EventId.RemoveHomeObstacle, data[0]!),
)

handle(ResponseId.PUSH_BUILDING, building => {
  DATA.UserData.UpdateBuilding(building)
  EVENT.emit(EventId.Building_Update, building.id)
})

// The store emits this event too, so views receive it twice.
handle(ResponseId.PUSH_BUILDINGS, ({ buildings }) => {
  DATA.UserData.UpdateBuildings(buildings)
  EVENT.emit(EventId.Buildings_Update, buildings)
})
handle(ResponseId.PUSH_AutoCollect, ({ buildings, collect }) => {
  DATA.UserData.UpdateBuildings(buildings)
  EVENT.emit(EventId.Buildings_Update, buildings)
  EVENT.emit(EventId.Auto_Collect, collect)
})
// Entries are announced one by one, and a null entry is skipped: [3, null, 4] gives two events.
handle(ResponseId.BUILDING_INFO_LIST, ({ updateBuilds }) =>
  eachEntry(updateBuilds, 'updateBuilds', building => {
    DATA.UserData.UpdateBuilding(building)
    EVENT.emit(EventId.Building_Update, building.id)
  }),
)
/**
 * No event is emitted here because the store tells Building_Drop itself.
 */
const dropBuilding = ({ id }: Pick<BuildingRecord, 'id'>) => DATA.UserData.dropBuilding(id)
handle(ResponseId.DROP_BUILDING, dropBuilding)
handle(ResponseId.DROP_BUILDING_LIST, ({ delBuilds }) => eachEntry(delBuilds, 'delBuilds', dropBuilding))

const IN_TRAINING = 2
const updateArmy = (army: ArmyRecord) => {
  DATA.UserData.UpdateArmy(army)
  // A move needs both `bx` and `by`, and an army in training is never told as moving. With bx 1
  // and by 1 the whole record goes out as Army_Move; without `by`, only the id goes out as
  // Army_Update.
  const walks = !Obj.isEmpty(army.bx) && !Obj.isEmpty(army.by) && army.state !== IN_TRAINING
  if (walks) EVENT.emit(EventId.Army_Move, army)
  else EVENT.emit(EventId.Army_Update, army.id)
}
const dropArmy = (army: Pick<ArmyRecord, 'id'>) => {
  DATA.UserData.DeleteArmy(army)
  // The event goes out even for an id that the store does not hold, such as 9 in the tests.
  EVENT.emit(EventId.Army_Drop, army)
}

/** All armies are announced once, after the last of the list. */
const eachArmy = <T>(list: T[] | undefined, place: string, use: (army: T) => void) => {
  // A missing or empty list changes nothing, so it must not announce the armies either.
  if (!list?.length) return
  eachEntry(list, place, use)
  EVENT.emit(EventId.Armys_Update)
}
// One army is wrapped in a list to get the same closing Armys_Update as a list push.
handle(ResponseId.PUSH_ARMY, army => eachArmy([army], 'army', updateArmy))
handle(ResponseId.ARMY_INFO_LIST, ({ updateArmys }) => eachArmy(updateArmys, 'updateArmys', updateArmy))
handle(ResponseId.DELETE_ARMY, army => eachArmy([army], 'army', dropArmy))
handle(ResponseId.ARMY_DROP_LIST, ({ delArmys }) => eachArmy(delArmys, 'delArmys', dropArmy))

handle(ResponseId.PUSH_POINT, ({ data }) => {
  DATA.UserData.UpdateMapDatas(data)
  EventTool.emit(EventId.MapPoint_Update)
})
handle(ResponseId.PUSH_AREA, area => {
  DATA.UserData.AddArea(area)
  EVENT.emit(EventId.Area_Update)
})
handle(ResponseId.PUSH_UNLOCK_OCEAN, ocean => DATA.UserData.UpdateUnlockOcean(ocean))
handle(ResponseId.PUSH_PEOPLE, people => {
  DATA.UserData.UpdatePeople(people)
  EVENT.emit(EventId.People_Update)
})

const WON = 2
handle(ResponseId.PUSH_TILE_PVE, push => {
  const { msgType, nowAreaWar } = push
  // The mark is set on the payload before it is stored, so both the stored cell and the
  // AreaBattleComplete payload carry it.
  nowAreaWar.ani = true
  DATA.UserData.UpdateTilePveCell(nowAreaWar)
  EVENT.emit(EventId.TilePVEPush, { tid: nowAreaWar.areaId })
  // `msgType` may be text or a number, so '2' counts as 2. A win is told only when the node lists
  // at least one army.
  if (Number(msgType) === WON && nowAreaWar.pve_node?.armyList?.length)
    EVENT.emit(EventId.AreaBattleComplete, push)
  // The cell is deleted last, so listeners of the events above can still find it in the store.
  if (DATA.UserData.checkAreaUnLock(nowAreaWar.areaId)) DATA.UserData.DelTilePveCell(nowAreaWar.areaId)
})

handle(ResponseId.PUSH_MAX_ITEM, ({ shareTips }) => shareTips && DATA.UserData.UpdateMaxItem(shareTips))

handle(ResponseId.PUSH_ACChargeLevel, collector =>
  DATA.UserData.UpdateCollectorSelfMultipleLevelUp(collector),
)
