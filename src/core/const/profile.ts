/** What the rename panel renames. */
export enum ChangeNameType {
  NICKNAME = 0,
  WORLD_SITE = 1,
  THRONE = 2,
}

/** The gold price of a name or province change after `earlier` previous changes. */
export const changePrice = (earlier: number): number => (earlier > 5 ? 200 : earlier > 0 ? 100 : 0)

/** Letters of a player's name, at most. */
export const LONGEST_NAME = 12

/** The built-in pictures that a player may choose; each name ends in the gender that it shows. */
export const HEAD_NAMES = ['icon_felman01_0', 'icon_felman02_0', 'icon_man01_1', 'icon_man02_1']

export enum TPlayerGender {
  Unknow = 0,
  Male = 1,
  Female = 2,
}
