import { GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type Node, point } from '@/engine'
import { openScience } from '@/features/science'
import { findService, service } from '@/framework/service'
import { UI } from '@/ui'
import type { BuildingItem } from './BuildingItem'

const { BuildingGroup, BuildingType, FunctionKey } = GameDefine
const { FINANCIAL, MALL, RALLY_HALL, SCIENCE } = BuildingGroup
/** The description opens so many pixels above the building. */
const ABOVE = 216

/** Which button a building has, by its row's type and by its group. */
const BY_TYPE: Record<number, GameDefine.PropertyKey> = {
  [BuildingType.Hospital]: 'BtnHospital',
  [BuildingType.CoinTree]: 'BtnMoneyTree',
  [BuildingType.Equipment]: 'BtnArmyEnhance',
  [BuildingType.Academy]: 'BtnHero',
  [BuildingType.LandStore]: 'BtnWareHorse',
  [BuildingType.SeaStore]: 'BtnWareHorse',
  [BuildingType.AirStore]: 'BtnWareHorse',
  [BuildingType.Mine]: 'BtnStrengthen',
}
const BY_GROUP: Record<number, GameDefine.PropertyKey> = {
  [SCIENCE]: 'BtnScience',
  [FINANCIAL]: 'BtnGrowthNode',
  [MALL]: 'BtnTreasureBox',
  [RALLY_HALL]: 'BtnAllianceAssistance',
}
/** The buttons that the finger knows, by its names. */
const GUIDED: Record<string, GameDefine.PropertyKey> = {
  Science: 'BtnScience',
  Army: 'ProductingNode',
  MoneyTree: 'BtnMoneyTree',
  Hospital: 'BtnHospital',
  Strengthen: 'BtnStrengthen',
}

const isOn = (key: GameDefine.FunctionKey) => DATA.UserData.FunctionOn(key)
/** Only the hospital, the coin tree and the speed-up sound here; the others open their panels in silence. */
const click = () => SOUND.playClip(SoundPath.Button_CommonYes)

/** The buttons over a building that open a panel, and those of a selected decoration. */
export class BuildingButtons {
  BtnRecycle: Node | null = null
  /** The button that opens the building's own panel. */
  private featureButton: Node | null = null

  showFeatureButton(this: BuildingItem, { group, type }: RowOf<'building'>): void {
    const key = BY_GROUP[group] ?? BY_TYPE[type]
    if (!key || (this.map?.VisitHome && key !== 'BtnTreasureBox')) return
    this.featureButton ??= this.NodeByKey(key, this.InitBtnLayout())
    if (type === BuildingType.Equipment) this.EnhanceUpdate()
    if (type === BuildingType.CoinTree) service('coinTree').GetSharkMoneyTreeData()
  }

  /** Shows the equipment building's button while it is selected, or when equipment needs attention. */
  EnhanceUpdate(this: BuildingItem): void {
    if (this.ItemData?.type !== BuildingType.Equipment) return
    const { UserData } = DATA
    const [queue] = UserData.getOrderQueuesByType(2)
    if (!queue && !this.Holding) return this.NodeActive(this.featureButton, false)
    const isFree = queue?.state === 0 || UserData.ArmyEquips.some(({ ItemId }) => ItemId === 0)
    this.NodeActive(this.featureButton, this.Holding || isFree)
  }

  showRecycle(this: BuildingItem, isShown: boolean): void {
    const { Ornament, OrnamentFloor } = BuildingType
    if (isShown && [Ornament, OrnamentFloor].includes(this.ItemData?.type ?? 0))
      this.BtnRecycle = this.InitCommonButton(this.BtnRecycle, 'BtnRecycle')
    this.NodeActive(this.BtnRecycle, isShown)
  }

  getTaskGuideButton(this: BuildingItem, name: string): Node | null {
    const key = GUIDED[name]
    return key ? this.NodeByKey(key, this.InitBtnLayout()) : null
  }

  // ── button actions ──

  OnHospitalClick(): void {
    if (!isOn(FunctionKey.Hospital)) return
    click()
    UI.OpenUI('HospitalPanel')
  }

  OnSharkMoneyTreeClick(): void {
    if (!isOn(FunctionKey.lucky_tree)) return
    click()
    if (DATA.UserData.sharkMoneyTreeData) UI.OpenUI('CoinTreePanel')
  }

  OnScienceClick(this: BuildingItem): void {
    findService('taskGuide')?.CheckClickTarget(this.featureButton)
    this.OnArmyEnhanceClick()
  }

  OnArmyEnhanceClick(): void {
    openScience()
  }

  OnHeroClick(): void {
    UI.OpenUI('HeroRecruitPopup')
  }

  OnTreasureBoxClick(): void {
    UI.OpenUI('ShoppingMallPanel')
  }

  OnGrowthFundClick(): void {
    UI.OpenUI('FinancialCenterPanel')
  }

  BtnStrengthenClick(this: BuildingItem): void {
    UI.OpenUI('strengthenPanel', this.BuildingData)
  }

  BtnWareHorseClick(this: BuildingItem): void {
    UI.OpenUI('WareHousePanel', this.BuildingData)
  }

  AllianceAssistanceClick(): void {
    UI.OpenUI('ProtectCastleAssitantPanel')
  }

  /** Shortens the training. */
  OnSpeedCDClick(this: BuildingItem): void {
    const unit = this.BuildingData?.CurProductId
    if (!isOn(FunctionKey.Speed_army) || !unit) return
    click()
    UI.OpenUI('ArmySpeedPopup', unit)
  }

  BuildingInfoClick(this: BuildingItem): void {
    if (!this.BuildingData || !this.BtnRecycle) return
    const { x, y } = this.onScreen()
    UI.OpenUI('SimpleDescTips', point(x, y + ABOVE), GameTools.getBuildingDesc(this.BuildingId))
  }
}
