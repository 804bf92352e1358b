/*
 * Draws from each source of chance many times and compares how often each name came with the
 * chance that the shop's table states for it. `DRAWS` turns a type of list into the names of what
 * was drawn, the most particular name first. The test takes the first of these that the list
 * mentions and lets its share stray by no more than luck allows.
 */
import { expect, test } from 'vitest'
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import hero from '#/content/tables/heroes/hero'
import probability from '#/content/tables/shop/probability'
import type { Reward } from '#/protocol'
import { store } from '#/server/bag/stock'
import { Dice } from '#/server/core/Dice'
import { drawPrize } from '#/server/heroes/prizes'
import { newRun } from '#/server/mining/runs'
import { earn } from '#/server/player/purse'
import { GameDefine } from '@/core/const'
import { DAY } from '@/core/const/time'
import { newClock, rawLine } from './rawLine'

const { HERO, Lottery, Item, Mine } = GameDefine.ProbabilityType
const MANY = 4000

/** What the lists call each kind of item. A kind without a name of its own is among the other "items". */
const NAMES: Record<number, string> = {
  [KIND.trainingSpeedup]: 'chance_speedup',
  [KIND.energy]: 'chance_energy',
  [KIND.research]: 'chance_research',
  [KIND.recruitTicket]: 'chance_ticket',
  [KIND.ore]: 'chance_ore',
  [KIND.resource]: 'chance_coal',
  [KIND.gold]: 'chance_gold',
  [KIND.heroShard]: 'chance_shards',
  [KIND.skillFragment]: 'chance_pages',
  [KIND.skillBook]: 'chance_books',
}

/**
 * A part of equipment goes by its level alone. Other items offer their own name, then that of
 * their kind, then the general one, and this order matters: a list that names an item and also has
 * "items" must count it under its own name.
 */
function namesOf(itemId: number): string[] {
  const { name, type, level } = item.row(itemId)
  return type === KIND.equipment ? [`chance_part${level}`] : [name, NAMES[type]!, 'chance_items']
}

/** Each draws by itself, and says under which names a player may look for what has come. */
const DRAWS: Record<number, (para: number) => string[][]> = {
  [HERO](kind) {
    const dice = new Dice(1)
    return Array.from({ length: MANY }, () => {
      const prize = drawPrize(dice, kind)
      return 'heroId' in prize ? [`chance_hero${hero.row(prize.heroId).quality}`] : namesOf(prize.itemId)
    })
  },
  [Lottery]() {
    // Eighty days of five draws make 400 asks. The gold added each day pays for them, and
    // flattening twice removes the days and the asks, leaving single rewards.
    const clock = newClock()
    const { ask, player } = rawLine('rich')
    return Array.from({ length: 80 }, () => {
      clock.advance(DAY)
      earn(player, { gold: 1000 })
      return Array.from({ length: 5 }, () => ask('CASINO_GET_REWARD', { type: 2 }).reward as Reward[])
    })
      .flat(2)
      .map(({ resource = {}, energy, exp, items = [] }) => {
        if (items.length > 0) return namesOf(items[0]!.itemId)
        return [resource.coin ? '110116' : resource.gold ? '110119' : energy ? '110124' : exp ? '110125' : '']
      })
  },
  [Item](box) {
    const { ask, player } = rawLine('rich')
    // As many boxes as will be opened, one at a time; the first item of each is what counts.
    store(player, 'items', box, MANY)
    return Array.from({ length: MANY }, () =>
      namesOf(ask('ITEM_USE', { itemid: box, amount: 1 }).box.items[0].itemId),
    )
  },
  [Mine]() {
    const { player } = rawLine('rich')
    // The number of finds depends on what the runs hold, which is why shares are taken from the
    // length of the list and not from `MANY`.
    const finds = Array.from({ length: 100 }, (_, i) => newRun(player, 1e6 * i).rewards).flat()
    return finds.map(({ itemId }) => namesOf(itemId))
  },
}

test.each(probability.rows.map(({ type, para, ...list }) => [type, para, list] as const))(
  'draw %i of %i keeps to the chances that the player can read',
  (type, para, { name, probability: chances }) => {
    newClock()
    // Names and chances are matched by position, in ten-thousandths: `a|b` with `2500|7500` gives
    // a 0.25 and b 0.75.
    const listed = new Map(name.split('|').map((one, i) => [one, Number(chances.split('|')[i]) / 10_000]))
    const drawn = DRAWS[type]!(para).map(
      names => names.find(one => listed.has(one)) ?? `${names} isn’t listed`,
    )
    // Joining both sides also catches what is listed but never drawn, and what is drawn but not
    // listed.
    const differing = [...new Set([...listed.keys(), ...drawn])].filter(one => {
      const chance = listed.get(one) ?? 0
      const share = drawn.filter(other => other === one).length / drawn.length
      // Four standard deviations are allowed. A chance of 0.25 in 4000 draws may stray by about
      // 0.027. An unlisted name has chance 0 and so no leeway: a single draw of it fails.
      return Math.abs(share - chance) > 4 * Math.sqrt((chance * (1 - chance)) / drawn.length)
    })
    expect(differing).toEqual([])
  },
)
