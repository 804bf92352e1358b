import { SceneName } from '@/boot/scenes'
import { EventId } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { EVENT, hear, hearing, hearNoMore } from '@/framework/events'
import { FMessageConnectionDelegate } from '@/framework/messages'
import { findService, replaceService, withdrawService } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { isAt } from './isAt'
import { MainCounters } from './MainCounters'
import { MainEnergy } from './MainEnergy'
import { MainGates } from './MainGates'
import { MainLevelUp } from './MainLevelUp'
import { MainMotions } from './MainMotions'
import { MainNavigation } from './MainNavigation'
import { MainOffers } from './MainOffers'
import { MainUiUnlockLv } from './unlockLevels'

const PARTS = [
  MainCounters,
  MainEnergy,
  MainGates,
  MainLevelUp,
  MainMotions,
  MainNavigation,
  MainOffers,
] as const

export interface MainUI extends AllOf<typeof PARTS> {}

/**
 * What lies over the island and over the world map: counters, and the buttons that lead everywhere. It is part of the
 * scene, not a panel that opens: touches beside its buttons reach the map, and the back key means nothing to it.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class MainUI extends BaseUI {
  /** None in battles and before the game has loaded. */
  static Instance: MainUI | null = null

  private readonly _mvcDelegate = new FMessageConnectionDelegate(this)
  private isInBattle = false

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  override cpnLoad(): void {
    this.onShow([])
    this.AddBtnSound()
    const isHome = isAt(SceneName.HOME)
    this.BtnBuild.active = this.BtnWorld.active = isHome
    this.leftIconsNode.active = isHome && DATA.UserData.Level >= MainUiUnlockLv.leftIconsNode
    MainUI.Instance = this
    replaceService('mainUI', this)
    if (PlatformCommon.isPad())
      this.rightIconsNode.scale = this.rightBottomIconsNode.scale = GameTools.getPadRatio()
    this.keepQuestPlace()
  }

  override cpnStart(): void {
    this.UpdateView()
    this.BuildingUpdate()
    this.UpdateEnergy()
    this.AddGold1.active = true
    this.updateGiftShopNodeShow()
    this.setDailyQuest()
    findService('taskGuide')?.AddGuideDelegate(this.node)
    this.updateCountryBtn()
    this.checkShowAllNodeByGuide()
    this.uptateFriendBtn()
  }

  override cpnEnable(): void {
    this._mvcDelegate.connect()
    hear(this, HEARS)
    UI.MainUINode = this.node
    const popUp = UI.UIPOPDATAS.pop()
    if (popUp) UI.ShowPOPUI(popUp)
    if (DATA.UserData.AttackArmies.length > 0) this.startAlert()
  }

  override cpnDisable(): void {
    this._mvcDelegate.disconnect()
    hearNoMore(this, HEARS)
    if (UI.MainUINode === this.node) UI.MainUINode = null
  }

  override cpnDestroy(): void {
    if (MainUI.Instance !== this) return
    MainUI.Instance = null
    withdrawService('mainUI')
  }

  override cpnUpdate100MS(dt: number): void {
    if (!this.isInBattle) this.countEnergyTips(dt)
  }

  /** Draws all of it anew. */
  UpdateView(): void {
    this.UpdateResource()
    this.ShowBtnSign()
    this.vipChangeCallBack()
    this.refreshLeveUpBtnIcon()
  }

  // ── a battle over the scene ──

  onFMessage_NBattle_Enter(): boolean {
    this.isInBattle = true
    this.node.opacity = 0
    return true
  }

  onFMessage_NBattle_Leave(): boolean {
    this.isInBattle = false
    this.node.opacity = 255
    EVENT.emit(EventId.Quest_Update)
    return true
  }
}

takeMethods(MainUI, PARTS)

const HEARS = hearing<MainUI>({
  [EventId.ENERGY_UPDATE]: 'UpdateEnergy',
  [EventId.Exp_Update]: 'UpdateView',
  [EventId.Resource_Update]: 'UpdateResource',
  [EventId.GuideStepChange]: 'checkShowAllNodeByGuide',
  [EventId.PlayerLevelUpUpdate]: 'playerLevelUpUpdateView',
  [EventId.MainUI_Update]: 'UpdateView',
  [EventId.UpdateFreeCoin]: 'UpdateView',
  [EventId.AllianceHelpUpdate]: 'UpdateView',
  [EventId.Building_Update]: 'BuildingUpdate',
  [EventId.Friending_Update]: 'uptateFriendBtn',
  [EventId.Friending_Del]: 'uptateFriendBtn',
  [EventId.ArmyBox_ADD]: 'checkShowAllNodeByGuide',
  VIP_DATA_CHANGE: 'vipChangeCallBack',
  SETTING_CHSNGE: 'settingChangeCallBack',
})
