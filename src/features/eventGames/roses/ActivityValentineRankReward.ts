/*
 * Lists the prizes for each band of places in the chosen ranking. The base class calls `showList`
 * on opening and on each change of tab or scope; it picks a settings row by both, splits it into
 * bands and draws a row for each.
 */
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { EntryList } from '@/ui/lists'
import { bandsIn } from '@/ui/ranking/RankRewards'
import { RoseListsPanel } from './RoseListsPanel'

/** Rows of "data_config", by list type. */
const OWN_SERVER = [SETTING.rosesReceivedRewards, SETTING.rosesGivenRewards]
const ALL_SERVERS = [SETTING.rosesReceivedRewardsOfAllServers, SETTING.rosesGivenRewardsOfAllServers]

export class RosePrizeRow extends ComponentBase {
  title!: Label
  rewardLayout!: Node

  show(title: string, rewardId: number): void {
    this.title.text = title
    // Without this, a second call on the same row would add its prizes to the old ones.
    this.rewardLayout.destroyChildren()
    GameTools.AddRewardToNode(this.rewardLayout, rewardId, 0, true, true)
  }
}

/** What each place in the rose rankings wins. */
export class ActivityValentineRankReward extends RoseListsPanel {
  list!: EntryList

  protected override showList(): void {
    const { isAllServers } = this
    const setting = GameTools.getDataConfigData((isAllServers ? ALL_SERVERS : OWN_SERVER)[this.listType]!)
    // Bands are separated by "|", so three bands make this 2, the last position counted from 0.
    const last = setting.split('|').length - 1
    this.list.show(bandsIn(setting), RosePrizeRow, (row, { position, places, rewardId }) => {
      // On the own server the last band is open-ended: "11+".
      const shown = position === last && !isAllServers ? places.replace(/-.*/, '+') : places
      row.show(LOCAL.getText(isAllServers ? 'activity_rose_5' : '100266', shown), rewardId)
    })
  }
}
