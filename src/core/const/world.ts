export enum WorldSiteState {
  CLOSE = 0,
  /** Open to attack. */
  FIGHT = 1,
  /** Nobody attacks; gathering is possible. */
  PEACE = 2,
}
