/*
 * Builds the main quests from the table and lays the server's reports over them. `UpdateQuests`
 * must run first, since later reports only amend records that it made. The list and the map share
 * the same records, so a change through one is seen through the other.
 */
import type { PushOf } from '#/protocol'
import type { MainQuest } from '#/protocol/quests'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { Obj } from '@/framework/tool'
import { eachEntry, type LoginSteps } from '../store'
import { QuestData } from './QuestData'

/** One record for every row of the table "task", whether or not the server has reported it. */
export class MainQuests {
  Quests: QuestData[] = []
  private readonly questsById = new Map<number, QuestData>()

  UpdateQuests(list?: MainQuest[] | null): void {
    this.Quests = Object.keys(TABLE.getTableGroup('task') ?? {}).map(
      id => new QuestData(GameDefine.QuestType.MAIN, Number(id)),
    )
    this.questsById.clear()
    for (const quest of this.Quests) this.questsById.set(quest.Id, quest)
    // Reports come after the map is filled, because each one finds its record there. Without a
    // list, the quests keep their initial state.
    eachEntry(list, 'updateQuests::data', data => this.UpdateMainQuestData(data))
  }

  UpdateMainQuestData(data: MainQuest): void {
    // A report without a `questId` looks up -1; when no record is found, the report is dropped
    // silently.
    this.getQuestDataById(Obj.getPropertyNumberByNames(data, -1, 'questId'))?.UpdateMainQuestData(data)
  }

  UpdateMainQuestDatas(data: PushOf<'PUSH_QUESTS'>): void {
    eachEntry(data.quests, 'quests', quest => this.UpdateMainQuestData(quest))
  }

  getQuestDataById(id: number | string): QuestData | undefined {
    return this.questsById.get(Number(id))
  }

  static readonly login: LoginSteps = {
    quests: (user, list) => user.UpdateQuests(list),
  }
}
