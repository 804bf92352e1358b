/*
 * Turns an id and its kind into the name, text, quality and drawing function that a tooltip needs.
 * describeThing picks the source by kind: the item, army or building table, or a fixed list of
 * text ids for resources. Whatever can't be found ends in one shared empty description, so callers
 * get an object in every case and recognise the unknown by its missing draw.
 */
import { GameDefine } from '@/core/const'
import { LOCAL, withLevel } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { partBonus } from '@/core/tools/rules/bonus'
import { skillBookBonus } from '@/data/bag'
import type { PropItem } from '@/ui/items'

/** What a tooltip tells about one thing. */
export interface Description {
  name: string
  desc: string
  quality: number
  /** Draws it. */
  draw?: (cell: PropItem) => void
}

/**
 * Read once at import, unlike the texts, which are looked up at each call.
 */
const { ItemType, ResourceType } = GameDefine
const text = (id: string) => LOCAL.getText(id)
/**
 * One object shared by all failed lookups, so a caller must not change it. It has no draw, which
 * makes PropDetailPanel hide its cell.
 */
const NOTHING: Description = { name: '', desc: '', quality: 1 }

/**
 * Holds text ids, not texts, so that describeThing looks them up when it is asked. A resource left
 * out here is described as nothing.
 */
const RESOURCES: Partial<Record<number, [name: string, desc: string]>> = {
  [ResourceType.Coin]: ['100020', '100064'],
  [ResourceType.Gold]: ['100017', '100065'],
  [ResourceType.Oila]: ['100019', '100066'],
  [ResourceType.Metal]: ['100067', '100068'],
  [ResourceType.Soil]: ['100069', '100070'],
  [ResourceType.Coal]: ['100071', '100072'],
  [ResourceType.Energy]: ['100073', '100074'],
  [ResourceType.Military]: ['100075', '100076'],
  [ResourceType.Honor]: ['public340', 'public341'],
}

/** `kind` is a `ResourceType`; for a resource the id is the same. */
export function describeThing(id: number, kind: number): Description {
  // These three kinds have tables of their own and must be sorted out before the lookup in
  // RESOURCES, which has no entry for them and would give NOTHING.
  if (kind === ResourceType.Item) return describeItem(id)
  if (kind === ResourceType.Army) return describeUnit(id)
  if (kind === ResourceType.Building) return describeBuilding(id)
  const resource = RESOURCES[kind]
  if (!resource) return NOTHING
  // The texts are found by kind but the cell is drawn by id, so a caller that passes a different
  // id for a resource gets a picture that doesn't match the text.
  return { name: text(resource[0]), desc: text(resource[1]), quality: 1, draw: cell => cell.UpdateRes(id) }
}

function describeItem(id: number): Description {
  const row = TABLE.getTableDataById('item', id)
  if (!row) return NOTHING
  // Skill books and their fragments are told with quality 1 whatever their row says, and drawn by
  // their own method of the cell.
  const isSkill = row.type === ItemType.HERO_SKILL || row.type === ItemType.HERO_SKILL_FRAGMENT
  return {
    name: text(row.name),
    desc: effectOf(row),
    quality: isSkill ? 1 : row.quality,
    draw: cell => (isSkill ? cell.updateHeroSkillFragmentItem(id, -1) : cell.UpdateItem(id, -1)),
  }
}

/** Skill books and equipment tell how much they add. */
function effectOf(row: RowOf<'item'>): string {
  // A skill fragment gets no number here, though describeItem treats it like a book in all else.
  const desc = text(row.desc)
  const bonus =
    row.type === ItemType.HERO_SKILL
      ? skillBookBonus(row)
      : row.type === ItemType.PowerItem
        ? partBonus(row.id)
        : undefined
  // The loose comparison catches null as well as undefined and then leaves the text untouched. A
  // bonus of 0 is still written in: 'adds {0}' becomes 'adds 0'.
  return bonus == null ? desc : desc.replaceAll('{0}', String(bonus))
}

function describeUnit(id: number): Description {
  const row = TABLE.getTableDataById('army', id)
  if (!row) return NOTHING
  const name = text(row.name)
  // A unit has no text of its own here: 'tank' at level 12 is described as 'tank (Lv.12)'.
  const desc = withLevel(name, row.level)
  return { name, desc, quality: row.quality, draw: cell => cell.UpdateArmyItem(id) }
}

function describeBuilding(id: number): Description {
  const row = TABLE.getTableDataById('building', id)
  if (!row) return NOTHING
  const { quality } = row
  const desc = GameTools.getBuildingDesc(id)
  return { name: text(row.name), desc, quality, draw: cell => cell.UpdateBuildingItem(id) }
}
