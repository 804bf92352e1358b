import { EventId, MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { service, serviceInUse } from '@/framework/service'
import { Obj } from '@/framework/tool'
import { RequestId } from '@/net/ids'
import { type LoginSteps, sameId, type UserData } from '../store'
import { removeFirst } from './AllianceData'

declare module '@/framework/events' {
  interface EventValues {
    /** The server's lists, or the store's empty list when the player has left his alliance. */
    AssemblysUpdate: [rallies: { assault?: Rally[]; covering?: Rally[] } | Rally[]]
    AssemblyCreate: [rally: Rally]
    AssemblyUpdate: [rally: Rally]
    AssemblyDel: [teamId: number | string]
    AssemblyBattleRecordUpdate: [records: Data[]]
    [EventId.AssistanceUpdate]: [helpers: Data[]]
    AssistanceRecordUpdate: [records: Data[]]
  }
}

/** As the server sends it; "teamId" says which. */
export type Rally = Record<string, any>
type Data = Record<string, any>

/** A tile of the world map that is a player's city. */
const CITY = 1

/** Attacks that members make together, and the troops that they send each other. */
export class Rallies {
  AllianceAssemlbyDatas: Rally[] = []
  /** Troops in the player's city, and those that came before. */
  AllianceAssistanceDatas: Data[] = []
  AllianceAssistanceRecordDatas: Data[] = []
  AllianceBattleRecordDatas: Data[] = []

  /** Loads all four lists. */
  UpdateAlliacneAssemly(this: UserData): void {
    if (!this.Alliance.isInAlliance()) return
    const net = service('net')
    net.send(RequestId.ALLIANCE_Assemblys, {}, ({ data }) => data && this.UpdateAlliacneAssemlyDatas(data))
    net.send(RequestId.ALLIANCE_AssemblyBattleRecored, {}, ({ data }) => {
      if (data) this.UpdateAssemblyBattleRecordDatas(data.recordList)
    })
    net.send(RequestId.ALLIANCE_Assistances, {}, ({ data }) => {
      if (data) this.UpdateAlliacneAssistanceDatas(data.member)
    })
    net.send(RequestId.ALLIANCE_AssistanceRecored, {}, ({ data }) => {
      if (data) this.UpdateAlliacneAssistanceRecordDatas(data.reinforceList)
    })
  }

  UpdateAlliacneAssemlyDatas(data?: { assault?: Rally[]; covering?: Rally[] } | null): void {
    if (!data) return
    this.AllianceAssemlbyDatas = [...(data.assault ?? []), ...(data.covering ?? [])]
    EVENT.emit(EventId.AssemblysUpdate, data)
  }

  /** Tells whom it concerns: who leads it, whom it attacks, and the leader's alliance. */
  CreateAlliacneAssemlyData(this: UserData, rally: Rally): void {
    this.removeRally(rally.teamId)
    this.AllianceAssemlbyDatas.push(rally)
    EVENT.emit(EventId.AssemblyCreate, rally)

    const { leaderUid, targetUid, leaderAid } = rally
    const own = this.Alliance.isInAlliance() && leaderAid === this.Alliance.Aid
    if (sameId(leaderUid, this.UID))
      serviceInUse('ui')?.ShowTips(
        LOCAL.getText('assembly_createinfo', rallyTargetName(rally, this.Alliance.Aid)),
      )
    else if (sameId(targetUid, this.UID) || own)
      MvcMsgs.send(MvcMsgs.Names.MVC_SHOW_Assembly_MAIL_TIPS, rally)
  }

  UpdateSingleAlliacneAssemlyData(rally: Rally): void {
    const place = this.AllianceAssemlbyDatas.findIndex(({ teamId }) => sameId(teamId, rally.teamId))
    if (place < 0) return
    this.AllianceAssemlbyDatas[place] = rally
    EVENT.emit(EventId.AssemblyUpdate, rally)
  }

  DelSingleAlliacneAssemlyData(teamId: number | string): void {
    if (this.removeRally(teamId)) EVENT.emit(EventId.AssemblyDel, teamId)
  }

  removeRally(id: number | string): boolean {
    return removeFirst(this.AllianceAssemlbyDatas, ({ teamId }) => sameId(teamId, id))
  }

  UpdateAlliacneAssistanceDatas(list?: Data[] | null): void {
    if (!list) return
    this.AllianceAssistanceDatas = list
    EVENT.emit(EventId.AssistanceUpdate, list)
  }

  UpdateAlliacneAssistanceRecordDatas(list?: Data[] | null): void {
    if (!list) return
    this.AllianceAssistanceRecordDatas = list
    EVENT.emit(EventId.AssistanceRecordUpdate, list)
  }

  UpdateAssemblyBattleRecordDatas(list?: Data[] | null): void {
    if (!list) return
    this.AllianceBattleRecordDatas = list
    EVENT.emit(EventId.AssemblyBattleRecordUpdate, list)
  }

  static readonly login: LoginSteps = {
    rallies: user => user.UpdateAlliacneAssemly(),
  }
}

/** The city or the monster that a rally attacks. */
export function rallyTargetName({ pointType, targetAid, targetName, itemId }: Rally, ownAid: number): string {
  if (Obj.isEmpty(pointType) || pointType === CITY || targetAid === ownAid) return targetName
  const monster = TABLE.getTableDataById('monster_group', String(itemId))
  return monster ? LOCAL.getText(monster.name) : ''
}
