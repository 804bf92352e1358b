/*
 * Draws one line of a prize table: the place or band as text, a medal for the top places, and the
 * reward. UpdateItem turns a single place into a band with equal ends, so both ways in share
 * UpdateItems.
 */
import type { PrizeBand } from '#/protocol/activities'
import type { RewardRow } from '#/protocol/rewards'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node, Prefab, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { showRewards } from '../views/drawing'

const MEDALS = 3
/** A band from this place on reads as "and below". */
const LAST_BAND = 100

/** The prize of one place, or of a band of places. */
export class ActivityRewardRankItem extends ComponentBase {
  rankLabel!: Label
  medal!: Sprite
  propParent!: Node
  propPrefab!: Prefab

  UpdateItem(rewardXml: RewardRow | undefined, rank: number): void {
    this.UpdateItems({ ranklow: rank, rankHigh: rank, rewardXml })
  }

  UpdateItems({ ranklow, rankHigh, rewardXml = {} }: PrizeBand): void {
    const isSingle = ranklow === rankHigh
    // A band from 4 to 10 takes the range text and one from 101 to 500 the open-ended text. Equal
    // ends are tested first, so place 100 alone still reads as a single place.
    const textId = isSingle ? '100266' : ranklow >= LAST_BAND ? '101027' : '101028'
    this.rankLabel.text = LOCAL.getText(textId, String(ranklow), String(rankHigh))
    this.medal.node.active = isSingle && ranklow >= 1 && ranklow <= MEDALS
    if (this.medal.node.active) GameTools.setSpriteFrame(`kit/rank_${ranklow}`, this.medal)
    showRewards(this.propParent, this.propPrefab, rewardXml)
  }
}
