import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { EntryList } from '../lists'

const MEDALS = 3

interface Band {
  /** Among the parts of the setting, from 0. The first three have medals, whatever their places. */
  position: number
  places: string
  rewardId: number
}

/** Reads "first,last,reward|…". A part with fewer fields is left out, but keeps its position. */
export const bandsIn = (setting: string): Band[] =>
  setting.split('|').flatMap((part, position) => {
    const [first, last, reward] = part.split(',')
    if (reward === undefined) return []
    return {
      position,
      places: first === last ? first! : `${first}-${last}`,
      rewardId: Number.parseInt(reward, 10),
    }
  })

/** What each band of places in a ranking wins. The kit's `RankRewardList` mounts it. */
export class RankRewards extends ComponentBase {
  list!: EntryList

  /** Takes the row of "data_config" that lists the bands. */
  refresh(settingId: number): void {
    this.list.show(bandsIn(GameTools.getDataConfigData(settingId)), RankRewardRow, (row, band) =>
      row.show(band),
    )
  }
}

export class RankRewardRow extends ComponentBase {
  rankSprite!: Sprite
  rankLabel!: Label
  rewards!: Node

  show({ position, places, rewardId }: Band): void {
    const hasMedal = position < MEDALS
    this.rankSprite.node.active = hasMedal
    if (hasMedal) UpdateSpriteFrame(`kit/rank_${position + 1}`, this.rankSprite)
    this.rankLabel.text = hasMedal ? '' : places
    this.rewards.destroyChildren()
    GameTools.AddRewardToNode(this.rewards, rewardId, 0, true, true)
  }
}
