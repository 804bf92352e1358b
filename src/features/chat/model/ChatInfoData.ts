/*
 * Turns the differing messages of the game connection, the room-chat service and the alliance's
 * exchanges into one kind of record for the lists. Each filling method reads the sender, time and
 * words of its own source. What is shown is worked out later by getters: the words depend on the
 * translation switch, and the comparable time on the size of the stored number. Ownership follows
 * from the sender's uid, so that must be set before anything that asks for it.
 */
import type { ChatRecord, ChatShareLinkData } from '#/protocol/chat'
import type { Exchange } from '#/protocol/exchanges'
import type { PrivateMessage, RoomMessage, SenderInfo } from '#/protocol/roomChat'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'

/** The sender of the promotional line, which the client makes itself. */
export const MORVY = '___morvy___'
const SYSTEM = '-1'
const TRANSLATED = ['en', 'ja', 'zh_cn']
/** A time below this counts seconds: as milliseconds it would lie before 1974. */
const FIRST_IN_MILLISECONDS = 1e11

/**
 * Reads as far as the digits go: "12a" gives 12, while a missing or wordy value gives undefined
 * instead of NaN.
 */
const leadingInteger = (value: unknown) => {
  const number = Number.parseInt(String(value), 10)
  return Number.isNaN(number) ? undefined : number
}
const oneLine = (text: unknown) => String(text ?? '').replaceAll('\n', ' ')

/** One entry of any chat list. It is made empty and filled by one of the `Update…` methods. */
export class ChatInfoData {
  FUuid = ''
  TUuid = ''
  /** Messages of the room-chat service have none. */
  Channel: number | undefined
  /** In the unit of its source; `Millis` compares records of different sources. */
  Time = 0
  FromPlayer: PlayerInfo | undefined
  FromAllianceTag: string | undefined
  /** The sender's province. */
  SiteId: number | undefined
  Level = 0
  headFrame: number | string = 0
  IsNew = false
  IsSystem = false
  IsExchange = false
  IsTranslate = false
  mdata: Exchange | undefined

  private text = ''
  private language = ''
  private translations: Record<string, string | null | undefined> | null = null
  private link: ChatShareLinkData | undefined
  private isVisible = true

  get Msg(): string {
    return this.IsTranslate ? this.getTranslateMsg(LOCAL.getLanguage()) : this.text
  }

  get Millis(): number {
    // 1,700,000,000 is below the limit and becomes 1,700,000,000,000; a value already in
    // milliseconds is returned as it is.
    return this.Time < FIRST_IN_MILLISECONDS ? 1000 * this.Time : this.Time
  }

  get IsLocalLangle(): boolean {
    // False for a record without translation data, since its language stays empty.
    return this.language === LOCAL.getLanguage()
  }

  get isOwn(): boolean {
    return this.FUuid === DATA.UserData.StrUid
  }

  UpdateData(record: ChatRecord): this {
    // Must come first: both the profile and the system flag below are chosen by it.
    this.FUuid = String(record.fu ?? '')
    this.TUuid = String(record.tu ?? '')
    this.Channel = leadingInteger(record.c)
    this.Time = leadingInteger(record.t) ?? 0
    // An own message shares the player's profile object instead of getting a new one.
    this.FromPlayer = this.isOwn ? DATA.UserData.PlayerInfoData.playerInfo : new PlayerInfo(record.fp)
    this.FromAllianceTag = record.fat
    this.SiteId = leadingInteger(record.a)
    this.Level = Number(record.l) || 0
    this.headFrame = record.h ?? 0
    this.IsExchange = false
    this.IsNew = (record.unRead ?? 0) > 0
    this.IsSystem = this.FUuid === SYSTEM
    this.text = String(record.m ?? '')
    if (this.IsSystem) {
      // "id|a;b" looks up the text of the id and fills in a and b; without a bar the text takes no
      // values.
      const [id = '', values] = this.text.split('|')
      this.text = LOCAL.getText(id, ...(values?.split(';') ?? []))
    }
    this.translations = record.lm ? GameTools.JSON_PARSE(record.lm) : null
    // "ol" names the original language. If it is missing, the message counts as written in the
    // local one.
    if (record.lm) this.language = this.translations?.ol || LOCAL.getLanguage()
    // Has to follow the text, which it searches for the old form of a link.
    this.parseLink(record)
    return this
  }

  UpdateDataFromOldServer({ msg, serverTime, senderInfo }: RoomMessage): this {
    this.text = oneLine(msg)
    this.Time = Number(serverTime) || 0
    return this.readSender(senderInfo)
  }

  UpdatePrivateDataFromOldServer({ content, time, read, senderInfo }: PrivateMessage): this {
    // Without content the record keeps its previous values, which for a new one means no sender
    // and no time.
    if (!content) return this
    this.text = oneLine(content)
    this.Time = Number(time) || 0
    this.IsNew = !read
    return this.readSender(senderInfo)
  }

  /**
   * No profile is set, so a reader of an exchange must cope without one.
   */
  UpdateExchangeData(request: Exchange): this {
    this.FUuid = String(request.uid)
    this.Channel = GameDefine.ChatRoomType.alliance
    this.Time = Number(request.requestTime) || 0
    this.mdata = request
    this.IsExchange = true
    return this
  }

  /** A message whose link can't be read is hidden. */
  parseLink({ llm }: Pick<ChatRecord, 'llm'>): void {
    const link = llm ? GameTools.JSON_PARSE<ChatShareLinkData>(llm) : null
    // Comparing with null only lets 0 and empty text pass as valid members.
    const isWhole = !!link && [link.t, link.st, link.p, link.s, link.icon].every(member => member != null)
    this.link = isWhole ? link : undefined
    const isOldForm = this.text.startsWith('<link>') && this.text.endsWith('</link>')
    // A record without a link is visible; one that carries a link must have it whole. Text in the
    // old link form is hidden either way.
    this.isVisible = (!llm || isWhole) && !isOldForm
  }

  changeTranslate(): void {
    this.IsTranslate = !this.IsTranslate
  }

  getTranslateMsg(language: string): string {
    // Falls back to the own words for a language outside the list, for a missing or null
    // translation, and when there is no translation data.
    return String((TRANSLATED.includes(language) ? this.translations?.[language] : null) ?? this.text)
  }

  isAllianceMsg(): boolean {
    return this.Channel === GameDefine.ChatRoomType.alliance
  }

  isChatShareLinkData(): boolean {
    return this.link !== undefined
  }

  ChatShareLinkData(): ChatShareLinkData | undefined {
    return this.link
  }

  isShow(): boolean {
    return this.isVisible
  }

  private readSender(sender: SenderInfo | undefined): this {
    this.FUuid = String(sender?.fuuid ?? '')
    // The promotional line keeps only its sender's uid, as does a message without sender details,
    // whose uid is then empty; the profile stays undefined for both.
    if (!sender || this.FUuid === MORVY) return this
    // On the wire the profile's fields lie under "_data".
    this.FromPlayer = new PlayerInfo({ ...sender.playerInfo?._data })
    this.FromAllianceTag = sender.allianceTag
    this.Level = Number(sender.level) || 0
    this.SiteId = sender.province
    this.headFrame = this.FromPlayer.headFrame
    return this
  }
}

/** For a stable sort, oldest first. */
export const byTime = (a: ChatInfoData, b: ChatInfoData): number => a.Millis - b.Millis
