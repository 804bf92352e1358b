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
