/*
 * Shows a letter with its gifts, and either the button to claim them or the mark that they are
 * claimed. A claim goes through the base class to the mail actions, whose UpdateMailData event
 * brings `drawButton` back to read the mail's changed fields.
 */
import type { Mail } from '#/protocol/mail'
import { TABLE } from '@/core/table'
import type { Node, Prefab } from '@/engine'
import { hearing } from '@/framework/events'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import { hasUnclaimedReward, isFilled } from '../kinds'
import { LetterPanel } from './LetterPanel'

/** A mail with gifts to claim. */
export class MailSystemRewardPanel extends LetterPanel {
  static override readonly hears = hearing<MailSystemRewardPanel>({ UpdateMailData: 'drawButton' })

  btn_getReward!: Node
  btn_getRewarded!: Node
  propParent!: Node
  propPrefab!: Prefab

  protected override readonly shareTip = '100086'

  Get_Reward_CLick(): void {
    if (this.mailData) this.claim([this.mailData])
  }

  protected override claim(mails: Mail[]): void {
    const [mail] = mails
    super.claim(mails, {
      // Asked when the answer has come. If the player has paged on by then, the button belongs to
      // another mail and nothing flies.
      from: () => (this.mailData === mail ? this.btn_getReward : null),
      reward: mail && rewardOf(mail),
    })
  }

  protected override ShowDetailData(mail: Mail): void {
    this.drawLetter(mail)
    GetRewardToPanel_New(this.propParent, rewardOf(mail), this.propPrefab)
    this.drawButton()
  }

  drawButton(): void {
    const waits = !!this.mailData && hasUnclaimedReward(this.mailData)
    this.btn_getReward.active = waits
    this.btn_getRewarded.active = !waits
  }
}

function rewardOf({ rewardId = 0, rewardStr, resouceStr, itemStr }: Mail) {
  // A table reward goes first, then `rewardStr`, then the loose resources and items. With
  // `rewardId` 0 and no filled `rewardStr` or `itemStr`, a `resouceStr` of { gold: 5 } gives {
  // gold: 5, itemStr: [] }.
  if (rewardId > 0) return TABLE.getTableDataById('reward', String(rewardId))
  if (isFilled(rewardStr)) return rewardStr
  return { ...resouceStr, itemStr: isFilled(itemStr) ? itemStr : [] }
}
