/** The field "t" of a link shared to chat. */
export enum ChatShareLinkType {
  POSITION = 0,
  BATTLE = 1,
}

/** The field "st" of a link shared to chat. */
export enum ChatShareLinkSubType {
  /** A resource point. */
  RES = 0,
  BOSS = 1,
  /** A boss for a rally. */
  ASSEMBLE_BOSS = 2,
  MONSTER = 3,
  PLAYER = 4,
  WORLDSITE = 5,
  /** A battle report. */
  BATTLE = 6,
}
