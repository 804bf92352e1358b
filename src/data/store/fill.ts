import { ErrorReport } from '@/framework/reports'
import { reportBad } from './eachEntry'
import { LOGIN_ORDER, type LoginKey } from './order'
import type { UserData } from './UserData'

export type LoginReply = Record<string, any>

/** What a subject does with its keys of the login reply. */
export type LoginSteps = { [key in LoginKey]?: (user: UserData, value: any, reply: LoginReply) => void }

/** Applies the login steps in order. A step that throws is reported and the others still run. */
export function fill(user: UserData, reply: LoginReply, steps: LoginSteps): void {
  for (const marked of LOGIN_ORDER) {
    const key = marked.replace('!', '') as LoginKey
    if (key !== marked) ErrorReport.saveLoginErrorDetailIfData(reply[key], `data.${key}`)
    try {
      steps[key]?.(user, reply[key], reply)
    } catch (error) {
      reportBad(`data.${key}`, error)
    }
  }
}
