import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { nextDay } from '../core/time'
import { chapterRecord, mainRecord, questsOf, scoredRecord } from './quests'

const { CAN_REWARD, FINISHED } = GameDefine.QuestState

export default {
  /** Ready-made players have taken all their rewards but one. */
  furnish(player) {
    const waiting = [...questsOf(player).main.values()].filter(({ state }) => state === CAN_REWARD)
    for (const quest of waiting.slice(1)) quest.state = FINISHED
  },
  login(player) {
    const { main, daily, chapter, road } = questsOf(player)
    return {
      quests: [...main].map(mainRecord),
      dailyQuest: {
        dailyQuests: [...daily.quests].map(scoredRecord),
        dailyQuestFinishCount: daily.finished,
        dailyQuestFreeRefreshCount: daily.refreshed,
        nextRewardTime: nextDay(),
        ...Object.fromEntries(daily.boxes.map((state, i) => [`box${i + 1}`, state])),
      },
      chapters: [
        { chapter: chapter.number, type: 0, num: 0, state: 0 },
        ...[...chapter.tasks].map(chapterRecord),
      ],
      growRoad: { score: road.score, normalRewarded: road.free, superRewarded: road.paid },
      growRoadSuperFlag: Number(road.open),
      growRoadTasks: [...road.tasks].map(scoredRecord),
    }
  },
} satisfies Feature
