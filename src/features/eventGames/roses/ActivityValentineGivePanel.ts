import type { PlayerCard } from '#/protocol/otherPlayers'
import { EventId, GameDefine, MvcMsgs } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import type { Label } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'
import { roseEvent } from './ActivityValentineComponent'
import { ROSE } from './rankRows'

const roses = () => DATA.UserData.getItemAmount(ROSE)

const hasEnded = () => roseEvent.ActivityEndTime > 0 && DATA.ServerTime > roseEvent.ActivityEndTime

/** Gives roses to one player. Roses that are missing are bought on the way. */
export class ActivityValentineGivePanel extends BaseUI {
  static override readonly hears = hearing<ActivityValentineGivePanel>({
    [EventId.Item_ADD]: 'onRosesChanged',
    [EventId.Item_Update_Bag]: 'onRosesChanged',
  })

  head!: Avatar
  nameLabel!: Label
  levelLabel!: Label
  allianceLabel!: Label
  areaLabel!: Label

  private uid = ''
  /** Null until the receiver's card has come. */
  private receiver: PlayerInfo | null = null
  /** The give for which the shop was opened, and how many roses there are once its purchase has arrived. */
  private pending: { count: number; held: number; due?: number } | null = null
  private readonly asker = new Asker(this)

  override onShow(para: [uid?: string]): void {
    super.onShow(para)
    this.uid = para[0] ?? ''
    if (this.uid)
      this.asker
        .fetch(RequestId.PLAYER_INFO, { uid: this.uid })
        .draw(({ data }) => data && this.setPanelInfo(data))
  }

  /** The back key leaves this popup open. */
  override onKeyDown(): void {}

  private setPanelInfo({ playerInfo, level = 0, worldId = -1, allianceTag, allianceName = '' }: PlayerCard) {
    const alliance = allianceTag ? `[${allianceTag}]${allianceName}` : LOCAL.getText('101056')
    this.receiver = new PlayerInfo(playerInfo)
    this.nameLabel.text = this.receiver.getDisplayName()
    this.head.show(this.receiver.getDisplayAvatarUrl())
    this.levelLabel.text = levelText(level)
    this.allianceLabel.text = `${LOCAL.getText('101120')} ${alliance}`
    this.areaLabel.text = LOCAL.getText('101078') + GameTools.getProvinceByWorldId(worldId)
  }

  onGiveClick(_: unknown, count: string): void {
    if (!this.asker.holdsBackAll() && !NET.isBehind()) this.giveTo(Number(count))
  }

  private giveTo(count: number) {
    this.pending = null
    if (hasEnded()) return tip('activity_rose_11')
    if (!this.receiver) return
    if (this.receiver.gender === GameDefine.TPlayerGender.Male) return tip('101121')
    const missing = count - roses()
    if (missing <= 0) return this.send(count)
    this.pending = { count, held: roses() }
    service('shop').showByItemIdAndCounts(ROSE, missing, true)
  }

  private send(count: number) {
    this.asker.send(RequestId.ACTIVITY_VALENTINE_GIVE, { friendUid: this.uid, count }).always(({ data }) => {
      if (!data) return
      tip('rose_003')
      MvcMsgs.send(MvcMsgs.Names.MVC_ACTIVITY_VALENTINE_GIVE_SUC)
    })
  }

  /** The shop has sold something, and asks whether to show it. Roses that go out at once are not shown. */
  onFMessage_IS_SEND_ROSE_ALIVE({ data }: MvcMsgs.Message<'IS_SEND_ROSE_ALIVE'>): boolean {
    if (!this.pending || data.itemId !== ROSE) return true
    data.can = false
    this.pending.due = this.pending.held + data.amount
    this.onRosesChanged()
    return true
  }

  /** Bought roses may reach the bag before or after the shop's answer. Where they were too few, the shop opens again. */
  onRosesChanged(): void {
    if (this.pending?.due !== undefined && roses() >= this.pending.due) this.giveTo(this.pending.count)
  }
}
