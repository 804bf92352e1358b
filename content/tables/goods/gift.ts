import { int, keys, text } from '../columns'
import type { RowSource } from '../Table'

export const REWARD_COLUMNS = {
  id: int,
  coin: int,
  gold: int,
  energy: int,
  exp: int,
  wood: int,
  oil: int,
  soil: int,
  item: keys('item', '|'),
  num: text,
  army_id: keys('army', '|'),
  army_num: text,
  building: keys('building', '|'),
  building_num: text,
  resource: text,
  resource_num: text,
  newReward: text,
  hero: keys('hero', '|'),
  honor: int,
  power: int,
  jungong: int,
} as const

export type Reward = RowSource<typeof REWARD_COLUMNS>

type Counted = readonly [id: number, count: number]

/** A bundle of gifts as people write it. */
export interface Gift
  extends Pick<Reward, 'coin' | 'gold' | 'energy' | 'exp' | 'wood' | 'oil' | 'soil' | 'honor'> {
  /** Coins, in steps of ten seconds of the player's own coin income. */
  income?: number
  items?: readonly Counted[]
  /** One kind: some views show no more. */
  units?: Counted
  building?: Counted
  /** Heroes that a recruitment can bring. */
  heroes?: readonly number[]
}

/** A row of the reward table. Ids are dealt out by feature, see goods/reward. */
export function gift(
  id: number,
  { income, items = [], units, building, heroes = [], ...amounts }: Gift,
): Reward {
  const packed = (counted: readonly Counted[], field: 0 | 1) => counted.map(entry => entry[field]).join('|')
  return {
    id,
    ...amounts,
    item: packed(items, 0),
    num: packed(items, 1),
    army_id: packed(units ? [units] : [], 0),
    army_num: packed(units ? [units] : [], 1),
    building: packed(building ? [building] : [], 0),
    building_num: packed(building ? [building] : [], 1),
    newReward: income ? `1|${income}` : '',
    hero: heroes.join('|'),
  }
}
