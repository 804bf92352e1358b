import type { Node } from '@/engine'
import { NET, RequestId } from '@/net'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { AllianceApplyCell } from './AllianceApplyCell'

/** The players who have applied to the player's alliance. The list is never edited here, only fetched again. */
export class AllianceApplyPopup extends BaseUI {
  list!: EntryList
  waitingNode!: Node

  /** Counts the requests; only the answer to the last one is shown. */
  private asked = 0

  override onShow(para: []): void {
    super.onShow(para)
    this.requestData()
  }

  onFMessage_AllianceMsgRefreshApplyView(): boolean {
    this.requestData()
    return true
  }

  onFMessage_AllianceMsgCloseMainView(): boolean {
    this.close()
    return true
  }

  private requestData() {
    const nth = ++this.asked
    NET.send(RequestId.ALLIANCE_GET_APPLYLIST, {}, ({ data }) => {
      if (!this.isLive() || nth !== this.asked) return
      this.waitingNode.active = false
      if (data) this.list.show(data.list ?? [], AllianceApplyCell, (cell, applicant) => cell.init(applicant))
    })
  }
}
