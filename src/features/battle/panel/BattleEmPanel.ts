import { EventId, GameDefine } from '@/core/const'
import { NBattleForces } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { FWSComponent } from '@/display/component'
import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { CONFIRM, UI } from '@/ui'
import { HeroItem } from '@/ui/items/HeroItem'
import { backToAssistant, saveDefence } from '../defence/saveDefence'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { followHeroes, heroesMayFight, isDefence } from '../formation/marchHeroes'
import { NBattleModel } from '../formation/NBattleModel'
import { followUnits } from '../formation/offeredUnits'
import { startFight } from '../start/startFight'
import type { ArmyPiles } from './ArmyPiles'
import { comparePower, gathering, ownPower } from './forecast'
import { MarchBattleTipsComponent } from './MarchBattleTipsComponent'
import { placeForTutorial, placeStoredDefence } from './presets'
import { FIGHT, VARIANTS, type Variant } from './variants'

/** Text ids of the comparison, one for each level of `comparePower`. */
const COMPARISONS = ['101058', '101175', '101176']
const WEAK = 0
/** The row of "data_config" with the level up to which a weak fight asks first. */
const BEGINNERS_LEVEL = 13002
/** Seconds until the hand points at the tutorial's fight, and until it does so anew: a night would use its time up. */
const HAND = { after: 0.3, every: 10 }
/** Seconds until the panel looks again whether the formation can be edited. */
const BUSY = 0.5

const isTutorialAt = (step: GameDefine.GuideState) => service('tutorial').GuideStep === step
const isTutorial = () => isTutorialAt(GameDefine.GuideState.PVE)

/** The formation face of the battle screen: the piles of units, the heroes and the fight button. */
export class BattleEmPanel extends FWSComponent {
  static override readonly hears = hearing<BattleEmPanel>({
    Army_Update: 'followSoon',
    Armys_Update: 'followSoon',
  })

  armyParent!: ArmyPiles
  /** Shown when every unit is placed. */
  noArmyNode!: Node
  armyseled!: Label
  /** The hint to tap a pile. */
  tishi!: Node
  tipsNode!: Node
  tipsPrefab!: Prefab
  fightNode!: Node
  /** The warning of a stronger enemy; its parent is its box. */
  powerTips!: Label
  btnLb!: Label
  marchTimeNode!: Node
  marchTimeLabel!: Label
  curPower!: Label
  myHeroNode!: Node
  private tips: MarchBattleTipsComponent | null = null

  private get variant(): Variant {
    return VARIANTS[DATA.CurBattleData?.Type ?? BattleType.PVE] ?? {}
  }

  override cpnDisable(): void {
    EVENT.emit(EventId.HideGuideUITips)
  }

  /** Rebuilds the list. What stood in the slots is placed again by its army id, for the next level of an area. */
  onFMessage_NBattle_Update_Panels(): boolean {
    const model = NBattleModel.instance
    const before = model.unitsOf(NBattleForces.Attacker).map(unit => unit.BattleItemCoreData.armyid)
    model.resetAttackerData()
    facade.clearModelNode(NBattleForces.Attacker)
    this.fillPiles()
    for (const armyId of before) this.armyParent.tap(armyId)

    const { tips, showsMarchTime = false, labels = FIGHT } = this.variant
    this.tipsNode.destroyChildren()
    this.tips = tips ? instantiate(this.tipsPrefab).getComponent(MarchBattleTipsComponent) : null
    if (this.tips) this.tipsNode.addChild(this.tips.node)
    this.marchTimeNode.active = showsMarchTime && this.marchTimeLabel.text !== ''
    this.btnLb.text = labels.map(id => LOCAL.getText(id)).join('')
    this.refreshHeroNode()
    this.updateUIInfo()
    return true
  }

  private fillPiles() {
    const offered = (DATA.CurBattleData?.Attacker.armys ?? []).toSorted(
      (a, b) => b.ArmyData.power - a.ArmyData.power,
    )
    this.armyParent.clear()
    this.armyParent.onChange = () => this.updateUIInfo()
    if (isDefence()) placeStoredDefence(offered)
    else if (isTutorial()) {
      placeForTutorial(offered)
      this.cpnUnschedule(this.pointAtFight)
      this.cpnSchedule(this, this.pointAtFight, HAND.every, undefined, HAND.after)
    }
    for (const unit of offered) this.armyParent.AddArmyItem(unit)
  }

  /** Units and heroes set out on a late answer, or by the player's other phone: many at once. */
  followSoon(): void {
    this.followIn(0)
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.followSoon()
    return true
  }

