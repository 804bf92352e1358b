// Rules of alliance donations and coin help that the game and its server share.

/** What a coin donation gives a science once the donor has no regular ones left. */
export const spareDonationExp = (usual: number): number => Math.floor(usual / 10)

/** A member can't be helped by someone five or more levels lower. */
export const isTooHighToHelp = (askerLevel: number, helperLevel: number): boolean =>
  askerLevel - helperLevel >= 5
