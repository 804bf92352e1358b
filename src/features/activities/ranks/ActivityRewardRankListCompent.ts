/*
 * Lists the prize bands of a ranked activity, one row for each band in the order given. The title
 * arrives as a text id and is translated here, and missing bands leave an empty list.
 */
import type { PrizeBand } from '#/protocol/activities'
import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { ActivityRewardRankItem } from './ActivityRewardRankItem'

/** What each band of places wins. */
export class ActivityRewardRankListCompent extends BaseUI {
  tittleLabel!: Label
  list!: EntryList

  override onShow(para: [bands: PrizeBand[], nameId: string]): void {
    super.onShow(para)
    const [bands = [], nameId = ''] = para
    this.tittleLabel.text = LOCAL.getText(nameId)
    this.list.show(bands, ActivityRewardRankItem, (row, band) => row.UpdateItems(band))
  }
}
