/** Rows of the table "test", each of which splits the players into groups. */
export enum AbTestType {
  /** The loading screen's background. */
  Loading = 1,
  /** The models of low-level land armies. */
  Army = 2,
  Npc = 3,
  /** The variant of the tutorial. */
  NewGuide = 4,
}
