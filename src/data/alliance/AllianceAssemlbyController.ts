import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'

const ask = (id: RequestId) => service('net').send<any>(id, {})

/** Fetches the lists of rallies and reinforcements. The handlers of their replies store them. */
export const AllianceAssemlbyController = {
  /** Fetches all four lists. */
  GetAssemlbyDatas(): void {
    ask(RequestId.ALLIANCE_Assemblys)
    this.GetAssemblyBattleRecordDatas()
    this.GetAssistanceDatas()
    this.GetAssistanceRecordDatas()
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
