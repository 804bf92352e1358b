export enum BattleType {
  PVE,
  PVP,
  /** For an area of the home island. */
  PVE_OBSTACLE,
  /** Against a monster of the world map. */
  PVM,
  PVP_Alliance,
  PVP_MilitaryRank,
  /** Gathering on a resource tile. */
  PVR,
  /** A report of the old format. */
  REPLAY,
  REPLAY_NewFight,
  PVP_Alliance_Assembly_Create,
  PVP_Alliance_Assembly_Join,
  PVP_Alliance_Assistance,
  WorldBoss,
  AllianceBuilding,
  WorldSite,
  AllianceBoss,
  Throne,
  /** Not a battle: the player chooses the city's defenders. */
  Protect_Select_solider,
  AIR_DROP,
  AIR_DROP_Intercept,
}
