import { z } from 'zod'
import type {
  NBattleActType,
  NBattleFate,
  NBattlePvPDataProcessType,
  NBattleReportType,
  NBattleResult,
} from '@/core/const/battle'
import {
  count,
  type Described,
  describeRequests,
  type Id,
  id,
  ids,
  int,
  type Position,
  request,
} from './core'
import type { HeroRecord } from './heroes'
import type { Profile } from './profile'
import type { Reward } from './rewards'

/** A stack of soldiers of one kind in one slot. */
export interface ReportUnit {
  /** Its owner; 0 for none. */
  uid: Id
  armyId: number
  /** Steps name the stack by this. */
  uuid: string
  uuids?: { uuid: string; isDead: NBattleFate }[]
  /** The power of all its soldiers together at the start. */
  maxPower?: number
  isDead?: NBattleFate
}

export interface ReportPlayer {
  /** 0 for monsters. */
  uid: Id
  /** The JSON text of the profile does as well. */
  playerInfo?: Profile | string
  level?: number
  heroList?: Partial<HeroRecord>[]
  effectBuffs?: ({ id: number; val: number } | { specialType: 1; bufid: number; value: number })[]
}

export interface ReportSide {
  /** The leading player. */
  uid: Id
  /** How many slots the side has. */
  attackPointNum: number
  units?: ReportUnit[]
  players?: ReportPlayer[]
  /** For a buff on one unit, `data` begins with that unit's uuid. */
  buffs?: { bufid: number; data: string[] }[]
  allStandings?: { total: number; dead: number; wounded: number; survival: number }
  unitGroup?: { standings?: { armyId: number; dead: number }[] }[]
}

export interface ReportStep {
  t: NBattlePvPDataProcessType
  /** Milliseconds. Neighbours with the same `tl`, `t` and `source` play as one group. */
  tl: number
  source?: string
  target?: string
  /** Enter: the position code. Attack: the damage. Skill, AddSkillBuff: the row of "hero_skill". */
  val?: number
  /** The change of the attacking unit's own strength. */
  selfVal?: number
  actType?: NBattleActType
  /** A row of "hero_skill". EnterHero: 2 for a hero of the defender. */
  skill?: number
  hero?: number
}

export interface Battle {
  /** The format; below 1 it can't be shown. */
  ver?: number
  fightType: NBattleReportType
  result: NBattleResult
  attacker: ReportSide
  defender: ReportSide
  process?: ReportStep[]
}

/** The report behind a mail. A scout report has only a defender. */
export interface ReportStr {
  battle: Battle
  /** Where it was fought, and where the attacker came from. */
  pointStr?: Position
  srcPointStr?: Position
  /** The row of "monster" when the defender is one. */
  pveId?: number
  reward?: Reward
  /** 1 for this format. */
  newFight?: number
  /** 1 tells the player that he was scouted, and the next four by whom. */
  flag?: number
  scoutName?: string
  scoutUid?: Id
  scoutPlayerInfo?: string
  text?: string
  /** When the scouted city's shield ends, in server seconds. */
  shieldTime?: number
}

export interface OldSide {
  playerUid: Id
  playerInfo?: Profile
  unitArray?: { armyId: number; id?: Id }[]
}

/** A report of the old format, between players or against the row `pveId` of "monster". */
export interface OldReport {
  /** `battleType` is 1 against a monster, 2 between players. */
  battle: { battleType?: number; attacker: OldSide; defender: OldSide }
  battleStep?: { battleResult?: { result?: number } }[]
  /** The winner. */
  vicUid?: Id
  pveId?: number
}

export interface AreaBattleReply {
  battle: Battle
  /** Action energy after the battle; below 0 for none. */
  energy: number
  reward?: Reward
}

/** One entry for each filled slot; `pos` is its position code. */
const armyList = z.array(z.object({ pos: count, armyId: id, armyNum: count })).max(9)
export type ArmyList = z.output<typeof armyList>

/** The formation of a march, to be spread: `request({ ...marchArmy, ...position })`. Both lists are the same. */
export const marchArmy = { armyList, armyListNew: armyList.optional(), heroList: ids.default([]) }

/** A slot of the city's defence: its index, and the army id or 0. */
const defenceSlot = z.object({ pos: int.min(0), armyId: id })
export type DefenceSlot = z.output<typeof defenceSlot>

interface Level {
  itemId: number
  /** 1 when it is won. */
  stat: number
}

export const requests = describeRequests({
  /** `armyList` has the ids of the units, in the order of their slots. */
  NBATTLE_START_PVE_OBSTACLE: request({
    areaId: id,
    pveId: id,
    armyList: ids,
    heroList: ids.default([]),
  }).reply<AreaBattleReply>(),
  /** The alliance challenge. */
  ALLIANCE_PVP: request({ rank: int, armyList }).reply<{ fightProcessJson?: Partial<OldReport> }>(),
  STARTA_PVE_OBSTACLE: request({ areaId: id, pveId: id, armyList: ids }),
  SetDefenseArmy: request({ armyInfo: z.array(defenceSlot).max(9), heroIds: ids }).reply<{
    defenseArmyInfo?: DefenceSlot[]
    changedHeroes?: HeroRecord[]
  }>(),

  // The client handles these replies but sends none of the requests yet: their parameters are still to be described.
  ADVENTURE: request().reply<{ adventure?: Level; nextAdventure?: Level }>(),
  STARTADVENTURE: request(),
  ADVENTURECLICK: request(),
  STARTA_PVE_OBSTACLE_ATTACK: request(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface LoginReply {
    defenseArmyInfo?: DefenceSlot[]
  }
}
