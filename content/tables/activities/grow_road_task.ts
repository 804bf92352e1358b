import { int, words } from '../columns'
import { table } from '../Table'

/** Where a go button leads. */
const GO = { none: 0, world: 1, recruitment: 2, shop: 4, alliance: 5 }

/** Their scores add up to the road's length. The first three are done in the first hour. */
export default table(
  'grow_road_task',
  {
    id: int,
    condition_desc: words,
    condition_num: int,
    score: int,
    purpose: int,
    para: int,
  },
  [
    { condition_num: 20, score: 10, purpose: GO.none }, // collect coins
    { condition_num: 2, score: 10, purpose: GO.none }, // merge
    { condition_num: 1, score: 10, purpose: GO.world }, // beat a monster
    { condition_num: 20, score: 20, purpose: GO.none }, // train units
    { condition_num: 5, score: 20, purpose: GO.recruitment }, // recruit heroes
    { condition_num: 20, score: 20, purpose: GO.none }, // clear obstacles
    { condition_num: 20, score: 30, purpose: GO.world }, // beat monsters
    { condition_num: 5, score: 30, purpose: GO.none }, // research
    { condition_num: 1, score: 30, purpose: GO.alliance }, // join an alliance
    { condition_num: 20, score: 40, purpose: GO.alliance }, // donate
    { condition_num: 10000, score: 40, purpose: GO.world }, // gather
    { condition_num: 10, score: 40, purpose: GO.none }, // unlock areas
    { condition_num: 15, score: 50, purpose: GO.none }, // reach a level
    { condition_num: 500, score: 50, purpose: GO.shop }, // spend gold
  ].map((task, i) => ({ id: i + 1, condition_desc: `grow_task${i + 1}`, ...task })),
)
