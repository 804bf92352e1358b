/*
 * Keeps the player's own request for help and the list of others' requests up to date, and tells
 * him when someone has helped.
 */
import { LOCAL, tip } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceHelpData } from '@/data/alliance'
import { Obj } from '@/framework/tool'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_ALLIANCE_HELP_DATA, help => {
  const { Alliance } = DATA.UserData
  Alliance.UpdateSelfHelpData(help)
  // The checks and the text read what the line above has just stored, so the update must come
  // first.
  if (!help.helperInfo || !Alliance.haveAllianceHelp()) return
  const helper = Alliance.HelperInfo!.getDisplayName() || LOCAL.getText('110003')
  const coins = GameTools.GetLargeNumberShow(Alliance.SelfHelpData!.Num)
  tip('110004', helper, coins)
})
handle(ResponseId.PUSH_ALLIANCE_HELP_ADD, help => DATA.UserData.Alliance.AddAllianceHelpList(help))
handle(ResponseId.PUSH_ALLIANCE_HELP_REMOVE, ({ uid, type, qid }) => {
  // The id is built from all three parts, so a push that lacks one deletes nothing.
  if (![uid, type, qid].some(Obj.isEmpty))
    DATA.UserData.Alliance.DeleteAllianceHelpData(AllianceHelpData.GetAllianceHelpId(uid, type, qid))
})
