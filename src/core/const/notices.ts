export enum SystemNoticeType {
  NONE = -1,
  /** A valentine gift, which also starts the valentine animation with the two players. */
  ACTIVITY_VALENTIVE = 1,
}

/** One notice that scrolls across the top of the screen. */
export class SystemNoticeData {
  /** How often it scrolls by, at least once. */
  Times: number

  constructor(
    public Text: string,
    times?: number,
    public NoticeType = SystemNoticeType.NONE,
    /** A player id; the player's own notices go first. */
    public fromPlayerInfo = '',
    public toPlayerInfo = '',
  ) {
    this.Times = times && times >= 1 ? times : 1
  }
}

/** The banner that tells of a player's new hero. */
export class HeroNoticeData {
  constructor(
    /** A text id, filled with the player's and the hero's name. */
    public Text: string,
    public heroId: number,
    public playerUid = '',
    public userName = '',
  ) {}
}
