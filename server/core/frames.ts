import type { RequestId, ResponseId } from '@/net/ids'

export type RequestName = keyof typeof RequestId
export type ResponseIdName = keyof typeof ResponseId

/** Where text frames go to and come from: a WebSocket, or a pair of ends in memory. */
export interface Line {
  send(text: string): void
  close(): void
}
