import { type Described, describeRequests, type Id, id, int, request } from './core'

export interface ScienceRecord {
  group: Id
  scienceId: Id
}

/** A countdown of the server. */
export interface TimeDown {
  /** Server seconds. */
  finishTime: number
}

export const requests = describeRequests({
  /** `gold` is what the player agrees to pay for missing items. */
  Science_LevelUp: request({ scienceId: id, gold: int }).reply<{ science: ScienceRecord }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_TimeDowns: { timeDowns?: TimeDown[] }
  }
  interface LoginReply {
    sciences: ScienceRecord[]
    timeDowns?: TimeDown[]
  }
}
