import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { PER_CENT } from '@/core/tools/rules/prices'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { askMarchTime } from '../cards/marchTime'

const LOAD_BUFF = 970002
/** Its lines are the longest. */
const GATHERING_WIDTH = 285

/** Tells how long a march takes and, for gathering, what it carries. */
export class MarchBattleTipsComponent extends ComponentBase {
  /** The value rows, and the two lines that the city's defence shows in their place. */
  bgNode!: Node
  protect!: Node
  /** Hidden until the time is known. */
  timeNode!: Node
  loadNode!: Node
  collectTimeNode!: Node
  powerLabel!: Label
  timeLabel!: Label
  loadLabel!: Label
  collectTimeLabel!: Label

  override cpnLoad(): void {
    const { Type, otherData: { targetPos, marchType } = {} } = DATA.CurBattleData ?? {}
    this.protect.active = Type === BattleType.Protect_Select_solider
    this.bgNode.active = !this.protect.active
    const gathers = marchType === GameDefine.MarchType.GATHER_RESOURCE
    this.loadNode.active = this.collectTimeNode.active = gathers
    if (gathers) this.bgNode.width = GATHERING_WIDTH
    this.timeNode.active = false
    // A transport moves: the setup's target is only a placeholder.
    if (!targetPos || Type === BattleType.AIR_DROP_Intercept) return
    askMarchTime(this, targetPos, marchType, seconds => {
      this.timeNode.active = true
      this.timeLabel.text = LOCAL.getText('101024') + GameTools.getSimpleTimeShow(seconds)
    })
  }

  setPowerValue(power: number): void {
    this.powerLabel.text = LOCAL.getText('101025') + GameTools.GetLargeNumberShow(power)
  }

  setLoadValue(load: number): void {
    const raise = DATA.UserData.Buff.getBuffDataById(LOAD_BUFF)?.Value ?? 0
    // Whole units, as the army will bring them home.
    const whole = Math.floor((load * (PER_CENT + raise)) / PER_CENT)
    this.loadLabel.text = LOCAL.getText('101026') + GameTools.GetLargeNumberShow(whole)
  }

  setCollectTimeValue(seconds: number): void {
    this.collectTimeLabel.text = `${LOCAL.getText('gather_002')}: ${GameTools.getSimpleTimeShow(seconds) || '00:00:00'}`
  }
}
