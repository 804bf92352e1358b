/*
 * Fills one entry with a reign's number, king and end time, and keeps the uid for the tap. The
 * number comes from the caller, since an entry can't tell its place: ThronePastKingsPopup uses
 * this class both for the separate latest reign and for its list rows.
 */
import type { Reign } from '#/protocol/throne'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { PlayerInfo } from '@/data/profile'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'

/** One reign. A tap opens the king's card. */
export class ThroneKingItem extends ComponentBase {
  LabIndex!: Label
  LabName!: Label
  LabTime!: Label
  Icon!: Avatar

  private _uid = 0

  UpdateItem(index: number, { name, playerInfo, endTime, uid }: Reign): void {
    this._uid = uid
    this.LabIndex.text = String(index)
    this.LabName.text = name
    this.LabTime.text = LOCAL.getText('kingdom_048', GameTools.GetTimeShow(endTime))
    this.Icon.show(new PlayerInfo(playerInfo).getDisplayAvatarUrl())
  }

  onItemClick(): void {
    UI.OpenUI('PlayerInfoPanel', String(this._uid))
  }
}
