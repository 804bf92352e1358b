/*
 * Sends the SDK's HTTP requests through the platform's `request`, and does nothing where
 * `wechat()` gives no platform object. Posts of log records report only to the debug log, while
 * the other two pass results on to callbacks of the caller.
 */
import type { PlatformError, PlatformRequest } from '../../mini/runtime'
import { LOGD, shown } from './log'
import { wechat } from './wechat'

export const HttpUtil = {
  /** Nobody hears how it went. */
  httpPost({
    url,
    postData,
    header,
  }: {
    url: string
    postData: string
    header?: Record<string, string>
  }): void {
    const log = (text: string) => LOGD('qn.HttpUtil.httpPost', text)
    wechat()?.request({
      url,
      data: postData,
      header,
      method: 'POST',
      dataType: 'json',
      // The platform calls this for any HTTP status, so the code has to be looked at first. A 200
      // reply without the expected entry passes silently.
      success({ statusCode, data }) {
        if (statusCode !== 200) log(`statusCode:${statusCode}`)
        else if (data?.['/api/bilog5/clientlog'] === 'ok') log('post success! ')
      },
      fail: () => log(`post error! ${url}`),
    })
  },

  /** A status other than 200 calls neither callback. */
  httpGet(
    { url }: { url: string },
    onSuccess?: (body: any) => void,
    onFail?: (error: PlatformError) => void,
  ): void {
    const wx = wechat()
    if (!wx) return
    const log = (text: string) => LOGD('qn.HttpUtil.httpGet', text)
    log(`url:${url}`)
    wx.request({
      url,
      method: 'GET',
      success({ statusCode, data }) {
        if (statusCode !== 200) return log(`statusCode:${statusCode}`)
        // `shown` masks login codes and tokens in the reply, while the callback below gets it
        // whole.
        log(`res:${shown(data)}`)
        onSuccess?.(data)
      },
      fail(error) {
        log(`post error! ${url}`)
        onFail?.(error)
      },
    })
  },
}

/** Posts a form to the publisher. */
export function postForm(request: Omit<PlatformRequest, 'method' | 'header'>): void {
  const header = { 'content-type': 'application/x-www-form-urlencoded' }
  // The spread stands first, so the method and header set here win over any in the request.
  wechat()?.request({ ...request, method: 'POST', header })
}
