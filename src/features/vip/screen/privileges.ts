/*
 * Turns the table row of a VIP level into a list of worded privileges, each marked as new or not
 * by comparison with the row one level below. Headline, features and buffs are collected in that
 * order, then sorted.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { bonusText } from '@/core/tools/rules/bonus'

export const TOP_LEVEL = 12

export interface Privilege {
  kind: 'headline' | 'feature' | 'buff'
  text: string
  /** Such as "+5.00%"; empty for none. */
  value: string
  /** The level before lacks it. */
  isNew: boolean
}

const split = (cell: string | undefined, separator: string) => (cell ? cell.split(separator) : [])

/** What a VIP level brings, the new things first. Nothing is new at level 1. */
export function privilegesOf(level: number): Privilege[] {
  const row = TABLE.getTableDataById('vip', level)
  // Level 1 is compared with itself, so its own entries are all found there.
  const before = TABLE.getTableDataById('vip', Math.max(1, level - 1))
  const worded = (kind: Privilege['kind'], id: string, isNew: boolean) => ({
    kind,
    text: LOCAL.getText(id),
    value: '',
    isNew,
  })
  const buffs = split(row?.effect, ',').flatMap(effect => {
    const [id = '', value = ''] = effect.split('|')
    const buff = TABLE.getTableDataById('effect_buff', id)
    // An effect without a buff row is left out.
    if (!buff) return []
    const isNew = !!before?.effect && !before.effect.includes(id)
    return {
      ...worded('buff', buff.string, isNew),
      value: Number(value) > 0 ? `+${bonusText(buff, Number(value), { digits: 2 })}` : '',
    }
  })
  // The sort is stable: among new entries, and among old ones, headline, features and buffs keep
  // this order.
  return [
    ...(row?.head_key ? [worded('headline', row.head_key, before?.head_key !== row.head_key)] : []),
    ...split(row?.switch_key, '|').map(id => worded('feature', id, !before?.switch_key?.includes(id))),
    ...buffs,
  ].sort((a, b) => Number(b.isNew) - Number(a.isNew))
}
