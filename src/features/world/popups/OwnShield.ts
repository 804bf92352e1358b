import { DATA } from '@/data'
import type { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { askForShield } from '@/ui/confirm/ownShield'
import { Asker } from '@/ui/controls'

/** Warns the player that an attack ends his peace shield. A popup calls `ask` when it shows. */
export class OwnShield {
  private readonly asker: Asker
  /** Server seconds. Until the server has said otherwise, the shield may be up. */
  private endTime = Infinity
  private isAsking = false
  private waiting: (() => void) | undefined

  constructor(view: ComponentBase) {
    this.asker = new Asker(view)
  }

  ask(): void {
    this.isAsking = true
    this.asker.fetch(RequestId.GET_PLAYER_POINT, { targetId: DATA.UserData.StrUid }).draw(({ data }) => {
      this.isAsking = false
      if (data) this.endTime = data.point?.p?.shieldTime ?? 0
      this.waiting?.()
      this.waiting = undefined
    })
  }

  /** Runs `attack` once the shield is known to be down, or the player has agreed to lose it. */
  warnBefore(attack: () => void, titleId = '101073'): void {
    if (this.isAsking) this.waiting = () => this.warnBefore(attack, titleId)
    else if (this.endTime <= DATA.ServerFloatTime) attack()
    else askForShield(this, attack, titleId)
  }
}
