/*
 * Fills the battle display from `DATA.CurBattleData` when it is enabled, then keeps it current
 * from the messages of the replay. A shot carries only sides and slots, so the army ids are looked
 * up in `NBattleModel` and passed to the two `EngagedModel`s. The player levels that gate the
 * speed and skip buttons are read once at load, before a click can test them. The chosen speed is
 * static and therefore outlives the panel, and changes to it go through `setSpeed`, which keeps
 * label and playback in step.
 */
import { NBattleForces, NBattleUnitAction } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { DEFAULT_HEAD, UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { settingList } from '@/core/table'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { FWSComponent } from '@/display/component'
import type { Label, Node, Sprite } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { CONFIRM, tip } from '@/ui'
import { HeroItem } from '@/ui/items/HeroItem'
import { NBattleModel } from '../formation/NBattleModel'
import { NBattleController } from '../messages/NBattleController'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import { SKILL_MARKS } from '../replay/Skills'
import { removeAfter, showEffect } from '../replay/showEffect'
import { leaveBattle } from '../result/leaveBattle'
import { type Commander, commanderOf } from './commanders'
import type { EngagedModel } from './EngagedModel'

const { Attacker, Defender } = NBattleForces
const { BATTLE_SPEED_LOW_SPEED: LOW, BATTLE_SPEED_HIGH_SPEED: HIGH } = NBattleModel
/** The row of "data_config" with the player levels that open the buttons. */
const LEVEL_GATES = 18001

function showPortrait({ iconUrl, wxUrl }: Commander, sprite: Sprite) {
  // `||` rather than `??`, so that an empty `iconUrl` also falls back to the default head.
  if (wxUrl) UpdateSpriteFrameByWXUrl(wxUrl, sprite, iconUrl || DEFAULT_HEAD)
  else UpdateSpriteFrame(iconUrl || DEFAULT_HEAD, sprite)
}

/** The display over a running replay: both commanders and their heroes, the round, and leave, skip and speed. */
export class BattleingPanel extends FWSComponent {
  static Instance: BattleingPanel | null = null
  /** The player's choice, which holds for all battles until the client closes. */
  static _speedNum: number = LOW

  icon_player_attacker!: Sprite
  icon_player_defender!: Sprite
  name_attacker!: Label
  /** The defender's name, which for an area is that of the stage. */
  zhangjie!: Label
  icon_attacker!: EngagedModel
  icon_defender!: EngagedModel
  speedBtn!: Node
  speedLabel!: Label
  skipBtn!: Node
  roundNum!: Label
  myHeroNode!: Node
  enemyHeroNode!: Node

  /** The lowest player levels that may change the speed, that see the skip button, and that may skip. */
  speedBtnLv = 5
  skipBtnShowLv = 5
  skipBtnClickLv = 10

  override cpnLoad(): void {
    BattleingPanel.Instance = this
    const gates = settingList(LEVEL_GATES)
    // The gates are taken all together or not at all: a row that is too short or holds a NaN
    // leaves the defaults 5, 5 and 10.
    if (gates.length < 3 || gates.some(Number.isNaN)) return
    this.speedBtnLv = gates[0]!
    this.skipBtnShowLv = gates[1]!
    this.skipBtnClickLv = gates[2]!
  }

  override cpnEnable(): void {
    // Stays hidden until the first unit action of the replay calls `showSkipButton`.
    this.skipBtn.active = false
    this.speedBtn.active = true
    // The HUD is hidden while the formation shows, and so it misses the next level's NBattle_Init.
    this.updateArmysUI(-1, -1)
    // `NBattleModel.resetData` sends the low speed without touching `_speedNum`, so the player's
    // choice has to be sent again here.
    this.setSpeed(BattleingPanel._speedNum)
    this.InitData()
    this.refreshHeroNode()
  }

  override cpnDestroy(): void {
    // When a newer panel has loaded before this one is destroyed, `Instance` already points to the
    // newer one and must stay.
    if (BattleingPanel.Instance === this) BattleingPanel.Instance = null
  }

  InitData(): void {
    const setup = DATA.CurBattleData
    if (!setup) return
    const [attacker, defender] = [commanderOf(setup, Attacker), commanderOf(setup, Defender)]
    this.name_attacker.text = attacker.name
    this.zhangjie.text = defender.name
    showPortrait(attacker, this.icon_player_attacker)
    showPortrait(defender, this.icon_player_defender)
  }

  refreshHeroNode(): void {
    const setup = DATA.CurBattleData
    for (const force of [Attacker, Defender]) {
      // Without a setup this is undefined and every cell is hidden. Heroes go to cells by index,
      // so any beyond the last cell aren't shown.
      const heros = setup?.[force === Attacker ? 'Attacker' : 'Defender'].heros
      for (const [i, cell] of this.cellsOf(force).entries()) {
        cell.node.active = heros?.[i] !== undefined
        cell.init(heros?.[i])
      }
    }
  }

  updateArmysUI(attackerId: number, defenderId: number): void {
    this.icon_attacker.show(attackerId)
    this.icon_defender.show(defenderId)
  }

  showSkipButton(): void {
    const isMail = DATA.CurBattleData?.Type === BattleType.REPLAY_NewFight
    this.skipBtn.active = !isMail && DATA.UserData.Level >= this.skipBtnShowLv
  }

  // ── buttons ──

  SpeedBtnClick(): void {
    if (DATA.UserData.Level < this.speedBtnLv) return tip('112119', this.speedBtnLv)
    this.setSpeed(BattleingPanel._speedNum === LOW ? HIGH : LOW)
    // `setSpeed` has already stored the new speed, so this reports switching up, not switching
    // back.
    if (BattleingPanel._speedNum === HIGH) service('analytics').PostOpenUI('speed_up_to2')
  }

  SkipBtnClick(): void {
    // Seeing the button and using it have separate levels: with the defaults, players of level 5
    // to 9 see it but get this tip.
    if (DATA.UserData.Level < this.skipBtnClickLv) return tip('100040', this.skipBtnClickLv)
    NBattleController.getInstance().skip()
    service('analytics').PostOpenUI('skip_fight')
  }

  Back(): void {
    CONFIRM.ShowView(LOCAL.getText('100041'), LOCAL.getText('101005'), this, () => leaveBattle('7206'))
  }

  // ── messages ──

  onFMessage_NBattle_Init(): boolean {
    this.updateArmysUI(-1, -1)
    return true
  }

  onFMessage_NBattle_UnitAction({ data }: FMessage<'NBattle_UnitAction'>): boolean {
    this.showSkipButton()
    if (data.action !== NBattleUnitAction.Fire) return true
    // An empty slot gives -1, which leaves that side without a model. The ids are read while the
    // message is handled, because the slots can change later in the fight.
    const shooter = NBattleModel.instance.getArmyId(data.fromForce, data.fromPos)
    const target = NBattleModel.instance.getArmyId(data.toForce, data.toPos)
    // `updateArmysUI` takes the attacker's army first, whoever fired, so a shot by the defender
    // swaps the two.
    if (data.fromForce === Attacker) this.updateArmysUI(shooter, target)
    else this.updateArmysUI(target, shooter)
    return true
  }

  onFMessage_NBattle_SetRoundNum({ data }: FMessage<'NBattle_SetRoundNum'>): boolean {
    this.roundNum.text = String(data)
    return true
  }

  onFMessage_NBattle_HeroSkill({ data }: FMessage<'NBattle_HeroSkill'>): boolean {
    // Cells without a hero are passed over, and ids are compared as strings so that a number
    // matches the same id held as text.
    const cell = this.cellsOf(data.force).findLast(
      ({ Data: hero }) => hero && String(hero.Id) === String(data.heroId),
    )
    if (cell) removeAfter(showEffect(SKILL_MARKS.hero, cell.node), 2)
    return true
  }

  /** The replay goes on behind the question whether to leave it; its end takes the question away. */
  onFMessage_NBattle_Result(): boolean {
    CONFIRM.withdraw(this)
    return true
  }

  private cellsOf(force: NBattleForces): HeroItem[] {
    return (force === Attacker ? this.myHeroNode : this.enemyHeroNode).getComponentsInChildren(HeroItem)
  }

  private setSpeed(speed: number) {
    BattleingPanel._speedNum = speed
    this.speedLabel.text = speed === LOW ? 'X1' : 'X2'
    NBattleMsgs.send('NBattle_TimeZoom', speed, AT_ONCE)
  }
}
