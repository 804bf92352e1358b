import type { AllianceScienceRecord } from '#/protocol/allianceScience'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '../../clock'

type Row = RowOf<'alliance_science'>

export enum AllianceScienceItemStatus {
  Normal = 0,
  UpLeveling = 1,
}

/** The `type` of a row whose effect is the number `parm1` itself. */
const PLAIN_NUMBER = 1

const rowsOf = (group: number): Row[] =>
  Object.values(TABLE.getTableGroup('alliance_science') ?? {}).filter(row => row.group_id === group)

/** One science of the alliance. */
export class AllianceScienceItemData {
  aid = 0
  /** Its group in the table "alliance_science". */
  sid = 0
  lv = 0
  exp = 0
  status = AllianceScienceItemStatus.Normal
  /** When the running level-up ends, in server seconds. */
  endTime = 0
  recommend = false
  /** True means open: the server has reported it. */
  lockStatus = false
  /** Selects the lines that lead to it in the development tree. */
  lineIndex = 0
  private _Data: Row | null = null

  /** A closed science, at level 0. */
  initByCfgData(groupId: number): void {
    this.sid = groupId
    this.lockStatus = false
    this._Data = this.getAllianceScienceByGroupIdOfLevel(groupId, 0)
  }

  initByServerData(item: AllianceScienceRecord): void {
    this.initByData(item)
    this.lockStatus = true
    this._Data = this.getAllianceScienceByGroupIdOfLevel(this.sid, this.lv) ?? this._Data
  }

  initByData(item: AllianceScienceRecord): void {
    this.aid = item.aid ?? this.aid
    this.sid = Number(item.sid ?? this.sid)
    this.lv = item.lv ?? this.lv
    this.exp = item.exp ?? this.exp
    this.status = item.status ?? this.status
    this.endTime = item.endTime ?? this.endTime
    this.recommend = item.recommend ?? this.recommend
  }

  updateShowLine(index: number): void {
    this.lineIndex = index
  }

  // ── state ──

  /** Despite its name: true for an open science. */
  isLock(): boolean {
    return this.lockStatus
  }

  isRecommend(): boolean {
    return this.recommend
  }

  /** No level-up is running. */
  isStatus(): boolean {
    return this.status === AllianceScienceItemStatus.Normal
  }

  /** The experience is full, and no level-up is running. */
  isUpLevel(): boolean {
    const isRising = this.status === AllianceScienceItemStatus.UpLeveling
    return !isRising && this.getMaxExp() !== 0 && this.exp >= this.getMaxExp()
  }

  isMaxLevel(): boolean {
    return !!this._Data && (!this._Data.lvup_exp || !this.nextRow)
  }

  getMaxLevel(): number {
    return Math.max(0, ...rowsOf(this.sid).map(({ level }) => level))
  }

  getMaxExp(): number {
    return this._Data?.lvup_exp ?? 1
  }

  getExpProgress(): number {
    return share(this.exp, this.getMaxExp())
  }

  /** Seconds until the running level-up ends. */
  getUpLevelLastTime(): number | undefined {
    return this.endTime ? this.endTime - DATA.ServerTime : undefined
  }

  /** The share of the level-up's time that is left. */
  getPropressTime(): number {
    return share(this.getUpLevelLastTime() ?? 0, this._Data?.lvup_time ?? 0)
  }

  // ── from the table ──

  getAllianceScienceByGroupIdOfLevel(groupId: number, level: number): Row | null {
    return rowsOf(groupId).find(row => row.level === level) ?? null
  }

  getName(): string {
    return LOCAL.getText(this._Data?.name ?? '100518')
  }

  getDesc(): string {
    return this._Data ? LOCAL.getText(this._Data.desc) : ''
  }

  getCfgIcon(): string {
    return this._Data?.icon ?? ''
  }

  getDonateExp(): number {
    return this._Data?.donation_exp ?? 0
  }

  /** The honour that one donation earns. */
  getDonateScore(): number {
    return this._Data?.alliance_point ?? 0
  }

  getCurrentEffect(): string {
    return this.effectOf(this._Data)
  }

  getNextEffect(): string | undefined {
    return this.isMaxLevel() ? undefined : this.effectOf(this.nextRow)
  }

  /** Which science opens this one, at which level. */
  getUnLockString(): string {
    const [group, level, ...rest] = (this._Data?.unlock_condition ?? '').split(';')
    if (level === undefined || rest.length > 0) return ''
    const needed = this.getAllianceScienceByGroupIdOfLevel(Number(group), Number(level))
    return needed ? LOCAL.getText('100519', LOCAL.getText(needed.name), level) : ''
  }

  private get nextRow(): Row | null {
    return this.getAllianceScienceByGroupIdOfLevel(this.sid, this.lv + 1)
  }

  private effectOf(row: Row | null): string {
    if (!row) return ''
    if (this._Data?.type === PLAIN_NUMBER) return String(row.parm1)
    const divisor = TABLE.getTableDataById('effect_buff', row.parm1)?.value_type ?? 1
    return divisor > 1 ? `${Math.floor((100 * row.parm2) / divisor)}%` : String(row.parm2)
  }
}

const share = (part: number, whole: number) => (whole > 0 ? Math.min(1, part / whole) : 1)
