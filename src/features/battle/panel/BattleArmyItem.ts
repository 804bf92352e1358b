import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import type { BattleArmyData } from '@/data/battle'
import { host, type Label, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { tip } from '@/ui'
import { NBattleModel } from '../formation/NBattleModel'
import { getPowerBuff } from '../formation/powerBuff'

/** A longer press places nothing. */
const TAP_MS = 500

/** A pile of the player's units of one kind that are not placed yet. */
export class BattleArmyItem extends ComponentBase {
  armypower!: Label
  armyname!: Label
  armyNumer!: Label
  armyicon!: Sprite
  private units: BattleArmyData[] = []
  private row!: BattleArmyData['ArmyData']
  private touchedAt = 0
  private onTapped = () => {}

  get count(): number {
    return this.units.length
  }

  /** The power of one unit without bonuses. */
  get power(): number {
    return this.row.power
  }

  /** The list's order, the highest first: the unit's power, until the pile has been scored for a slot. */
  score = 0

  override cpnLoad(): void {
    this.cpnNodeOn(this.node, 'touch-start', this.TouchStart, this)
  }

  InitData(first: BattleArmyData, onTapped: () => void): void {
    this.row = first.ArmyData
    this.score = this.power
    this.onTapped = onTapped
    this.node.name = `pile${first.armyID}`
    this.armyname.text = `Lv${this.row.level}`
    GameTools.UpdateArmyIcon(this.row, this.armyicon)
    this.OnShowPower()
    this.add(first)
  }

  add(unit: BattleArmyData): void {
    this.armyNumer.text = String(this.units.push(unit))
  }

  OnShowPower(): void {
    this.armypower.text = GameTools.GetFittingNumberShow(getPowerBuff(this.row))
  }

  TouchStart(): void {
    this.touchedAt = host().now()
  }

  TouchEnd(): void {
    if (host().now() - this.touchedAt <= TAP_MS) this.Click()
  }

  Click(): void {
    const model = NBattleModel.instance
    if (!model.checkCanEdit()) return
    SOUND.playClip(model.attackerIsFull ? SoundPath.Button_Error : SoundPath.Button_CommonYes)
    if (model.attackerIsFull) tip('100051')
    else this.place()
  }

  /** Fills the next free slot. */
  private place() {
    const placed = NBattleModel.instance.createAttackArmyByCount(this.units, -1, getPowerBuff(this.row), 0)
    this.units.splice(0, placed)
    this.armyNumer.text = String(this.count)
    this.onTapped()
  }
}
