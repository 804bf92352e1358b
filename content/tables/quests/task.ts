import { BuildingGroup } from '@/core/const/buildings'
import { int, key, picture, words } from '../columns'
import { experienceOf, income, lesson, weightOf } from '../curves'
import { type Gift, gift, type Reward } from '../goods/gift'
import { range, table } from '../Table'
import { ASK, ask, askToTry } from './conditions'
import { at, type Quest, questsFrom, tasksFor } from './later'

const {
  ACADEMY,
  AIR_BARRACKS,
  AIR_STORE,
  AUTO_COLLECT,
  EQUIPMENT,
  FREIGHTER_BARRACKS,
  HOSPITAL,
  HOUSE,
  LAND_STORE,
  MALL,
  MINE,
  RALLY_HALL,
  SCIENCE,
  SEA_BARRACKS,
  SEA_STORE,
  TAXCENTER,
  TRANSPORT_BARRACKS,
} = BuildingGroup

/** The first hour's red thread. The first quest shows before all others. */
const FIRST: Quest[] = [
  at(1, ask('family', HOUSE, 1)),
  at(1, ask('family', HOUSE, 3)),
  at(1, ask('trained', 101, 3)),
  at(2, ask('unit', 10004, 1)),
  at(2, ask('building', 1702, 1)),
  at(2, ask('areas', 0, 4)),
  at(2, ask('family', AUTO_COLLECT, 1)),
  at(3, ask('building', 1703, 1)),
  at(3, ask('areas', 0, 5)),
  at(3, ask('family', SCIENCE, 1)),
  at(5, ask('beaten', 0, 3)),
  at(5, ask('gathered', 7, 500)),
  at(6, ask('research', 310006, 1)),
]

/** The quests after the first ones come in rounds of five, each a level higher. */
const round = (k: number): Quest[] => [
  at(5 + k, ask('building', 1703 + k, 1)),
  at(5 + k, ask('unit', 10004 + k, 1)),
  at(6 + k, ask('power', 0, Math.round(300 * 2.2 ** k))),
  at(6 + k, ask('beatLevel', 0, 2 + k)),
  at(6 + k, ask('areas', 0, 5 + k)),
]

/** These lead into a feature. Nobody has to do them, so they are no part of a chapter. */
const TOURS: Quest[] = [at(5, askToTry('daily')), at(6, askToTry('alliance')), at(8, askToTry('equipment'))]

const ROUNDS = 5
/** The levels after the rounds have quests of their own. */
const LATER = 7 + ROUNDS

const quests = [...FIRST, ...range(1, ROUNDS, round).flat(), ...TOURS, ...questsFrom(LATER)]

/**
 * Experience of the first quests. The news of a level cover the finger's next hint, and it has gone when they close: so
 * level 2 comes with the third house, before the claim that leads to the first soldiers, and level 3 after the coin
 * collector, whose key the finger points at.
 */
const FIRST_EXPERIENCE = [45, 0, 0, 0]
/** What those quests hold back, as much as a usual quest each, comes with the first chapter. */
const LATE = { level: 3, experience: 35 }

/** One to two minutes of income, and some experience; every fifth quest brings gold instead of it. */
const pay = ({ at: level, isCount }: Quest, place: number): Gift => ({
  income: Math.round((6 + (place % 7)) * weightOf(level)),
  // The first houses earn too little to pay for the next quest.
  coin: level <= 3 ? 2 * income(level) : 0,
  ...(place % 5 === 4 || isCount
    ? { gold: 10 }
    : { exp: FIRST_EXPERIENCE[place] ?? Math.max(20, Math.round(0.08 * lesson(level) * weightOf(level))) }),
})
export const questRewards: Reward[] = quests.map((quest, i) => gift(1001 + i, pay(quest, i)))

/**
 * From level 3 on the quest bubble shows the chapters, so they are the road to level 10. Areas count the two that are
 * given, and the n-th unlock takes level n; each of the first ones holds the ruin that the next task repairs. The last
 * chapter takes a month, and then the bubble returns to the main quests.
 */
