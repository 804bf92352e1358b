import { LOCAL, withLevel } from '@/core/local'
import { partBonus } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import type { Label, RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'
import { rowOf } from './rules'

export const [BETTER, WORSE] = ['#00a010', '#ec0000']
const PLAIN = '#5a3a6a'

/** Draws a piece of equipment. Name and description are optional parts. */
export class ArmyEquipItem extends ComponentBase {
  icon!: PropItem
  nameLabel: Label | null = null
  descLabel: RichText | null = null

  /** An id without a row shows an empty cell. */
  init(itemId: number, { armyType, bonusColor = BETTER, counted = false }: Look = {}): void {
    const row = rowOf(itemId)
    this.icon.node.active = row !== undefined
    if (row) this.icon.UpdateItem(itemId, counted ? DATA.UserData.getItemAmount(itemId) : -1)
    this.icon.SetClick(false)
    const name = row ? LOCAL.getText(row.name) : ''
    if (this.nameLabel) this.nameLabel.text = row?.level ? withLevel(name, row.level) : name
    if (!this.descLabel) return
    const bonus = `</color><color=${bonusColor}>${partBonus(itemId, armyType) ?? 0}</color><color=${PLAIN}>`
    this.descLabel.text = row ? `<color=${PLAIN}>${LOCAL.getText(row.desc, bonus)}</color>` : ''
  }
}

interface Look {
  /** Whose bonus the description tells; the land army's without one. */
  armyType?: number
  bonusColor?: string
  /** Shows how many the player holds. */
  counted?: boolean
}
