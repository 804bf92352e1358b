/*
 * Links the action string of a button to the name of the BuildingItem method that answers it. The
 * values are names and not functions, so a caller has to look the method up on the building that
 * was tapped, and an action with no entry yields undefined. Several actions may share one method,
 * as ProductCompleteClick and ProductArmyClick do.
 */
import { GameDefine } from '@/core/const'
import type { BuildingItem } from './BuildingItem'

const { EventDelegateAction } = GameDefine

/**
 * Keeps only the names of members callable without arguments: BuildingRepair passes, while repair,
 * which needs a record, becomes never and drops out. Renaming a listed method therefore fails type
 * checking here.
 */
type Action = {
  [K in keyof BuildingItem]: BuildingItem[K] extends () => void ? K : never
}[keyof BuildingItem]

/** What the buttons of the item's marks do. */
export const buttonActions: Record<string, Action> = {
  [EventDelegateAction.BaseItemTileSure]: 'OnSureBuildClick',
  [EventDelegateAction.BaseItemTileCancle]: 'OnCancleBuildClick',
  [EventDelegateAction.BaseItemDelete]: 'OnDeleteClick',
  [EventDelegateAction.BaseItemSpeedUp]: 'OnSpeedCDClick',
  [EventDelegateAction.AutoCollectTile]: 'OnShowAutoCollect',
  [EventDelegateAction.BuildingRepair]: 'BuildingRepair',
  [EventDelegateAction.BuildingRecycleClick]: 'InBoxClick',
  [EventDelegateAction.BuildingInfoClick]: 'BuildingInfoClick',
  [EventDelegateAction.ArmyEnhanceClick]: 'OnArmyEnhanceClick',
  [EventDelegateAction.HeroClick]: 'OnHeroClick',
  [EventDelegateAction.TreasureBoxClick]: 'OnTreasureBoxClick',
  [EventDelegateAction.MoneyTreeClick]: 'OnSharkMoneyTreeClick',
  [EventDelegateAction.GrowthFundClick]: 'OnGrowthFundClick',
  [EventDelegateAction.HospitalClick]: 'OnHospitalClick',
  [EventDelegateAction.ScienceClick]: 'OnScienceClick',
  [EventDelegateAction.CoinCollectClick]: 'DelayGetProduct',
  [EventDelegateAction.ProductCompleteClick]: 'OnClickProductOrHarvest',
  [EventDelegateAction.ProductArmyClick]: 'OnClickProductOrHarvest',
  [EventDelegateAction.AllianceAssistanceClick]: 'AllianceAssistanceClick',
  [EventDelegateAction.BtnWareHorseClick]: 'BtnWareHorseClick',
  [EventDelegateAction.BtnStrengthenClick]: 'BtnStrengthenClick',
  // A mark that says something about the building, and stands for it.
  [GameDefine.PropertyKey.BuildingFreeNode]: 'OnIdleClick',
}
