/*
 * Shows one applicant and sends the officer's answer. Both buttons go through one method that
 * differs only in the request. After a reply the cell doesn't remove itself: it sends a message on
 * which the apply popup fetches the list again.
 */
import type { Applicant } from '#/protocol/alliance'
import { AllianceMsgs } from '@/core/const'
import { DATA } from '@/data'
import { AllianceAuthorityType } from '@/data/alliance'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { Asker } from '@/ui/controls'
import type { PlayerFace } from '../members/PlayerFace'
import { provinceLimitText } from '../words'

const { AllianceMsgRefreshApplyView, AllianceMsgRefreshMainView } = AllianceMsgs.Names

/** One application. Only those who may answer it see its buttons. */
export class AllianceApplyCell extends ComponentBase {
  face!: PlayerFace
  countryLabel!: Label
  agreeBtn!: Node
  refuseBtn!: Node

  /**
   * Set by `init`, which must run before a button is tapped; 0 stands for no applicant yet.
   */
  private uid = 0
  private readonly asker = new Asker(this)

  init(applicant: Applicant): void {
    this.uid = applicant.uid
    this.face.show(applicant)
    this.countryLabel.text = provinceLimitText(applicant.worldId, '101056')
    const mayAnswer = service('alliance').isHasPermission(AllianceAuthorityType.ManageApply)
    this.agreeBtn.active = this.refuseBtn.active = mayAnswer
  }

  onAgreeBtnClick(): void {
    this.answer(RequestId.ALLIANCE_AGREE_APPLY)
  }

  onRefuseBtnClick(): void {
    this.answer(RequestId.ALLIANCE_REFUSE_APPLY)
  }

  private answer(request: typeof RequestId.ALLIANCE_AGREE_APPLY | typeof RequestId.ALLIANCE_REFUSE_APPLY) {
    const params = { allianceId: DATA.UserData.Alliance.Aid, targetUid: String(this.uid) }
    this.asker.send(request, params).always(reply => {
      service('alliance').showErrorMsgById(reply)
      // Sent without looking at the reply's outcome, so that a failed answer, too, is followed by
      // a fresh list.
      AllianceMsgs.send(AllianceMsgRefreshApplyView)
      // Accepting can add a member, which the main view has to show. A refusal leaves the alliance
      // as it was.
      if (request === RequestId.ALLIANCE_AGREE_APPLY) AllianceMsgs.send(AllianceMsgRefreshMainView)
    })
  }
}
