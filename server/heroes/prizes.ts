import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import reward from '#/content/tables/goods/reward'
import extract from '#/content/tables/heroes/extract'
import hero from '#/content/tables/heroes/hero'
import probability from '#/content/tables/shop/probability'
import { GameDefine } from '@/core/const'
import type { Dice } from '../core/Dice'
import { rewardOfRow } from '../player/rewards'

export type Prize = { heroId: number } | { itemId: number; itemCount: number }

/** The kinds of items behind the outcomes of the table "probability". "chance_items" is every other kind. */
const KINDS: Record<string, number> = {
  chance_shards: KIND.heroShard,
  chance_pages: KIND.skillFragment,
  chance_books: KIND.skillBook,
}

/** What a kind of draw holds under the name of an outcome, such as "chance_hero4". */
export function prizesOf(extractId: number, outcome: string): Prize[] {
  const row = reward.row(extract.row(extractId).rewardId)
  const quality = outcome.match(/^chance_hero(\d)$/)?.[1]
  if (quality)
    return row.hero
      .split('|')
      .map(id => ({ heroId: Number(id) }))
      .filter(({ heroId }) => hero.row(heroId).quality === Number(quality))
  const outcomeOf = (type: number) => Object.keys(KINDS).find(name => KINDS[name] === type) ?? 'chance_items'
  return (rewardOfRow(row).items ?? []).filter(({ itemId }) => outcomeOf(item.row(itemId).type) === outcome)
}

/** The outcomes of a kind of draw with their chances, as the probability panel shows them. */
export function chancesOf(extractId: number): { outcome: string; chance: number }[] {
  const row = probability.rows.findLast(
    ({ type, para }) => type === GameDefine.ProbabilityType.HERO && para === extractId,
  )!
  const chances = row.probability.split('|').map(Number)
  return row.name.split('|').map((outcome, i) => ({ outcome, chance: chances[i]! }))
}

/** One prize, by the published chances unless the outcome is promised. */
export function drawPrize(dice: Dice, extractId: number, promised?: string): Prize {
  const outcome = promised ?? dice.weighted(chancesOf(extractId), ({ chance }) => chance).outcome
  return dice.pick(prizesOf(extractId, outcome))!
}

export const isBook = (prize: Prize): boolean =>
  'itemId' in prize && item.row(prize.itemId).type === KIND.skillBook
