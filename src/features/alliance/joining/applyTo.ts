import { AllianceMsgs } from '@/core/const'
import type { AllianceData } from '@/data/alliance'
import { service } from '@/framework/service'
import { NO_ANSWER, RequestId } from '@/net'
import { tip } from '@/ui'
import type { Asker } from '@/ui/controls'

/** The server's status for a second application to the same alliance. */
const HAS_APPLIED = 2209

/**
 * Joins an alliance or applies to it, and tells the player which it was. The join list learns whether an application
 * stands. `succeeded` runs in both cases, also after the asking view has closed.
 */
export function applyTo(
  { Aid: aid, Name = '' }: AllianceData,
  asker: Asker,
  succeeded?: (hasJoined: boolean) => void,
): void {
  asker.send(RequestId.ALLIANCE_APPLY, { allianceId: aid }).always(reply => {
    service('alliance').showErrorMsgById(reply)
    const { data, status } = reply
    if (data?.allianceInfo) service('alliance').enterAlliance(data.allianceInfo)
    else {
      if (data) tip('100371', Name)
      const refused = !data && status !== HAS_APPLIED && status !== NO_ANSWER
      AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgJoinViewApply, { aid, refused })
    }
    if (data) succeeded?.(!!data.allianceInfo)
  })
}
