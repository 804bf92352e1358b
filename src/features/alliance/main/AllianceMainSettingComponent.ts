/*
 * Sets which buttons the player's rank allows and carries out the choice tapped, by the button's
 * id. Some choices open another panel; recalling the leader, leaving and dissolving send a request
 * once the player has agreed. `dissolve` and `leave` share `getOut`, which differs for them in the
 * request and the closing text. The rank is read from the alliance in `DATA.UserData`, and a
 * successful recall writes it back there.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { LEADER_RANK, OFFICER_RANK } from '@/data/alliance'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, type Reply, RequestId } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { MemberView } from '../members/memberActions'
import { confirm, NOT_OPEN } from '../words'

const { AllianceFunction } = GameDefine

/** The page over the main panel that lists what the player's rank may manage, and the ways out of the alliance. */
export class AllianceMainSettingComponent extends ComponentBase {
  static override readonly hears = hearing<AllianceMainSettingComponent>({ PanelsRenewed: 'UpdateView' })

  BtnChangeMsg!: Node
  BtnGiveUpLeader!: Node
  BtnDissolutionAlliance!: Node
  BtnReplaceLeader!: Node
  BtnLeaveAlliance!: Node

  private readonly asker = new Asker(this)

  override cpnEnable(): void {
    this.UpdateView()
  }

  /**
   * A missing rank counts as 0. Dissolving and handing over go with the lead, recalling the leader
   * and leaving with any other rank, so one pair of buttons is up at a time and a leader finds no
   * plain exit here.
   */
  UpdateView(): void {
    const { Rank = 0 } = DATA.UserData.Alliance
    const leads = Rank === LEADER_RANK
    this.BtnChangeMsg.active = Rank >= OFFICER_RANK
    this.BtnGiveUpLeader.active = this.BtnDissolutionAlliance.active = leads
    this.BtnReplaceLeader.active = this.BtnLeaveAlliance.active = !leads
  }

  onCloseSettingClick(): void {
    // It is the holder that goes dark, not the page itself. The main panel lights the same holder
    // again and, finding a child in it, does not load the prefab a second time.
    this.node.parent!.active = false
  }

  onAllianceFunctionClick(_event: unknown, id: string): void {
    const { Alliance } = DATA.UserData
    // The button passes its id as text, and the cases are compared strictly, so it must become a
    // number first. An id without a case does nothing.
    switch (Number(id)) {
      case AllianceFunction.PublicMsg:
        return UI.OpenUI('AllianceMainOtherPopup', Alliance)
      case AllianceFunction.ChangeInfo:
        return UI.OpenUI('AllianceChangeInfoPopup')
      case AllianceFunction.GiveUpLeader:
        // The new leader is picked in the member list, where `MemberView.HandOver` gives the rows
        // their button.
        UI.OpenUI('AllianceMemberPopup', Alliance.Aid, MemberView.HandOver)
        return this.onCloseSettingClick()
      case AllianceFunction.ReplaceLeader:
        // The callback is passed unbound and uses `this.asker`, so `delegate` has to supply its
        // `this`.
        return CONFIRM.ask({
          content: LOCAL.getText('league_function_004'),
          delegate: this,
          sureCallBack: this.SureReplaceLeader,
          cancelCallBack: () => {},
        })
      case AllianceFunction.InviteFriend:
        return tip(NOT_OPEN)
      case AllianceFunction.Jurisdiction:
        return UI.OpenUI('AlliancePermissionPopup')
      case AllianceFunction.Dissolution:
        // The second question is asked only after a yes to the first, and the request goes out
        // only after a yes to both.
        return confirm(this, '100386', '101039', () => confirm(this, '100390', '101039', this.dissolve))
      case AllianceFunction.Leave:
        return confirm(this, '100387', '102654', () => confirm(this, '100388', '101037', this.leave))
    }
  }

  private SureReplaceLeader() {
    const { Alliance } = DATA.UserData
    // Read before sending, so that the tip names the leader who was recalled, even if the store
    // has a new one by then.
    const { LeaderName, LeaderUid } = Alliance
    this.asker
      .send(RequestId.ALLIANCE_RECALL_LEADER, { targetUid: String(LeaderUid) })
      .always(({ ok }) => {
        if (!ok) return
        tip('league_function_002', LeaderName)
        Alliance.Rank = LEADER_RANK
      })
      .draw(() => this.onCloseSettingClick())
  }

  private dissolve() {
    const allianceId = DATA.UserData.Alliance.Aid
    this.getOut('100391', answered => NET.send(RequestId.ALLIANCE_DISSOLUTION, { allianceId }, answered))
  }

  private leave() {
    this.getOut('100389', answered => NET.send(RequestId.ALLIANCE_EXIT, {}, answered))
  }

  /** The store is cleared also when the page has closed by the time of the answer. */
  private getOut(
    doneTextId: string,
    send: (answered: (reply: Reply<{ statusCode: number }>) => void) => void,
  ) {
    this.asker.through(settled =>
      send(({ data }) => {
        // Comes before the status check, so that a refused request is settled as well.
        settled()
        // Without data the status is undefined, which is not 0 either: a failed answer leaves the
        // membership as it is.
        if (data?.statusCode !== 0) return
        service('alliance').leaveAlliance()
        confirm(this, doneTextId, '101040')
      }),
    )
  }
}
