/** The side of a battle. The attacker is drawn in the lower half. */
export enum NBattleForces {
  Attacker,
  Defender,
}

export enum NBattleTerrainType {
  Ground,
  Water,
  Air,
}

export enum NBattleUnitAction {
  Fire,
  BulletToTarget,
  Hit,
  SpecFire,
  Dead,
}

export enum NBattleDamageFlags {
  Hit = 1,
  Miss = 2,
  Crit = 4,
}

export enum NBattleStates {
  /** The formation can be edited. */
  SELECT,
  /** The start request has been sent. */
  READY,
  /** A report is playing. */
  START,
  OVER,
}

/** The `t` of a report step. */
export enum NBattlePvPDataProcessType {
  Enter = 1,
  Attack,
  Skill,
  Round,
  RemoveSkillBuff,
  EnterHero,
  AddSkillBuff,
}

/** The `actType` of an attack step. */
export enum NBattleActType {
  Miss = 1,
  Hit,
  Crit,
}

export enum NBattleReportDataType {
  Unknow,
  PvE,
  PvR,
}

/** The column "playback" of the table "hero_skill". */
export enum NBattleSkillPlayType {
  None,
  InBattle,
  StartBattle,
}

export enum NBattleSkillShowType {
  single = 1,
  all,
}

/** The `fightType` of a report. */
export enum NBattleReportType {
  PvP = 2,
  PvR = 3,
  PvM = 4,
  PvB = 5,
  PvP_Team = 7,
  PvB_Team = 9,
  PvP_WONDER = 10,
  PvB_Alliance = 11,
  Throne = 12,
}

/** The `result` of a report. */
export enum NBattleResult {
  AttackerWon = 1,
  DefenderWon,
}

/** The `isDead` of a soldier in a report. */
export enum NBattleFate {
  Live,
  Dead,
  Wounded,
}

/**
 * A player with this building fights with one unit in the shape of a golden piglet. In reports that unit has this
 * buff.
 */
export const PIGLET = { buff: 921006, buildingGroup: 4120 }
