import type { Buff, StateRecord } from '#/protocol/player'
import type { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { PER_CENT, raised } from '@/core/tools/rules/prices'
import { DATA } from '../clock'

declare module '@/framework/events' {
  interface EventValues {
    /** Without an id, any buff may have changed. */
    Buff_Update: [id?: number | string]
  }
}

/** A permanent effect. */
export interface BuffData {
  Id: number
  /** In the unit that the row's `value_type` names. */
  Value: number
  /** Its row of the table "effect_buff"; without one it counts nowhere. */
  Data?: RowOf<'effect_buff'>
}

/** A temporary effect. Times are server seconds. */
export interface StateData extends BuffData {
  BuffId: number
  StartTime: number
  EndTime: number
}

/** Up to three pairs: what the effect has to be about, and which one of it, as in `'ArmyType', 201`. */
export type BuffFilters = (string | number)[]

interface Sums {
  percent: number
  flat: number
}

const PLAIN = [0, 1]

/** Everything that raises or lowers the player's values. Sums are kept until an effect changes or ends. */
export class BuffPool {
  private readonly buffs = new Map<number, BuffData>()
  private readonly states = new Map<number, StateData>()
  private readonly sums = new Map<string | number, Sums>()
  /** The time range, end excluded, in which the cached sums are valid. */
  private since = 0
  private until = 0

  UpdateData(buff?: Buff | null): void {
    if (!buff) return
    const id = Number(buff.id)
    const known = this.buffs.get(id)
    if (known) known.Value = buff.val
    else this.buffs.set(id, { Id: id, Value: buff.val, Data: rowOf(id) })
    this.until = 0
  }

  UpdateState(state?: StateRecord | null): void {
    const id = Number(state?.stateId)
    if (!state || Number.isNaN(id)) return
    this.states.set(id, {
      Id: id,
      BuffId: Number(state.effectId),
      Value: state.effectValue,
      StartTime: state.startTime,
      EndTime: state.endTime,
      Data: rowOf(state.effectId),
    })
    this.until = 0
  }

  dropBuffs(): void {
    this.buffs.clear()
    this.until = 0
  }

  dropStates(): void {
    this.states.clear()
    this.until = 0
  }

  getBuffDataById(id: number): BuffData | undefined {
    return this.buffs.get(Number(id))
  }

  /** Also returns an effect that has expired. */
  getStateDataById(id: number): StateData | undefined {
    return this.states.get(Number(id))
  }

  getStateDataByBuffId(buffId: number): StateData | undefined {
    const now = DATA.ServerTime
    return [...this.states.values()]
      .filter(state => state.BuffId === buffId && now < state.EndTime)
      .sort((a, b) => a.Id - b.Id)[0]
  }

  /** 0.15 for 15 per cent. */
  getBuffPercentValue(type: GameDefine.BuffType, ...filters: BuffFilters): number {
    return this.sumsOf(type, filters).percent / PER_CENT
  }

  getBuffAddValue(type: GameDefine.BuffType, ...filters: BuffFilters): number {
    return this.sumsOf(type, filters).flat
  }

  /** Applies all effects of the type to the value, or reverses them. The result may be a fraction. */
  getValueWithBuff(
    base: number | string,
    type: GameDefine.BuffType,
    isAdd: boolean,
    ...filters: BuffFilters
  ): number {
    const value = typeof base === 'number' ? base : Number.parseInt(base, 10)
    const { percent, flat } = this.sumsOf(type, filters)
    if (!isAdd) return (value - flat) / (1 + percent / PER_CENT)
    return raised(value, flat, percent)
  }

  private sumsOf(type: number, filters: BuffFilters): Sums {
    const now = DATA.ServerTime
    if (now < this.since || now >= this.until) this.forget(now)
    const key = filters.length ? [type, ...filters].join() : type
    let sums = this.sums.get(key)
    if (!sums) this.sums.set(key, (sums = this.count(type, filters)))
    return sums
  }

  private forget(now: number) {
    this.sums.clear()
    this.since = now
    const ends = [...this.states.values()].map(state => state.EndTime).filter(end => end > now)
    this.until = Math.min(...ends, Number.POSITIVE_INFINITY)
  }

  private count(type: number, filters: BuffFilters): Sums {
    const sums = { percent: 0, flat: 0 }
    const live = [...this.states.values()].filter(state => state.EndTime > this.since)
    for (const { Value, Data } of [...this.buffs.values(), ...live]) {
      if (!Value || Data?.type !== type || !passes(Data, filters)) continue
      if (Data.value_type === PER_CENT) sums.percent += Value
      else if (PLAIN.includes(Data.value_type)) sums.flat += Value
    }
    return sums
  }
}

const rowOf = (id: number | string) => TABLE.getTableDataById('effect_buff', id)

/** Whether a row matches the filters. A row without a condition on a filter's kind matches any value. */
function passes(row: RowOf<'effect_buff'>, filters: BuffFilters): boolean {
  const pairs = [
    [row.paraType1, row.para1],
    [row.paraType2, row.para2],
    [row.paraType3, row.para3],
  ] as const
  return pairs.every(([rowKind, rowOne], i) => {
    const [kind, one] = filters.slice(2 * i)
    return !kind || ((!rowKind || rowKind === kind) && ['', '0', String(one)].includes(rowOne))
  })
}
