import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceWelfareType } from '@/data/alliance'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { RewardController } from '@/ui/rewards/RewardController'
import type { Avatar } from '@/ui/widgets/Avatar'

/** Stands for a helper without a name, and for the made-up giver of the newcomers' gift. */
const SOME_ALLY = '110003'
const GIFT_SCALE = 0.85

/** Who gives what: the part that the welfare strip and the welfare popup share. */
export class WelfareCard extends ComponentBase {
  headSpr!: Avatar
  nameLabel!: Label
  descLabel!: Label
  /** Shows coins until a gift is drawn. */
  itemSpr!: Sprite
  itemNumLabel!: Label

  draw(kind: AllianceWelfareType): void {
    if (kind === AllianceWelfareType.FakeGift) this.drawGift()
    else this.drawHelp()
  }

  private drawHelp() {
    const { HelperInfo, SelfHelpData } = DATA.UserData.Alliance
    this.headSpr.show(HelperInfo?.getDisplayAvatarUrl() ?? '')
    this.nameLabel.text = HelperInfo?.getDisplayName() || LOCAL.getText(SOME_ALLY)
    this.descLabel.text = LOCAL.getText('102645')
    this.itemNumLabel.text = GameTools.GetLargeNumberShow(SelfHelpData?.Num ?? 0)
  }

  private drawGift() {
    const [alliance, rewards] = [service('alliance'), RewardController.Instance]
    const [gift] = rewards.getRewardsArrById(alliance.getAllianceFakeGiftRewardId())
    this.headSpr.showPicture(alliance.getAllianceFakeMemberIconPath())
    this.nameLabel.text = LOCAL.getText(SOME_ALLY)
    this.descLabel.text = LOCAL.getText('110083') + (gift ? LOCAL.getText(gift.name) : '')
    this.itemSpr.node.active = !!gift
    if (!gift) return
    const shown = { itemId: gift.id, itemCount: gift.count, type: gift.type }
    rewards.setSingleReward(shown, this.itemSpr, this.itemNumLabel, GIFT_SCALE)
  }
}
