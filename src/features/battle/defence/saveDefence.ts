/*
 * Sends the formation as the city's defence. When a reply with data comes, the player's data is
 * updated and he goes back to the defence panel; otherwise he goes on editing.
 */
import { NBattleForces } from '@/core/const/battle'
import { DATA } from '@/data'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { NBattleModel } from '../formation/NBattleModel'
import { awaitAnswer, editAgain, whileOpen } from '../start/screen'

export function backToAssistant(): void {
  UI.CloseUI('BattleMainPanel')
  UI.OpenUI('ProtectCastleAssitantPanel')
}

/** Makes the formation the city's defence; it may be empty. */
export function saveDefence(): void {
  const model = NBattleModel.instance
  // Each slot is sent, also an empty one, and a negative army id goes out as 0.
  const armyInfo = Array.from({ length: model.myMaxArmysNum }, (_, pos) => ({
    pos,
    armyId: Math.max(0, model.getArmyId(NBattleForces.Attacker, pos)),
  }))
  const show = whileOpen((isSaved: boolean) => (isSaved ? backToAssistant() : editAgain()))
  awaitAnswer()
  NET.send(RequestId.SetDefenseArmy, { armyInfo, heroIds: model.attackerHeros }, ({ data }) => {
    // Stored before `show` runs, because the panel that it opens lists the units from the stored
    // defence.
    if (data?.defenseArmyInfo) DATA.UserData.updateDefenseDataInfo(data.defenseArmyInfo)
    for (const hero of data?.changedHeroes ?? []) DATA.UserData.UpdateHeros({ hero })
    show(Boolean(data))
    if (data) tip('defend_saved')
  })
}
