import type { ReplyOf } from '#/protocol'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { secondsToNextBoss } from '../bosses'

/** Below this level the button shows only while a boss is on the map. */
const COUNTDOWN_FROM = 10
/** Seconds until the server is asked again after a refusal. */
const AGAIN = 20

/** The world map's button that says that the boss is here, or counts down to it. */
export class BossBtn extends ComponentBase {
  bossBtn!: Node
  bossBtnLabel!: Label

  /** When the boss on the map leaves, in milliseconds; 0 without one. */
  private finishTime = 0
  /** The countdown at the last tick. It grows only when an opening hour has passed. */
  private _nearNextTimeRemain = Infinity
  private readonly asker = new Asker(this)

  override cpnEnable(): void {
    this.show(false)
    this._nearNextTimeRemain = Infinity
    this.ask()
  }

  override cpnUpdate1000MS(): void {
    const remain = secondsToNextBoss()
    if (remain > this._nearNextTimeRemain) this.ask()
    else this.draw()
    this._nearNextTimeRemain = remain
  }

  onBossBtnClick(): void {
    this.asker.send(RequestId.getBossInfo, {}).draw(({ data }) => {
      if (!data) return
      this.take(data)
      if (data.bossId == null) UI.OpenUI('WorldBossComeTipPanel')
      else UI.OpenUI('WorldBossAppearTipPanel', data)
    })
  }

  private ask() {
    this.asker.fetch(RequestId.getBossInfo, {}).draw(({ data }) => {
      if (data) this.take(data)
      else this.cpnScheduleOnce(this, this.ask, AGAIN)
    })
  }

  private take(boss: ReplyOf<'getBossInfo'>) {
    this.finishTime = boss.bossId == null ? 0 : boss.finishTime
    this.show(boss.bossId != null || DATA.UserData.Level >= COUNTDOWN_FROM)
    this.draw()
  }

  /** A hidden button has no height, so that it leaves no gap in its column. */
  private show(isShown: boolean) {
    this.bossBtn.active = isShown
    this.node.height = isShown ? this.bossBtn.height : 0
  }

  private draw() {
    this.bossBtnLabel.text =
      this.finishTime > 1000 * DATA.ServerTime
        ? LOCAL.getText('104554')
        : `${GameTools.getSimpleTimeShow(secondsToNextBoss())}\n${LOCAL.getText('bossWillArrive')}`
  }
}
