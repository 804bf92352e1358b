import type { ComponentBase } from '@/framework/component'
import { serviceInUse } from '@/framework/service'

interface Opening {
  mayCome(): boolean
  open(): void
}

/** Panels that come by themselves. Of those that may come now, the first goes first. */
export class UnaskedPanels {
  private readonly openings: Opening[] = []

  constructor(private readonly manager: ComponentBase) {}

  add(opening: Opening): void {
    this.openings.push(opening)
    this.letCome()
  }

  /** What the player's own doing opens in the same moment goes first. */
  letCome(): void {
    if (this.openings.length > 0) this.manager.cpnScheduleOnce(this.manager, this.openNext)
  }

  private readonly openNext = () => {
    // A change of scene would close at once what opens before it has ended.
    if (serviceInUse('scenes')?.isSwitching) return
    for (let place = this.next; place >= 0; place = this.next) this.openings.splice(place, 1)[0]!.open()
  }

  private get next(): number {
    return this.openings.findIndex(({ mayCome }) => mayCome())
  }
}
