import { getQueryString } from '@/framework/http/HttpUtils'
import { LOGE } from './log'
import { signatureOf } from './signature'
import { SystemInfo } from './state'

export const getConfigSignStr = (params: Record<string, unknown>): string =>
  signatureOf(params, SystemInfo.signPrefix, SystemInfo.signSuffix)

export const gameMark = () => `${SystemInfo.cloudId}-${SystemInfo.gameId}`

/** The address of a signed request to the share manager; nothing while the build can't sign. */
export function signedAddress(params: Record<string, unknown>): string | undefined {
  if (!SystemInfo.signPrefix || !SystemInfo.signSuffix)
    return void LOGE('qnwx', 'The signing settings are unset')
  return `${SystemInfo.shareManagerUrl}?${getQueryString({ ...params, sign: getConfigSignStr(params) })}`
}
