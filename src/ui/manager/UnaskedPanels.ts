import type { ComponentBase } from '@/framework/component'
import { serviceInUse } from '@/framework/service'

/** Panels that come by themselves, in the order in which they came. Each that opens holds back the next. */
export class UnaskedPanels {
  private readonly openings: (() => void)[] = []

  /** `isClear` tells whether no other panel is left to cover. */
  constructor(
    private readonly manager: ComponentBase,
    private readonly isClear: () => boolean,
  ) {}

  add(open: () => void): void {
    this.openings.push(open)
    this.letCome()
  }

  /** What the player's own doing opens in the same moment goes first. */
  letCome(): void {
    if (this.openings.length > 0) this.manager.cpnScheduleOnce(this.manager, this.openNext)
  }

  private readonly openNext = () => {
    // A change of scene would close at once what opens before it has ended.
    if (serviceInUse('scenes')?.isSwitching) return
    while (this.openings.length > 0 && this.isClear()) this.openings.shift()!()
  }
}
