import { EventId } from '@/core/const'
import { NBattleForces } from '@/core/const/battle'
import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { FWSComponent } from '@/display/component'
import { type Node, type Prefab, point, screen } from '@/engine'
import { EVENT } from '@/framework/events'
import type { FMessage } from '@/framework/messages'
import { findService, service } from '@/framework/service'
import { addButtonSounds } from '@/ui/base'
import { fitTargetCard, showTargetCard } from '../cards/showTargetCard'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleFactory } from '../display/NBattleFactory'
import { padScale } from '../display/padScale'
import { firstHeroes } from '../formation/marchHeroes'
import { NBattleModel } from '../formation/NBattleModel'
import { NBattleController } from '../messages/NBattleController'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import { NBattleArmyView } from '../replay/NBattleArmyView'
import { PvPBattleController } from '../replay/PvPBattleController'
import type { BattleField } from '../scene/BattleField'
import { NBattlePreloader } from '../scene/NBattlePreloader'

const { Attacker, Defender } = NBattleForces
/** Where the target card's lower edge stands on a tablet: just above the player's first slot. */
const TABLET_CARD = point(0, 130)

/** The count rounded up to whole rows of three. */
const fixCellCount = (count: number) => 3 * Math.ceil(count / 3)

/**
 * The root of the battle screen, which is no panel: it keeps its size on tablets, and the device's back key leaves it
 * alone. All it shows comes from `DATA.CurBattleData`. The screen has two faces, the formation panel and the fight's HUD.
 */
export class NBattleMainComponent extends FWSComponent {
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
  /** The armies' scale, the target card's place and the heights of the skill banners on a phone. */
  private onPhone = { armies: 1, card: point(), ownSkill: 0, enemySkill: 0 }

  override cpnLoad(): void {
    addButtonSounds(this.node)
    this.onPhone = {
      armies: this.armyParent.scale,
      card: { ...this.pveMonsterNode.position },
      ownSkill: this.attackHeroSkillNodes.y,
      enemySkill: this.defendHeroSkillNodes.y,
    }
  }

  /**
   * Receivers get messages in the order of their connecting: this view connects anew, after the model. The controller
   * starts the battle when it connects.
   */
  override cpnEnable(): void {
    const model = NBattleModel.instance
    this.mvcDelegate?.disconnect()
    model.connect()
    this.mvcDelegate?.connect()
    screen.on('resize', this.refit, this)
    this.fit()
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
    if (service('tutorial').playerNewGuide()) EVENT.emit(EventId.NewGuideForceCloseMainUIChat)
  }

  /** The receivers of `NBattle_Leave` replace the music. */
  override cpnDisable(): void {
    screen.off('resize', this.refit, this)
    this.removeFromFacade()
    NBattleArmyView.getInstance().disconnect()
    NBattleController.getInstance().disconnect()
    NBattleModel.instance.disconnect()
    PvPBattleController.getInstance().disconnect()
    NBattleMsgs.send('NBattle_Leave', undefined, AT_ONCE)
  }

  private fit() {
    GameTools.AutoFixPanelForIphoneX(this.node)
    // The banners stay with their armies: a tablet has less room between these and the bars above and below.
    this.armyParent.scale = this.onPhone.armies * padScale()
    this.attackHeroSkillNodes.y = this.onPhone.ownSkill * padScale()
    this.defendHeroSkillNodes.y = this.onPhone.enemySkill * padScale()
    this.pveMonsterNode.position = service('platform').isPad() ? TABLET_CARD : this.onPhone.card
  }

  /** A window can turn from the shape of a phone into that of a tablet. */
  private refit() {
    this.fit()
    fitTargetCard(this.pveMonsterNode)
    this.battleNode.frame(this.battlePanel.active)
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
    NBattleModel.instance.resetData()
    this.battleNode.initDefenders()
    this.battleNode.frame(this.battlePanel.active)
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
    for (const [force, count] of [
      [Attacker, data.a],
      [Defender, data.d],
    ] as const) {
      const slots = this.battleNode.slotsOf(force)
      slots.layOut(fixCellCount(count), false)
      slots.hide()
    }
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
