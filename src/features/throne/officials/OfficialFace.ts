/*
 * Draws a title's name and icon together with its holder's name and avatar. The holder comes from
 * the caller or, failing that, from the official list in `THRONE`.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { PlayerInfo } from '@/data/profile'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'
import { THRONE } from '../ThroneController'

/** A title with its holder. */
export class OfficialFace extends ComponentBase {
  officialName!: Label
  officialIcon!: Sprite
  playerName!: Label
  playerIcon!: Avatar

  /** Without `holder` it shows the player whom the official list names. */
  show(titleId: number, holder = holderOf(titleId)): void {
    const row = TABLE.getTableDataById('throne_title', titleId)
    // An unknown title leaves the face as it was.
    if (!row) return
    this.officialName.text = LOCAL.getText(row.name)
    UpdateSpriteFrame(`image/throne/${row.icon}`, this.officialIcon)
    this.playerName.text = holder?.getDisplayName() ?? ''
    if (holder) this.playerIcon.show(holder.getDisplayAvatarUrl())
    else this.playerIcon.showNobody()
  }
}

/**
 * An entry with uid 0 counts as vacant, just like a missing entry; `show` then empties the name
 * and shows nobody's avatar.
 */
function holderOf(titleId: number): PlayerInfo | undefined {
  const official = THRONE.getOfficialInfoById(titleId)
  return official && Number(official.uid) > 0 ? new PlayerInfo(official.playerInfo) : undefined
}
