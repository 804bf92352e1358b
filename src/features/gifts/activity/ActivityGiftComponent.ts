import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { ExchangeConfig } from '@/data/offers'
import type { Label, Node, Prefab, Sprite } from '@/engine'
import type { OfferButton } from '@/features/offers'
import { service } from '@/framework/service'
import { CONFIRM } from '@/ui'
import { RewardController } from '@/ui/rewards/RewardController'
import type { OfferCountdown } from '../widgets/OfferCountdown'
import { OfferTab } from '../widgets/OfferTab'
import { rewardOf, showPicture } from '../widgets/offerParts'

/** The gift shop's tab with up to three packs of an event's box. The first pack gives the tab its words. */
export class ActivityGiftComponent extends OfferTab {
  picture!: Sprite
  nameLabel!: Label
  descLabel!: Label
  countdown!: OfferCountdown
  /** Show the two rewards that the box holds. */
  previews!: Node[]
  itemPrefab!: Prefab
  /** One entry for each pack. */
  cards!: Node[]
  countLabels!: Label[]
  buyButtons!: OfferButton[]

  /** Runs each time the tab is selected. Without a pack the view stays as it is. */
  init(): void {
    const packs = service('exchange').getCanPayExchangeConfigArrayByType(GameDefine.GiftType.ACTIVITY_GIFT)
    const [first] = packs
    if (!first) return
    this.countdown.show(first.id)
    this.nameLabel.text = LOCAL.getText(first.name)
    this.descLabel.text = LOCAL.getText(first.desc)
    this.setReward(first)
    showPicture(first, this.picture)
    for (const [place, card] of this.cards.entries()) {
      const pack = packs[place]
      card.active = !!pack
      if (!pack) continue
      this.countLabels[place]!.text = LOCAL.getText('convert_004', rewardOf(pack).items[0]?.count ?? 0)
      this.buyButtons[place]!.show(pack, { gone: () => this.offersChanged() })
    }
  }

  detailBtnClick(): void {
    CONFIRM.ShowView(LOCAL.getText('convert_007'), LOCAL.getText('100127'))
  }

  private setReward(pack: ExchangeConfig) {
    const [box] = rewardOf(pack).items
    const rewardIds = (box && TABLE.getTableDataById('item', box.configId)?.para1?.split('|')) || []
    if (rewardIds.length < this.previews.length) return
    const rewards = RewardController.Instance
    for (const [place, area] of this.previews.entries()) {
      const reward = rewards.convertClientConfigRewardToCommonRewardById(rewardIds[place])
      area.destroyChildren()
      if (reward) rewards.setRewardComponent(area, this.itemPrefab, reward)
    }
  }
}
