export enum WorldSiteState {
  CLOSE = 0,
  /** Open to attack. */
  FIGHT = 1,
  /** Nobody attacks; gathering is possible. */
  PEACE = 2,
}

/** What stands on a tile: the "pointType" of the server's map points. */
export enum WorldMapEntityType {
  Blank = 0,
  City = 1,
  Monster = 2,
  Occupy = 3,
  Resource = 4,
  Throne = 10,
  Boss = 11,
  RALLY_BOSS = 12,
  Territory = 13,
  ACTIVITY_BOSS = 14,
  WorldSite = 15,
  ALLIANCE_BOSS = 17,
  RefugeeCamp = 18,
  AirDrop = 19,
  ItemGetMonster = 20,
}

export enum MarchType {
  NONE = 0,
  /** Scouting. */
  COUT = 1,
  BATTLE = 2,
  GATHER_RESOURCE = 3,
  ENCAMPMENT = 4,
  ATTACK_MONSTER = 5,
  ALLIANCE_REINFORCE = 6,
  ALLIANCE_TRADE = 7,
  ALLIANCE_RALLY_BATTLE = 8,
  ALLIANCE_RALLY_ASSEMBLY = 9,
  ATTACK_NPC_CITY = 10,
  ALLIANCE_GARRISON = 11,
  WONDER_BATTLE = 12,
  ATTACK_PLAYER = 13,
  ATTACK_WORLDBOSS = 14,
  RALLY_BOSS = 15,
  ALLIANCE_BUILDING = 16,
  WORLD_SITE = 17,
  ALLIANCE_BOSS = 18,
  THRONE = 19,
  AIR_DROP = 20,
  AIR_DROP_TRANSPORT = 21,
  AIR_DROP_INTERCEPT = 22,
}

export enum MarchState {
  INIT = 0,
  MARCHING = 1,
  ARRIVED = 2,
  RETURNING = 3,
  ARRIVED_HOME = 4,
  GATHERING = 5,
  ENCAMPING = 6,
  RALLY_ASSEMBLING = 7,
  RALLY_ASSEMBLED = 8,
  REINFORCING = 9,
  GARRISON = 10,
  OCCUPY = 11,
}

/** The column "throne_type" of the table "throne". */
export enum ThroneType {
  Throne = 1,
  SmallThrone = 2,
  Turret = 3,
  Tower = 4,
}

/** The rows of "throne_title" that come with rights. */
export enum ThroneTitle {
  None = -1,
  King = 1,
  Chancellor = 2,
}
/** These titles give other titles and gifts, and buy buffs. */
export const THRONE_RULERS: readonly number[] = [ThroneTitle.King, ThroneTitle.Chancellor]

/** Chinese characters, Latin letters and digits. */
export const KINGDOM_NAME = /^[\u4e00-\u9fa5A-Za-z0-9]+$/
export const KINGDOM_NAME_LENGTH = 10
export const KINGDOM_NOTICE_LENGTH = 160

/** The folder of the monsters' models. */
export const MONSTER_MODELS = 'ko_prefab/world/enemy/'
