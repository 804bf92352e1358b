// Rules of alliance donations and coin help that the game and its server share.

/** What a coin donation gives a science once the donor has no regular ones left. */
export const spareDonationExp = (usual: number): number => Math.floor(usual / 10)

/** Nobody helps a member who is five levels or more above him. */
export const isTooHighToHelp = (askerLevel: number, helperLevel: number): boolean =>
  askerLevel - helperLevel >= 5
