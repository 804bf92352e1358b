import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { RankType } from '@/core/world/worldBoss'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

const MEDALS = 3

/** Who holds a place. `attendNum` counts the members of an alliance who took part. */
export interface Holder {
  name: string
  harm: number
  attendNum?: number
}

/** One row of "boss_reward": a place, a range of places or a step of damage, with its prize. */
export class WorldBossRankCell extends ComponentBase {
  rankIcon!: Sprite
  /** Holds the place in figures, where no medal shows it. */
  placeNode!: Node
  rankLabel!: Label
  /** The holder of the place, or what a step of damage asks for. */
  nameLabel!: Label
  /** Empty for a step of damage. */
  harmLabel!: Label
  allianceAttendLabel!: Label
  PropItemLayout!: Node

  UpdateItem({ type, rank, harm, reward }: RowOf<'boss_reward'>, holder?: Holder): void {
    const short = GameTools.GetLargeNumberShow
    const hasMedal = Number(rank) <= MEDALS
    this.rankIcon.node.active = hasMedal
    if (hasMedal) UpdateSpriteFrame(`kit/rank_${rank}`, this.rankIcon)
    this.placeNode.active = !hasMedal
    const isRange = String(rank).includes('-')
    this.rankLabel.text = isRange ? rank + LOCAL.getText('110077') : String(rank)
    this.nameLabel.text = type === RankType.Kill ? LOCAL.getText('112170', harm ?? 0) : (holder?.name ?? '')
    this.harmLabel.text = holder ? LOCAL.getText('112189') + short(holder.harm) : ''
    this.allianceAttendLabel.text = holder?.attendNum ? LOCAL.getText('112190') + holder.attendNum : ''
    this.PropItemLayout.destroyChildren()
    GameTools.AddRewardToNode(this.PropItemLayout, reward, 0, true, true)
  }
}