export const CHAPTERS: Quest[][] = [
  [
    // Done by the time the chapter opens, so that it begins with a claim.
    at(3, ask('family', HOUSE, 3)),
    at(3, ask('areas', 0, 4)),
    at(3, ask('family', AUTO_COLLECT, 1)),
    at(3, ask('areas', 0, 5)),
    at(3, ask('family', SCIENCE, 1)),
  ],
  [
    at(4, ask('research', 300002, 1)),
    at(4, ask('building', 1703, 1)),
    // Whoever leaves this out loses the fight for the next land.
    at(4, ask('trained', 101, 4)),
    at(4, ask('unit', 10005, 1)),
    at(4, ask('areas', 0, 6)),
    at(5, ask('areas', 0, 7)),
    at(5, ask('family', TAXCENTER, 1)),
    at(5, ask('beaten', 0, 1)),
  ],
  [
    at(6, ask('beatLevel', 0, 3)),
    at(6, ask('family', ACADEMY, 1)),
    at(6, askToTry('recruited')),
    at(6, ask('areas', 0, 8)),
    at(6, ask('family', HOSPITAL, 1)),
    at(7, ask('building', 1704, 1)),
    at(7, ask('beaten', 0, 2)),
  ],
  [
    // The buildings that open one after the other in these levels, and what they are there for.
    at(8, ask('research', 300003, 1)),
    at(8, ask('family', MALL, 1)),
    at(8, ask('family', LAND_STORE, 1)),
    at(8, ask('gathered', 7, 50)),
    at(9, ask('family', EQUIPMENT, 1)),
    at(9, ask('trained', 101, 5)),
    at(9, ask('family', RALLY_HALL, 1)),
    // Room for the rest
    at(10, ask('areas', 0, 10)),
    at(10, ask('building', 1705, 1)),
    at(10, ask('family', SEA_BARRACKS, 1)),
    at(10, ask('family', SEA_STORE, 1)),
    at(11, ask('beatLevel', 0, 6)),
    at(11, ask('power', 0, 5000)),
    at(12, ask('family', MINE, 1)),
    at(12, ask('beaten', 0, 20)),
    at(13, ask('building', 1708, 1)),
  ],
  [
    ...tasksFor(16, 32),
    at(15, ask('family', AIR_BARRACKS, 1)),
    at(15, ask('family', AIR_STORE, 1)),
    at(18, ask('family', FREIGHTER_BARRACKS, 1)),
    at(22, ask('family', TRANSPORT_BARRACKS, 1)),
  ].sort((a, b) => a.at - b.at),
]

export const chapterReward = (chapter: number, task = 0) => 2000 + 100 * chapter + task
const chapterTasks = CHAPTERS.flatMap((tasks, i) =>
  tasks.map(({ at: level, isCount, ...asked }, j) => ({
    chapter: i + 1,
    place: j + 1,
    level,
    isCount,
    asked,
  })),
)

/**
 * The first levels' tasks together bring all the experience of a level, and each pays for the next: nobody has to wait.
 * Besides, coins follow the player's own income: some come to a chapter in their first hour, others on the second day.
 */
export const LED = 10
export const chapterTaskRewards: Reward[] = chapterTasks.map(({ chapter, place, level, isCount }) => {
  if (isCount)
    return gift(chapterReward(chapter, place), { income: Math.round(9 * weightOf(level)), gold: 10 })
  const share = 1 / chapterTasks.filter(task => task.level === level).length
  const late = level === LATE.level ? LATE.experience : 0
  return gift(chapterReward(chapter, place), {
    coin: level <= LED ? 3 * income(level) : 0,
    income: Math.round(18 * weightOf(level)),
    exp: Math.ceil(
      level <= LED ? share * (experienceOf(level) + late) : 0.2 * lesson(level) * weightOf(level),
    ),
  })
})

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
    ...quests.map(({ at, isCount, ...asked }, i) => ({
      id: 101101 + i,
      task_type: MAIN,
      order: 10 * (i + 1),
      ...asked,
      mission_name: asked.condition === ASK.areas ? 'task_land' : asked.mission_name,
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
