import { int, key, picture, words } from '../columns'
import { experienceOf } from '../curves'
import { type Gift, gift, type Reward } from '../goods/gift'
import { range, table } from '../Table'
import { type Asked, ask } from './conditions'

interface Quest extends Asked {
  /** The player level at which it is usually done: its experience follows it. */
  at: number
}

const at = (level: number, asked: Asked): Quest => ({ at: level, ...asked })

/** The first hour's red thread. The first quest shows before all others. */
const FIRST: Quest[] = [
  at(1, ask('family', 1700, 1)),
  at(1, ask('family', 1700, 3)),
  at(1, ask('trained', 101, 3)),
  at(2, ask('unit', 10004, 1)),
  at(2, ask('building', 1702, 1)),
  at(2, ask('areas', 0, 4)),
  at(2, ask('family', 1800, 1)),
  at(3, ask('building', 1703, 1)),
  at(3, ask('areas', 0, 5)),
  at(3, ask('family', 1900, 1)),
  at(5, ask('beaten', 0, 3)),
  at(5, ask('gathered', 7, 500)),
  at(6, ask('research', 310006, 1)),
]

/** Then rounds of five, each a level higher. */
const round = (k: number): Quest[] => [
  at(5 + k, ask('building', 1703 + k, 1)),
  at(5 + k, ask('unit', 10004 + k, 1)),
  at(6 + k, ask('power', 0, Math.round(300 * 2.2 ** k))),
  at(6 + k, ask('beatLevel', 0, 2 + k)),
  at(6 + k, ask('areas', 0, 5 + k)),
]

const quests = [...FIRST, ...range(1, 10, round).flat()]

/** One to two minutes of income, and some experience; every fifth quest brings gold instead of it. */
const pay = (level: number, place: number): Gift => ({
  income: 6 + (place % 7),
  ...(place % 5 === 4 ? { gold: 10 } : { exp: Math.max(20, Math.round(0.08 * experienceOf(level))) }),
})
export const questRewards: Reward[] = quests.map((quest, i) => gift(1001 + i, pay(quest.at, i)))

/** A chapter: the player level it is made for, and its five tasks. */
const CHAPTERS = [3, 5, 8, 11, 15].map((level, i) => {
  const c = i + 1
  return {
    level,
    tasks: [
      // Done by the time the chapter opens, so that it begins with a claim.
      c === 1 ? ask('family', 1700, 3) : ask('building', 1701 + c, 1),
      ask('trained', 101, 5 * c),
      ask('unit', 10003 + c, 1),
      ask('areas', 0, 3 + 2 * c),
      ask('power', 0, 150 * 3 ** c),
    ],
  }
})

export const chapterReward = (chapter: number, task = 0) => 2000 + 10 * chapter + task
const chapterTasks = CHAPTERS.flatMap(({ level, tasks }, i) =>
  tasks.map((asked, j) => ({ chapter: i + 1, place: j + 1, level, asked })),
)

export const chapterTaskRewards: Reward[] = chapterTasks.map(({ chapter, place, level }) =>
  gift(chapterReward(chapter, place), { income: 12, exp: Math.round(0.08 * experienceOf(level)) }),
)

const MAIN = 1
const CHAPTER = 2

export default table(
  'task',
  {
    id: int,
    task_type: int,
    /** The quest bubble looks at all rows: chapter tasks stand behind all main quests. */
    order: int,
    mission_name: words,
    condition: int,
    condition_id: int,
    condition_num: int,
    icon: picture('UI/ko_common/'),
    reward_id: key('reward'),
    guide_group: int,
  },
  [
    ...quests.map(({ at, ...asked }, i) => ({
      id: 101101 + i,
      task_type: MAIN,
      order: 10 * (i + 1),
      ...asked,
      reward_id: 1001 + i,
    })),
    ...chapterTasks.map(({ chapter, place, asked }, i) => ({
      id: 500000 + 100 * chapter + place,
      task_type: CHAPTER,
      order: 100001 + i,
      ...asked,
      reward_id: chapterReward(chapter, place),
    })),
  ],
)
