import { DATA } from '@/data'
import { PUSHES } from '@/data/player/Consents'
import type { Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** The notification switches. Each shows what the server has accepted. */
export class PushSwitchComponent extends ComponentBase {
  /** In the order of `PUSHES`. */
  SwitchList: Toggle[] = []

  /** The keys of the taps that wait; the first is on its way. Each request carries all switches, so they take turns. */
  private readonly taps: string[] = []

  override cpnEnable(): void {
    this.refresh()
  }

  onSwitchClick(toggle: Toggle): void {
    const key = PUSHES[this.SwitchList.indexOf(toggle)]!
    this.refresh()
    if (!this.taps.includes(key) && this.taps.push(key) === 1) this.sendFirst()
  }

  private sendFirst() {
    DATA.UserData.togglePushSwitch(this.taps[0]!, () => {
      this.taps.shift()
      if (!this.isLive()) return
      this.refresh()
      if (this.taps.length > 0) this.sendFirst()
    })
  }

  private refresh() {
    for (const [i, key] of PUSHES.entries())
      this.SwitchList[i]!.isChecked = DATA.UserData.PushSwitches[key] === 1
  }
}