  private followIn(seconds: number) {
    this.cpnUnschedule(this.follow)
    this.cpnScheduleOnce(this, this.follow, seconds)
  }

  private follow() {
    // A formation that is on its way to the server stays as it was sent.
    if (!NBattleModel.instance.canEdit) return this.followIn(BUSY)
    followHeroes()
    const waiting = followUnits()
    if (!waiting) return
    this.armyParent.clear()
    for (const unit of waiting) this.armyParent.AddArmyItem(unit)
    this.updateUIInfo()
  }

  private pointAtFight() {
    if (NBattleModel.instance.canEdit) EVENT.emit(EventId.ShowGuideUITips, { tag: this.fightNode, type: 1 })
  }

  onFMessage_NBattle_SetPosition(): boolean {
    this.updateUIInfo()
    return true
  }

  onFMessage_NBattle_UnitsTakenBack({ data }: FMessage<'NBattle_UnitsTakenBack'>): boolean {
    for (const unit of data) this.armyParent.AddArmyItem(unit)
    return true
  }

  onFMessage_NBattle_SetMarchTime({ data }: FMessage<'NBattle_SetMarchTime'>): boolean {
    this.marchTimeLabel.text = GameTools.getSimpleTimeShow(data)
    this.marchTimeNode.active = this.variant.showsMarchTime ?? false
    return true
  }

  onFMessage_MVC_HERO_MARCH_SELECT(): boolean {
    this.refreshHeroNode()
    this.armyParent.refershItemPower()
    this.updateUIInfo()
    return true
  }

  private refreshHeroNode() {
    this.myHeroNode.active = heroesMayFight()
    for (const [slot, card] of this.myHeroNode.getComponentsInChildren(HeroItem).entries())
      card.init(DATA.UserData.Heros.get(NBattleModel.instance.attackerHeros[slot] ?? 0), slot)
  }

  private updateUIInfo() {
    const model = NBattleModel.instance
    const { armyParent: piles, tips } = this
    const setup = DATA.CurBattleData
    // The opening battle's helpers don't count.
    const count = setup?.isFirstBattle ? Math.min(1, model.attackerArmyCount) : model.attackerArmyCount
    // Always out of the formation's own room, also where a rally takes fewer.
    this.armyseled.text = `[${count}/${model.capacity}]`
    this.tishi.active = !isTutorial() && !piles.isEmpty && !model.attackerIsFull
    this.noArmyNode.active = piles.isEmpty
    const slots = setup?.Type === BattleType.PVE_OBSTACLE ? 0 : model.myMaxArmysNum
    piles.order(Array.from({ length: slots }, (_, pos) => model.getMaxCoutByPos(pos)))

    const power = ownPower()
    this.curPower.text = GameTools.GetLargeNumberShow(power)
    tips?.setPowerValue(power)
    const level = setup?.Type === BattleType.WorldBoss ? -1 : comparePower()
    this.powerTips.text = LOCAL.getText(COMPARISONS[level] ?? COMPARISONS.at(-1)!)
    this.powerTips.node.parent!.active =
      level === WEAK && power > 0 && isTutorialAt(GameDefine.GuideState.End)
    if (setup?.Type !== BattleType.PVR) return
    const { load, seconds } = gathering(setup.otherData?.itemId)
    tips?.setLoadValue(load)
    tips?.setCollectTimeValue(seconds)
  }

  // ── taps ──

  StartFight(): void {
    if (!NBattleModel.instance.checkCanEdit()) return
    if (isDefence()) return saveDefence()
    const isBeginner = DATA.UserData.Level <= setting(BEGINNERS_LEVEL)
    const isRash = this.variant.warnsWeak && isBeginner && ownPower() > 0 && comparePower() === WEAK
    if (isRash)
      CONFIRM.ShowView(
        LOCAL.getText('battle_toast_001'),
        LOCAL.getText('100114'),
        this,
        this.confirmStartFight,
      )
    else this.confirmStartFight()
  }

  confirmStartFight(): void {
    if (isTutorial()) {
      EVENT.emit(EventId.HideGuideUITips)
      service('analytics').PostUserGuide({ guideid: '7204' })
    }
    startFight()
  }

  /** Stays while a request is on its way: its fight is paid for. */
  Back(): void {
    if (isDefence()) return backToAssistant()
    if (!NBattleModel.instance.checkCanEdit()) return
    if (isTutorial()) EVENT.emit(EventId.HideGuideUITips)
    CONFIRM.ShowView(LOCAL.getText('100041'), LOCAL.getText('101005'), this, () =>
      UI.CloseUI('BattleMainPanel'),
    )
  }
}
