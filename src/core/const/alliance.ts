/** What a button of the alliance panels opens; the button's custom text is the number. */
export enum AllianceFunction {
  Mail = 0,
  War = 1,
  Shop = 2,
  Science = 3,
  Rank = 4,
  Help = 5,
  Territory = 6,
  Unkonw = 7,
  Apply = 8,

  // The settings:
  PublicMsg = 9,
  ChangeInfo = 10,
  GiveUpLeader = 11,
  ReplaceLeader = 12,
  InviteFriend = 13,
  Jurisdiction = 14,
  Dissolution = 15,
  Leave = 16,
}

export enum AllianceTerritoryBuildStatus {
  Locked = 0,
  CanBuild = 1,
  Building = 2,
  CanGarrison = 3,
}

export enum MemberDynamicType {
  join_alliance = 1,
  exit_alliance = 2,
  kick_alliance = 3,
  up_power = 4,
  down_power = 5,
  alliance_science = 6,
  battle_win = 7,
  battle_fail = 8,
  territory_build = 9,
  territory_complete = 10,
}
