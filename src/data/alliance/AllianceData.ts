import type { PushOf, ReplyOf } from '#/protocol'
import type { AllianceBasic, AllianceInfo, ChatPresent, NewsRecord, StarTasks } from '#/protocol/alliance'
import type { HelpRecord, OwnHelpRecord } from '#/protocol/allianceHelp'
import { EventId } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { PlayerInfo } from '../profile'
import { eachEntry, recordsOf, sameId } from '../store'
import { AllianceChatRewardData } from './records/AllianceChatRewardData'
import { AllianceDynamicData } from './records/AllianceDynamicData'
import { AllianceHelpData } from './records/AllianceHelpData'
import { AllianceScienceData } from './records/AllianceScienceData'
import { AllianceShopData } from './records/AllianceShopData'
import { AllianceStarTaskData } from './records/AllianceStarTaskData'
import { AllianceTerritoryData } from './records/AllianceTerritoryData'

/** Help requests are listed only from members at least this many levels below the player. */
const LEVELS_BELOW = 2
/** A listed request must cost less than one part in this many of the player's coins. */
const SHARE_OF_COINS = 100
const FULFILLED = 1
const REMOVE = 2

/** An alliance: the player's own, or another one that a view shows. */
export class AllianceData {
  /** 0 for no alliance. */
  Aid = 0
  ServerId?: number
  LeaderUid = 0
  LeaderName = ''
  Power?: number
  MemberCount?: number
  MemberMax?: number
  Notice?: string
  Manifesto?: string
  /** The player's rank, 1 to 5; 5 is the leader. */
  Rank?: number
  Name?: string
  Tag?: string
  /** The badge. */
  SymbolTotem = 0
  /** 0 joins at once, 1 applies first. */
  JoinType?: number
  /** The least level of new members, and their province; -1 for any. */
  LevelLimit?: number
  ProvinceLimit?: number

  /** Help requests made today, and the daily limit. */
  AllianceHelpCount = 0
  AllianceHelpMax = 0
  /** Honour earned by helping today, and the daily limit. */
  AllianceHelpHonorCount = 0
  AllianceHelpHonorMax = 0
  /** The coins that a request brings. */
  HelpCoin = 0
  /** The player's own request. */
  SelfHelpData: AllianceHelpData | null = null
  /** Who helped last. */
  HelperInfo: PlayerInfo | null = null
  /** Requests of others. */
  AllianceHelpList: AllianceHelpData[] = []

  ChatRewardList: AllianceChatRewardData[] = []
  /** The oldest first. */
  memberDynamicList: AllianceDynamicData[] = []
  readonly AllianceStarTaskData = new AllianceStarTaskData()
  readonly scienceData = new AllianceScienceData()
  readonly shopData = new AllianceShopData()
  private territory?: AllianceTerritoryData
  private color = 1

  constructor(info?: AllianceInfo) {
    if (!info) return
    this.UpdateData(info)
    // A member who looks at alliances also gets the exchanges of his own anew.
    if (this.isInAlliance()) service('userData').GetAllianceExchangesByTypeHandler()
  }

  isInAlliance(): boolean {
    return this.Aid > 0
  }

  /** The most honour that a day's donations to science earn. */
  getAllianceScienceScore(): number {
    return setting(SETTING.donationHonourADay)
  }

  get territoryData(): AllianceTerritoryData {
    this.territory ??= new AllianceTerritoryData()
    return this.territory
  }

  get SymbolColor(): number {
    return this.color || 1
  }

  set SymbolColor(color: number) {
    this.color = color
  }

  UpdateData(info: AllianceInfo): void {
    this.Aid = Number(info.aid ?? 0)
    this.ServerId = info.serverId
    this.LeaderUid = Number(info.leaderUid ?? 0)
    this.LeaderName = info.leaderName ?? ''
    this.Power = info.power
    this.MemberCount = info.memberCount
    this.MemberMax = info.memberMax
    this.Notice = info.notice
    this.Manifesto = info.manifesto
    this.Rank = info.rank
    if (info.basic) this.updateBasic(info.basic)
    this.UpdateSelfHelpData(info.selfCoinHelp)
  }

  /** What officers may change, under the server's names. */
  get basic(): AllianceBasic {
    return {
      name: this.Name ?? '',
      tag: this.Tag ?? '',
      symbolTotem: this.SymbolTotem,
      symbolColor: this.SymbolColor,
      joinType: this.JoinType ?? 0,
      levelLimit: this.LevelLimit ?? 0,
      provinceLimit: this.ProvinceLimit ?? -1,
    }
  }

