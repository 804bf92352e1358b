import { clearTimer, setTimer } from '@/engine'
import { postForm } from '../base/HttpUtil'
import { LOGD, shown } from '../base/log'
import { Util } from '../base/Util'

interface Notice {
  url: string
  /** The notice's fields. They name the buyer, so another account's run can send the notice too. */
  fields: { platformOrderId: string } & Record<string, unknown>
}

export const NOTICES_KEY = 'QN_UNSENT_NOTICES'
const RETRY_MS = 10_000

/** Tells the publisher of paid orders. Money has been taken, so a notice stays on the device until it has arrived. */
export class Notices {
  private unsent: Notice[] | undefined
  private readonly underWay = new Set<Notice>()
  private retry: number | undefined

  add(notice: Notice): void {
    this.keep([...this.all(), notice])
    this.sendAll()
  }

  sendAll(): void {
    this.stopWaiting()
    for (const notice of this.all()) if (!this.underWay.has(notice)) this.send(notice)
  }

  private send(notice: Notice) {
    const failed = (error: unknown) => {
      LOGD(null, `file = [Recharge] fun = [OrderCallFun] 充值失败 params = ${shown(error)}`)
      this.stopWaiting()
      this.retry = setTimer(() => this.sendAll(), RETRY_MS)
    }
    this.underWay.add(notice)
    postForm({
      url: notice.url,
      data: notice.fields,
      success: ({ statusCode }) =>
        statusCode === 200 ? this.keep(this.all().filter(one => one !== notice)) : failed({ statusCode }),
      fail: failed,
      complete: () => this.underWay.delete(notice),
    })
  }

  private stopWaiting() {
    if (this.retry !== undefined) clearTimer(this.retry)
    this.retry = undefined
  }

  private all(): Notice[] {
    this.unsent ??= readStored()
    return this.unsent
  }

  private keep(notices: Notice[]) {
    this.unsent = notices
    Util.setItemToLocalStorage(NOTICES_KEY, JSON.stringify(notices))
  }
}

function readStored(): Notice[] {
  try {
    return [...JSON.parse(Util.getItemFromLocalStorage(NOTICES_KEY, '[]'))]
  } catch {
    return []
  }
}
