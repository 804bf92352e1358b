/** One science of the alliance. */
export class AllianceScienceItemData {
  readonly aid: number
  /** Its group in the table "alliance_science". */
  readonly sid: number
  readonly lv: number
  readonly exp: number
  /** 1 while it rises, until `endTime` in server seconds. */
  status: number
  readonly endTime: number
  readonly recommend: boolean

  constructor(
    data: Record<string, any>,
    /** The server knows it; the others are still closed. */
    readonly lockStatus = false,
  ) {
    this.aid = data.aid ?? 0
    this.sid = data.sid ?? 0
    this.lv = data.lv ?? 0
    this.exp = data.exp ?? 0
    this.status = data.status ?? 0
    this.endTime = data.endTime ?? 0
    this.recommend = data.recommend ?? false
  }
}
