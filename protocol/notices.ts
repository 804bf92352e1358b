import type { Id } from './core'

/** A text id and its arguments. An argument with `t` 1 is a text id again. */
export interface Worded {
  m: string
  p: { t: number | string; v: string }[]
}

declare module './index' {
  interface Pushes {
    PUSH_NOTICE: {
      msg: string
      rolltimes?: number
      type?: number
      params?: { fromPlayerInfo?: string; toPlayerInfo?: string }
    }
    PUSH_NOTICE_PARA: Worded
    PUSH_COMMON_MESSAGE: Worded
    /** `m` is a text id. */
    PUSH_HERO_NOTICE: { m: string; heroid: number; uid: Id; username: string }
    /** No JSON: a text id and its arguments, as in a refusal. */
    PUSH_STRTIPS: string
  }
}
