/*
 * Shows the player's power and the badge of the matching rank. The ranks are sorted once at load;
 * enabling and the two heard events then redraw from the store.
 */
import { EventId } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'

/** The player's power, with the badge of the rank that it brings. */
export class PowerLabel extends ComponentBase {
  static override readonly hears = hearing<PowerLabel>({
    [EventId.Power_UPDATE]: 'UpdateRes',
    StoreRenewed: 'UpdateRes',
  })

  numLabel!: Label
  icon!: Sprite
  private ranks: RowOf<'rank'>[] = []

  override cpnLoad(): void {
    this.ranks = ranksByPower()
  }

  override cpnEnable(): void {
    this.UpdateRes()
  }

  UpdateRes(): void {
    const power = DATA.UserData.Power ?? 0
    this.numLabel.text = GameTools.GetLargeNumberShow(power)
    // The rows ascend, so the last match is the highest rank reached: with limits 0, 100 and 500,
    // a power of 300 gets the second. Below the lowest limit the icon stays unchanged.
    const rank = this.ranks.findLast(rank => rank.power <= power)
    if (rank) GameTools.setSpriteFrame(`image/mainui/${rank.icon}`, this.icon)
  }
}

export const ranksByPower = (): RowOf<'rank'>[] =>
  Object.values(TABLE.getTableGroup('rank') ?? {}).sort((a, b) => a.power - b.power)
