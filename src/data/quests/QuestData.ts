import type { MainQuest, ScoredQuest } from '#/protocol/quests'
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { Obj } from '@/framework/tool'
import { describeDailyQuest, describeMainQuest } from './descriptions'

type Main = RowOf<'task'>
type Daily = RowOf<'dailyTask'>
/** A row of either table: the columns of both, and what only one has. */
type QuestRow = Pick<Main, keyof Main & keyof Daily> & Partial<Main & Daily>

const { MAIN } = GameDefine.QuestType

/** A quest and how far the player is with it. Views hold the record and see it change. */
export class QuestData {
  Num = 0
  State = GameDefine.QuestState.UN_FINISHED
  /** Main quests show in this order. */
  Order: number
  Data?: QuestRow

  constructor(
    readonly QuestType: GameDefine.QuestType,
    public Id: number,
  ) {
    this.findRow()
    this.Order = QuestType === MAIN ? (this.Data?.order ?? 0) : 0
  }

  UpdateMainQuestData(data: MainQuest): void {
    this.update(data, 'questId', 'num', 'state')
    this.Order = Obj.getPropertyNumberByNames(data, 0, 'order')
  }

  UpdateDailyQuestData(data: ScoredQuest): void {
    this.update(data, 'id', 'progress', 'status')
  }

  /** Built on each read, so that it follows the current language. */
  get discription(): string {
    if (this.QuestType !== MAIN) return this.getDailyDiscription()
    return this.Data ? describeMainQuest(this.Data, this.Num) : ''
  }

  getDailyDiscription(): string {
    if (this.QuestType === MAIN || !this.Data) return ''
    return describeDailyQuest(
      this.Data,
      this.State === GameDefine.QuestState.UN_FINISHED ? this.Num : undefined,
    )
  }

  compare(other?: QuestData | null): boolean {
    const same = (key: 'QuestType' | 'Id' | 'Num' | 'State' | 'Order') => this[key] === other?.[key]
    return same('QuestType') && same('Id') && same('Num') && same('State') && same('Order')
  }

  private update(data: object, id: string, num: string, state: string) {
    const { UN_FINISHED } = GameDefine.QuestState
    this.Id = Obj.getPropertyNumberByNames(data, -1, id)
    this.Num = Obj.getPropertyNumberByNames(data, 0, num)
    this.State = Obj.getPropertyNumberByNames(data, UN_FINISHED, state)
    this.findRow()
  }

  private findRow() {
    this.Data = TABLE.getTableDataById(this.QuestType === MAIN ? 'task' : 'dailyTask', String(this.Id))
  }
}