  updateBasic(basic: AllianceBasic): void {
    this.Name = basic.name
    this.Tag = basic.tag
    this.SymbolTotem = basic.symbolTotem ?? 0
    this.JoinType = basic.joinType
    this.LevelLimit = basic.levelLimit
    this.ProvinceLimit = basic.provinceLimit
    this.color = basic.symbolColor
  }

  UpdateAllianceTaskData(data?: StarTasks): void {
    this.AllianceStarTaskData.UpdateData(data)
  }

  UpdateAllianceHelpData({ coinHelps, selfCoinHelp }: ReplyOf<'ALLIANCE_GET_HELPLIST'>): void {
    this.UpdateAllianceHelpList(coinHelps)
    this.UpdateSelfHelpData(selfCoinHelp)
  }

  /** A missing request means that it has ended; a missing helper leaves the known one unchanged. */
  UpdateSelfHelpData(help?: OwnHelpRecord | null): void {
    if (!help) return
    this.AllianceHelpCount = help.todayRequestCount ?? this.AllianceHelpCount
    this.AllianceHelpMax = help.requestMaxCount ?? this.AllianceHelpMax
    this.AllianceHelpHonorCount = help.alHelpCoinDailyHonor ?? this.AllianceHelpHonorCount
    this.AllianceHelpHonorMax = help.alHelpCoinDailyMaxHonor ?? this.AllianceHelpHonorMax
    this.HelpCoin = help.coin ?? this.HelpCoin
    this.SelfHelpData = help.requestHelp ? new AllianceHelpData(help.requestHelp) : null
    if (help.helperInfo) {
      this.HelperInfo ??= new PlayerInfo()
      this.HelperInfo.update(help.helperInfo.playerInfo)
    }
    EVENT.emit(EventId.AllianceHelpUpdate)
  }

  /** The player's request was fulfilled, and its coins wait. */
  haveAllianceHelp(): boolean {
    return this.SelfHelpData?.State === FULFILLED
  }

  UpdateAllianceHelpHonorCount(honor: number): void {
    this.AllianceHelpHonorCount = honor
  }

  UpdateAllianceHelpList(list?: HelpRecord[] | null): void {
    this.AllianceHelpList = recordsOf(list, 'coinHelps', data => new AllianceHelpData(data))
  }

  /** Adds the requests that the player can easily afford. */
  AddAllianceHelpList(data?: PushOf<'PUSH_ALLIANCE_HELP_ADD'> | null): void {
    if (!data?.coinHelps) return
    eachEntry(data.coinHelps, 'coinHelps', help => this.AddAllianceHelpDataToList(new AllianceHelpData(help)))
    EVENT.emit(EventId.AllianceHelpUpdate)
  }

  AddAllianceHelpDataToList(help: AllianceHelpData): void {
    const { Level, Resource } = service('userData')
    const fits = Level >= help.PlayerInfo.level + LEVELS_BELOW && SHARE_OF_COINS * help.Num < Resource.Coin
    if (fits && !this.AllianceHelpList.some(({ Id }) => Id === help.Id)) this.AllianceHelpList.push(help)
  }

  DeleteAllianceHelpData(id: string): void {
    removeFirst(this.AllianceHelpList, help => help.Id === id)
    EVENT.emit(EventId.AllianceHelpUpdate)
  }

  UpdateChatRewardList(list?: ChatPresent[] | null): void {
    this.ChatRewardList = recordsOf(list, 'chatRewards', data => new AllianceChatRewardData(data))
  }

  UpdateOneChatReward(data: ChatPresent, operation?: number): void {
    const same = ({ Id }: AllianceChatRewardData) => sameId(Id, data.id)
    if (operation === REMOVE) removeFirst(this.ChatRewardList, same)
    else if (!this.ChatRewardList.some(same)) this.ChatRewardList.push(new AllianceChatRewardData(data))
  }

  AddAlianceMemberDynamic(list: NewsRecord[]): void {
    this.memberDynamicList.push(...recordsOf(list, 'news', data => new AllianceDynamicData(data)))
    EVENT.emit(EventId.AllianceMemberDynamicUpdate)
  }

  UpdateAlianceMemberDynamic(list: NewsRecord[]): void {
    this.memberDynamicList = recordsOf(list, 'news', data => new AllianceDynamicData(data))
  }

  /** The newest first. */
  getAllianceMemberDynamicList(): AllianceDynamicData[] {
    return this.memberDynamicList.toReversed()
  }
}

export function removeFirst<T>(list: T[], matches: (one: T) => boolean): boolean {
  const place = list.findIndex(matches)
  if (place >= 0) list.splice(place, 1)
  return place >= 0
}
