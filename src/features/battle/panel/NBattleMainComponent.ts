import { EventId } from '@/core/const'
import { NBattleForces } from '@/core/const/battle'
import { SOUND, SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { BACK_KEY, type KeyEvent, type Node, type Prefab } from '@/engine'
import { GuideData } from '@/features/tutorial'
import { EVENT } from '@/framework/events'
import { type FMessage, FMessageConnectionDelegate } from '@/framework/messages'
import { findService } from '@/framework/service'
import { BaseUI } from '@/ui'
import { showTargetCard } from '../cards/showTargetCard'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleFactory } from '../display/NBattleFactory'
import { padScale } from '../display/padScale'
import { firstHeroes } from '../formation/marchHeroes'
import { NBattleModel } from '../formation/NBattleModel'
import { BattleingPanel } from '../hud/BattleingPanel'
import { NBattleController } from '../messages/NBattleController'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import { NBattleArmyView } from '../replay/NBattleArmyView'
import { PvPBattleController } from '../replay/PvPBattleController'
import type { BattleField } from '../scene/BattleField'
import { NBattlePreloader } from '../scene/NBattlePreloader'
import { BattleEmPanel } from './BattleEmPanel'

const { Attacker, Defender } = NBattleForces

/** The count rounded up to whole rows of three. */
const fixCellCount = (count: number) => 3 * Math.ceil(count / 3)

/**
 * The root of the battle screen. It takes no arguments: all it shows comes from `DATA.CurBattleData`. The screen has
 * two faces, the formation panel and the fight's HUD.
 */
export class NBattleMainComponent extends BaseUI {
  battleNode!: BattleField
  /** Holds the slots and units of both sides. */
  armyParent!: Node
  /** Damage numbers. */
  bloodLayer!: Node
  battlePanel!: Node
  battleingPanel!: Node
  /** Holds the target card. */
  pveMonsterNode!: Node
  attackHeroSkillNodes!: Node
  defendHeroSkillNodes!: Node
  preArmys!: readonly Prefab[]
  private readonly messages = new FMessageConnectionDelegate(this)

  override cpnLoad(): void {
    super.cpnLoad()
    this.armyParent.scale *= padScale()
  }

  override onShow(para: []): void {
    super.onShow(para)
  }

  /** Receivers get messages in the order of their connecting, and the controller starts the battle when it connects. */
  override cpnEnable(): void {
    const model = NBattleModel.instance
    model.connect()
    super.cpnEnable()
    this.messages.connect()
    this.addToFacade()
    NBattleFactory.getInstance().preArmyPrefabs = this.preArmys
    model.resetAttackerData()
    model.attackerHeros = firstHeroes()
    NBattleMsgs.createBattleMsgQueue()
    NBattleArmyView.getInstance().connect()
    NBattleController.getInstance().connect()
    PvPBattleController.getInstance().connect()
    showTargetCard(this.pveMonsterNode, this)
    NBattleMsgs.send('NBattle_Enter', undefined, AT_ONCE)
    SOUND.playBg(SoundPath.BATTLE_BG)
    NBattlePreloader.start()
    findService('taskGuide')?.ResetGuide()
    if (GuideData.getInst().playerNewGuide()) EVENT.emit(EventId.NewGuideForceCloseMainUIChat)
  }

  /** The receivers of `NBattle_Leave` replace the music. */
  override cpnDisable(): void {
    super.cpnDisable()
    this.messages.disconnect()
    this.removeFromFacade()
    NBattleArmyView.getInstance().disconnect()
    NBattleController.getInstance().disconnect()
    NBattleModel.instance.disconnect()
    PvPBattleController.getInstance().disconnect()
    NBattleMsgs.send('NBattle_Leave', undefined, AT_ONCE)
  }

  /** The back key asks what the back button asks. It never closes the screen on a fight that is paid for. */
  override onKeyDown({ key }: KeyEvent): void {
    if (key !== BACK_KEY) return
    if (this.battleingPanel.active) this.battleingPanel.getComponent(BattleingPanel)?.Back()
    else this.battlePanel.getComponent(BattleEmPanel)?.Back()
  }

  private addToFacade() {
    const { battleNode: field } = this
    facade.active = true
    facade.attackerNode = field.downPosContainer.units
    facade.defenderNode = field.upPosContainer.units
    facade.attackerEffects = field.downPosContainer.effects
    facade.defenderEffects = field.upPosContainer.effects
    facade.attackerBgNode = field.downBg.node
    facade.defenderBgNode = field.upBg.node
    facade.bloodUINode = this.bloodLayer
    facade.attackHeroSkillNodes = this.attackHeroSkillNodes
    facade.defendHeroSkillNodes = this.defendHeroSkillNodes
  }

  private removeFromFacade() {
    facade.active = false
    facade.attackerNode = facade.defenderNode = null
    facade.attackerEffects = facade.defenderEffects = null
    facade.AttackPosNodes = {}
    facade.DefenderPosNodes = {}
  }

  // ── messages ──

  onFMessage_NBattle_Init(): boolean {
    const type = DATA.CurBattleData?.Type
    facade.clearModelNode(Defender)
    this.battleingPanel.active = type === BattleType.REPLAY
    this.battlePanel.active = type !== BattleType.REPLAY && type !== BattleType.REPLAY_NewFight
    this.battleNode.frame(this.battlePanel.active)
    NBattleModel.instance.resetData()
    this.battleNode.initDefenders()
    return true
  }

  onFMessage_NBattle_Start(): boolean {
    this.battlePanel.active = false
    this.battleingPanel.active = true
    this.battleNode.glideToMiddle()
    this.battleNode.slotsOf(Attacker).hideMarkers()
    return true
  }

  onFMessage_NBattle_SetCellPosList({ data }: FMessage<'NBattle_SetCellPosList'>): boolean {
    this.battleNode.slotsOf(Attacker).layOut(fixCellCount(data.a), false)
    this.battleNode.slotsOf(Defender).layOut(fixCellCount(data.d), false)
    return true
  }

  onFMessage_NBattle_SetPosition({ data }: FMessage<'NBattle_SetPosition'>): boolean {
    this.battleNode
      .slotsOf(data.force)
      .at(data.pos)
      ?.showCount(data.datas?.length ?? 0, data.maxSize)
    return true
  }

  onFMessage_NBattle_PosDieArmy({ data }: FMessage<'NBattle_PosDieArmy'>): boolean {
    this.battleNode.slotsOf(data.force).at(data.pos)?.countDown()
    return true
  }

  onFMessage_MVC_HERO_MARCH_SELECT(): boolean {
    this.battleNode.slotsOf(Attacker).showCapacities()
    return true
  }

  onFMessage_NBattle_Shock(): boolean {
    this.battleNode.shake()
    return true
  }
}
