import type { OrderQueue } from '#/protocol/hospital'
import { GameDefine } from '@/core/const'
import { OrderQueueType } from '@/core/const/orderQueues'
import { SETTING } from '@/core/const/settings'
import { setting, settingList, TABLE } from '@/core/table'
import { DATA } from '@/data'

const { Land, Sea, Air } = GameDefine.ArmyType
const { Oila, Metal, Soil, Coal } = GameDefine.ResourceType

export const ARMY_TYPES = [Land, Sea, Air]
export const UPGRADE_POSITIONS = [0, 1]
export const INSTALL_POSITIONS = [2, 3, 4, 5, 6]
/** In place of an item's id. */
export const [LOCKED, EMPTY] = [-1, 0]
const UPGRADE_LISTS: Record<number, number> = {
  [Land]: SETTING.upgradedLandSlots,
  [Sea]: SETTING.upgradedSeaSlots,
  [Air]: SETTING.upgradedAirSlots,
}

export interface Slot {
  armyType: number
  pos: number
}

export const rowOf = (itemId: number) => TABLE.getTableDataById('item', itemId)
export const itemIn = ({ armyType, pos }: Slot): number =>
  DATA.UserData.getArmyEquipIdByTypeAndPos(armyType, pos)
export const isUpgradeSlot = ({ armyType, pos }: Slot): boolean =>
  pos < settingList(UPGRADE_LISTS[armyType]!).length
export const upgradeQueue = (): OrderQueue | undefined =>
  DATA.UserData.getOrderQueuesByType(OrderQueueType.Equipment)[0]

export function isBeingUpgraded({ armyType, pos }: Slot): boolean {
  const queue = upgradeQueue()
  return queue?.state === 1 && queue.param?.armyType === armyType && queue.param.pos === pos
}

/** 0 at the highest level. */
export const nextLevelOf = (itemId: number): number =>
  DATA.UserData.getSameGroupItemIdByIdAndLv(itemId, (rowOf(itemId)?.level ?? 0) + 1)

/** The resources that it takes to reach an item from the level below; undefined without a row. */
export function costsOf(itemId: number): { type: number; need: number }[] | undefined {
  const row = TABLE.getTableDataById('enhance', itemId)
  if (!row) return undefined
  return [
    { type: Oila, need: row.enhance_oila },
    { type: Metal, need: row.enhance_metal },
    { type: Soil, need: row.enhance_soil },
    { type: Coal, need: row.enhance_coal },
  ].filter(({ need }) => need > 0)
}

export function unlockCost(pos: number): { level: number; coins: number } | undefined {
  const level = settingList(SETTING.equipmentSlotLevels)[pos]
  const coins = settingList(SETTING.equipmentSlotCoins)[pos]
  return level === undefined || coins === undefined ? undefined : { level, coins }
}

export const composeRatio = (): number => setting(SETTING.partsForNextLevel)

/** What the player can do with his equipment. The rules read the store at each call. */
export const ArmyEquipController = {
  /** Another slot of the same army holds a level of the same equipment. */
  IsInstallSameGroup(type: number, pos: number, itemId: number): boolean {
    const group = rowOf(itemId)?.group
    const others = DATA.UserData.ArmyEquips.filter(slot => slot.ArmyType === type && slot.Pos !== pos)
    return group !== undefined && others.some(({ ItemId }) => rowOf(ItemId)?.group === group)
  },

  isCanUnlock(pos: number): boolean {
    const [cost, { Level, Resource }] = [unlockCost(pos), DATA.UserData]
    return cost !== undefined && Level >= cost.level && Resource.Coin >= cost.coins
  },

  /** The copy in the slot counts as one. */
  isCanCompose: (itemId: number): boolean =>
    composeRatio() > 0 &&
    DATA.UserData.getItemAmount(itemId) + 1 >= composeRatio() &&
    nextLevelOf(itemId) > 0,

  isCanUpgrade: (curId: number): boolean =>
    costsOf(nextLevelOf(curId))?.every(
      ({ type, need }) => DATA.UserData.Resource.getResource(type) >= need,
    ) ?? false,
}

/** Something can be done with this slot now. */
export function callsForPlayer(slot: Slot): boolean {
  const itemId = itemIn(slot)
  if (itemId === LOCKED) return ArmyEquipController.isCanUnlock(slot.pos)
  if (INSTALL_POSITIONS.includes(slot.pos))
    return itemId === EMPTY || ArmyEquipController.isCanCompose(itemId)
  const isIdle = upgradeQueue()?.state !== 1
  return isIdle && itemId !== EMPTY && isUpgradeSlot(slot) && ArmyEquipController.isCanUpgrade(itemId)
}

const anyCalls = (positions: number[]) =>
  ARMY_TYPES.some(armyType => positions.some(pos => callsForPlayer({ armyType, pos })))

/** The red points of the two pages. While an upgrade runs, nothing on its page counts. */
export const equipmentHints = {
  upgradePage: (): boolean => upgradeQueue()?.state !== 1 && anyCalls(UPGRADE_POSITIONS),
  installPage: (): boolean => anyCalls(INSTALL_POSITIONS),
  GetRedPoint: (): boolean => equipmentHints.upgradePage() || equipmentHints.installPage(),
}
