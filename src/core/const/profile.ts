/** What the rename panel renames. */
export enum ChangeNameType {
  NICKNAME = 0,
  WORLD_SITE = 1,
  THRONE = 2,
}

export enum TPlayerGender {
  Unknow = 0,
  Male = 1,
  Female = 2,
}
