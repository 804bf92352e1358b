import type { Rally } from '@/data/alliance'
import { marchArmy } from './battle'
import { type Described, describeRequests, type Id, id, int, type Loose, position, request } from './core'

export const requests = describeRequests({
  /** `time` is the seconds for which the rally gathers. */
  ALLIANCE_Assembly_Create: request({ marchType: int, time: int.optional(), ...position, ...marchArmy }),
  ALLIANCE_Assembly_Join: request({ marchType: int, teamId: id, ...marchArmy }),
  /** Reinforces an ally's city. */
  ALLIANCE_Defend: request({ marchType: int, ...position, ...marchArmy }),
  /** By its leader, before it has set out. */
  ALLIANCE_Assembly_Cancel: request({ teamId: id }),
  ALLIANCE_Assemblys: request().reply<{ assault: Rally[]; covering: Rally[] }>(),
  ALLIANCE_AssemblyBattleRecored: request().reply<{ recordList: Loose[] }>(),
  ALLIANCE_Assistances: request().reply<{ member: Loose[] }>(),
  ALLIANCE_AssistanceRecored: request().reply<{ reinforceList: Loose[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_Assembly: Rally
    PUSH_ALLIANCE_Assembly_Success: Rally
    PUSH_ALLIANCE_Assembly_Created: Rally
    PUSH_ALLIANCE_Assembly_DEL: { teamId: Id }
    /** Others gather against an alliance. */
    PUSH_ALLIANCE_Assemblyed: Rally & { targetAid: number; leaderUid: Id }
  }
}
