/*
 * Writes the number of re-roll dice held into a label, once on enabling and again at each
 * showAmounts.
 */
import type { Label } from '@/engine'
import { FollowsBag } from '../widgets/FollowsBag'
import { rerollsHeld } from './talents'

/** How many re-roll dice the player holds. */
export class RerollPurse extends FollowsBag {
  label!: Label

  override cpnEnable(): void {
    super.cpnEnable()
    this.showAmounts()
  }

  showAmounts(): void {
    this.label.text = String(rerollsHeld())
  }
}
