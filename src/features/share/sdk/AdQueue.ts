import { LumShareCommon } from './hostFunctions'
import type { SharePointRow } from './LumShareCore'

/** Has the host load videos ahead of their use: one at a time, and at most one for each call of `checkAdTask`. */
export class AdQueue {
  private readonly adTask: string[] = []
  private adLoadingStatus = false

  checkAllAd(rows: (SharePointRow | undefined)[]): void {
    for (const unit of new Set(rows.map(row => row?.adunit))) this.addAdTask(unit)
  }

  addAdTask(adid?: string): void {
    if (adid) this.adTask.push(adid)
  }

  checkAdTask(): void {
    const adid = this.adLoadingStatus ? undefined : this.adTask.shift()
    if (!adid) return
    this.adLoadingStatus = true
    LumShareCommon.call_checkHasAd({ adid, complete: () => (this.adLoadingStatus = false) })
  }
}
