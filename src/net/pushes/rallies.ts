/*
 * Keeps the alliance's rallies and assistances in `DATA.UserData` in step with the server.
 * Messages under a `RequestId` bring whole lists and records, those under a `ResponseId` single
 * rallies to update, create or delete. These handlers raise no events of their own; only a rally
 * against the player's alliance sends a message from here.
 */
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { isAgainst } from '@/data/alliance'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

handle(RequestId.ALLIANCE_Assemblys, rallies => DATA.UserData.UpdateAlliacneAssemlyDatas(rallies))
handle(RequestId.ALLIANCE_AssemblyBattleRecored, ({ recordList }) =>
  DATA.UserData.UpdateAssemblyBattleRecordDatas(recordList),
)
handle(RequestId.ALLIANCE_Assistances, ({ member }) => DATA.UserData.UpdateAlliacneAssistanceDatas(member))
handle(RequestId.ALLIANCE_AssistanceRecored, ({ reinforceList }) =>
  DATA.UserData.UpdateAlliacneAssistanceRecordDatas(reinforceList),
)
handle(ResponseId.PUSH_ALLIANCE_Assembly, rally => DATA.UserData.UpdateSingleAlliacneAssemlyData(rally))
// Success is stored by the same update as any other change of a rally.
handle(ResponseId.PUSH_ALLIANCE_Assembly_Success, rally =>
  DATA.UserData.UpdateSingleAlliacneAssemlyData(rally),
)
handle(ResponseId.PUSH_ALLIANCE_Assembly_Created, rally => DATA.UserData.CreateAlliacneAssemlyData(rally))
handle(ResponseId.PUSH_ALLIANCE_Assembly_DEL, ({ teamId }) =>
  DATA.UserData.DelSingleAlliacneAssemlyData(teamId),
)

/** Another alliance has started a rally against the player's. */
handle(ResponseId.PUSH_ALLIANCE_Assemblyed, rally => {
  const { Alliance, StrUid } = DATA.UserData
  const attacked = isAgainst(rally, Alliance.Aid)
  // The leader's id is compared as text, since `StrUid` is text. A player who leads the rally
  // himself gets no warning.
  if (attacked && String(rally.leaderUid) !== StrUid)
    MvcMsgs.send(MvcMsgs.Names.MVC_SHOW_Assembly_MAIL_TIPS, rally)
})
