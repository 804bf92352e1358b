import type { Gift } from '#/content/tables/goods/gift'
import type { ReplyOf, Reward } from '#/protocol'
import type { ActivityExtras, ActivityRecord, ActivityTargetRecord } from '#/protocol/activities'
import type { GameDefine } from '@/core/const'
import type { Player } from '../core/Player'
import type { PageRange } from '../core/pages'
import type { DEEDS } from '../quests/counted'

/** What targets can count besides the deeds of quests. A feature may declare more, and report them with `advance`. */
export interface ActivityDeeds {
  /** The gold that a payment has bought. */
  recharge: true
  /** Once a day. */
  login: true
  /** A friend has joined through the player's invitation. */
  invite: true
}
export type Deed = keyof typeof DEEDS | keyof ActivityDeeds

/** A row of "reward", or a gift that only the server needs to know. */
export type Prize = number | Gift

/** A goal that the server counts towards. Its id is its place in the activity's list, from 1. */
export interface Target {
  counts: Deed
  target: number
  /** A text id; `{0}` is the target number. */
  desc: string
  prize: Prize
  /** Begins anew each day. */
  daily?: true
  /** Counts only on this day of the round, from 1. */
  day?: number
  /** Further keys of the target's record, such as `page` or `guideId`. */
  record?: Partial<ActivityTargetRecord>
}

export interface RankBand {
  /** Places, counted from 1. */
  from: number
  to: number
  prize: Prize
}

type Kind = GameDefine.ActivityShowUIType
type ToldKind = keyof ActivityExtras
/** Only some kinds have an `extra`, and those always. */
type ExtraByKind =
  | { showUiType: Exclude<Kind, ToldKind>; extra?: undefined }
  | { [One in ToldKind]: { showUiType: One; extra(player: Player): ActivityExtras[One] } }[ToldKind]

/** An activity that the server runs in rounds, one after the other, from the day on which it started. */
export type Activity = ExtraByKind & {
  id: number
  /** The highest has the first tab. */
  priority: number
  /** Names its pictures in assets/art/families/activities.ts. */
  look: string
  /** Text ids: the tab's caption, and the sentence on the banner. */
  name: string
  desc: string
  /** The length of a round; 7 unless given. */
  days?: number
  /** The day of the player's first round, for an activity that doesn't begin on the same day for everybody. */
  firstDay?(player: Player): number | undefined
  /** Without it only rich players take part. */
  isFor?(player: Player): boolean
  /** Further keys of its record, such as `recharge`, `festivalEntrance` or `bannerTittle`. */
  record?: Partial<ActivityRecord>
  targets?: Target[]
  /** Rows of "convert" that it offers, as its targets. */
  trades?: number[]
  /** The records of targets that it counts by itself, in place of `targets`. */
  ownTargets?(player: Player): ActivityTargetRecord[]
  /** What it still owes for the claims of a round that is over. What came by mail counts as claimed. */
  owed?(tally: { claims: number; taken: number }): Reward[]
  /** Refuses the claim of a finished target that must wait. */
  checkClaim?(player: Player, target: Target): void
  /** Hears every deed of a player for whom the activity runs. */
  onDeed?(player: Player, deed: Deed): void
  /** Answers `GET_ACTIVITY_RANK` for an activity with several rankings. */
  rankPage?(player: Player, listType: number, range: PageRange): ReplyOf<'GET_ACTIVITY_RANK'>
  ranking?: {
    /** Mailed when the round ends. */
    bands: RankBand[]
    /** About what the best ready-made neighbour scores. */
    rivalsReach: number
    /** Which neighbours take part; all unless given. */
    isRival?(neighbour: Player): boolean
    /** What adds to the score. Without it the feature calls `addActivityScore`. */
    counts?: Deed
  }
}

declare module '../core/Feature' {
  interface Feature {
    activities?: Activity[]
  }
}

/** An `isFor` that lets every player take part. */
export const everybody = (): boolean => true
