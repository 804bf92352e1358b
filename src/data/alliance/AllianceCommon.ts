/** Badges are numbered from 1 to this. */
export const ICON_NUM = 2
/** Colours are numbered from 1 to this. */
export const COLOR_NUM = 10

export const LEADER_RANK = 5
export const OFFICER_RANK = 4

export enum AllianceCityState {
  peace = 0,
  fight = 1,
}

export enum AllianceRoleBufType {
  coin = 0,
  gold = 1,
  leader = 2,
}

export enum AllianceWelfareType {
  /** The player's own request for coins, once it is fulfilled. */
  Help = 0,
  /** The gift for newcomers. */
  FakeGift = 1,
}

/** The row keys of the table `league_rank`. */
export enum AllianceAuthorityType {
  ReceiveGift = 0,
  UpMember = 1,
  DownMember = 2,
  ExpelMember = 3,
  Invite = 4,
  ManageApply = 5,
  EditNotice = 6,
  EditDeclare = 7,
  EditSlogan = 8,
  ChangeBadge = 9,
  ChangeName = 10,
  SelectLanguage = 11,
  OpenRecruit = 12,
  GiveUpPosition = 13,
  Dismiss = 14,
  ChangeCountry = 15,
  UpScience = 16,
  RecommendScience = 17,
  SendToAllMail = 18,
  SetBoss = 22,
}

export enum AllianceTerritoryBuildType {
  Fortress = 1,
  SuperMine = 2,
  Defense = 3,
}

export enum AllianceDevelopType {
  Donate = 1,
  Shop = 2,
  Member = 3,
  Rank = 4,
  Function = 5,
  Apply = 6,
  Territory = 7,
  Gift = 8,
}

export enum AllianceJoinType {
  AtOnce = 0,
  ByApplication = 1,
  Closed = 2,
}

/** Whether a row of `league_rank` grants its right to a rank. A row that isn't shown grants it to nobody. */
export function rankHolds(row: { is_show: unknown } | null | undefined, rank?: number): boolean {
  return row?.is_show === 1 && Number(Reflect.get(row, `rank${rank}`)) === 1
}

export const badgePath = (symbolTotem: number) => `UI/ko_common/icon_alliance_${symbolTotem}` as const
export const rankIconPath = (rank: number) => `UI/ko_common/icon_allianceRank_${rank}` as const

/** "[TAG]Name", as lists show an alliance. */
export const taggedName = ({ Tag = '', Name = '' }: { Tag?: string; Name?: string }) => `[${Tag}]${Name}`

export const RANKS_FROM_TOP = [5, 4, 3, 2, 1] as const
/** The text id of a rank's name. */
export const rankNameId = (rank: number): string => String(102_609 - rank)
