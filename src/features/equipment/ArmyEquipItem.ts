import { LOCAL, withLevel } from '@/core/local'
import { partBonus } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import type { Label, RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'
import { rowOf } from './rules'

/** Keeps the outline of a bright number off its neighbours. */
const GAP = '\u00a0'
const [PLAIN, AROUND_BONUS, BONUS] = ['#014c7d', '#000000', '#00c813']

/** Draws a piece of equipment. Name and description are optional parts. */
export class ArmyEquipItem extends ComponentBase {
  icon!: PropItem
  nameLabel: Label | null = null
  descLabel: RichText | null = null

  /** An id without a row shows an empty cell. */
  init(itemId: number, { armyType, bonusColor = BONUS, counted = false }: Look = {}): void {
    const row = rowOf(itemId)
    this.icon.node.active = row !== undefined
    if (row) this.icon.UpdateItem(itemId, counted ? DATA.UserData.getItemAmount(itemId) : -1)
    this.icon.SetClick(false)
    const name = row ? LOCAL.getText(row.name) : ''
    if (this.nameLabel) this.nameLabel.text = row?.level ? withLevel(name, row.level) : name
    if (!this.descLabel) return
    const bonus = partBonus(itemId, armyType)
    const color = bonus === undefined ? PLAIN : AROUND_BONUS
    const gap = bonusColor === BONUS ? '' : GAP
    const value = `${gap}</color><color=${bonusColor}>${bonus ?? 0}</color><color=${color}>${gap}`
    this.descLabel.text = row ? `<color=${color}>${LOCAL.getText(row.desc, value)}</color>` : ''
  }
}

interface Look {
  /** Whose bonus the description tells; the land army's without one. */
  armyType?: number
  bonusColor?: string
  /** Shows how many the player holds. */
  counted?: boolean
}
