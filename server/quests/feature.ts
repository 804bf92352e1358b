/*
 * Connects the quests to the server's features: it prepares ready-made players, fills the login
 * reply, passes deeds on to countDeed and gathers the answers to quest requests. The answer for
 * main quests stands here itself.
 */
import task from '#/content/tables/quests/task'
import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { chapterAnswers, chapterRecords } from './chapters'
import { dailyAnswers, dailyState } from './daily'
import { countDeed } from './deeds'
import { payOut } from './pay'
import { claim, mainRecord, questsOf } from './quests'

const { CAN_REWARD, FINISHED } = GameDefine.QuestState

export default {
  /** Ready-made players have taken all their rewards but one. */
  furnish(player) {
    if (player.kind === 'new') return
    const waiting = [...questsOf(player).main.values()].filter(({ state }) => state === CAN_REWARD)
    // Keeps the first waiting quest in the map's order; the others are changed in place, without a
    // payout.
    for (const quest of waiting.slice(1)) quest.state = FINISHED
  },
  login(player, reply) {
    const { main } = questsOf(player)
    reply.quests = [...main].map(mainRecord)
    reply.dailyQuest = dailyState(player)
    reply.chapters = chapterRecords(player) ?? []
  },
  deedDone: countDeed,
  answers: [
    dailyAnswers,
    chapterAnswers,
    {
      QUEST_COMPLETE({ player, params: { id } }) {
        // Marks the quest as taken before paying, so a repeated request is refused.
        const progress = claim(questsOf(player).main.get(id))
        return { quests: [mainRecord([id, progress])], reward: payOut(player, task.row(id).reward_id) }
      },
    },
  ],
} satisfies Feature
