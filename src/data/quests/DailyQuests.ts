/*
 * Keeps the daily quests, their counters and the box states, and tells listeners of changes
 * through MVC messages. Login fills everything silently; the reset push reuses that step and then
 * sends. Later updates find a quest by its id or a box by its index, change the data first and
 * send afterwards, so that a listener reads the new state.
 */
import type { Boxes, DailyState, ScoredQuest } from '#/protocol/quests'
import { GameDefine, MvcMsgs } from '@/core/const'
import { NumUtil, Obj } from '@/framework/tool'
import { type LoginSteps, recordsOf } from '../store'
import { QuestData } from './QuestData'

/**
 * The position here ties a server field to its index in `dailyQuestBoxStateArray`: "box1" is 0 and
 * "box4" is 3. Reordering would mix up the boxes.
 */
const BOXES = ['box1', 'box2', 'box3', 'box4'] as const
const { Names, send } = MvcMsgs

/** The quests of the day, in the server's order, and the four boxes along them. */
export class DailyQuests {
  DailyQuests: QuestData[] = []
  /** Finished today, and free refreshes used. */
  getDailyQuestFinishCount = 0
  getDailyQuestFreeRefreshCount = 0
  /** Server seconds. */
  dailyQuestNextRewardTime = 0
  dailyQuestBoxStateArray: GameDefine.DailyQuestBoxState[] = []

  loginInitDailyQuests(data?: DailyState | null): void {
    if (!data) return
    this.getDailyQuestFinishCount = NumUtil.toInt(data.dailyQuestFinishCount)
    this.getDailyQuestFreeRefreshCount = NumUtil.toInt(data.dailyQuestFreeRefreshCount)
    this.dailyQuestNextRewardTime = NumUtil.toInt(data.nextRewardTime)
    this.DailyQuests = recordsOf(data.dailyQuests, 'dailyQuests', dailyQuest)
    this.dailyQuestBoxStateArray = BOXES.map(box => NumUtil.toInt(data[box]))
  }

  pushResetDailyQuests(data?: DailyState | null): void {
    if (!data) return
    this.loginInitDailyQuests(data)
    send(Names.MVC_UPDATE_ALL_DAILY_QUEST)
    send(Names.MVC_DAILY_QUEST_MAINUI_UPDATE)
  }

  pushUpdateDailyQuest(data?: ScoredQuest | null): void {
    const place = this.placeOf(data?.id)
    if (place < 0) return
    // The record is changed in place, so whoever holds it sees the new progress.
    this.DailyQuests[place]!.UpdateDailyQuestData(data!)
    send(Names.MVC_UPDATE_DAILY_QUEST, place)
    send(Names.MVC_DAILY_QUEST_MAINUI_UPDATE)
  }

  /** The new quest takes the old one's place. */
  deleteAndAddDailyQuest(oldId?: number | null, data?: ScoredQuest | null): void {
    if (Obj.isEmpty(oldId) || Obj.isEmpty(data?.id)) return
    const place = this.placeOf(oldId)
    // Unlike an update, this puts a new record in the list, so a reference to the old one no
    // longer follows it. When the old id is unknown the list stays as it is, yet the message is
    // still sent.
    if (place >= 0) this.DailyQuests[place] = dailyQuest(data!)
    send(Names.MVC_UPDATE_ALL_DAILY_QUEST)
  }

  /** Takes the boxes that have changed. */
  updateDailyQuestBoxState(data: Partial<Boxes>): void {
    for (const [i, known] of this.dailyQuestBoxStateArray.entries()) {
      // The known state is the default, so that a box left out of the partial data compares equal
      // and sends nothing.
      const state = NumUtil.toInt(data[BOXES[i]!], known)
      if (state !== known) this.setDailyQuestBoxState(i, state)
    }
  }

  /** Boxes count from 0 here. */
  setDailyQuestBoxState(box: number, state: GameDefine.DailyQuestBoxState): void {
    // Refuses an index outside the array, such as 4, and every index while no daily state has been
    // loaded, because the array is then empty.
    if (!(box in this.dailyQuestBoxStateArray)) return
    this.dailyQuestBoxStateArray[box] = state
    // The message counts boxes from 1: index 0 is announced as box 1.
    send(Names.MVC_DAILY_QUEST_BOX_UPDATE, box + 1)
  }

  setDailyQuestFinishCount(count: number): void {
    this.getDailyQuestFinishCount = count
    send(Names.MVC_DAILY_QUEST_FINISHED_UPDATE)
  }

  setDailyQuestFreeRefreshCount(count: number): void {
    this.getDailyQuestFreeRefreshCount = count
    send(Names.MVC_DAILY_QUEST_REFRESH_UPDATE)
  }

  /**
   * Gives the index in the list, or -1 for an empty or unknown id. The id is converted first, so
   * the text "12" finds the quest 12.
   */
  private placeOf(id: unknown) {
    return Obj.isEmpty(id) ? -1 : this.DailyQuests.findIndex(quest => quest.Id === Number(id))
  }

  static readonly login: LoginSteps = {
    dailyQuest: (user, data) => user.loginInitDailyQuests(data),
  }
}

function dailyQuest(data: ScoredQuest) {
  const quest = new QuestData(GameDefine.QuestType.DAILY, NumUtil.toInt(data.id, -1))
  quest.UpdateDailyQuestData(data)
  return quest
}
