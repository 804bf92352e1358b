/** The share configuration, as its service publishes it in one JSON file. */
export interface ShareConfig {
  /** Keyed by share point. A point without rules has no budget. */
  configs: Record<string, PointRules | undefined>
  properties: Properties
  fakeList: FakeShareRule[]
  videos: Record<string, VideoHintRule[] | undefined>
  list: Partial<SharePointRow>[]
}

/** What the configuration service has found out about the client. */
export interface Properties {
  bsgs: boolean
  city: string
  gender: number
  province: string
}

export interface PointRules {
  /** Measures the budgets against the day's totals of all points. */
  global?: boolean
  list?: RuleEntry[]
}

export interface RuleEntry {
  condition?: Condition
  action?: Step[]
}

export interface Step {
  type: 'share' | 'ad'
  /** Uses a day, or `UNLIMITED`. */
  times: number
}

export const UNLIMITED = -1

/** What a rule entry offers: "adOvering" is its last video, which has no share to fall back on; "over" is nothing. */
export type IShareSeverType = Step['type'] | 'adOvering' | 'over'

/** An absent key sets no restriction. */
export interface Condition {
  pfs?: (string | number)[]
  sys?: string[]
  gender?: number
  /** Excluded. */
  maxlevel?: number
  minlevel?: number
  /** Despite its name, true selects the players who registered more than a day ago. */
  newuser?: boolean
  bsgs?: boolean
  provinces?: (string | number)[]
  since?: TimePoint
  until?: TimePoint
}

/** Year, month (from 1), day, weekday (1 Monday to 7 or 0 Sunday), hour, minute, second. */
export type TimePoint = Partial<Record<'y' | 'm' | 'd' | 'w' | 'h' | 'i' | 's', number | string>>

export interface FakeShareRule {
  condition?: Condition
  /** Percentages joined by "|", one for each share of the day; "-1" repeats the one before it from there on. */
  fakes: string
  /** Seconds that a share must take at least. */
  time: number
}

export interface VideoHintRule {
  condition?: Condition
  /** For each video of the day: after `t` seconds, with a chance of `p` per cent. */
  action?: { t: number; p: number }[]
}

export const EMPTY_ROW = {
  id: 0,
  share_type: 0,
  share_des: '',
  /** Picture and text id for a group whose weights are all 0. */
  share_icon: '',
  item_id: 0,
  item_num: 0,
  item_limit: 0,
  mail_dialog: 0,
  comment: '',
  sharegroupid: 0,
  daily_count: 0,
  inspect_id: 0,
  adunit: '',
  share_box_id: 0,
  group: [] as { id: number; weight: number; text: string; icon: string }[],
  /** Not 0: the fake-share check applies. */
  share_true: 0,
}

export type SharePointRow = typeof EMPTY_ROW

/** The hint time of a video without a hint. */
export const NO_HINT = -1
