import { StateInfo } from './state'

/** Members whose texts let somebody log in as the player. */
const SECRET = /code$|token|session|snsId|openId|encryptedData|^iv$|signature/i

export function LOGD(tag: string | null | undefined, message: string): void {
  if (StateInfo.debugMode) console.log(`${tag || 'qnwx'} : ${message}`)
}

export function LOGE(tag: string | null | undefined, message: string): void {
  if (StateInfo.debugMode) console.error(`${tag || 'qnwx'} : ${message}`)
}

/** A reply or an error as JSON for a log line, without its secrets. */
export const shown = (value: unknown): string =>
  JSON.stringify(value, (name, member) => {
    if (member instanceof Error) return String(member)
    return typeof member === 'string' && SECRET.test(name) ? '***' : member
  })

/** Runs a step of the SDK and logs what it throws, so that the game goes on. */
export function guarded(
  name: string,
  step: () => void,
  log: (tag: string, text: string) => void = LOGE,
): void {
  try {
    step()
  } catch (error) {
    log('error:', `qnwx.${name}——${shown(error)}`)
  }
}
