/*
 * Shows one of two tabs, a player ranking read from a server reply or the prizes from a setting,
 * and opens on the ranking. Both tab handlers first switch which node is active and then fill that
 * tab, again on every click.
 */
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { RequestId } from '@/net'
import { BaseUI, CONFIRM } from '@/ui'
import { ownEntry, playerEntry, type RankingList, type RankRewards } from '@/ui/ranking'

/** The players' points in the throne war, and on a second tab the prizes. */
export class ThroneRankPopup extends BaseUI {
  ranking!: RankingList
  rewards!: RankRewards

  override onShow(para: []): void {
    super.onShow(para)
    this.onClickPersonalRankBtn()
  }

  onClickPersonalRankBtn(): void {
    this.showTab(this.ranking)
    this.ranking.open({
      request: RequestId.THRONE_POWER_RANK,
      params: range => range,
      // The score goes in as `power`, the field by which the entry takes it. The own rank is
      // raised by one, so 0 shows as 1. An empty list has no own entry.
      read: ({ list = [], rank, score }, first) => ({
        entries: list.map((player, i) => playerEntry(first + i, { ...player, power: player.score })),
        own: list.length > 0 ? ownEntry(rank + 1, score) : undefined,
      }),
    })
  }

  onClickAllianceRankBtn(): void {
    this.showTab(this.rewards)
    this.rewards.refresh(SETTING.throneRankingRewards)
  }

  onInfoClick(): void {
    const rules = ['kingdom_046', 'kingdom_075', 'kingdom_076'].map(id => LOCAL.getText(id))
    CONFIRM.ShowView(rules.join('\n'), LOCAL.getText('100127'))
  }

  private showTab(shown: RankingList | RankRewards) {
    for (const tab of [this.ranking, this.rewards]) tab.node.active = tab === shown
  }
}
