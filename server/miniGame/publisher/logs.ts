/*
 * Answers the publisher's log and location addresses, keeping the raw bodies in memory.
 */
import { IP_LOCATION_PATH, LOG_PATHS } from '@/platform/publisher/base/paths'
import { sharedSlice } from '../../core/Slices'
import type { WebCall, WebServices } from '../WebService'

const KEPT = 200

/** The latest records of the publisher's two logs. */
export const publisherLogsOf = sharedSlice(() => ({ clicks: [] as string[], errors: [] as string[] }))

const collect =
  (log: keyof typeof LOG_PATHS) =>
  ({ server, body }: WebCall) => {
    const logs = publisherLogsOf(server)
    // The newest stand last: with 200 held, the next one pushes out the oldest. A new array
    // replaces the old, so a list read earlier stays unchanged.
    logs[log] = [...logs[log], body].slice(-KEPT)
    return { '/api/bilog5/clientlog': 'ok' }
  }

export const logServices: WebServices = {
  [LOG_PATHS.clicks]: collect('clicks'),
  [LOG_PATHS.errors]: collect('errors'),
  [IP_LOCATION_PATH]: () => ({ loc: ['local'], ip: '127.0.0.1' }),
}
