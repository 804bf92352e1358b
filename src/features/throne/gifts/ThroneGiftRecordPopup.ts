/*
 * Lists the receivers of one kind of gift from what `THRONE` already holds, without a request of
 * its own. Each row keeps its player's uid, so that a tap can open his card.
 */
import type { PlayerInfo } from '@/data/profile'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BaseUI, UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import type { Avatar } from '@/ui/widgets/Avatar'
import { THRONE } from '../ThroneController'

/** Who has received one kind of gift in this reign. */
export class ThroneGiftRecordPopup extends BaseUI {
  list!: EntryList

  override onShow(para: [giftId: number]): void {
    super.onShow(para)
    const receivers = THRONE.getThroneGiftDataByGiftId(para[0])?.GiftPlayers ?? []
    // Spreading `GiftPlayers` yields pairs of uid and profile; a gift without a record gives an
    // empty list.
    this.list.show([...receivers], GiftReceiverRow, (row, [uid, profile]) => row.show(uid, profile))
  }
}

export class GiftReceiverRow extends ComponentBase {
  icon!: Avatar
  playerName!: Label

  private uid = 0

  show(uid: number, profile: PlayerInfo): void {
    this.uid = uid
    this.playerName.text = profile.getDisplayName()
    this.icon.show(profile.getDisplayAvatarUrl())
  }

  onPlayerClick(): void {
    UI.OpenUI('PlayerInfoPanel', String(this.uid))
  }
}
