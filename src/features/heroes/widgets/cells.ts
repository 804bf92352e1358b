import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { PropItem } from '@/ui/items'

/** Writes the text below a cell. */
export function nameCell({ nameOrDesLayout, nameOrDesLabel }: PropItem, textId: string | undefined): void {
  if (nameOrDesLayout) nameOrDesLayout.active = true
  if (nameOrDesLabel) nameOrDesLabel.text = textId ? LOCAL.getText(textId) : ''
}

/** An item with its name below. A count of −1 shows no number. */
export function drawNamedItem(cell: PropItem, itemId: number, count = -1): void {
  cell.UpdateItem(itemId, count)
  nameCell(cell, TABLE.getTableDataById('item', itemId)?.name)
}

export function drawNamedHero(cell: PropItem, heroId: number): void {
  cell.UpdateHeroItem(heroId)
  nameCell(cell, TABLE.getTableDataById('hero', heroId)?.name)
}

/** A skill book or a fragment on the ground of its quality. With a need, fragments that the player lacks are grey. */
export function drawSkillItem(cell: PropItem, itemId: number, count = -1, need = 0): void {
  cell.clear()
  cell.UpdateQuality(TABLE.getTableDataById('item', itemId)?.quality ?? 0)
  cell.updateHeroSkillFragmentItem(itemId, count, need, '', true)
}

/** The same with its name below. */
export function drawNamedSkillItem(cell: PropItem, itemId: number, count = -1, need = 0): void {
  drawSkillItem(cell, itemId, count, need)
  nameCell(cell, TABLE.getTableDataById('item', itemId)?.name)
}
