/*
 * Lists the stored reinforcement records, one row each. Opening the panel requests them and draws
 * at once what the store holds; the update event draws them again through the same method.
 */
import type { ReinforcementRecord } from '#/protocol/rallies'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceAssemlbyController } from '@/data/alliance'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import type { Avatar } from '@/ui/widgets/Avatar'
import { avatarIn, nameIn } from '../rules'

/** Who has reinforced the player's city, and when. */
export class AllianceAssistanceRecordPanel extends BaseUI {
  /**
   * The method is named by a string, so renaming UpdateView means changing it here too.
   */
  static override readonly hears = hearing<AllianceAssistanceRecordPanel>({
    AssistanceRecordUpdate: 'UpdateView',
  })

  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    AllianceAssemlbyController.GetAssistanceRecordDatas()
    // Doesn't wait for the request, so earlier records may show first, or an empty list.
    this.UpdateView()
  }

  UpdateView(): void {
    // The rows keep the order of the store; nothing is sorted here.
    const records = DATA.UserData.AllianceAssistanceRecordDatas
    this.list.show(records, AllianceAssistanceRecordItem, (row, record) => row.UpdateItem(record))
  }
}

/**
 * Keeps nothing of the record, so a row can be filled again with another one.
 */
export class AllianceAssistanceRecordItem extends ComponentBase {
  playerName!: Label
  playerIcon!: Avatar
  armyNum!: Label
  day!: Label
  time!: Label

  UpdateItem({ playerInfo, amount, time }: ReinforcementRecord): void {
    this.playerName.text = nameIn(playerInfo)
    this.playerIcon.show(avatarIn(playerInfo))
    this.armyNum.text = String(amount)
    // Both labels are made from the same time, one for each part.
    this.day.text = GameTools.GetTimeShow_Day2(time)
    this.time.text = GameTools.GetTimeShowOnlyDay(time)
  }
}
