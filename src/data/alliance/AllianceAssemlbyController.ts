import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'

/** The lists of rallies and reinforcements. The handlers of their replies store them. */
export const RALLY_LISTS = [
  RequestId.ALLIANCE_Assemblys,
  RequestId.ALLIANCE_AssemblyBattleRecored,
  RequestId.ALLIANCE_Assistances,
  RequestId.ALLIANCE_AssistanceRecored,
] as const

const ask = (list: (typeof RALLY_LISTS)[number]) => service('net').send(list, {})

export const AllianceAssemlbyController = {
  /** Fetches all four lists. */
  GetAssemlbyDatas(): void {
    RALLY_LISTS.forEach(ask)
  },

  GetAssemblyBattleRecordDatas(): void {
    ask(RequestId.ALLIANCE_AssemblyBattleRecored)
  },

  GetAssistanceDatas(): void {
    ask(RequestId.ALLIANCE_Assistances)
  },

  GetAssistanceRecordDatas(): void {
    ask(RequestId.ALLIANCE_AssistanceRecored)
  },
}
