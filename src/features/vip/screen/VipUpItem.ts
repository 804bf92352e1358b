/*
 * Fills the head of the VIP screen for one level and opens the gift shop on either of two tabs.
 * `refreshUI` takes the level from its caller but the points from the user data, and the table row
 * of the next level gives the points needed. Nothing here refreshes by itself, so it has to be
 * called again after a change.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { TOP_LEVEL } from './privileges'

const { BASE_GIFT, VIP_SHOP } = GameDefine.GiftShopTabType

/** The head of the VIP screen: the player's level, and how far the next one is. */
export class VipUpItem extends ComponentBase {
  /** On the crest, and in the line of words. */
  levelLabels!: Label[]
  fullLevelNode!: Node
  nextLevelNode!: Node
  missingLabel!: Label
  nextLevelLabel!: Label
  progressBar!: ProgressBar
  progressLabel!: Label
  rechargeBtn!: Node

  refreshUI(level: number): void {
    const isFull = level >= TOP_LEVEL
    // Capped, so level 12 reads row 12 again instead of a row 13.
    const next = Math.min(level + 1, TOP_LEVEL)
    const needed = TABLE.getTableDataById('vip', next)?.vip_point ?? 0
    // At the top, points equal the need, which leaves 0 missing.
    const points = isFull ? needed : DATA.UserData.VipExp
    for (const label of this.levelLabels) label.text = String(level)
    this.fullLevelNode.active = isFull
    this.nextLevelNode.active = !isFull
    this.missingLabel.text = String(needed - points)
    this.nextLevelLabel.text = String(next)
    this.progressBar.progress = GameTools.getFloatPercent(points, needed)
    this.progressLabel.text = `${points}/${needed}`
    this.rechargeBtn.active = service('exchange').canPay
  }

  rechargeClick(): void {
    UI.OpenUI('GiftShopPanel', { tabType: BASE_GIFT })
  }

  vipShopClick(): void {
    UI.OpenUI('GiftShopPanel', { tabType: VIP_SHOP })
  }
}
