/*
 * Fills the card from two separate requests, one for the owner of the march and one for what can
 * be taken from it. They may be answered in either order, since each writes only its own parts of
 * the card.
 */
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { TABLE } from '@/core/table'
import type { BattleExtras } from '@/data/battle'
import { PlayerInfo } from '@/data/profile'
import type { Label, Sprite } from '@/engine'
import { findService } from '@/framework/service'
import { RequestId } from '@/net'
import { Asker } from '@/ui/controls'
import { TargetCard } from './TargetCard'

/** The card of a transport: whose it is, and how much of its crate can be taken. */
export class WorldBattleAirDrop extends TargetCard {
  PlayerIcon!: Sprite
  LabPlayerName!: Label
  LabCount!: Label

  override show({ marchId = 0 }: BattleExtras): void {
    const march = findService('worldMarches')?.march.get(String(marchId))
    // The owner's id is known only from the local march list. A march that is not in it gets no
    // name or picture, but its crate is still asked for.
    if (march)
      new Asker(this).fetch(RequestId.PLAYER_INFO, { uid: String(march.uid) }).draw(({ data }) => {
        const owner = new PlayerInfo(data?.playerInfo)
        this.LabPlayerName.text = owner.getDisplayName()
        if (owner.getDisplayAvatarUrl())
          UpdateSpriteFrameByWXUrl(owner.getDisplayAvatarUrl(), this.PlayerIcon)
      })
    new Asker(this).fetch(RequestId.PRE_INTERCEPT_AIRDROP_MARCH, { marchId }).draw(({ data }) => {
      const crate = data?.be_move === 1 && TABLE.getTableDataById('deploy', data.item ?? 0)
      // The rate is a percentage and the result is rounded down: 25 rewards at a rate of 30 make
      // 7.5, shown as 7.
      if (crate) this.LabCount.text = String(Math.floor((crate.reward_count * (data.rate ?? 0)) / 100))
    })
  }
}
