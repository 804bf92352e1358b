/*
 * Leads the bag's two buttons to what they do for an entry. `useEntry` places buildings and units
 * itself and looks items up by type in `USES`, while `goTo` places decorations and looks items up
 * in `WAYS`. Some actions spend the item through `SureUseItem`, and others only open a panel or
 * hand over to the home or world map.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { type BagEntry, EntryType, type ItemBuildData, type ItemData } from '@/data/bag'
import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import { service } from '@/framework/service'
import { CONFIRM, tip, UI } from '@/ui'
import { buyHospitalQueue, openHospital, openResearch, useBuff, useShield } from './checkedUses'
import { compose, isDecoration } from './composing'
import { leadToHero } from './leadToHero'
import { type Order, SureUseItem } from './Order'

const { FunctionKey, GiftShopTabType, ItemType } = GameDefine
type Use = (item: ItemData, order: Order) => void

const ONLY_AT_HOME = '100115'
const isOn = (key: GameDefine.FunctionKey) => DATA.UserData.FunctionOn(key)
const plainly: Use = ({ ItemId }, order) => SureUseItem(ItemId, order)

/**
 * Returns the action instead of running it, so that the tables below can hold it until a button is
 * pressed. The screens close first, because closing them afterwards would take the new panel away
 * as well.
 */
const leaveFor = (panel: 'heroChipExchangePop' | 'HeroListPopup' | 'SciencePanel') => () => {
  UI.CloseAllUI()
  UI.OpenUI(panel)
}

/** What the use button does, by the type of the item. */
const USES: Partial<Record<number, Use>> = {
  [ItemType.Coin]: plainly,
  [ItemType.Gold]: plainly,
  [ItemType.Food]: plainly,
  [ItemType.Oil]: plainly,
  [ItemType.Box]: plainly,
  [ItemType.Energy]: plainly,
  [ItemType.Energy2]: plainly,
  [ItemType.CastleFace]: plainly,
  [ItemType.MarchSkinItem]: plainly,
  [ItemType.NamePlateItem]: plainly,
  [ItemType.HeadFrameItem]: plainly,
  [ItemType.HeroSkinItem]: plainly,
  [ItemType.ItemGetMonster]: plainly,
  [ItemType.BuffItem]: useBuff,
  [ItemType.HuDun]: useShield,
  [ItemType.Hospital]: buyHospitalQueue,
  [ItemType.HospitalSpeedItem]: openHospital,
  [ItemType.Science]: openResearch,
  [ItemType.PowerItem]: compose,
  [ItemType.QianCheng]: offerCityMove,
  [ItemType.HERO_SKILL_CHIP]: leaveFor('heroChipExchangePop'),
  [ItemType.HERO_SKILL]: leaveFor('HeroListPopup'),
  // The building's id comes from the item's `para1`, not from the item's own id. The item itself
  // goes along, so the home map knows which bagged thing is being built.
  [ItemType.Building]: kit => placeBuilding(Number(kit.Data!.para1), kit),
  [ItemType.TreasureBox]: ({ ItemId }, { amount }) => UI.OpenUI('TreasurePanel', ItemId, amount),
  [ItemType.LotteryBox]: ({ ItemId }) => UI.OpenUI('PrefabActivityRefugeePop', ItemId),
  [ItemType.ExchangeItem]: () => service('activity').openExchangeActivity(),
  // Without the function the item is not used and the player gets a tip, unlike the two crystal
  // types below, which then do nothing.
  [ItemType.HelpLetter]: (item, order) => (isOn(FunctionKey.refugee) ? plainly(item, order) : tip('100432')),
  [ItemType.SelectArmyItem]: ({ ItemId }, { amount }) =>
    UI.OpenUI('BagSelectArmyPanel', { itemId: ItemId, itemCount: amount }),
  [ItemType.CRYSTAL_BUY](_, { amount }) {
    if (isOn(FunctionKey.crystal_use)) UI.OpenUI('FriendsPanel', { fromKey: 'crystal', sendNum: amount })
  },
  [ItemType.CRYSTAL_BESEND]() {
    if (isOn(FunctionKey.crystal_use))
      service('exchange').tryShowByGiftShopTabType(GiftShopTabType.PREFERENTIAL_GIFT)
  },
}

/** What the go-to button does, by the type of the item. */
const WAYS: Partial<Record<number, () => void>> = {
  [ItemType.PowerItem]: leaveFor('SciencePanel'),
  [ItemType.HERO_SKILL]: leaveFor('HeroListPopup'),
  [ItemType.HeroExpItem]: leadToHero,
}

export function useEntry(entry: BagEntry, order: Order): void {
  if (entry.Type === EntryType.Building) return placeBuilding(entry.ItemId, entry)
  if (entry.Type === EntryType.Units) return placeUnit(entry.ItemId)
  // An item without table data and a type without an entry in `USES` both leave this empty, and
  // both end in the tip.
  const use = entry.Data && USES[entry.Data.type]
  if (use) use(entry, order)
  else tip('100155')
}

export function goTo(entry: BagEntry): void {
  // Buildings other than decorations get no action here, though `useEntry` places them. A type
  // that is not in `WAYS` is passed over without a tip.
  if (entry.Type === EntryType.Building && isDecoration(entry.Data)) placeBuilding(entry.ItemId, entry)
  else if (entry.Type === EntryType.Item && entry.Data) WAYS[entry.Data.type]?.()
}

function closeBag() {
  UI.CloseUI('UserInfoPanel')
  UI.CloseUI('BagPanel')
}

function placeBuilding(buildingId: number, bagged: ItemData | ItemBuildData) {
  // The panels close before the home map is looked for, so away from home the player sees the tip
  // with the bag already closed. On the home map they must be out of the way for the building to
  // be placed.
  closeBag()
  UI.CloseUI('ShoppingMallPanel')
  if (UI.HomeMap) UI.HomeMap.BuildNewBuilding(buildingId, -1, true, bagged)
  else tip(ONLY_AT_HOME)
}

function placeUnit(armyId: number) {
  // Unlike `placeBuilding`, this closes no panel, so after the tip the bag is still open.
  if (!UI.HomeMap) return tip(ONLY_AT_HOME)
  // An error thrown while the unit is put down is reported with the army id and goes no further,
  // so the caller of `useEntry` does not see it.
  try {
    UI.HomeMap.PutRewardArmyDown(armyId)
  } catch (error) {
    const funcName = 'BagPanel:UseItem:PutRewardArmyDown'
    ErrorUtils.errorMessage(
      new ErrorInfo({ errMsgInfo: String(error), funcName, customInfo: String(armyId) }),
    )
  }
}

/** The world map spends the item when the city moves. */
function offerCityMove(_: ItemData, order: Order) {
  // Handed over as the confirming callback, so the bag stays open behind the question and closes
  // only once the player agrees.
  const leave = () => {
    closeBag()
    service('worldTodo').gotoWorldAndDo('NONE')
  }
  CONFIRM.ask({
    content: LOCAL.getText('101083'),
    title: LOCAL.getText('102153'),
    delegate: order,
    sureCallBack: leave,
    btnSureString: LOCAL.getText('101084'),
  })
}
