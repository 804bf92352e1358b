import type { GameDefine } from '@/core/const'

export interface Buff {
  id: number
  val: number
}

/** `point` is the amount at `syncTime`; `restorePoint` more come every `restoreSec` seconds. */
export interface EnergyRecord {
  type: GameDefine.EnergyType
  point: number
  pointMax: number
  syncTime: number
  restoreSec: number
  restorePoint: number
  buyTimes: number
}

/** An effect that lasts for a time. */
export interface StateRecord {
  stateId: number
  effectId: number
  effectValue: number
  startTime: number
  endTime: number
}

declare module './index' {
  interface Pushes {
    /** Amounts by the names of resources. */
    PUSH_RESOURCE: Record<string, number>
    PUSH_EXP: { level: number; exp: number }
    PUSH_STAR: { power: number }
    PUSH_ENERGY: EnergyRecord
    /** The counters that have changed, by their names. */
    PUSH_USER_DATA_COMMON: Record<string, number | string>
    PUSH_BUFF: Buff
    PUSH_STATE: StateRecord
  }
  interface LoginReply {
    level: number
    exp: number
    guide_info?: string
    /** Amounts by the names of resources. */
    resource: Record<string, number>
    energy: EnergyRecord[]
    buffs: Buff[]
    user_states: StateRecord[]
    switchs: { key: string; open: boolean }[]
    abtest: { key: string; open: boolean }[]
    pushSwitch?: Record<string, number>
    challengeNum?: number
  }
}
