/*
 * Shows the charge level before and after a rise. It takes the present level as the new one and
 * subtracts 1 for the old, so it counts on the level having risen before it opens.
 */
import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { BaseUI } from '@/ui'
import type { EffectTitlePrefab } from '@/ui/effects'
import { chargeLevel } from './charge'

/** Celebrates the collector's new level. */
export class ACLevelUpShowPanel extends BaseUI {
  title!: EffectTitlePrefab
  LabLevelBefore!: Label
  LabLevelAfter!: Label

  override onShow(para: []): void {
    super.onShow(para)
    this.title.Init(LOCAL.getText('112247'))
    this.LabLevelBefore.text = String(chargeLevel() - 1)
    this.LabLevelAfter.text = String(chargeLevel())
  }
}
