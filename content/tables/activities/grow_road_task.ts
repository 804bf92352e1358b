import { int, words } from '../columns'
import { PURPOSES } from '../quests/ways'
import { table } from '../Table'

const ask = (deed: keyof typeof PURPOSES, condition_num: number, score: number) => ({
  condition_num,
  score,
  purpose: PURPOSES[deed],
})

/** The first take an evening, the last half a season. Their scores add up to the road's length. "server/quests/counted" names the deed that each of them counts. */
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
    ask('recruit', 1, 10),
    ask('gather', 500, 10),
    ask('beatMonster', 1, 10),
    ask('spendGold', 50, 20),
    ask('recruit', 20, 20),
    ask('beatMonster', 50, 20),
    ask('beatMonster', 500, 30),
    ask('donate', 20, 30),
    ask('joinAlliance', 1, 30),
    ask('donate', 500, 40),
    ask('gather', 10_000, 40),
    ask('gather', 50_000, 40),
    ask('recruit', 100, 50),
    ask('spendGold', 1500, 50),
  ].map((task, i) => ({ id: i + 1, condition_desc: `grow_task${i + 1}`, ...task })),
)
