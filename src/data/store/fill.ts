import type { LoginReply } from '#/protocol'
import { ErrorReport } from '@/framework/reports'
import { reportBad } from './eachEntry'
import { LOGIN_ORDER, type LoginKey } from './order'
import type { UserData } from './UserData'

/**
 * What a subject does with its keys of the login reply. `order.ts` lists them all; a step without a key of its own
 * gets no value.
 */
export type LoginSteps = {
  [Key in LoginKey]?: (
    user: UserData,
    value: Key extends keyof LoginReply ? LoginReply[Key] : undefined,
    reply: LoginReply,
  ) => void
}

/** Applies the login steps in order. A step that throws is reported and the others still run. */
export function fill(user: UserData, reply: LoginReply, steps: LoginSteps): void {
  const values: Partial<Record<LoginKey, any>> = reply
  const takers: Partial<Record<LoginKey, (user: UserData, value: any, reply: LoginReply) => void>> = steps
  for (const marked of LOGIN_ORDER) {
    const key = marked.replace('!', '') as LoginKey
    if (key !== marked) ErrorReport.saveLoginErrorDetailIfData(values[key], `data.${key}`)
    try {
      takers[key]?.(user, values[key], reply)
    } catch (error) {
      reportBad(`data.${key}`, error)
    }
  }
}
