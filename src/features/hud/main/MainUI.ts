import { EventId } from '@/core/const'
import { type Node, screen } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { findService, provideInstance, service, withdrawInstance } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { UI, UIManager } from '@/ui'
import { BaseUI } from '@/ui/base'
import { MainCounters } from './MainCounters'
import { MainEnergy } from './MainEnergy'
import { MainGates } from './MainGates'
import { MainLevelUp } from './MainLevelUp'
import { MainMotions } from './MainMotions'
import { MainRoom } from './MainRoom'

const PARTS = [MainCounters, MainEnergy, MainGates, MainLevelUp, MainMotions, MainRoom] as const

export interface MainUI extends AllOf<typeof PARTS> {}

/**
 * The HUD over the island and the world map: counters, and slots for the features' buttons. It is part of the scene,
 * not a panel: touches beside its buttons reach the map, and it ignores the back key.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class MainUI extends BaseUI {
  static override readonly hears = hearing<MainUI>({
    StoreRenewed: 'renew',
    [EventId.ENERGY_UPDATE]: 'UpdateEnergy',
    [EventId.Exp_Update]: 'UpdateView',
    [EventId.Resource_Update]: 'UpdateResource',
    SETTING_CHSNGE: 'settingChangeCallBack',
    [EventId.GuideStepChange]: 'checkShowAllNodeByGuide',
    [EventId.PlayerLevelUpUpdate]: 'playerLevelUpUpdateView',
    [EventId.MainUI_Update]: 'UpdateView',
    [EventId.UpdateFreeCoin]: 'UpdateView',
    [EventId.AllianceHelpUpdate]: 'UpdateView',
  })

  /** Null in battles and before the game has loaded. */
  static Instance: MainUI | null = null
  /** Whether the account is bound to the app, as the server tells it on iOS. */
  static isBind = 1

  private isInBattle = false

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  override cpnLoad(): void {
    this.onShow([])
    this.AddBtnSound()
    MainUI.Instance = this
    provideInstance('mainUI', this)
    this.fitColumns()
  }

  override cpnStart(): void {
    this.UpdateView()
    this.UpdateEnergy()
    this.AddGold1.active = true
    findService('taskGuide')?.AddGuideDelegate(this.node)
    this.checkShowAllNodeByGuide()
    this.settingChangeCallBack()
    this.askIsBindApp()
    service('shareManager').UserLogin()
  }

  askIsBindApp(): void {
    if (!PlatformCommon.isIos()) return
    NET.send(RequestId.GetBindAppState, {}, ({ data }) => {
      if (data) MainUI.isBind = data.bindAppStats ?? 1
    })
  }

  override cpnEnable(): void {
    UI.MainUINode = this.node
    const popUp = UI.UIPOPDATAS.pop()
    if (popUp) UI.ShowPOPUI(popUp)
    this.showAlert()
  }

  override cpnDisable(): void {
    // A game reset destroys the canvas before the scene.
    const ui = UIManager.Instance()
    if (ui?.MainUINode === this.node) ui.MainUINode = null
  }

  override cpnDestroy(): void {
    screen.off('resize', this.keepOffNotch, this)
    withdrawInstance('mainUI', this)
    if (MainUI.Instance === this) MainUI.Instance = null
  }

  override cpnUpdate100MS(dt: number): void {
    if (!this.isInBattle) this.countEnergyTips(dt)
  }

  /** Redraws the whole HUD. */
  UpdateView(): void {
    this.UpdateResource()
    this.ShowBtnSign()
  }

  /** Draws everything anew, also what features have added and what listens to single changes only. */
  override renew(): void {
    this.UpdateView()
    this.UpdateEnergy()
    this.showAlert()
    this.slots.renew()
    this.checkShowAllNodeByGuide()
  }

  /** The node of a feature's entry, by the name that it was added under. */
  findEntry(name: string): Node | null {
    return this.slots.find(name)
  }

  /** Received units and things fly here. */
  get bagNode(): Node | null {
    return this.findEntry('bagNode')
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
