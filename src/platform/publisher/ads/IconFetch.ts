/*
 * Asks the share manager for one list with a signed GET request, asks again at once after a
 * failure, and hands the reply to `take`. The methods share `attemptsLeft`, which a success or the
 * last failure sets back to 3.
 */
import { withoutNulls } from '@/core/tools/values/readJson'
import { host } from '@/engine'
import { guarded } from '../base/log'
import { gameMark, signedAddress } from '../base/shareManager'
import { SystemInfo, UserInfo } from '../base/state'
import { wechat } from '../base/wechat'

const ATTEMPTS = 3

/** Fetches one list of icons from the share manager. */
export class IconFetch {
  attemptsLeft = ATTEMPTS

  /** `take` gets the reply's `retmsg`, which may be missing. `name` stands in the log. */
  constructor(
    private readonly act: string,
    private readonly name: string,
    private readonly take: (list: unknown) => void,
  ) {}

  request(): void {
    guarded(`AdManager.${this.name}`, () => {
      const [wx, { openFeatureFilter }, { userId }] = [wechat(), SystemInfo, UserInfo]
      if (!wx) return
      if (openFeatureFilter && !userId)
        return console.error('Open feature filter but qnwx login error! Please Check! ')
      const user = openFeatureFilter ? { user_id: userId } : {}
      const url = signedAddress({ act: this.act, time: host().now(), game_mark: gameMark(), ...user })
      if (!url) return
      // Counted only after the checks above, so a call that sends nothing uses up no attempt.
      this.attemptsLeft--
      wx.request({
        url,
        method: 'GET',
        // The platform reports success for any HTTP status, so others than 200 must be turned into
        // failures here.
        success: ({ statusCode, data }) =>
          statusCode === 200 ? this.succeeded(data?.retmsg) : this.failed(),
        fail: () => this.failed(),
      })
    })
  }

  private succeeded(list: unknown) {
    this.attemptsLeft = ATTEMPTS
    this.take(withoutNulls(list))
  }

  private failed() {
    // Of three failures in a row, the first two find 2 and 1 attempts left and ask again; the
    // third finds 0 and restores the count for a later `request`.
    if (this.attemptsLeft > 0) this.request()
    else this.attemptsLeft = ATTEMPTS
  }
}
