/*
 * Opens panels for the hospital, training, warehouse, collector and decorations, after writing the
 * state they show into the shared `DATA.UserData`. The helpers add units or alter buildings and
 * return what a panel needs to find them again. Nothing here undoes those writes, so samples run
 * in one session build on each other.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { DATA } from '@/data'
import { ArmyState } from '@/data/home'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { answerOnce } from '../answerOnce'

const [TANK_FACTORY, COLLECTOR, LAND_STORE, FOUNTAIN] = [1040, 1800, 2701, 4143]
const STORE_ID = 900_000

/**
 * The player must own a building of the group: with none, this is undefined and the callers'
 * `Object.assign` or `Object.create` throws.
 */
const building = (group: number) => DATA.UserData.getBuildingArrayByBuildingGroup(group)[0]!

/** Units that only the client knows of; `ids` are rows of the table "army". */
function units(ids: number[], more: { state?: ArmyState; warehouseId?: number }): number[] {
  // New ids start after STORE_ID plus the number of units held now. With 20 held, three new ones
  // get 900021 to 900023.
  const first = STORE_ID + 1 + DATA.UserData.Armys.length
  // `more` is spread last, so a `warehouseId` given there replaces the default 1.
  const records = ids.map((armyId, i) => ({ id: first + i, armyId, x: 0, y: 0, warehouseId: 1, ...more }))
  DATA.UserData.UpdateArmys(records)
  return records.map(({ id }) => id)
}

function training() {
  const CurProductIds = units([10005, 10005, 10005], { state: ArmyState.Producing })
  // Writes into the player's own factory and returns that same object, so it stays in training
  // afterwards. With 640 of 900 seconds left, 260 have passed.
  return Object.assign(building(TANK_FACTORY), {
    CurProductIds,
    TotalTime: 900,
    ProductTime: DATA.ServerTime + 640,
  })
}

/** A warehouse with units, of which the gallery's server knows nothing. */
function warehouse() {
  // The collector is the prototype, so fields not set here are read from it, while the new `Id`
  // lands on the store alone.
  const store = Object.assign(Object.create(building(COLLECTOR)), { Id: String(STORE_ID) })
  units([10004, 10003, 10003, 10002, 10002, 10002, 10002], { warehouseId: STORE_ID })
  // Same warehouse id as the seven units above, so the store holds eight, one of them injured.
  units([10004], { warehouseId: STORE_ID, state: ArmyState.Injured })
  return { store, record: { warehouseId: STORE_ID, itemId: LAND_STORE, latticeNum: 12, addLatticeNum: 0 } }
}

export default {
  Hospital() {
    // The ids come back in the order of the rows, so `healing` is the unit of row 10007. The
    // orders below refer to the units by these ids.
    const [healing, waiting] = units([10007, 10004], { state: ArmyState.Hospital })
    const now = DATA.ServerTime
    // The running order's times add up: 300 seconds gone and 540 to go make its 840. The waiting
    // one has no start or end yet, just a duration.
    DATA.UserData.UpdateOrderQueues([
      {
        id: 1,
        type: 1,
        orderId: healing,
        state: 1,
        startTime: now - 300,
        endTime: now + 540,
        durationTime: 840,
      },
      { id: 2, type: 1, orderId: waiting, state: 0, startTime: 0, endTime: 0, durationTime: 480 },
    ])
    // The panel opens only over an island with a hospital.
    const ui = service('ui')
    // `??=` leaves a map that is already there alone. The substitute stays on the service for
    // later samples.
    ui.HomeMap ??= { getBuildingItemByBuildingGroup: () => ({}), RemoveAddingItem() {} } as never
    UI.OpenUI('HospitalPanel')
  },
  'One more hospital bed': () => UI.OpenUI('HostipalLearnPanel'),
  'Units in training': () => UI.OpenUI('ArmySpeedPopup', training().CurProductId),
  'Speed up with items'() {
    // Called for its writes alone; the building it returns is not passed on.
    training()
    UI.OpenUI('SpeedCDPanel', { speedUpType: 0, buildingId: '', armyId: '' })
  },
  Warehouse() {
    const { store, record } = warehouse()
    // The answer is set up before the panel opens, and carries the same warehouse id as the store.
    answerOnce('GET_WAREHOUSE_INFO', record)
    UI.OpenUI('WareHousePanel', store)
  },
  'Merge a warehouse': () => UI.OpenUI('WareHouseMergePanel', warehouse().store),
  'One more warehouse slot': () =>
    UI.OpenUI('WareHouseLearnPanel', ITEM.warehouseSlot, 3, warehouse().record),
  Collector: () =>
    UI.OpenUI(
      'AutoCollectTile',
      Object.assign(building(COLLECTOR), { ProductTime: DATA.ServerTime + 40_000 }),
    ),
  "The collector's next level": () => UI.OpenUI('AutoCollectLevelUp'),
  "The collector's new level"() {
    DATA.UserData.UpdateCollectorSelfMultipleLevelUp({ collectorSelfMultiple: 3 })
    UI.OpenUI('ACLevelUpShowPanel')
  },
  'Coin tree': () => UI.OpenUI('CoinTreePanel'),
  'Handbook of decorations': () => UI.OpenUI('BuildingHandbookPanel'),
  'Put decorations away': () => UI.OpenUI('BuildingRecyclePanel', FOUNTAIN),
}
