import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ResFlyCompent } from '@/features/hud'
import { TimerWrap } from '@/framework/component'
import type { UITYPEPOP } from '@/ui'
import { UI } from '@/ui'
import { AnnouncingUI } from '@/ui/base'

const AFTER_CLOSING = 400

interface Prize {
  nam: string
  desc?: string
  /** A picture's path. */
  icon: string
  /** 0 to take or leave it, 1 to take it. */
  type: 0 | 1
}

/** Something that the player has won while he was busy. */
export class RewardItemPanel extends AnnouncingUI {
  icon!: Sprite
  nameLabel!: Label
  descLabel!: Label
  /** The buttons for each type. */
  choices!: readonly Node[]
  private prize!: Prize

  override onShow(para: [popUp?: { type: UITYPEPOP.REWARDITEM; data: Prize }]): void {
    super.onShow(para)
    if (!para[0]) return
    this.prize = para[0].data
    const { nam, desc, icon, type } = this.prize
    this.nameLabel.text = nam
    if (desc) this.descLabel.text = desc
    GameTools.setSpriteFrame(icon, this.icon)
    for (const [i, buttons] of this.choices.entries()) buttons.active = i === type
  }

  GetReward(): void {
    const { nam, icon } = this.prize
    UI.ShowTips(nam + LOCAL.getText('100116'))
    ResFlyCompent.ArmyFly(this.icon.node, icon)
    this.close()
  }

  /** What else has waited comes next, once this one is gone. */
  override close(): void {
    super.close()
    const next = UI.UIPOPDATAS.pop()
    if (next) TimerWrap.setTimeout(() => UI.ShowPOPUI(next), AFTER_CLOSING)
  }
}
