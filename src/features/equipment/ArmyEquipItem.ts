import { LOCAL, levelText, withLevel } from '@/core/local'
import { partBonus } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import { fadeIn, type Label, type RichText, runAction } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'
import { rowOf } from './rules'

/** Keeps the outline of a bright number off its neighbours. */
const GAP = '\u00a0'
const [PLAIN, AROUND_BONUS, BONUS] = ['#014c7d', '#000000', '#00c813']

/** Draws a piece of equipment. Name, level and description are optional parts. */
export class ArmyEquipItem extends ComponentBase {
  icon!: PropItem
  nameLabel: Label | null = null
  /** Without it the name tells the level, too. */
  levelLabel: Label | null = null
  descLabel: RichText | null = null

  /** An id without a row shows an empty cell. */
  init(itemId: number, { armyType, bonusColor = BONUS, counted = false }: Look = {}): void {
    const row = rowOf(itemId)
    this.icon.node.active = row !== undefined
    if (row) this.icon.UpdateItem(itemId, counted ? DATA.UserData.getItemAmount(itemId) : -1)
    this.icon.SetClick(false)
    this.drawName(row ? LOCAL.getText(row.name) : '', row?.level ?? 0)
    if (!this.descLabel) return
    const bonus = partBonus(itemId, armyType)
    const color = bonus === undefined ? PLAIN : AROUND_BONUS
    const gap = bonusColor === BONUS ? '' : GAP
    const value = `${gap}</color><color=${bonusColor}>${bonus ?? 0}</color><color=${color}>${gap}`
    this.descLabel.text = row ? `<color=${color}>${LOCAL.getText(row.desc, value)}</color>` : ''
  }

  private drawName(name: string, level: number) {
    const { nameLabel, levelLabel } = this
    if (nameLabel) nameLabel.text = level > 0 && !levelLabel ? withLevel(name, level) : name
    if (levelLabel) levelLabel.text = level > 0 ? levelText(level) : ''
  }

  fadeInName(): void {
    const node = this.nameLabel?.node
    if (!node) return
    node.opacity = 0
    runAction(node, fadeIn(1))
  }
}

interface Look {
  /** Whose bonus the description tells; the land army's without one. */
  armyType?: number
  bonusColor?: string
  /** Shows how many the player holds. */
  counted?: boolean
}
