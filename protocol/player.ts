import type { GameDefine } from '@/core/const'

export interface Buff {
  id: number
  val: number
}

declare module './index' {
  interface Pushes {
    /** Amounts by the names of resources. */
    PUSH_RESOURCE: Record<string, number>
    PUSH_EXP: { level: number; exp: number }
    PUSH_STAR: { power: number }
    /** `point` is the amount at `syncTime`; `restorePoint` more come every `restoreSec` seconds. */
    PUSH_ENERGY: {
      type: GameDefine.EnergyType
      point: number
      pointMax: number
      syncTime: number
      restoreSec: number
      restorePoint: number
      buyTimes: number
    }
    /** The counters that have changed, by their names. */
    PUSH_USER_DATA_COMMON: Record<string, number | string>
    PUSH_BUFF: Buff
    /** An effect that lasts for a time. */
    PUSH_STATE: { stateId: number; effectId: number; effectValue: number; startTime: number; endTime: number }
  }
}
