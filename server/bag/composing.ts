import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import building from '#/content/tables/island/building'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { BOOKS_FOR_NEXT, BOXES_FOR_NEXT, FRAGMENTS_FOR_BOOK } from '@/core/tools/rules/goods'
import type { Answers, Call } from '../core/Feature'
import { slice } from '../core/Player'
import { must } from '../core/refusals'
import { setting } from '../core/settings'
import { fill, slotOf } from '../equipment/slots'
import { spend, store } from './stock'
import type { ItemUse } from './using'

const { Ornament, OrnamentFloor } = GameDefine.BuildingType
const PARTS_FOR_NEXT = setting(SETTING.partsForNextLevel)
/** On the island two decorations make one of the next level; in the bag it takes three. */
const STANDING_FOR_NEXT = 2
/** How many of each level were made in the bag and not split since: only these give three again. */
const madeInBag = slice(() => new Map<number, number>())

type Leveled = { id: number; type: number; group: number; level: number }

/** The id of the row `step` levels from the given one, which must be of one of the types. */
function neighbour(rows: readonly Leveled[], id: number, types: number[], step: 1 | -1): number {
  const from = rows.find(row => row.id === id)
  must(from && types.includes(from.type))
  const to = rows.find(
    row => row.type === from.type && row.group === from.group && row.level === from.level + step,
  )
  must(to)
  return to.id
}

const composeItems =
  (kind: number, setSize: number) =>
  ({ player, params: { itemId, num } }: Call<'COMPOSE_ARMY_EQUIP' | 'LEVEL_UP_UNINSTALLED_HERO_SKILL'>) => {
    spend(player, 'items', itemId, num * setSize)
    store(player, 'items', neighbour(item.rows, itemId, [kind], 1), num)
    return {}
  }

export const composingAnswers = {
  /** An installed part joins those in the bag, and one of the new ones takes its slot. */
  COMPOSE_ARMY_EQUIP(call) {
    const { player } = call
    const { itemId, armyType, pos } = call.params
    const slot =
      armyType === undefined || pos === undefined ? null : slotOf(player, { armyType, pos }, 'install')
    const isInstalled = slot?.itemId === itemId
    if (isInstalled) store(player, 'items', itemId)
    composeItems(KIND.equipment, PARTS_FOR_NEXT)(call)
    if (isInstalled) {
      const better = neighbour(item.rows, itemId, [KIND.equipment], 1)
      spend(player, 'items', better, 1)
      fill(player, slot, better)
    }
    return {}
  },
  LEVEL_UP_UNINSTALLED_HERO_SKILL: composeItems(KIND.skillBook, BOOKS_FOR_NEXT),
  Build_Box_MERGE({ player, params: { buildId, num } }) {
    const next = neighbour(building.rows, buildId, [Ornament, OrnamentFloor], 1)
    spend(player, 'buildings', buildId, num * BOXES_FOR_NEXT)
    store(player, 'buildings', next, num)
    madeInBag(player).set(next, (madeInBag(player).get(next) ?? 0) + num)
    return {}
  },
  Build_Box_Resolve({ player, params: { buildId, num } }) {
    const former = neighbour(building.rows, buildId, [Ornament, OrnamentFloor], -1)
    const made = madeInBag(player).get(buildId) ?? 0
    const ofThree = Math.min(num, made)
    madeInBag(player).set(buildId, made - ofThree)
    spend(player, 'buildings', buildId, num)
    store(player, 'buildings', former, ofThree * BOXES_FOR_NEXT + (num - ofThree) * STANDING_FOR_NEXT)
    return {}
  },
} satisfies Answers

/** Here `amount` counts books, so only one fragment of each has left the bag yet. */
export const bindBooks: ItemUse = ({ player, item: fragment, amount }) => {
  spend(player, 'items', fragment.id, amount * (FRAGMENTS_FOR_BOOK - 1))
  store(player, 'items', Number(fragment.para1), amount)
  return {}
}
