import { int, words } from '../columns'
import { FOLLOW_FINGER, startOfWay, type WAYS } from '../quests/ways'
import { table } from '../Table'

const SHOP = { purpose: 4 }
const way = (deed: keyof typeof WAYS) => ({ purpose: FOLLOW_FINGER, para: startOfWay(deed) })

/** Their scores add up to the road's length. The first three are done in the first hour. */
export default table(
  'grow_road_task',
  {
    id: int,
    condition_desc: words,
    condition_num: int,
    score: int,
    /** Where its go button leads. */
    purpose: int,
    para: int,
  },
  [
    { condition_num: 20, score: 10, ...way('collectCoins') },
    { condition_num: 2, score: 10, ...way('mergeUnits') },
    { condition_num: 1, score: 10, ...way('beatMonster') },
    { condition_num: 20, score: 20, ...way('trainUnit') },
    { condition_num: 5, score: 20, ...way('recruit') },
    { condition_num: 20, score: 20, ...way('clearObstacle') },
    { condition_num: 20, score: 30, ...way('beatMonster') },
    { condition_num: 5, score: 30, ...way('research') },
    { condition_num: 1, score: 30, ...way('joinAlliance') },
    { condition_num: 20, score: 40, ...way('donate') },
    { condition_num: 10000, score: 40, ...way('gather') },
    { condition_num: 10, score: 40, ...way('unlockArea') },
    // Reach a level, and spend gold.
    { condition_num: 15, score: 50, ...way('gainExperience') },
    { condition_num: 500, score: 50, ...SHOP },
  ].map((task, i) => ({ id: i + 1, condition_desc: `grow_task${i + 1}`, ...task })),
)
