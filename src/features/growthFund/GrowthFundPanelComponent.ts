import { BaseUI } from '@/ui'

/** The growth fund in a panel of its own. The list in it fills itself. */
export class GrowthFundPanelComponent extends BaseUI {
  override onShow(para: []): void {
    super.onShow(para)
  }
}
