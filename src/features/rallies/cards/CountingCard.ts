/*
 * Base for target cards that show a name, a place and a count of units. show stores the extras,
 * lets the subclass fill in the target and then writes the count. Two battle messages refresh only
 * the count, with its wording left to the subclass's countText.
 */
import type { Rally } from '#/protocol/rallies'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { BattleExtras, TargetInfo } from '@/data/battle'
import type { Label, Sprite } from '@/engine'
import { askMarchTime, coordinateLine, hasCoordinate, NBattleModel, TargetCard } from '@/features/battle'

/** A target card that counts the placed units against the room in a rally or a city. */
export abstract class CountingCard extends TargetCard {
  nameLabel!: Label
  coordLabel!: Label
  icon!: Sprite
  countLabel!: Label

  protected extras: BattleExtras = {}

  protected abstract fill(target: TargetInfo | Rally): void
  protected abstract countText(placed: number): string

  override show(extras: BattleExtras): void {
    // Without a target there is nothing to show, so the card removes itself.
    if (!extras.enemyInfo) return void this.node.destroy()
    // Stored before fill, because showWay and countText read the extras.
    this.extras = extras
    this.fill(extras.enemyInfo)
    this.UpdatePowerInfo()
  }

  onFMessage_NBattle_SetPosition(): boolean {
    return this.UpdatePowerInfo()
  }

  onFMessage_NBattle_Update_Panels(): boolean {
    return this.UpdatePowerInfo()
  }

  private UpdatePowerInfo() {
    // A message may come before show has stored a target; the count is then left alone.
    if (this.extras.enemyInfo) this.countLabel.text = this.countText(NBattleModel.instance.attackerArmyCount)
    return true
  }

  /** Writes where a rally's march goes, and into `timeLabel` how long it takes. */
  protected showWay(
    place: Pick<TargetInfo, 'x' | 'y' | 'power'>,
    timeLabel: Label,
    keep?: (seconds: number) => void,
  ): void {
    this.coordLabel.text = coordinateLine(place, 'rally_destination')
    // Without a coordinate no march time is asked for, and timeLabel keeps its text.
    if (!hasCoordinate(place)) return
    askMarchTime(this, { x: place.x, y: place.y }, this.extras.marchType, seconds => {
      // Lets the caller keep the plain number of seconds, as the label holds only formatted text.
      keep?.(seconds)
      timeLabel.text = LOCAL.getText('101024') + GameTools.getSimpleTimeShow(seconds)
    })
  }
}
