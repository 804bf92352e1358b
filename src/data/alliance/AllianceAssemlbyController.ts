import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import type { UserData } from '../store'

/** Fetches the lists of rallies and reinforcements into the store. */
export const AllianceAssemlbyController = {
  /** Fetches all four lists. */
  GetAssemlbyDatas(user: UserData): void {
    service('net').send(RequestId.ALLIANCE_Assemblys, {}, ({ data }) => user.UpdateAlliacneAssemlyDatas(data))
    this.GetAssemblyBattleRecordDatas(user)
    this.GetAssistanceDatas(user)
    this.GetAssistanceRecordDatas(user)
  },

  GetAssemblyBattleRecordDatas(user: UserData): void {
    service('net').send(RequestId.ALLIANCE_AssemblyBattleRecored, {}, ({ data }) =>
      user.UpdateAssemblyBattleRecordDatas(data?.recordList),
    )
  },

  GetAssistanceDatas(user: UserData): void {
    service('net').send(RequestId.ALLIANCE_Assistances, {}, ({ data }) =>
      user.UpdateAlliacneAssistanceDatas(data?.member),
    )
  },

  GetAssistanceRecordDatas(user: UserData): void {
    service('net').send(RequestId.ALLIANCE_AssistanceRecored, {}, ({ data }) =>
      user.UpdateAlliacneAssistanceRecordDatas(data?.reinforceList),
    )
  },
}
