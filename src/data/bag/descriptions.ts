import { LOCAL } from '@/core/local'
import { type RowOf, setting, TABLE } from '@/core/table'
import { getSkillBuff } from '../heroes/heroStats'
import { itemOfLevel } from './itemOfLevel'

type Item = RowOf<'item'>

const HUNDREDTHS = 10_000
const PARTS_OF_NEXT = 11101

/** What a piece of army equipment gives, and what more its next level would. */
export function equipmentDescription(item: Item): string {
  const enhance = TABLE.getTableDataById('enhance', item.id)
  if (!enhance) return LOCAL.getText(item.desc)
  const now = percentOf(enhance)
  const text = LOCAL.getText(item.desc, now) + LOCAL.getText('100515')
  const next = TABLE.getTableDataById('enhance', itemOfLevel(item, item.level + 1))
  const parts = setting(PARTS_OF_NEXT)
  if (!next || !parts) return text
  return `${text}${LOCAL.getText('100516', parts)}${LOCAL.getText('100517')}${percentOf(next) - now}%`
}

/** In whole per cent. */
function percentOf({ para, buff_land }: RowOf<'enhance'>): number {
  const buff = TABLE.getTableDataById('effect_buff', buff_land)
  // Multiplied first: 700 of 10,000 are 7 %, but 0.07 × 100 is a little more and would show as 8.
  return buff ? Math.ceil((para * 100) / buff.value_type) : 0
}

/** What a skill book adds, in per cent where its buff counts so; null without a skill. */
export function skillBookBonus({ para1, level }: Item): number | null {
  const skill = TABLE.getTableDataById('hero_skill', para1)
  const buff = skill && TABLE.getTableDataById('effect_buff', skill.effect)
  if (!buff) return null
  const value = Number(skill.para) + getSkillBuff(skill.para_equip_skill, level)
  return buff.value_type === HUNDREDTHS ? value / 100 : value
}

export function skillBookDescription(item: Item): string {
  const bonus = skillBookBonus(item)
  return bonus === null ? LOCAL.getText(item.desc) : LOCAL.getText(item.desc, bonus)
}
