import { int, key } from '../columns'
import { BOX } from '../goods/boxes'
import { ITEM, SIZES } from '../goods/ids'
import { PRICE } from '../shop/prices'
import { table } from '../Table'
import { FEATURED_HERO } from './hero'

/** Kinds of recruitment draws: 3 features one hero, 4 brings skill books, 5 to 7 one class of heroes each. */
export default table(
  'extract',
  {
    id: int,
    itemId: key('item'),
    /** Comes with every draw. */
    itemId_add: key('item'),
    /** Gold for a missing ticket, as the shop sells it. */
    price: int,
    /** Draws a day; 0 is no limit. */
    times: int,
    hero_id: key('hero'),
    rewardId: key('reward'),
  },
  [
    { id: 1, itemId: ITEM.recruit },
    { id: 2, itemId: ITEM.recruitAdvanced },
    { id: 3, itemId: ITEM.recruitSuper, times: 50, hero_id: FEATURED_HERO },
    { id: 4, itemId: ITEM.recruitSkill, times: 20 },
    { id: 5, itemId: ITEM.recruitElite, times: 30 },
    { id: 6, itemId: ITEM.recruitElite, times: 30 },
    { id: 7, itemId: ITEM.recruitElite, times: 30 },
  ].map(draw => ({
    ...draw,
    itemId_add: draw.id === 4 ? ITEM.skillChip : SIZES.heroExperience,
    price: PRICE[draw.itemId],
    rewardId: BOX.recruitment + draw.id,
  })),
)
