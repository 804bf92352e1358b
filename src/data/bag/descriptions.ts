import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { type RowOf, setting, TABLE } from '@/core/table'
import { partBonus } from '@/core/tools/rules/bonus'
import { PER_CENT } from '@/core/tools/rules/prices'
import { getSkillBuff } from '../heroes/heroStats'
import { itemOfLevel } from './itemOfLevel'

type Item = RowOf<'item'>

/** What a piece of army equipment gives, and what more its next level would. */
export function equipmentDescription(item: Item): string {
  if (!TABLE.getTableDataById('enhance', item.id)) return LOCAL.getText(item.desc)
  const now = partBonus(item.id) ?? 0
  const text = LOCAL.getText(item.desc, now) + LOCAL.getText('100515')
  const next = itemOfLevel(item, item.level + 1)
  const parts = setting(SETTING.partsForNextLevel)
  if (!TABLE.getTableDataById('enhance', next) || !parts) return text
  return `${text}${LOCAL.getText('100516', parts)}${LOCAL.getText('100517')}${(partBonus(next) ?? 0) - now}%`
}

/** What a skill book adds, in per cent where its buff counts so; null without a skill. */
export function skillBookBonus({ para1, level }: Item): number | null {
  const skill = TABLE.getTableDataById('hero_skill', para1)
  const buff = skill && TABLE.getTableDataById('effect_buff', skill.effect)
  if (!buff) return null
  const value = Number(skill.para) + getSkillBuff(skill.para_equip_skill, level)
  return buff.value_type === PER_CENT ? value / 100 : value
}

export function skillBookDescription(item: Item): string {
  const bonus = skillBookBonus(item)
  return bonus === null ? LOCAL.getText(item.desc) : LOCAL.getText(item.desc, bonus)
}
