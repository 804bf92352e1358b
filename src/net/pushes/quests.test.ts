/*
 * Checks how quests, daily quests, chapters and the grow road are filled by a login and then
 * changed by pushes and replies. Each test starts from the same login record, which holds gaps and
 * an unknown quest on purpose. The tables compare the events of a push first and the resulting
 * `UserData` second.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew, tell } from '#/tests/pushed'
import { some } from '#/tests/some'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'

const daily = (id: number, progress = 0, status = 0) => ({ id, progress, status })
/**
 * The null entries must be skipped, and `box3` is left out so that its state has to come out as 0.
 */
const login: any = {
  quests: [
    { questId: 101101, num: 1, state: 2, order: 10 },
    { questId: 7, num: 1, state: 1, order: 1 },
  ],
  dailyQuest: {
    dailyQuests: [daily(2011), null, daily(2022)],
    dailyQuestFinishCount: 3,
    box1: 1,
    box2: 2,
    box4: 1,
  },
  chapters: [{ chapter: 2, type: 0 }, null, { chapter: 500201, type: 1, num: 3 }],
  growRoad: { score: 5 },
  growRoadSuperFlag: 0,
  growRoadTasks: [{ id: 1, progress: 0 }, { id: 2 }],
}
const user = () => DATA.UserData

beforeEach(() => {
  startAnew()
  user().UpdateData(login)
})

test('the login fills quests from the table, and daily ones as the server lists them', () => {
  const { Quests, DailyQuests, dailyQuestBoxStateArray, getDailyQuestFinishCount } = user()
  expect(Quests[0]).toMatchObject({ Id: 101101, Num: 1, State: 2, Order: 10 })
  // Not in the login: the table supplies this quest, with number and state 0.
  expect(Quests[1]).toMatchObject({ Id: 101102, Num: 0, State: 0, Order: 20 })
  // The server sent quest 7, but the table has no such row, so it is not kept.
  expect(user().getQuestDataById(7)).toBeUndefined()
  expect(DailyQuests.map(({ Id }) => Id)).toEqual([2011, 2022])
  expect([dailyQuestBoxStateArray, getDailyQuestFinishCount]).toEqual([[1, 2, 0, 1], 3])
  expect(user().getChapterData()?.chapter).toBe(2)
  expect(user().GrowRoadSuperFlag).toBe(0)
})

// Pushes treat missing fields differently. A main quest without `num` falls back to 0, while a
// chapter keeps its 3 when only `state` comes. Unknown daily quests, chapters and grow road tasks
// are ignored, but an unknown main quest still raises `Quest_Update`. An empty push of all daily
// quests clears list, boxes and count, whereas an empty grow road push keeps the score of 5.
test.each([
  [
    'PUSH_QUEST',
    { questId: '101102', num: 2, state: 1 },
    ['Quest_Update'],
    () => user().getQuestDataById(101102)?.Num,
    2,
  ],
  ['PUSH_QUEST', { questId: 7 }, ['Quest_Update'], () => user().getQuestDataById(7), undefined],
  [
    'PUSH_QUESTS',
    { quests: [{ questId: 101101 }, null, { questId: 101102, num: 4 }] },
    ['Quest_Update'],
    () =>
      user()
        .Quests.slice(0, 2)
        .map(({ Num }) => Num),
    [0, 4],
  ],
  [
    'PUSH_DAILY_QUEST_INFO',
    daily(2022, 9, 1),
    ['MVC_UPDATE_DAILY_QUEST 1', 'MVC_DAILY_QUEST_MAINUI_UPDATE'],
    () => user().DailyQuests[1]?.Num,
    9,
  ],
  ['PUSH_DAILY_QUEST_INFO', daily(2033), [], () => user().DailyQuests.length, 2],
  [
    'PUSH_DAILY_QUEST_ALL_INFO',
    {},
    ['MVC_UPDATE_ALL_DAILY_QUEST', 'MVC_DAILY_QUEST_MAINUI_UPDATE'],
    () => [user().DailyQuests, user().dailyQuestBoxStateArray, user().getDailyQuestFinishCount],
    [[], [0, 0, 0, 0], 0],
  ],
  [
    'PUSH_CHAPTER_TASK',
    { chapters: [{ chapter: 500201, state: 1 }, { chapter: 9 }] },
    [],
    () => user().ChapterTaskList,
    [
      { chapter: 2, type: 0, num: 0, state: 0 },
      { chapter: 500201, type: 1, num: 3, state: 1 },
    ],
  ],
  ['GROW_ROAD_INFO', { growRoad: { score: 9 } }, [], () => user().GrowRoad?.score, 9],
  ['GROW_ROAD_INFO', {}, [], () => user().GrowRoad?.score, 5],
  [
    'GROW_ROAD_UPDATED_TASK_INFO',
    { growRoadTasks: [{ id: 1, progress: 4 }, { id: 3 }] },
    [],
    () => user().GrowRoadTasks,
    [{ id: 1, progress: 4 }, { id: 2 }],
  ],
  ['GROW_ROAD_ALL_TASK_INFO', { growRoadTasks: [{ id: 3 }] }, [], () => user().GrowRoadTasks, [{ id: 3 }]],
] as const)('%s %j', (name, data, events, read, expected) => {
  expect(pushed(name, data)).toEqual(events)
  expect(read()).toEqual(expected)
})

test.each([
  ['PUSH_ACTIVITY_STATE', ['state {"aid":1}']],
  ['PUSH_ONE_ACTIVITY', ['activity {"aid":1}', 'ACTIVITY_ICON_UPDATE']],
  ['EVERYDAYREWARD_UPDATE_PUSH', ['SUBPACK_ACTIVITY_EVERYDAY_UPDATE {"aid":1}']],
] as const)('%s is the activities’ business', (name, events) => {
  // Both methods write to the same record as the events, so the test also proves that the service
  // is called before the icon event.
  replaceService('activity', {
    activityStateUpdate: state => tell('state', state),
    UpdateActivityData: activity => tell('activity', activity),
  })
  expect(pushed(name, { aid: 1 })).toEqual(events)
})

test('a push opens the paid side of the grow road, and only a login closes it', () => {
  // The second push carries 0 and must not close what the first one opened.
  for (const growRoadSuperFlag of [1, 0]) {
    pushed('GROW_ROAD_SUPER_FLAG', { growRoadSuperFlag })
    expect(user().GrowRoadSuperFlag).toBe(1)
  }
  user().UpdateData(login)
  expect(user().GrowRoadSuperFlag).toBe(0)
})

test('replies change boxes and single daily quests', () => {
  const boxes = () => user().dailyQuestBoxStateArray
  // Boxes that are not named keep their state: box 1 stays 1 and box 3 stays 0, while box 2 goes
  // from 2 to 1.
  user().updateDailyQuestBoxState({ box2: 1, box4: 1 })
  // Leaves no trace in the expected states, whose array ends at index 3.
  user().setDailyQuestBoxState(4, 2)
  expect(boxes()).toEqual([1, 1, 0, 1])
  // This record has no id. Quest 2011 must still be in its place afterwards, because the next call
  // puts 2035 exactly there, ahead of 2022.
  user().deleteAndAddDailyQuest(2011, some({ progress: 1 }))
  user().deleteAndAddDailyQuest(2011, daily(2035, 1))
  expect(user().DailyQuests.map(({ Id, Num }) => [Id, Num])).toEqual([
    [2035, 1],
    [2022, 0],
  ])
})
