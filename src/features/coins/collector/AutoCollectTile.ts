import type { BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { host, type Label, type Node } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { PlatformCommon, PlatformCore } from '@/platform'
import { BaseUI, CONFIRM, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { ChargeHelp } from './ChargeHelp'
import type { ChargeSlots } from './ChargeSlots'
import { BLOCK, chargeBonusText, chargeLevel, hoursText, TOP_LEVEL } from './charge'

const HINT_DELAY = 0.2

/** The collector's charge: how long it still works, and the ways to wind it up and improve it. */
export class AutoCollectTile extends BaseUI {
  static override readonly hears = hearing<AutoCollectTile>({ Exchange_Update: 'UpdateView' })

  /** The hint for the first level has had its chance in this run of the client. */
  private static ChargeTipsShowed = false

  LabTitle!: Label
  /** The sentence around it, which has nothing to say while the collector rests. */
  timeNode!: Node
  effectLabel!: Label
  LabTime!: Label
  LabChargeTime!: Label
  /** What the next level brings, and the button that leads to it. */
  maxHideNode!: Node
  ChargeNode!: Node
  invite!: ChargeHelp
  slots!: ChargeSlots
  /** Shows while the collector works; coins fly to it from the start nodes. */
  WorkingNode!: Node
  WorkingStartNode!: Node[]
  /** Holds the flying coins, beneath all words and buttons. */
  coinsNode!: Node

  private _BuildingData: BuildingData | null = null
  /** The player has charged in this opening, so friends come next. */
  private lockCharge = false
  private readonly asker = new Asker(this)

  override cpnEnable(): void {
    super.cpnEnable()
    this.scheduleOnce(() => GameTools.showMiniProTip(this.node), HINT_DELAY)
  }

  override onShow(para: [building: BuildingData | null]): void {
    super.onShow(para)
    this._BuildingData = para[0]
    this.invite.offer()
    this.UpdateView()
  }

  override cpnUpdate1000MS(): void {
    this.UpdateView()
    if (!this.WorkingNode.active) return
    const from = this.WorkingStartNode[Math.floor(host().random() * this.WorkingStartNode.length)]!
    service('resFly').Fly(from, { coin: 100 }, { target: this.WorkingNode, layer: this.coinsNode })
  }

  UpdateView(): void {
    const level = chargeLevel()
    const left = Math.min(DAY, Math.max(0, (this._BuildingData?.ProductTime ?? 0) - DATA.ServerTime))
    this.effectLabel.text = chargeBonusText()
    this.LabTime.text = hoursText(level)
    this.LabChargeTime.text = hoursText(level + 1)
    this.maxHideNode.active = level < TOP_LEVEL
    this.LabTitle.text = GameTools.getSimpleTimeShow(left)
    this.WorkingNode.active = this.timeNode.active = left > 0
    const isFull = level < TOP_LEVEL && (this.lockCharge || left > BLOCK * level)
    this.invite.node.active = isFull && DATA.UserData.FunctionOn(GameDefine.FunctionKey.Share)
    this.ChargeNode.active = !this.invite.node.active
    this.slots.show(left, level)
  }

  OnStartClick(): void {
    if (!this._BuildingData || this.asker.holdsBackAll()) return
    SOUND.playClip(SoundPath.Quest_Complete)
    this.lockCharge = true
    this.UpdateView()
    this.asker
      .send(RequestId.BUILD_ORDER, { id: this._BuildingData.Id })
      .always(({ data }) => {
        if (data?.building) notifyAtEnd(data.building)
        this.lockCharge = Boolean(data)
      })
      .draw(({ data }) => {
        this.UpdateView()
        if (data) this.giveHint()
      })
  }

  private giveHint() {
    if (!AutoCollectTile.ChargeTipsShowed && chargeLevel() === 1)
      CONFIRM.ShowView(LOCAL.getText('100188'), LOCAL.getText('101019'))
    AutoCollectTile.ChargeTipsShowed = true
  }

  onLevelUpClick(): void {
    UI.OpenUI('AutoCollectLevelUp')
  }
}

function notifyAtEnd({ proTime, proStartTime = 0 }: BuildingRecord) {
  const workTime = proTime - proStartTime
  if (workTime <= 0 || !DATA.UserData.PushSwitches.CoinCollect) return
  const [notifyTitle, notifyContent] = [LOCAL.getText('102387'), LOCAL.getText('push_003')]
  PlatformCommon.sendDataToPlatform({
    dataType: PlatformCore.SendDataType.PFSync_AddLocalNotify,
    data: { pushType: 'autoCollectTile', notifyTitle, notifyContent, workTime },
  })
}
