import { type Gift, gift, type Reward } from '../goods/gift'
import { festivalFragment, ITEM, SIZES } from '../goods/ids'

/** `needs` counts each of the four fragments. */
const RECIPES: { needs: number[]; gives: Gift }[] = [
  { needs: [2, 1], gives: { items: [[SIZES.energy + 1, 1]] } },
  { needs: [0, 2, 2], gives: { items: [[ITEM.wheelTicket, 2]] } },
  { needs: [2, 0, 1, 2], gives: { items: [[ITEM.lotteryBox, 1]] } },
  { needs: [0, 3, 3, 3], gives: { items: [[ITEM.recruitAdvanced, 2]] } },
]
const FIRST_REWARD = 5171

export const festivalRewards: Reward[] = RECIPES.map(({ gives }, i) => gift(FIRST_REWARD + i, gives))

/** Rows of "convert". Only the fragments limit how often they are made. */
export const FESTIVAL_RECIPES = RECIPES.map(({ needs }, i) => ({
  id: 651 + i,
  needItem: needs.flatMap((count, kind) => (count ? `${festivalFragment(kind + 1)}|${count}` : [])).join(','),
  reward: FIRST_REWARD + i,
  times: 9999,
}))
