import type { EnergyType } from '@/core/const/resources'

export interface Buff {
  id: number
  val: number
}

/** An energy that returns by itself, under the names that the server gives. Times are server seconds. */
export interface EnergyState {
  /** The points at `syncTime`. They may lie above the maximum, after a purchase. */
  point: number
  syncTime: number
  /** `restorePoint` points regenerate every `restoreSec` seconds up to the maximum; 0 points means no regeneration. */
  restorePoint: number
  restoreSec: number
  pointMax: number
}

export interface EnergyRecord extends EnergyState {
  type: EnergyType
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
    /** With the reason "upgrade_level", a new level has filled it up. */
    PUSH_ENERGY: EnergyRecord & { reason?: string }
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
