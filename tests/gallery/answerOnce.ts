import type { ReplyOf, Requests } from '#/protocol'
import { NET, RequestId } from '@/net'

/** Answers the next such request in place of the gallery's server, which knows nothing of what a sample invents. */
export function answerOnce<N extends keyof Requests>(name: N, data: ReplyOf<N>): void {
  const { send } = NET
  NET.send = (id, params, answer: any) => {
    if (Number(id) !== RequestId[name]) return send(id, params, answer)
    NET.send = send
    answer({ data })
  }
}
