// The records of rallies and reinforcements, as the server sends them. Times are server seconds, profiles JSON texts.
import type { Position } from '#/protocol/core'
import type { GameDefine } from '@/core/const'
import type { Id } from '../../store'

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
  pointType?: GameDefine.WorldMapEntityType
  /** A row of "throne", "district" or "monster_group", by `pointType`. */
  itemId?: number
  /** `INIT` while it gathers. */
  marchState: GameDefine.MarchState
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
  targetPointType: GameDefine.WorldMapEntityType
  /** As `itemId` of the rally. */
  targetId?: number
  /** 1 when the attacker has won, 2 when the defender has. */
  result: number
  time: number
}
