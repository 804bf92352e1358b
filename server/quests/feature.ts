import task from '#/content/tables/quests/task'
import type { Feature } from '../core/Feature'
import { nextDay } from '../core/time'
import { questsOf } from './quests'

export default {
  login(player) {
    const { main, daily, chapter, road } = questsOf(player)
    return {
      quests: [...main].map(([questId, { num, state }]) => ({
        questId,
        num,
        state,
        order: task.row(questId).order,
      })),
      dailyQuest: {
        dailyQuests: [...daily.quests].map(([id, { num, state }]) => ({ id, progress: num, status: state })),
        dailyQuestFinishCount: daily.finished,
        dailyQuestFreeRefreshCount: daily.refreshed,
        nextRewardTime: nextDay(),
        ...Object.fromEntries(daily.boxes.map((state, i) => [`box${i + 1}`, state])),
      },
      chapters: [
        { chapter: chapter.number, type: 0, num: 0, state: 0 },
        ...[...chapter.tasks].map(([id, progress]) => ({ chapter: id, type: 1, ...progress })),
      ],
      growRoad: { score: road.score, normalRewarded: road.free, superRewarded: road.paid },
      growRoadSuperFlag: Number(road.open),
      growRoadTasks: [...road.tasks].map(([id, { num, state }]) => ({ id, progress: num, status: state })),
    }
  },
} satisfies Feature
