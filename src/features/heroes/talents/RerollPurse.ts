import type { Label } from '@/engine'
import { FollowsBag } from '../widgets/FollowsBag'
import { offerRerolls, rerollsHeld } from './talents'

/** How many re-roll dice the player holds. A tap sells more. */
export class RerollPurse extends FollowsBag {
  label!: Label

  override cpnEnable(): void {
    super.cpnEnable()
    this.showAmounts()
  }

  showAmounts(): void {
    this.label.text = String(rerollsHeld())
  }

  buy(): void {
    offerRerolls()
  }
}
