/*
 * Fills the row of one member of a rally and keeps its countdown current. UpdateItem stores the
 * rally, the member and the callback for unfolding; the countdown and the clicks read these fields
 * later, so it has to come first. Everything about the march is worked out anew from the member's
 * start and arrival times, and the same two times go to the speed-up panel. The row doesn't know
 * by itself whether it is unfolded: the detail panel decides that and passes it in.
 */
import type { Rally, RallyMember } from '#/protocol/rallies'
import { WorldMapMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { MarchState } from '@/core/world'
import { sameId } from '@/data/store'
import type { Label, Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { CONFIRM, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { TroopRow } from '@/ui/items/TroopRow'
import { avatarIn, countdownTo, isMe, nameIn, ownMember } from '../rules'

/** A member of a rally, with his march to the leader's city. */
export class AllianceAssemlbyDetailItemMember extends ComponentBase {
  power!: Label
  marchBar!: ProgressBar
  stateLabel!: Label
  timeLabel!: Label
  speedBtn!: Node
  backBtn!: Node

  private assaultData!: Rally
  /**
   * Unset until the first UpdateItem, which is why cpnUpdate1000MS looks at it before anything
   * else.
   */
  private playerData!: RallyMember
  private toggle = () => {}
  private readonly asker = new Asker(this)

  UpdateItem(rally: Rally, member: RallyMember, isOpen: boolean, toggle: () => void): void {
    this.assaultData = rally
    this.playerData = member
    this.toggle = toggle
    const { uid, playerInfo, armyList } = member
    // A unit's count is the number of its ids: three ids give 3, and an entry without ids gives 0.
    const troop = {
      name: nameIn(playerInfo),
      avatar: avatarIn(playerInfo),
      isLeader: sameId(uid, rally.leaderUid),
      armies: armyList.map(({ armyId, ids = [] }) => ({ armyId, count: ids.length })),
    }
    this.node.getComponent(TroopRow)!.show(troop, isOpen)
    this.power.text = GameTools.GetLargeNumberShow(member.power)
    // The leader alone can send someone back, only while the rally is in its first state, and not
    // from his own row.
    this.backBtn.active = rally.marchState === MarchState.INIT && isMe(rally.leaderUid) && !isMe(uid)
    // Fills the time, bar, state and speed button at once, from the fields set above.
    this.cpnUpdate1000MS()
    // An open speed-up panel takes the new times from this.
    if (member.arriveTime) WorldMapMsgs.send('WorldMapUIMyMarchUpdate', this.march)
  }

  override cpnUpdate1000MS(): void {
    if (!this.playerData) return
    const { uid, startTime, arriveTime = 0 } = this.playerData
    // The second argument is the length of the whole march: a start at 1000 and an arrival at 1060
    // give 60.
    const { time, progress } = countdownTo(arriveTime, arriveTime - startTime)
    // An empty time means that nothing is left to count down. The leader is never on his way,
    // since the others march to him.
    const isOnHisWay = time !== '' && !sameId(uid, this.assaultData.leaderUid)
    this.timeLabel.text = time
    this.marchBar.progress = isOnHisWay ? progress : 1
    this.stateLabel.text = LOCAL.getText(isOnHisWay ? 'assembly_armyruning' : 'assembly_armyembattle')
    // The player must belong to the rally himself, but the row may be another member's.
    this.speedBtn.active = isOnHisWay && ownMember(this.assaultData) !== undefined
  }

  /** As much of a march record as the speed-up panel reads. */
  private get march() {
    const { marchId, startTime: beginTime, arriveTime: endTime = 0 } = this.playerData
    return { marchId: String(marchId), marchState: MarchState.MARCHING, beginTime, endTime }
  }

  /**
   * Hands over the same fields that UpdateItem sends, so the panel opens with what later refreshes
   * will replace.
   */
  SpeedClick(): void {
    UI.OpenUI('WorldMarchSpeedUp', this.march)
  }

  BackAssembly(): void {
    // The row may show another member by the time of the answer.
    const params = { teamId: this.assaultData.teamId, marchId: this.playerData.marchId }
    // The request sits in the callback, so putting the question sends nothing yet.
    CONFIRM.ShowView(
      LOCAL.getText('assembly_returnarmysureinfo'),
      LOCAL.getText('assembly_returnarmy'),
      this,
      () => this.asker.send(RequestId.ALLIANCE_Assembly_Repatriation, params),
    )
  }

  /**
   * The panel changes its unfolded index and draws the list again, which comes back here as a new
   * isOpen.
   */
  Click(): void {
    this.toggle()
  }
}
