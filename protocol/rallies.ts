import type { Rally, RallyBattle, Reinforcement, ReinforcementRecord } from '@/data/alliance/records/rallies'
import { marchArmy } from './battle'
import { type Described, describeRequests, type Id, id, int, type Position, position, request } from './core'

export const requests = describeRequests({
  /** `time` is the seconds for which the rally gathers. */
  ALLIANCE_Assembly_Create: request({ marchType: int, time: int.optional(), ...position, ...marchArmy }),
  ALLIANCE_Assembly_Join: request({ marchType: int, teamId: id, ...marchArmy }),
  /** Reinforces an ally's city. */
  ALLIANCE_Defend: request({ marchType: int, ...position, ...marchArmy }),
  /** The leader cancels a rally that has not set out yet. */
  ALLIANCE_Assembly_Cancel: request({ teamId: id }),
  /** The leader sends a member home. */
  ALLIANCE_Assembly_Repatriation: request({ teamId: id, marchId: id }),
  /** The alliance's own rallies, and those against its members. */
  ALLIANCE_Assemblys: request().reply<{ assault: Rally[]; covering: Rally[] }>(),
  ALLIANCE_AssemblyBattleRecored: request().reply<{ recordList: RallyBattle[] }>(),
  ALLIANCE_Assistances: request().reply<{ member: Reinforcement[] }>(),
  ALLIANCE_AssistanceRecored: request().reply<{ reinforceList: ReinforcementRecord[] }>(),
  /** Sends the troops of this ally home from the player's city. */
  ALLIANCE_BACKAssistance: request({ uid: id }),
  /** For how many more rally bosses the player is rewarded today. */
  ACTIVITY_WATHAMMER_COUNT: request().reply<{ count: number }>(),
  /** A rally boss near the player's city that suits his level. */
  WORLD_SEARCH_RALLYBOSS: request().reply<{ point?: Position }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_Assembly: Rally
    /** The rally sets off. */
    PUSH_ALLIANCE_Assembly_Success: Rally
    PUSH_ALLIANCE_Assembly_Created: Rally
    PUSH_ALLIANCE_Assembly_DEL: { teamId: Id }
    /** Others gather against an alliance. */
    PUSH_ALLIANCE_Assemblyed: Rally
  }
  interface LoginReply {
    /** How many searches for a rally's boss are left today. */
    rally_boss_search?: number
  }
}
