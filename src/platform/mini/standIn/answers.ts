import { setTimer } from '@/engine'
import type { Answered, PlatformError } from '../runtime'

/** The platform answers on a later turn, never inside the call. */
export function succeed<Result>(call: Answered<Result> | undefined, result: Result): void {
  setTimer(() => {
    call?.success?.(result)
    call?.complete?.()
  })
}

export function refuse(call: Answered<never> | undefined, error: PlatformError): void {
  setTimer(() => {
    call?.fail?.(error)
    call?.complete?.()
  })
}
