// Rallies and reinforcements. Times are server seconds, profiles JSON texts.
import type { MarchState, WorldMapEntityType } from '@/core/const/world'
import { marchArmy } from './battle'
import { type Described, describeRequests, type Id, id, int, type Position, position, request } from './core'

/** The units of one kind that a player has sent. */
export interface RallyArmy {
  armyId: number
  ids?: Id[]
  /** Only in a reinforcement. */
  num?: number
}

export interface RallyMember {
  uid: string
  name: string
  playerInfo: string
  power: number
  marchId: Id
  /** Start of the member's march to the leader's city; 0 for the leader. */
  startTime: number
  arriveTime?: number
  armyList: RallyArmy[]
}

export interface Rally {
  teamId: Id
  /** The leader's march. */
  marchId: Id
  leaderUid: string
  leaderAid: number
  leaderName: string
  leaderPlayerInfo: string
  /** Where the members gather. */
  leaderPos?: Position
  power?: number
  targetPos: Position
  /** These five describe the owner of a city; they are empty or 0 for other targets. */
  targetUid: string
  targetAid: number
  targetName: string
  targetPlayerInfo: string
  targetskinId: number
  /** A city when missing. */
  pointType?: WorldMapEntityType
  /** A row of "throne", "district" or "monster_group", by `pointType`. */
  itemId?: number
  /** `INIT` while it gathers. */
  marchState: MarchState
  /** How long it gathers, when it sets off, and when it arrives. */
  waitTime: number
  startTime: number
  arriveTime: number
  createTime: number
  /** The rally's current and maximum number of units. */
  rallySize: number
  rallyCapacity: number
  /** The leader is one of them. */
  members: RallyMember[]
}

/** An ally's troops in the player's city. */
export interface Reinforcement {
  uid: Id
  playerInfo: string
  armyList: RallyArmy[]
}

export interface ReinforcementRecord {
  playerInfo: string
  /** Units. */
  amount: number
  time: number
}

export interface RallyBattle {
  sourceAid: number
  sourceTag: string
  sourcePlayerInfo: string
  targetAid: number
  targetTag: string
  targetPlayerInfo: string
  targetPointType: WorldMapEntityType
  /** As `itemId` of the rally. */
  targetId?: number
  /** 1 when the attacker has won, 2 when the defender has. */
  result: number
  time: number
}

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
    /** The reply that its request would get now. It comes unasked when allies' troops arrive or leave. */
    ALLIANCE_Assistances: { member: Reinforcement[] }
  }
  interface LoginReply {
    /** How many searches for a rally's boss are left today. */
    rally_boss_search?: number
  }
}
